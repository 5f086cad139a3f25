/** React Native draws by handing over a tree of views; this keeps the tree instead of drawing it. */
export type NativeView = {
  name: string;
  props: Record<string, unknown>;
  children: NativeView[];
  /** What React Native wants to hear events by. */
  handle: unknown;
};

type EventHandler = (handle: unknown, event: string, payload: object) => void;

export function* allViews(views: readonly NativeView[]): Generator<NativeView> {
  for (const view of views) {
    yield view;
    yield* allViews(view.children);
  }
}

export const textsOf = (views: readonly NativeView[]): string[] =>
  [...allViews(views)].flatMap(({ props }) => (typeof props.text === 'string' ? props.text : []));

/** Calls back with the whole tree each time it was drawn, or a page in it was told something. */
export function createNativeViews(onDrawn: (views: readonly NativeView[]) => void) {
  let sendEvent: EventHandler = () => {};
  let drawn: readonly NativeView[] = [];
  const scripts: string[] = [];
  const changed = (view: NativeView, props: object, children = view.children): NativeView => ({
    ...view,
    props: { ...view.props, ...props },
    children,
  });
  const methods: Record<string, unknown> = {
    createNode: (_tag: number, name: string, _root: number, props: object, handle: unknown) => ({
      name,
      props: { ...props },
      children: [],
      handle,
    }),
    cloneNode: (view: NativeView) => changed(view, {}),
    cloneNodeWithNewChildren: (view: NativeView) => changed(view, {}, []),
    cloneNodeWithNewProps: (view: NativeView, props: object) => changed(view, props),
    cloneNodeWithNewChildrenAndProps: (view: NativeView, props: object) => changed(view, props, []),
    createChildSet: () => [],
    appendChild(parent: NativeView, child: NativeView) {
      parent.children.push(child);
      return parent;
    },
    appendChildToSet: (views: NativeView[], view: NativeView) => void views.push(view),
    completeRoot: (_root: number, views: NativeView[]) => onDrawn((drawn = views)),
    dispatchCommand(_view: NativeView, command: string, [script]: unknown[]) {
      if (command !== 'injectJavaScript') return;
      scripts.push(String(script));
      onDrawn(drawn);
    },
    registerEventHandler: (handler: EventHandler) => void (sendEvent = handler),
  };
  return {
    /** What native code offers as `nativeFabricUIManager`. */
    uiManager: new Proxy(methods, {
      get: (known, key: string) => (key in known ? known[key] : () => undefined),
    }),
    /** What web pages were told to run. */
    scripts,
    send: (view: NativeView, event: string, payload: object) =>
      sendEvent(view.handle, event, payload),
  };
}

import { useEffect, useState, type ComponentType, type ReactNode } from 'react';

import { useNetworkRetry } from './useNetworkRetry';

export type Wait = {
  phase: 'first try' | 'failed' | 'next try';
  retry: () => void;
};

export type LateComponent<Props> = ComponentType<Props> & {
  /** Brings the code ahead of the first use, which then draws at once. */
  load: () => Promise<void>;
};

/**
 * A component whose code comes when it is first drawn. What did not come is asked for again when the
 * network is back, at the next use, and when `standIn`, drawn until then, calls `retry`.
 *
 *     const RoundEnd = lateComponent(async () => (await import('./RoundEnd')).RoundEnd);
 */
export function lateComponent<Props extends object>(
  fetchComponent: () => Promise<ComponentType<Props>>,
  standIn?: (wait: Wait, props: Props) => ReactNode,
): LateComponent<Props> {
  let loaded: ComponentType<Props> | null = null;
  const load = async () => {
    loaded ??= await fetchComponent();
  };

  function Late(props: Props) {
    const [Loaded, setLoaded] = useState(() => loaded);
    const [phase, setPhase] = useState<Wait['phase']>('first try');
    const retry = () => setPhase('next try');
    useNetworkRetry(phase === 'failed', retry);

    useEffect(() => {
      if (Loaded || phase === 'failed') return;
      load().then(
        () => setLoaded(() => loaded),
        (error: unknown) => {
          console.warn('[code] not loaded', error);
          setPhase('failed');
        },
      );
    }, [Loaded, phase]);

    return Loaded ? <Loaded {...props} /> : standIn?.({ phase, retry }, props);
  }
  return Object.assign(Late, { load });
}

/*
 * Drives the phone's page component with a fake native view that draws nothing. Each render leaves
 * its latest props in `mockView`, and a test plays the system by calling those handlers in the
 * order it wants. Scripts that get through to the view end in `mockInject`.
 */
import { render } from '@testing-library/react-native';
import { createRef, type Ref } from 'react';
import type { WebViewProps } from 'react-native-webview';

import { WebPage, type WebPageControl } from './webView';

/**
 * Jest lifts the mock factory above the imports and lets it use outer variables only if their
 * names start with "mock".
 */
let mockView: WebViewProps;
const mockInject = jest.fn();
jest.mock('react-native-webview', () => ({
  WebView: ({ ref, ...props }: WebViewProps & { ref?: Ref<object> }) => {
    mockView = props;
    jest
      .requireActual<typeof import('react')>('react')
      .useImperativeHandle(ref, () => ({ injectJavaScript: mockInject }));
    return null;
  },
}));

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const eventOf = (nativeEvent: object) => ({ nativeEvent, preventDefault: () => {} }) as never;

test('a failure is told before the end of its load, though the system reports it after', async () => {
  const heard: string[] = [];
  const view = await render(
    <WebPage
      source={{ uri: 'https://play-a.gw.test/' }}
      onLoadEnd={() => heard.push('end')}
      onError={({ kind, description }) => heard.push(`${kind} ${description}`)}
    />,
  );
  // This end only starts the 50 ms timer. The error is told at once, and the second end restarts
  // the timer, so "end" is heard once.
  mockView.onLoadEnd?.(eventOf({}));
  mockView.onError?.(eventOf({ description: 'net::ERR_FAILED' }));
  mockView.onLoadEnd?.(eventOf({}));
  jest.runAllTimers();
  expect(heard).toEqual(['load net::ERR_FAILED', 'end']);

  // Unmounting must clear this timer, or a third entry would follow.
  mockView.onLoadEnd?.(eventOf({}));
  await view.unmount();
  jest.runAllTimers();
  expect(heard).toHaveLength(2);
});

test('a frame of another origin inside the page is not heard', async () => {
  const onMessage = jest.fn();
  await render(<WebPage source={{ uri: 'https://Play-a.gw.test/?x=1' }} onMessage={onMessage} />);
  mockView.onMessage?.(eventOf({ url: 'https://ads.test/', data: 'foreign' }));
  // Origins are compared whole, so a host that merely begins like the page's own fails; letter
  // case doesn't matter.
  mockView.onMessage?.(eventOf({ url: 'https://play-a.gw.test.evil.test', data: 'foreign' }));
  mockView.onMessage?.(eventOf({ url: 'https://play-a.gw.test', data: 'own' }));
  expect(onMessage.mock.calls).toEqual([['own']]);
});

test('what is told before a document is there to hear it counts as untold', async () => {
  const control = createRef<WebPageControl>();
  await render(<WebPage ref={control} source={{ uri: 'https://play-a.gw.test/' }} />);
  const tell = () => control.current?.injectJavaScript('paid();');
  expect(tell()).toBe(false);
  // A game may speak and be played long before its load ends.
  mockView.onMessage?.(eventOf({ url: 'https://play-a.gw.test/', data: 'hello' }));
  expect(tell()).toBe(true);
  // A failed load reports this too, so the error after it must undo the listening state.
  mockView.onLoad?.(eventOf({}));
  mockView.onError?.(eventOf({ description: 'net::ERR_FAILED' }));
  mockView.onLoadEnd?.(eventOf({}));
  expect(tell()).toBe(false);
  mockView.onLoad?.(eventOf({}));
  // Two injections for four attempts: the refused ones never reached the view.
  expect([tell(), mockInject.mock.calls.length]).toEqual([true, 2]);
});

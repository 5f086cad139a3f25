import { useImperativeHandle, useLayoutEffect, useRef } from 'react';
import { View } from 'react-native';

import type { WebPageProps } from '../webView';

/** A page on screen: a test plays the page's part through its props and sees what it was told to run. */
export type FakeWebPage = {
  props: WebPageProps;
  scripts: string[];
  /** Nothing has come of it yet that could hear. */
  isDeaf?: boolean;
};

/** The pages on screen, in the order in which they appeared. */
export const fakeWebPages: FakeWebPage[] = [];

export function WebPage({ ref, ...props }: WebPageProps) {
  const page = useRef<FakeWebPage>(null);
  useLayoutEffect(() => {
    const shown: FakeWebPage = { props: { source: { uri: '' } }, scripts: [] };
    page.current = shown;
    fakeWebPages.push(shown);
    return () => void fakeWebPages.splice(fakeWebPages.indexOf(shown), 1);
  }, []);
  useLayoutEffect(() => {
    if (page.current) page.current.props = props;
  });
  useImperativeHandle(
    ref,
    () => ({
      injectJavaScript(script) {
        if (!page.current || page.current.isDeaf) return false;
        page.current.scripts.push(script);
        return true;
      },
    }),
    [],
  );
  return <View testID={props.testID} style={props.style} />;
}

/*
 * Mounts a hidden web page with the HTML the preload store offers, and nothing while it offers
 * none. A message from the page reports its seq back through notePreloaded. As seq is also the
 * key, another seq mounts a new page instead of reusing the old one.
 */
import { useSyncExternalStore } from 'react';
import { StyleSheet, View } from 'react-native';

import { notePreloaded, preloadSnapshot, subscribePreload } from '@/data/games/gamePreload';
import { WebPage } from '@/platform/webView';

/** Fetches what game pages will need into the web views' cache. Nobody sees or hears of it. */
export function GamePreloadWebView() {
  const { html, baseUrl, seq } = useSyncExternalStore(subscribePreload, preloadSnapshot);
  if (html === null) return null;
  return (
    <View
      style={styles.host}
      pointerEvents="none"
      accessibilityElementsHidden
      importantForAccessibility="no-hide-descendants"
      aria-hidden
    >
      <WebPage
        key={seq}
        source={{ html, baseUrl }}
        onMessage={() => notePreloaded(seq)}
        shouldOpen={(url) => /^(about|data):/.test(url)}
        onLoadEnd={() => console.log(`[game-preload] page loaded seq=${seq}`)}
        style={styles.page}
      />
    </View>
  );
}

/**
 * One transparent pixel just past the top left corner of its parent, so the page is mounted and
 * has a size without being seen.
 */
const styles = StyleSheet.create({
  host: { position: 'absolute', left: -2, top: -2, width: 1, height: 1, opacity: 0 },
  page: { width: 1, height: 1, backgroundColor: 'transparent' },
});

import { memo, useEffect, useState } from 'react';
import type { ImageProps } from 'react-native';

import { subscribeNetworkRecovery } from '@/data/signals/networkRecovery';
import { Picture } from '@/platform/picture';

import {
  beginRetry,
  canRetry,
  initialCoverLoad,
  nextRetryDelay,
  onCoverError,
  onCoverLoaded,
  onNetworkBack,
  type CoverLoadState,
} from './coverRetry';

type ArcadeCoverProps = Omit<ImageProps, 'source' | 'src' | 'defaultSource'> & {
  uri: string;
  /** Ships with the app, and stands in for a cover that doesn't come. */
  art?: ImageProps['defaultSource'] | null;
};

/** A remote picture that is asked for again after a failure, and as soon as the network is back. */
export const ArcadeCover = memo(function ArcadeCover(props: ArcadeCoverProps) {
  return <RetriedImage key={props.uri} {...props} />;
});

const retryIfAllowed = (state: CoverLoadState): CoverLoadState =>
  canRetry(state) ? beginRetry(state) : state;

function RetriedImage({ uri, art, onError, onLoad, ...options }: ArcadeCoverProps) {
  const [load, setLoad] = useState(initialCoverLoad);

  const isLate = load.failed || load.attempt > 0;

  useEffect(() => {
    const delayMs = nextRetryDelay(load);
    if (delayMs === null) return;
    const timer = setTimeout(() => setLoad(retryIfAllowed), delayMs);
    return () => clearTimeout(timer);
  }, [load]);

  useEffect(() => subscribeNetworkRecovery(() => setLoad(onNetworkBack)), []);

  return (
    <Picture
      {...options}
      // A new element is what loads the address anew.
      key={load.attempt}
      source={{ uri }}
      defaultSource={isLate && art ? art : undefined}
      onError={(event) => {
        setLoad(onCoverError);
        onError?.(event);
      }}
      onLoad={(event) => {
        setLoad(onCoverLoaded);
        onLoad?.(event);
      }}
    />
  );
}

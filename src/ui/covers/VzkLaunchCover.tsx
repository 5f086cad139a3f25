import { StyleSheet, type ImageSourcePropType } from 'react-native';

import { Picture } from '@/platform/picture';

import { ArcadeCover } from './ArcadeCover';

type VzkLaunchCoverProps = { uri: string; art: ImageSourcePropType | null };

/** The picture of a launch: the one that ships with the app, else the game's remote cover. */
export function VzkLaunchCover({ uri, art }: VzkLaunchCoverProps) {
  const look = { testID: 'vzk-launch-cover', style: styles.fill, resizeMode: 'cover' } as const;
  return art === null ? <ArcadeCover uri={uri} {...look} /> : <Picture source={art} {...look} />;
}

// An explicit size, since a bundled picture otherwise brings its own.
const styles = StyleSheet.create({
  fill: { position: 'absolute', top: 0, left: 0, width: '100%', height: '100%' },
});

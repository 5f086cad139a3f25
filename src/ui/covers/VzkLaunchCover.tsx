import { StyleSheet, useWindowDimensions, type ImageSourcePropType } from 'react-native';

import { Picture } from '@/platform/picture';

import { ArcadeCover } from './ArcadeCover';

type VzkLaunchCoverProps = { uri: string; art: ImageSourcePropType | null };

/** The picture of a launch: the one that ships with the app, else the game's remote cover. */
export const VzkLaunchCover = ({ uri, art }: VzkLaunchCoverProps) =>
  art === null ? (
    <ArcadeCover
      uri={uri}
      testID="vzk-launch-cover"
      resizeMode="cover"
      style={StyleSheet.absoluteFill}
    />
  ) : (
    <LaunchPicture art={art} testID="vzk-launch-cover" />
  );

/** Width by height of the pictures that ship with the app. */
const ART_RATIO = 720 / 1580;
/** In a wide window most of the picture is cut off; its hero looks out from a little above the middle. */
const CUT_ABOVE = 0.38;

type LaunchPictureProps = { art: ImageSourcePropType; testID?: string };

/** Fills the window. */
export function LaunchPicture({ art, testID }: LaunchPictureProps) {
  const { width, height } = useWindowDimensions();
  const drawnH = Math.max(height, width / ART_RATIO);
  const place = { top: (height - drawnH) * CUT_ABOVE, height: drawnH };
  return <Picture testID={testID} source={art} resizeMode="cover" style={[styles.art, place]} />;
}

// An explicit size, since a bundled picture otherwise brings its own.
const styles = StyleSheet.create({ art: { position: 'absolute', left: 0, width: '100%' } });

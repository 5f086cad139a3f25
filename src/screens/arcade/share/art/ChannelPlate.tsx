/*
 * Draws one share channel as a raised button with a white picture. The channel picks its colours
 * and shapes from a table, and the layers are then painted from back to front: the darker edge,
 * the face, a shine along the top and the picture. There is no viewBox, so the paths are in the
 * plate's own units and don't scale with its size.
 */
import Svg, { Defs, LinearGradient, Path, Stop } from 'react-native-svg';

/** The four ways to share, each as a raised tile with its picture. */
export type ShareChannel = 'wechat' | 'moments' | 'copy' | 'save';

/**
 * The face and the edge span 1 to 38 across and 1 to 45 down, which leaves one unit free on each
 * side.
 */
const CHANNEL_PLATE_W = 39;
const CHANNEL_PLATE_H = 46;

/**
 * A picture may have a solid part, which is filled, a line part, which is stroked, or both, as for
 * save.
 */
type Tile = { light: string; deep: string; edge: string; solid?: string; line?: string };

/**
 * The record type demands a tile for each channel, so a new channel doesn't compile without one.
 * Pictures are centred near 19.5, 20, the middle of the face; the circle of moments lies exactly
 * there.
 */
const tiles: Record<ShareChannel, Tile> = {
  // Two people talking.
  wechat: {
    light: '#5BE58A',
    deep: '#16B25A',
    edge: '#0B7A3C',
    solid:
      'M16.4 11.2c-4.9 0-8.6 3-8.6 6.8 0 2.2 1.2 4 3.1 5.3l-.8 2.7 3.1-1.6c1 .3 2 .4 3.2.4h.5' +
      'a6.3 6.3 0 0 1-.2-1.5c0-3.8 3.5-6.6 7.7-6.7-.9-3.2-4-5.4-8-5.4z' +
      'M24.6 18.3c-3.9 0-6.9 2.3-6.9 5.2s3 5.2 6.9 5.2c.8 0 1.5-.1 2.2-.3l2.5 1.3-.6-2.2' +
      'c1.7-1 2.8-2.4 2.8-4 0-2.9-3-5.2-6.9-5.2z',
  },
  // A circle of many.
  moments: {
    light: '#FFC65A',
    deep: '#FF7A3D',
    edge: '#B8431A',
    line:
      'M19.5 11.5a8.5 8.5 0 1 0 0 17a8.5 8.5 0 1 0 0-17z' +
      'M19.5 11.5l4.8 10.6M27.9 18.6l-9.8 5.8M25.3 26.2l-9.9-5M15.5 27.5l1.8-11M11 20l9.3-5.6',
  },
  copy: {
    light: '#6FC3FF',
    deep: '#2F7BFF',
    edge: '#1A49B5',
    line:
      'M17.3 22.2l4.4-4.4M18.5 15.4l2.2-2.2a4.3 4.3 0 0 1 6.1 6.1l-2.2 2.2' +
      'M20.5 24.6l-2.2 2.2a4.3 4.3 0 0 1-6.1-6.1l2.2-2.2',
  },
  save: {
    light: '#C79BFF',
    deep: '#8446F0',
    edge: '#5222A8',
    line:
      'M12.5 12h14a2 2 0 0 1 2 2v12a2 2 0 0 1-2 2h-14a2 2 0 0 1-2-2v-12a2 2 0 0 1 2-2z' +
      'M11 25l5-5.5 4 4.2 2.5-2.5 5.5 5',
    solid: 'M23.2 14.8a1.8 1.8 0 1 0 0 3.6a1.8 1.8 0 1 0 0-3.6z',
  },
};

const face =
  'M11 1h17a10 10 0 0 1 10 10v18a10 10 0 0 1-10 10h-17a10 10 0 0 1-10-10v-18a10 10 0 0 1 10-10z';
/**
 * It starts at 24, hidden behind the face, and ends at 45. The face ends at 39, so 6 units stay
 * visible below it and make the tile look raised. It has to be painted first.
 */
const lip = 'M1 24h37v11a10 10 0 0 1-10 10h-17a10 10 0 0 1-10-10z';

export function ChannelPlate({ channel }: { channel: ShareChannel }) {
  const { light, deep, edge, solid, line } = tiles[channel];
  // The tiles stand side by side, and on the web ids count for the whole page. With one shared id
  // they could all take the first tile's colours.
  const paint = `share-channel-${channel}`;
  return (
    <Svg aria-hidden width={CHANNEL_PLATE_W} height={CHANNEL_PLATE_H}>
      <Defs>
        <LinearGradient id={paint} x1="0" y1="0" x2="0" y2="1">
          <Stop offset="0" stopColor={light} />
          <Stop offset="1" stopColor={deep} />
        </LinearGradient>
      </Defs>
      <Path d={lip} fill={edge} />
      <Path d={face} fill={`url(#${paint})`} />
      <Path
        d="M10 3.5h19a7 7 0 0 1 6.5 4.5"
        fill="none"
        stroke="rgba(255,255,255,0.5)"
        strokeWidth={1.4}
        strokeLinecap="round"
      />
      {line && (
        <Path
          d={line}
          fill="none"
          stroke="#FFFFFF"
          strokeWidth={2}
          strokeLinecap="round"
          strokeLinejoin="round"
        />
      )}
      {solid && <Path d={solid} fill="#FFFFFF" />}
    </Svg>
  );
}

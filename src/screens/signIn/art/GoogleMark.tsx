import Svg, { Path } from 'react-native-svg';

import type { ButtonSkin } from '@/ui/controls/Button';

/** What Google asks of a sign-in button: dark in both themes, with its mark. */
export const googleSkin: ButtonSkin = {
  background: '#131314',
  text: '#E3E3E3',
  border: '#8E918F',
};

/** A ring of four colours, open to the right, with a bar to its middle. */
const STROKES = [
  ['#EA4335', 'M5.07 7.2A8.5 8.5 0 0 1 17.46 5.47'],
  ['#FBBC05', 'M5.07 16.8A8.5 8.5 0 0 1 5.07 7.2'],
  ['#34A853', 'M17.46 18.53A8.5 8.5 0 0 1 5.07 16.8'],
  ['#4285F4', 'M12 12H20.5A8.5 8.5 0 0 1 17.46 18.53'],
] as const;

export const GoogleMark = () => (
  <Svg width={20} height={20} viewBox="0 0 24 24">
    {STROKES.map(([color, path]) => (
      <Path key={color} d={path} fill="none" stroke={color} strokeWidth={4} />
    ))}
  </Svg>
);

import type { ReactNode } from 'react';
import Svg, { Circle, Path } from 'react-native-svg';

import type { LoginProvider } from '@/data/session/sessionStore';
import type { ButtonSkin } from '@/ui/controls/Button';

const Mark = ({ children }: { children: ReactNode }) => (
  <Svg aria-hidden width={20} height={20} viewBox="0 0 24 24">
    {children}
  </Svg>
);

/** A ring of four colours, open to the right, with a bar to its middle. */
const GOOGLE_STROKES = [
  ['#EA4335', 'M5.07 7.2A8.5 8.5 0 0 1 17.46 5.47'],
  ['#FBBC05', 'M5.07 16.8A8.5 8.5 0 0 1 5.07 7.2'],
  ['#34A853', 'M17.46 18.53A8.5 8.5 0 0 1 5.07 16.8'],
  ['#4285F4', 'M12 12H20.5A8.5 8.5 0 0 1 17.46 18.53'],
] as const;

const GoogleMark = () => (
  <Mark>
    {GOOGLE_STROKES.map(([color, path]) => (
      <Path key={color} d={path} fill="none" stroke={color} strokeWidth={4} />
    ))}
  </Mark>
);

/** An apple with a bite on its right and a leaf. */
const AppleMark = () => (
  <Mark>
    <Path
      fill="#000000"
      d="M12.2 7.1C13.3 7.1 14.5 6 16.3 6C18 6 19.4 6.8 20.3 8.1C17.2 9.9 17.6 14.1 20.9 15.4C20.1 17.7 18.2 21 16.2 21C14.8 21 14.2 20.2 12.5 20.2C10.8 20.2 10.2 21 8.8 21C6.3 21 3.6 16.7 3.6 12.5C3.6 8.4 6.2 6.1 8.7 6.1C10.3 6.1 11.4 7.1 12.2 7.1Z"
    />
    <Path fill="#000000" d="M12.1 5.6C11.9 3.4 13.7 1.3 15.9 1.1C16.2 3.4 14.3 5.5 12.1 5.6Z" />
  </Mark>
);

/** White is hard to read on WeChat's green. */
const INK_ON_WECHAT = '#04210F';

/** Two speech bubbles that look at you. */
const WechatMark = () => (
  <Mark>
    <Path
      fill={INK_ON_WECHAT}
      d="M9.2 3C4.7 3 1 6 1 9.8C1 11.9 2.1 13.7 3.9 14.9L3.2 17.2L5.9 15.8C6.7 16.1 7.5 16.2 8.4 16.3C7.1 11.3 11.6 7.5 16.9 7.9C15.9 5 12.8 3 9.2 3Z"
    />
    <Path
      fill={INK_ON_WECHAT}
      d="M23 14.8C23 11.7 19.9 9.2 16.2 9.2C12.5 9.2 9.5 11.7 9.5 14.8C9.5 17.9 12.5 20.4 16.2 20.4C17 20.4 17.7 20.3 18.4 20.1L20.7 21.3L20.1 19.3C21.9 18.3 23 16.7 23 14.8Z"
    />
    {[
      [6.5, 7.9, 1.1],
      [11.9, 7.9, 1.1],
      [14, 13.3, 0.9],
      [18.5, 13.3, 0.9],
    ].map(([cx, cy, r]) => (
      <Circle key={cx} cx={cx} cy={cy} r={r} fill="#07C160" />
    ))}
  </Mark>
);

/** What the providers ask of their buttons, the same in both themes. */
export const PROVIDER_LOOKS: Record<LoginProvider, { skin: ButtonSkin; Mark: () => ReactNode }> = {
  apple: { skin: { background: '#FFFFFF', text: '#000000', border: '#000000' }, Mark: AppleMark },
  google: {
    skin: { background: '#131314', text: '#E3E3E3', border: '#8E918F', captionOpacity: 0.7 },
    Mark: GoogleMark,
  },
  wechat: {
    skin: { background: '#07C160', text: INK_ON_WECHAT, captionOpacity: 0.8 },
    Mark: WechatMark,
  },
};

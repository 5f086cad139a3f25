import type { CSSProperties } from 'react';

import type { BackdropBlurProps } from './backdropBlur';

/** The blur library is much fainter in a browser than on the phone, and paints anew in every frame. */
const PX_PER_INTENSITY = 0.6;

/** Two copies lie on each other, one of them soft; a copy is painted once and only fades after that. */
export function BackdropBlur({ intensity, blurred, children }: BackdropBlurProps) {
  const blurPx = intensity * PX_PER_INTENSITY;
  return (
    <>
      {children}
      <div style={{ ...softCopy, opacity: blurred ? 1 : 0 }}>
        {/* Beyond the edges, where a blurred picture turns transparent. */}
        <div style={{ position: 'absolute', inset: -2 * blurPx, filter: `blur(${blurPx}px)` }}>
          {children}
        </div>
      </div>
    </>
  );
}

const softCopy: CSSProperties = {
  position: 'absolute',
  inset: 0,
  overflow: 'hidden',
  transition: 'opacity 200ms',
  willChange: 'opacity',
};

// What a brand's mark is shown on: the phone's icon, its layers, the start, its notifications and the browser's tab.
import { group, place, radFrom, rect, shadow, whiten } from './paint.mjs';

/**
 * `mark` draws about 360 × 480 around its middle, lit or plain; `ground` goes from its light to the dark;
 * `drawShape` is the mark that a notification shows as a mere shape.
 */
export function iconsOf(mark, ground, drawShape = () => mark({ lit: false })) {
  const night = ground.at(-1);
  return {
    appIcon: (f) =>
      group(
        '',
        rect(0, 0, f.w, f.h, radFrom(ground, [f.w / 2, f.h / 2, f.w * 0.72])),
        place(
          f.w / 2,
          f.h / 2 + f.h * 0.036,
          f.w / 690,
          0,
          group(`filter="${shadow(0, 10, 14, '#000000', 0.4)}"`, mark()),
        ),
      ),
    adaptiveIcon: (f) => place(f.w / 2, f.h / 2 + 30, 1.2, 0, mark({ lit: false })),
    splashMark: (f) => place(f.w / 2, f.h / 2 + 27, 0.94, 0, mark({ lit: false })),
    notification: (f) =>
      place(
        f.w / 2,
        f.h / 2 + f.h * 0.025,
        f.h / 520,
        0,
        group(`filter="${whiten()}"`, drawShape()),
      ),
    favicon: (f) =>
      group(
        '',
        rect(0, 0, f.w, f.h, night, `rx="${f.w * 0.22}"`),
        place(f.w / 2, f.h / 2 + 3, f.w / 580, 0, mark({ lit: false })),
      ),
  };
}

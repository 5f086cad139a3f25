import { awaitFirstScreen, noteFirstScreen } from '@/data/signals/firstScreen';
import { hideSplash, holdSplash } from '@/platform/splash';

/** From here the first screen has the phone to itself. */
export function beginFirstScreen(): void {
  holdSplash();
  awaitFirstScreen();
}

/** Call it when the first screen has been rendered: it is drawn with the next frame. */
export function endFirstScreen(): void {
  requestAnimationFrame(() => {
    hideSplash();
    setTimeout(noteFirstScreen);
  });
}

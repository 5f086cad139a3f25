/*
 * Explains in Vietnamese why a language still being translated is not in use yet, with {lang} the
 * tapped one and {current} the one kept.
 */
import type { Texts } from '../texts';

/**
 * The first variant warns that switching now would show English; the second says the language
 * cannot be chosen yet and will open by itself.
 */
export const langNotice: Texts = {
  'set.lang.soon.tapped':
    '{lang} vẫn đang được dịch, nên nếu chuyển ngay thì mọi nội dung sẽ hiện bằng tiếng Anh. Bạn có thể chọn ngôn ngữ này khi dịch xong; trước lúc đó, giao diện vẫn dùng {current}.',
  'set.lang.soon.tapped.factual':
    '{lang} vẫn đang được dịch nên chưa thể chọn. Ngôn ngữ này sẽ tự động mở khi dịch xong; trước lúc đó, giao diện vẫn dùng {current}.',
};

import type { Texts } from '../texts';

export const langNotice: Texts = {
  'set.lang.soon.tapped':
    '{lang} çevirisi henüz sürüyor, şimdi geçerseniz her şey İngilizce görünür. Hazır olduğunda seçebilirsiniz; o zamana kadar arayüz {current} kalır.',
  'set.lang.soon.tapped.factual':
    '{lang} çevirisi henüz sürüyor, bu yüzden şimdilik seçilemez. Hazır olduğunda otomatik olarak açılır; o zamana kadar arayüz {current} kalır.',
};

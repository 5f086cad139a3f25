/*
 * Words two Brazilian Portuguese replies for a language still being translated.
 */
import type { Texts } from '../texts';

/**
 * `tapped` warns that switching now shows English, while `tapped.factual` says the language cannot
 * be chosen.
 */
export const langNotice: Texts = {
  'set.lang.soon.tapped':
    'A tradução para {lang} ainda está em andamento; se você trocar agora, tudo aparecerá em inglês. Você poderá escolher esse idioma quando estiver pronto; até lá, a interface continua em {current}.',
  'set.lang.soon.tapped.factual':
    'A tradução para {lang} ainda está em andamento e não pode ser escolhida. Ela será liberada automaticamente quando estiver pronta; até lá, a interface continua em {current}.',
};

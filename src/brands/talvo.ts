/*
 * Supplies an arcade brand's feature switches and its sign-in wording in English, Simplified
 * Chinese and Traditional Chinese, with the same three text keys in each wording object.
 */
import type { BrandOverridePack } from './BrandOverridePack';

/**
 * One object stands under both "*" and "en", so an edit here changes the two entries together.
 */
const copy = {
  'auth.inAppPill': 'Your AI arcade',
  'auth.headline': 'Tap-to-play AI games',
  'auth.copy':
    'Sign in to keep your progress and saves across devices — new AI-made games every day, one tap to play, nothing to download.',
};

/** The AI-arcade brand. */
export const talvoOverrides: BrandOverridePack = {
  features: {
    digest: false,
    deskConnect: false,
    connectors: false,
    saver: false,
    profileQuickDirectives: false,
    dovexSemanticCards: false,
    journeyFirstRun: false,
    arcadeStoreCatalog: true,
    iosStoreCatalog: false,
    iosTfStoreCatalog: true,
  },
  copy: {
    '*': copy,
    en: copy,
    zh: {
      'auth.inAppPill': '你的 AI 游戏厅',
      'auth.headline': '即点即玩的 AI 小游戏合集',
      'auth.copy': '登录后进度与存档跟着账号走：每日上新，1 键开玩，免下载。',
    },
    'zh-Hant': {
      'auth.inAppPill': '你的 AI 遊戲廳',
      'auth.headline': '即點即玩的 AI 小遊戲合集',
      'auth.copy': '登入後進度與存檔跟著帳號走：每日上新，1 鍵開玩，免下載。',
    },
  },
};

/*
 * Supplies the Japanese landing page: brand heading, pitch, call to action and feature blurbs.
 */
import type { Texts } from '../texts';

/**
 * Some values contain `<em>`, `<br>` or `<span class="grad">`, so they need rendering as HTML;
 * plain text output would show the tags.
 */
export const qebLandingMessages: Texts = {
  'brand.name': 'AI <em>Nolvane</em>',
  'brand.sub': 'Nolvane',
  'm1.h1': 'はじめまして、<br><span class="grad">AI Nolvane</span>',
  'm1.sub':
    '健康も、毎日の習慣も、家計も、買い物も、<br>QEBにおまかせ。あとは、うちの子と甘い時間を。',
  'm1.cta': 'うちの子に執事を迎える',
  'feat.health': '健康の見守り',
  'feat.health.desc': '不調に早く気づく',
  'feat.budget': 'ペットの家計',
  'feat.budget.desc': '支出を毎月まとめる',
  'feat.shop': '買い物サポート',
  'feat.shop.desc': 'よい商品を選ぶ',
  'feat.album': 'ペットアルバム',
  'feat.album.desc': 'お気に入り写真を保存',
  'feat.compare': '価格比較',
  'feat.compare.desc': '購入前に比べる',
  'feat.translate': 'ワクチン通知',
  'feat.translate.desc': '忘れずにお知らせ',
};

/*
 * Japanese texts for sign-in errors, region names and short relative times, with keys limited to
 * those of the English base.
 */
import type { CoreMessages } from './en';

/**
 * The wording is polite throughout. No space separates the number from its unit, so 5 gives '5分前'.
 * Only login.networkError ends with a full stop; the autherr texts leave it out.
 */
export const ja = {
  'autherr.smsRate': 'コードのリクエストが多すぎます。しばらくしてからもう一度お試しください',
  'autherr.smsFail': 'コードを送信できませんでした。しばらくしてからもう一度お試しください',
  'autherr.otpRate': '試行回数が多すぎます。しばらくしてからもう一度お試しください',
  'autherr.otpExpired': 'コードの有効期限が切れました。新しいコードを取得してください',
  'autherr.otpInvalid': 'コードが正しくありません。もう一度お試しください',
  'autherr.otpMaxed': 'このコードは無効になりました。新しいコードを取得してください',
  'autherr.deviceExpired':
    'ターミナルでのログインの有効期限が切れました。ターミナルに戻って最初からやり直してください',
  'autherr.invalidPhone':
    '電話番号に誤りがあるようです。国番号が重複していないか、桁数が足りているかご確認ください',
  'autherr.invalidRequest': 'リクエストの内容に不足がありました。もう一度お試しください',
  'autherr.codeIncorrect': 'コードが正しくありません。もう一度お試しください',
  'login.networkError':
    'ネットワークが切断されたようです。接続を確認して、もう一度お試しください。',
  'login.resendPost': '',
  'region.CN': '中国',
  'region.US': 'アメリカ',
  'region.HK': '香港',
  'region.TW': '台湾',
  'region.GB': 'イギリス',
  'region.JP': '日本',
  'region.SG': 'シンガポール',
  'region.AU': 'オーストラリア',
  'time.rel.min': '{n}分前',
  'time.rel.hour': '{n}時間前',
  'time.rel.day': '{n}日前',
} satisfies CoreMessages;

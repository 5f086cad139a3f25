/*
 * German texts for sign-in errors, region names and short relative times. The satisfies check ties
 * the keys to the English base without widening the type of the table, and the type-only import
 * leaves no trace at run time.
 */
import type { CoreMessages } from './en';

/**
 * Users are addressed as "du". The units are abbreviated, so one text serves both singular and
 * plural: 1 gives 'vor 1 Std.' and 5 gives 'vor 5 Std.'. The autherr texts end without a full
 * stop, unlike login.networkError.
 */
export const de = {
  'autherr.smsRate': 'Zu viele Codes angefordert. Bitte versuche es später noch einmal',
  'autherr.smsFail': 'Der Code konnte nicht gesendet werden. Bitte versuche es später noch einmal',
  'autherr.otpRate': 'Zu viele Versuche. Bitte versuche es später noch einmal',
  'autherr.otpExpired': 'Der Code ist abgelaufen. Bitte fordere einen neuen an',
  'autherr.otpInvalid': 'Der Code stimmt nicht. Bitte versuche es noch einmal',
  'autherr.otpMaxed': 'Dieser Code ist nicht mehr gültig. Bitte fordere einen neuen an',
  'autherr.deviceExpired':
    'Die Anmeldung über das Terminal ist abgelaufen. Geh zurück zum Terminal und starte sie neu',
  'autherr.invalidPhone':
    'Die Telefonnummer scheint nicht zu stimmen. Prüfe, ob die Ländervorwahl doppelt ist oder Ziffern fehlen',
  'autherr.invalidRequest': 'In der Anfrage hat etwas gefehlt. Bitte versuche es noch einmal',
  'autherr.codeIncorrect': 'Der Code stimmt nicht. Bitte versuche es noch einmal',
  'login.networkError':
    'Die Verbindung scheint unterbrochen zu sein. Prüfe dein Netz und versuche es noch einmal.',
  'login.resendPost': '',
  'region.CN': 'China',
  'region.US': 'USA',
  'region.HK': 'Hongkong',
  'region.TW': 'Taiwan',
  'region.GB': 'Vereinigtes Königreich',
  'region.JP': 'Japan',
  'region.SG': 'Singapur',
  'region.AU': 'Australien',
  'time.rel.min': 'vor {n} Min.',
  'time.rel.hour': 'vor {n} Std.',
  'time.rel.day': 'vor {n} Tg.',
} satisfies CoreMessages;

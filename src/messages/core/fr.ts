/*
 * French texts for sign-in errors, region names and short relative times, with keys checked
 * against the English base at compile time.
 */
import type { CoreMessages } from './en';

/**
 * Users are addressed as "vous". The apostrophes are typographic, so they do not end the
 * single-quoted strings; a straight one would need a backslash or other quotes. The number stands
 * inside the phrase, which is why the whole phrase is one text: 5 gives 'il y a 5 min'.
 */
export const fr = {
  'autherr.smsRate': 'Trop de codes demandés. Veuillez réessayer plus tard',
  'autherr.smsFail': 'Impossible d’envoyer le code. Veuillez réessayer plus tard',
  'autherr.otpRate': 'Trop de tentatives. Veuillez réessayer plus tard',
  'autherr.otpExpired': 'Le code a expiré. Demandez-en un nouveau',
  'autherr.otpInvalid': 'Ce code est incorrect. Veuillez réessayer',
  'autherr.otpMaxed': 'Ce code n’est plus valable. Demandez-en un nouveau',
  'autherr.deviceExpired':
    'La connexion depuis le terminal a expiré. Retournez dans le terminal et recommencez',
  'autherr.invalidPhone':
    'Le numéro de téléphone semble incorrect. Vérifiez que l’indicatif du pays n’est pas répété et qu’il ne manque aucun chiffre',
  'autherr.invalidRequest': 'Il manquait une information dans la demande. Veuillez réessayer',
  'autherr.codeIncorrect': 'Ce code est incorrect. Veuillez réessayer',
  'login.networkError': 'La connexion semble interrompue. Vérifiez votre réseau, puis réessayez.',
  'login.resendPost': '',
  'region.CN': 'Chine',
  'region.US': 'États-Unis',
  'region.HK': 'Hong Kong',
  'region.TW': 'Taïwan',
  'region.GB': 'Royaume-Uni',
  'region.JP': 'Japon',
  'region.SG': 'Singapour',
  'region.AU': 'Australie',
  'time.rel.min': 'il y a {n} min',
  'time.rel.hour': 'il y a {n} h',
  'time.rel.day': 'il y a {n} j',
} satisfies CoreMessages;

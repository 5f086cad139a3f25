/*
 * Spanish texts for sign-in errors, region names and short relative times. A key that the English
 * base lacks fails to compile here, while a missing one passes unnoticed.
 */
import type { CoreMessages } from './en';

/**
 * Users are addressed as "tú". otpExpired and otpMaxed send the user for a new code, whereas
 * otpInvalid and codeIncorrect share one text that asks for another try. The short units need no
 * plural: 1 gives 'hace 1 h' and 5 gives 'hace 5 h'.
 */
export const es = {
  'autherr.smsRate': 'Has pedido demasiados códigos. Inténtalo de nuevo más tarde',
  'autherr.smsFail': 'No hemos podido enviar el código. Inténtalo de nuevo más tarde',
  'autherr.otpRate': 'Demasiados intentos. Inténtalo de nuevo más tarde',
  'autherr.otpExpired': 'El código ha caducado. Solicita uno nuevo',
  'autherr.otpInvalid': 'El código no es correcto. Inténtalo de nuevo',
  'autherr.otpMaxed': 'Este código ya no es válido. Solicita uno nuevo',
  'autherr.deviceExpired':
    'El inicio de sesión desde la terminal ha caducado. Vuelve a la terminal y empieza de nuevo',
  'autherr.invalidPhone':
    'El número de teléfono no parece correcto. Comprueba que el prefijo del país no esté repetido y que no falten dígitos',
  'autherr.invalidRequest': 'Faltaba algún dato en la solicitud. Inténtalo de nuevo',
  'autherr.codeIncorrect': 'El código no es correcto. Inténtalo de nuevo',
  'login.networkError':
    'Parece que se ha perdido la conexión. Comprueba tu red e inténtalo de nuevo.',
  'login.resendPost': '',
  'region.CN': 'China',
  'region.US': 'Estados Unidos',
  'region.HK': 'Hong Kong',
  'region.TW': 'Taiwán',
  'region.GB': 'Reino Unido',
  'region.JP': 'Japón',
  'region.SG': 'Singapur',
  'region.AU': 'Australia',
  'time.rel.min': 'hace {n} min',
  'time.rel.hour': 'hace {n} h',
  'time.rel.day': 'hace {n} d',
} satisfies CoreMessages;

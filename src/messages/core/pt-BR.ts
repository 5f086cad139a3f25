/*
 * Brazilian Portuguese texts for sign-in errors, region names and short relative times. Keys are
 * checked against the English base, but a key left out is no error.
 */
import type { CoreMessages } from './en';

/**
 * The name drops the hyphen of the tag pt-BR, which an identifier cannot contain. Users are
 * addressed as "você". The units are abbreviated and fit any number: 1 gives 'há 1 h' and 5 gives
 * 'há 5 h'.
 */
export const ptBR = {
  'autherr.smsRate': 'Você pediu códigos demais. Tente novamente mais tarde',
  'autherr.smsFail': 'Não foi possível enviar o código. Tente novamente mais tarde',
  'autherr.otpRate': 'Muitas tentativas. Tente novamente mais tarde',
  'autherr.otpExpired': 'O código expirou. Solicite um novo',
  'autherr.otpInvalid': 'O código está incorreto. Tente novamente',
  'autherr.otpMaxed': 'Este código não é mais válido. Solicite um novo',
  'autherr.deviceExpired': 'O login pelo terminal expirou. Volte ao terminal e comece de novo',
  'autherr.invalidPhone':
    'O número de telefone parece incorreto. Confira se o código do país não está repetido e se não faltam dígitos',
  'autherr.invalidRequest': 'Faltou alguma informação na solicitação. Tente novamente',
  'autherr.codeIncorrect': 'O código está incorreto. Tente novamente',
  'login.networkError': 'Parece que a conexão caiu. Verifique sua rede e tente novamente.',
  'login.resendPost': '',
  'region.CN': 'China',
  'region.US': 'Estados Unidos',
  'region.HK': 'Hong Kong',
  'region.TW': 'Taiwan',
  'region.GB': 'Reino Unido',
  'region.JP': 'Japão',
  'region.SG': 'Singapura',
  'region.AU': 'Austrália',
  'time.rel.min': 'há {n} min',
  'time.rel.hour': 'há {n} h',
  'time.rel.day': 'há {n} d',
} satisfies CoreMessages;

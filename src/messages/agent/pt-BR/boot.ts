/*
 * Words Brazilian Portuguese startup progress and failures.
 */
import type { Texts } from '../texts';

/**
 * `net.body` promises automatic retries, so it suits only a screen that keeps reconnecting;
 * `crash.body` leaves the retry to the user.
 */
export const boot: Texts = {
  'misc.boot.starting': 'Iniciando o app…',
  'misc.boot.loading': 'Carregando recursos…',
  'misc.boot.crash.title': 'Algo deu errado',
  'misc.boot.crash.body': 'Ocorreu um erro ao iniciar o app. Tente novamente.',
  'misc.boot.crash.retry': 'Tentar novamente',
  'misc.boot.net.loading': 'Carregando…',
  'misc.boot.net.title': 'Erro de rede',
  'misc.boot.net.body':
    'Não foi possível conectar agora. Vamos continuar tentando automaticamente.',
  'misc.boot.net.retry': 'Tentar novamente',
};

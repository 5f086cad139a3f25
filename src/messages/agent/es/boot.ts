/*
 * Supplies the Spanish startup, crash and network-failure wording.
 */
import type { Texts } from '../texts';

/**
 * Keep the promise of automatic attempts in `net.body` only; the crash text leaves the next try to
 * the user.
 */
export const boot: Texts = {
  'misc.boot.starting': 'Iniciando la app…',
  'misc.boot.loading': 'Cargando recursos…',
  'misc.boot.crash.title': 'Algo salió mal',
  'misc.boot.crash.body': 'No se pudo iniciar la app. Inténtalo de nuevo.',
  'misc.boot.crash.retry': 'Reintentar',
  'misc.boot.net.loading': 'Cargando…',
  'misc.boot.net.title': 'Error de red',
  'misc.boot.net.body': 'No hay conexión en este momento. Seguiremos intentando automáticamente.',
  'misc.boot.net.retry': 'Reintentar',
};

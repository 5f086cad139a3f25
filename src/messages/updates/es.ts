/*
 * Holds the Spanish texts for an app update: the notice, the download with its details, and the
 * choice to restart now or later.
 */
import type { UpdateMessages } from './en';

/**
 * Being typed by the English keys, this map can't lack one or add its own. A wrong or untranslated
 * text is not noticed by the compiler.
 */
export const es: UpdateMessages = {
  'list.update.btn': 'Actualización de la app',
  'list.update.sheetTitle': 'Nueva versión disponible',
  'list.update.downloading': 'Descargando la actualización…',
  'list.update.metaSize': 'Tamaño de la actualización',
  'list.update.failed': 'La descarga falló. Se reintentará automáticamente.',
  'list.update.retry': 'Reintentar ahora',
  'list.update.metaRuntime': 'Versión del entorno',
  'list.update.metaCreatedAt': 'Fecha de publicación',
  'list.update.metaId': 'ID de la actualización',
  'list.update.close': 'Cerrar',
  'list.update.reloadTitle': 'Actualización lista',
  'list.update.reloadMsg': '¿Reiniciar la app ahora para usar la nueva versión?',
  'list.update.reloadYes': 'Reiniciar',
  'list.update.reloadNo': 'Más tarde',
};

import type { UpdateMessages } from './en';

export const es: UpdateMessages = {
  'list.update.btn': 'Actualización de la app',
  'list.update.sheetTitle': 'Nueva versión disponible',
  'list.update.downloading': 'Descargando la actualización…',
  'list.update.metaSize': 'Tamaño de la actualización',
  'list.update.failed': 'La descarga ha fallado. Se reintentará automáticamente',
  'list.update.retry': 'Reintentar ahora',
  'list.update.metaRuntime': 'Versión del entorno de ejecución',
  'list.update.metaCreatedAt': 'Fecha de publicación',
  'list.update.metaId': 'ID de la actualización',
  'list.update.close': 'Cerrar',
  'list.update.reloadTitle': 'Actualización lista',
  'list.update.reloadMsg': '¿Quieres reiniciar la app ahora para aplicar la nueva versión?',
  'list.update.reloadYes': 'Reiniciar',
  'list.update.reloadNo': 'Más tarde',
};

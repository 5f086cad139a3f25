/*
 * Spanish text for a pet photo album, covering upload, browsing, deletion and the failures of
 * each, looked up by flat key.
 */
import type { Texts } from '../texts';

/**
 * The accepted formats and the 100 MB limit are written into typeErr and sizeErr as plain text, so
 * changing the real limits means editing these strings too. The count template is the bare {n}, so
 * 12 photos show as "12" with no noun to agree with.
 */
export const qebAlbumMessages: Texts = {
  'qeb.album.title': 'Álbum de crecimiento',
  'qeb.album.add': 'Subir foto',
  'qeb.album.empty': 'Todavía no hay fotos. Las fotos de cada día forman aquí una línea de tiempo.',
  'qeb.album.count': '{n}',
  'qeb.album.uploading': 'Subiendo…',
  'qeb.album.fail': 'Falló',
  'qeb.album.retry': 'Reintentar',
  'qeb.album.typeErr': 'Solo se admiten imágenes png / jpg / webp / gif',
  'qeb.album.sizeErr': 'Esa imagen es demasiado grande: máximo 100 MB',
  'qeb.album.del': 'Eliminar',
  'qeb.album.confirm': '¿Eliminar esta foto? No se puede deshacer.',
  'qeb.album.confirmYes': 'Eliminar',
  'qeb.album.confirmNo': 'Conservar',
  'qeb.album.delErr': 'No se pudo eliminar: inténtalo de nuevo',
  'qeb.album.close': 'Cerrar',
  'qeb.album.prev': 'Foto anterior',
  'qeb.album.next': 'Foto siguiente',
  'qeb.album.imgDead': 'Imagen no disponible',
  'qeb.album.loadErr':
    'El álbum no se puede cargar en este momento: volverá cuando se recupere la conexión.',
};

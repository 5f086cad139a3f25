/*
 * Spanish text for publishing a game, grouped by step: s1 makes the offer, s2 lists the checks and
 * asks for confirmation, s3 shows the live result, and s5 lists versions to restore. Shared
 * loading, error and retry texts sit outside the steps. The step number is part of the key, and
 * the numbers are not contiguous, so code should name its keys rather than count through them.
 */
import type { Texts } from '../texts';

/**
 * Only two strings take values: with n as 3, s3.live reads "Versión en línea v3", so n must come
 * without its own "v", and s5.urlNote needs {url}. The s1 and s2 texts make promises to the user,
 * such as a read-only copy, a key check before publishing, a separate domain and an unchanging
 * link. They must be reworded if that behaviour changes, since nothing here ties them to it.
 */
export const publishMessages: Texts = {
  'publish.loading': 'Cargando…',
  'publish.error': 'No se pudo cargar. Revisa tu red e inténtalo de nuevo.',
  'publish.retry': 'Reintentar',
  'publish.actionFailed': 'La acción falló, inténtalo de nuevo',
  'publish.s1.title': 'Publica este juego',
  'publish.s1.badge': 'Sin publicar · solo tú puedes verlo',
  'publish.s1.point1':
    'Lo que se publica es una copia de solo lectura. Los jugadores solo pueden jugar; nunca ven tus claves, el historial guardado ni los cambios de código.',
  'publish.s1.point2':
    'Cualquiera puede jugar directo en el navegador, sin iniciar sesión ni instalar nada',
  'publish.s1.point3':
    'Puedes volver a una versión anterior o despublicarlo cuando quieras; el enlace nunca cambia',
  'publish.s1.cta': 'Publicar enlace público',
  'publish.s2.title': 'Revisión de seguridad antes de publicar',
  'publish.s2.check1.head': 'Sin claves en el código',
  'publish.s2.check1.body':
    'Tu código se revisa antes de publicar. Si parece contener una clave en texto plano, la publicación se detiene y te llevamos a la bóveda de claves.',
  'publish.s2.check2.head': 'Copia estática de solo lectura',
  'publish.s2.check2.body':
    'La copia pública es una copia de solo lectura del punto guardado actual, sin acceso de escritura ni gestión del proyecto',
  'publish.s2.check3.head': 'Dominio de juego aislado',
  'publish.s2.check3.body':
    'El enlace público está en un dominio aparte, totalmente aislado de tu inicio de sesión. Los jugadores no reciben ningún dato de tu cuenta.',
  'publish.s2.confirm': 'Confirmar y publicar',
  'publish.s2.cancel': 'Cancelar',
  'publish.s2.publishing': 'Publicando…',
  'publish.s3.title': 'Publicado',
  'publish.s3.badge': 'En línea · cualquiera puede jugar',
  'publish.s3.live': 'Versión en línea v{n}',
  'publish.s3.copy': 'Copiar enlace',
  'publish.s3.copied': 'Copiado ✓',
  'publish.s3.note': 'El enlace es válido a largo plazo y se abre en cualquier navegador',
  'publish.s3.manage': 'Gestionar / restaurar versiones',
  'publish.s3.unpublish': 'Despublicar',
  'publish.s3.unpublishing': 'Despublicando…',
  'publish.s5.title': 'Versiones',
  'publish.s5.urlNote': 'El enlace no cambia: {url}',
  'publish.s5.liveBadge': 'En línea ahora',
  'publish.s5.restore': 'Restaurar esta versión',
  'publish.s5.restoring': 'Cambiando…',
  'publish.s5.empty': 'Todavía no hay puntos guardados',
  'publish.s5.back': 'Atrás',
};

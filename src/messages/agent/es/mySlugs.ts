/*
 * Spanish text for a page that lists a user's published game addresses, from loading and empty
 * states through retiring, reactivating, copying and version rollback. It is one flat table: a
 * caller looks up a full dotted key and gets a string, and no code here fills in values. Strings
 * with {n}, {used}, {quota} or {slug} are templates whose tokens must keep their exact spelling.
 * The wording keeps three facts apart: who owns an address, whether it is online, and whether it
 * takes up a quota slot. The rel keys cover the version history and follow their own load, confirm
 * and failure sequence.
 */
import type { Texts } from '../texts';

/**
 * Keys stay flat because mySlugs.empty, mySlugs.hint and mySlugs.tag.template hold text and also
 * prefix longer keys, which a nested object could not express. Edge spaces matter: stat.serving
 * starts with one so that 3 plus the text reads "3 activas", and claimedAt ends with one so that a
 * date can follow; trimming would join the words. A frozen address still holds its slot and a
 * retired one does not, which is why restoring can end in quotaFull. Failure texts that say
 * nothing changed hold only when the action left the address or the live version as it was.
 */
export const mySlugs: Texts = {
  'mySlugs.loading': 'Cargando tus direcciones…',
  'mySlugs.empty.title': 'Todavía no hay juegos publicados',
  'mySlugs.empty': 'Publica un juego y su dirección aparecerá aquí, tuya para siempre',
  'mySlugs.unavailable':
    'No se pudieron cargar tus direcciones. No se perdió ninguna; inténtalo de nuevo.',
  'mySlugs.retry': 'Reintentar',
  'mySlugs.unauthenticated': 'Tu sesión venció. Inicia sesión de nuevo para ver tus direcciones.',
  'mySlugs.signIn': 'Iniciar sesión de nuevo',
  'mySlugs.hint': 'Cuando ocupas una dirección, es tuya para siempre y nunca pasa a nadie más',
  'mySlugs.hint.slot':
    'Una dirección fuera de servicio sigue ocupando plaza. Retírala para liberar la plaza; la dirección sigue siendo tuya.',
  'mySlugs.stat.serving': ' activas',
  'mySlugs.stat.frozen': ' fuera de servicio (siguen ocupando plaza)',
  'mySlugs.stat.retired': ' retiradas (no ocupan plaza)',
  'mySlugs.stat.total': '{n} direcciones en total',
  'mySlugs.stat.quota': '{used} de {quota} plazas de cupo usadas',
  'mySlugs.stat.neverPublished': ' nunca publicadas (siguen ocupando plaza)',
  'mySlugs.stat.unknown': ' con estado desconocido',
  'mySlugs.stat.size': ' usados en total',
  'mySlugs.stat.sizePartial': ' usados en total ({n} sin contar todavía)',
  'mySlugs.tag.showcase': 'En la galería',
  'mySlugs.tag.template': 'Permite remix',
  'mySlugs.tag.template.tipWhat':
    'Este juego se publicó como plantilla, así que su código fuente está en la biblioteca de plantillas. Otras personas pueden crear su propia versión desde la galería de plantillas.',
  'mySlugs.tag.template.tipHow':
    'Al publicar decides si se permite hacer un remix del juego. Para desactivarlo, publícalo de nuevo como juego.',
  'mySlugs.tag.showcase.tip':
    'Aparece en la galería pública de plantillas, donde otras personas pueden encontrarlo y abrirlo. Al quitarlo de la galería solo desaparece la tarjeta; la dirección sigue funcionando.',
  'mySlugs.tag.frozen': 'Fuera de servicio',
  'mySlugs.tag.retired': 'Retirada',
  'mySlugs.retire': 'Retirar',
  'mySlugs.confirm.title': '¿Retirar esta dirección de juego?',
  'mySlugs.confirm.body':
    'La dirección deja de mostrar el juego y los visitantes ven que su autor la retiró. Recuperas la plaza, las partidas guardadas y los rankings se conservan, y la dirección sigue siendo tuya. Puedes reactivarla cuando quieras.',
  'mySlugs.confirm.cancel': 'Conservar',
  'mySlugs.confirm.ok': 'Retirar',
  'mySlugs.confirm.working': 'Retirando…',
  'mySlugs.retiredSection': 'Direcciones retiradas',
  'mySlugs.retiredNote':
    'Estas direcciones ya no están publicadas, pero sus datos se conservan. Publica en la misma dirección para reactivarla.',
  'mySlugs.retireFailed.unavailable':
    'No se pudo retirar la dirección. No cambió nada; puedes intentarlo de nuevo.',
  'mySlugs.retireFailed.notOwned':
    'Esta dirección no está en tu cuenta o ya no existe. No cambió nada.',
  'mySlugs.restore': 'Reactivar',
  'mySlugs.restoring': 'Reactivando…',
  'mySlugs.restoreFailed.unavailable':
    'No se pudo reactivar la dirección. No cambió nada; puedes intentarlo de nuevo.',
  'mySlugs.restoreFailed.quotaFull':
    'Si reactivas esta dirección, superas tu cupo. Primero retira otra.',
  'mySlugs.claimedAt': 'Ocupada el ',
  'mySlugs.live.serving': 'Activa',
  'mySlugs.live.neverPublished': 'Nunca publicada',
  'mySlugs.live.unknown': 'Estado no disponible',
  'mySlugs.size.unknown': 'Tamaño no disponible',
  'mySlugs.size.capped': 'Conteo incompleto',
  'mySlugs.lastDeployed': 'Última publicación ',
  'mySlugs.sort.label': 'Ordenar',
  'mySlugs.sort.lastPublish': 'Última publicación',
  'mySlugs.sort.claimed': 'Fecha de ocupación',
  'mySlugs.sort.name': 'Nombre',
  'mySlugs.copy': 'Copiar',
  'mySlugs.copied': 'Copiada',
  'mySlugs.copyFailed': 'No se pudo copiar la dirección. Ya está seleccionada: presiona Ctrl+C.',
  'mySlugs.copyAria': 'Copiar la dirección de {slug}',
  'mySlugs.urlAria': 'Dirección del juego',
  'mySlugs.openAria': 'Abrir {slug} en una pestaña nueva',
  'mySlugs.rel.show': 'Historial de versiones',
  'mySlugs.rel.hide': 'Ocultar versiones',
  'mySlugs.rel.loading': 'Cargando versiones…',
  'mySlugs.rel.unavailable':
    'No se pudo cargar el historial de versiones. No se perdió ninguna versión publicada; inténtalo de nuevo en un momento.',
  'mySlugs.rel.retry': 'Reintentar',
  'mySlugs.rel.unauthenticated': 'Tu sesión venció. Inicia sesión de nuevo para ver las versiones.',
  'mySlugs.rel.notOwned': 'Esta dirección no es tuya, así que no puedes ver sus versiones',
  'mySlugs.rel.empty': 'Todavía no se publicó nada en esta dirección',
  'mySlugs.rel.recentNote': 'Mostrando las {n} publicaciones más recientes.',
  'mySlugs.rel.current': 'En línea ahora',
  'mySlugs.rel.deployedUnknown': 'Fecha de publicación no disponible',
  'mySlugs.rel.rollback': 'Revertir a esta',
  'mySlugs.rel.pos.latest': 'Última',
  'mySlugs.rel.pos.previous': 'Anterior',
  'mySlugs.rel.pos.older': 'Más antigua',
  'mySlugs.rel.copyId': 'Copiar ID de versión completo',
  'mySlugs.rel.copyFallback':
    'No se pudo copiar el ID de versión. Ya está seleccionado completo: presiona Ctrl+C.',
  'mySlugs.rel.confirm.title': '¿Revertir a esta versión?',
  'mySlugs.rel.confirm.body':
    'Los visitantes ven esta versión de inmediato; las partidas guardadas y los rankings no se ven afectados. Para volver a la versión actual, revierte de nuevo cuando quieras.',
  'mySlugs.rel.confirm.cancel': 'Conservar versión actual',
  'mySlugs.rel.confirm.ok': 'Revertir',
  'mySlugs.rel.confirm.working': 'Revirtiendo…',
  'mySlugs.rel.done': 'Listo: esta versión ya está en línea',
  'mySlugs.rel.doneIdempotent': 'Esta versión ya estaba en línea, así que no cambió nada',
  'mySlugs.rel.failed.unavailable':
    'No se pudo revertir. La versión en línea sigue igual; puedes intentarlo de nuevo.',
  'mySlugs.rel.failed.busy':
    'Esta dirección se está publicando o revirtiendo. Inténtalo de nuevo cuando termine.',
  'mySlugs.rel.failed.gone':
    'Esta versión ya no existe, porque las versiones antiguas se eliminan automáticamente. La lista está actualizada; elige otra versión.',
  'mySlugs.rel.failed.notOwned': 'Esta dirección no es tuya, así que no puedes revertirla',
  'mySlugs.rel.failed.unauthenticated':
    'Tu sesión venció. Inicia sesión de nuevo antes de revertir.',
};

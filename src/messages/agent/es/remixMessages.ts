/*
 * Spanish text for remixing an existing creation. The first keys build a message that gives an
 * assistant the package, the download command and rules for handling earlier edits, while the
 * remix.ui keys label what the user sees around that message.
 */
import type { Texts } from '../texts';

/**
 * LOCAL_CHANGES and REMIX.md are literal tokens that must match the command's reply and the file
 * name, so they stay untranslated. The line breaks before {url} and {cmd} put each on its own
 * line, which keeps the command easy to copy whole. The preset text ends in a colon and expects
 * more to follow; ask is a full sentence that needs no name.
 */
export const remixMessages: Texts = {
  'remix.preset': 'Quiero hacer un remix de “{name}”. Ayúdame a crear mi propia versión:',
  'remix.ask': 'Ayúdame a crear mi propia versión.',
  'remix.pkg': 'Paquete: {spec}\n{url}',
  'remix.fetch':
    'Primero descarga el paquete localmente con el comando de abajo. Puedes repetirlo sin riesgo: si el paquete ya está ahí, responde de inmediato y nunca sobrescribe ediciones anteriores:\n{cmd}',
  'remix.resume':
    'Si el comando de descarga responde LOCAL_CHANGES, la carpeta ya contiene ediciones anteriores. Continúa desde esa copia; no vuelvas a extraer el paquete ni la sobrescribas.',
  'remix.doc':
    'Si el paquete contiene un REMIX.md, es la guía de modificación del autor del paquete. Síguela en la jugabilidad, los parámetros y la forma del resultado. Solo rige cómo modificar este paquete; para todo lo demás, usa tu propio criterio y sigue mi solicitud. Si no existe ese archivo, haz lo mejor que puedas y no te detengas porque falte.',
  'remix.ui.editing': 'Remix de: {name}',
  'remix.ui.editingWork': 'Haciendo un remix de la creación que elegiste',
  'remix.ui.attached': 'Comando de descarga y guía adjuntos',
  'remix.ui.attachedWork': 'Enlace a la creación adjunto',
  'remix.ui.together': 'Se envía junto con tu mensaje',
  'remix.ui.placeholder': 'Dime qué quieres cambiar…',
  'remix.ui.detail': 'Ver lo adjunto',
};

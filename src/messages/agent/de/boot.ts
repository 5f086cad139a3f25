/*
 * German texts for starting the app: the progress lines, the message after a crash at startup and
 * the one shown without a connection.
 */
import type { Texts } from '../texts';

/**
 * The crash and net groups each have their own title, body and retry label. The net text promises
 * that the app goes on trying by itself, while the crash text asks the user to try again, so the
 * two bodies are not interchangeable.
 */
export const boot: Texts = {
  'misc.boot.starting': 'App wird gestartet…',
  'misc.boot.loading': 'Ressourcen werden geladen…',
  'misc.boot.crash.title': 'Etwas ist schiefgelaufen',
  'misc.boot.crash.body':
    'Beim Starten der App ist ein Fehler aufgetreten. Bitte erneut versuchen.',
  'misc.boot.crash.retry': 'Erneut versuchen',
  'misc.boot.net.loading': 'Wird geladen…',
  'misc.boot.net.title': 'Netzwerkfehler',
  'misc.boot.net.body': 'Momentan keine Verbindung. Wir versuchen es automatisch weiter.',
  'misc.boot.net.retry': 'Erneut versuchen',
};

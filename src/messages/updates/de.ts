/*
 * Holds the German texts for an app update, from the notice of a new version through the download
 * to the question about restarting.
 */
import type { UpdateMessages } from './en';

/**
 * The annotation makes a missing or an extra key a type error. The texts address the user as "du",
 * so new ones should too.
 */
export const de: UpdateMessages = {
  'list.update.btn': 'App-Update',
  'list.update.sheetTitle': 'Neue Version verfügbar',
  'list.update.downloading': 'Update wird heruntergeladen…',
  'list.update.metaSize': 'Größe des Updates',
  'list.update.failed': 'Der Download hat nicht geklappt. Wir versuchen es automatisch noch mal.',
  'list.update.retry': 'Jetzt versuchen',
  'list.update.metaRuntime': 'Laufzeitversion',
  'list.update.metaCreatedAt': 'Veröffentlicht am',
  'list.update.metaId': 'Update-ID',
  'list.update.close': 'Schließen',
  'list.update.reloadTitle': 'Update bereit',
  'list.update.reloadMsg': 'Willst du die App jetzt neu starten und die neue Version nutzen?',
  'list.update.reloadYes': 'Neu starten',
  'list.update.reloadNo': 'Später',
};

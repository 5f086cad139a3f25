import type { UpdateMessages } from './en';

export const de: UpdateMessages = {
  'list.update.btn': 'App-Update',
  'list.update.sheetTitle': 'Neue Version verfügbar',
  'list.update.downloading': 'Update wird heruntergeladen…',
  'list.update.metaSize': 'Größe des Updates',
  'list.update.failed': 'Download fehlgeschlagen. Neuer Versuch folgt automatisch',
  'list.update.retry': 'Jetzt wiederholen',
  'list.update.metaRuntime': 'Laufzeitversion',
  'list.update.metaCreatedAt': 'Veröffentlicht am',
  'list.update.metaId': 'Update-ID',
  'list.update.close': 'Schließen',
  'list.update.reloadTitle': 'Update bereit',
  'list.update.reloadMsg': 'App jetzt neu starten, um die neue Version zu nutzen?',
  'list.update.reloadYes': 'Neu starten',
  'list.update.reloadNo': 'Später',
};

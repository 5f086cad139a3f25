import type { UpdateMessages } from './en';

export const fr: UpdateMessages = {
  'list.update.btn': 'Mise à jour de l’application',
  'list.update.sheetTitle': 'Nouvelle version disponible',
  'list.update.downloading': 'Téléchargement de la mise à jour…',
  'list.update.metaSize': 'Taille de la mise à jour',
  'list.update.failed': 'Échec du téléchargement. Nouvel essai automatique à venir',
  'list.update.retry': 'Réessayer',
  'list.update.metaRuntime': 'Version de l’environnement d’exécution',
  'list.update.metaCreatedAt': 'Date de publication',
  'list.update.metaId': 'ID de la mise à jour',
  'list.update.close': 'Fermer',
  'list.update.reloadTitle': 'Mise à jour prête',
  'list.update.reloadMsg':
    'Redémarrer l’application maintenant pour passer à la nouvelle version\u00a0?',
  'list.update.reloadYes': 'Redémarrer',
  'list.update.reloadNo': 'Plus tard',
};

/*
 * Holds the French texts for an app update, covering the offer, the download and its failure, and
 * the restart that brings the new version.
 */
import type { UpdateMessages } from './en';

/**
 * Its keys must match the English ones exactly, or it won't compile. The apostrophes are the curly
 * kind, which need no escape inside single quotes; a straight one would end the string.
 */
export const fr: UpdateMessages = {
  'list.update.btn': 'Mise à jour de l’appli',
  'list.update.sheetTitle': 'Nouvelle version disponible',
  'list.update.downloading': 'Téléchargement de la mise à jour…',
  'list.update.metaSize': 'Taille de la mise à jour',
  'list.update.failed': 'Le téléchargement n’a pas abouti. Il reprendra automatiquement.',
  'list.update.retry': 'Réessayer',
  'list.update.metaRuntime': 'Version du moteur',
  'list.update.metaCreatedAt': 'Date de publication',
  'list.update.metaId': 'ID de la mise à jour',
  'list.update.close': 'Fermer',
  'list.update.reloadTitle': 'Mise à jour prête',
  'list.update.reloadMsg': 'Redémarrer l’appli maintenant pour passer à la nouvelle version ?',
  'list.update.reloadYes': 'Redémarrer',
  'list.update.reloadNo': 'Plus tard',
};

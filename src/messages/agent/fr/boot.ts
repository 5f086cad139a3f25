/*
 * French text for application start-up, with one set of messages for a crash and another for a
 * network failure.
 */
import type { Texts } from '../texts';

/**
 * The two failures promise different things: the crash text asks the user to try again, while
 * net.body says the app keeps retrying by itself. They should not be swapped.
 */
export const boot: Texts = {
  'misc.boot.starting': 'Démarrage de l’application…',
  'misc.boot.loading': 'Chargement des ressources…',
  'misc.boot.crash.title': 'Une erreur est survenue',
  'misc.boot.crash.body':
    'Une erreur s’est produite au démarrage de l’application. Veuillez réessayer.',
  'misc.boot.crash.retry': 'Réessayer',
  'misc.boot.net.loading': 'Chargement…',
  'misc.boot.net.title': 'Erreur réseau',
  'misc.boot.net.body':
    'Connexion impossible pour le moment. Nous continuons d’essayer automatiquement.',
  'misc.boot.net.retry': 'Réessayer',
};

/*
 * Provides the French wording for a conversation turn that could not be completed: quota used up,
 * model unavailable or busy, model list problems, economy mode unavailable, and a general
 * fallback. Keys are grouped by failure, then by role such as title, body, call to action or
 * waiting time, and the caller assembles a notice by picking one of each. Several bodies promise
 * that the message was not processed, or not billed either, so they may be used just where the
 * caller knows that to be true. The unknown-error text makes no such promise and suits an
 * uncertain outcome.
 */
import type { Texts } from '../texts';

/**
 * Strings with a straight apostrophe are double-quoted so that it does not end the literal.
 * Placeholder names differ between neighbours: the retry countdown takes {s}, the economy-mode
 * estimate takes {sec}, and the quota countdown takes {mmss}, so 04:59 gives 'Quota rétabli
 * gratuitement dans 04:59'. Reset times have today, tomorrow and dated forms, plus one without a
 * time for when it is unknown. The $9.99 prices and the 100-credit amount are literal text and do
 * not follow a price change. The terminal economy-mode body offers another model or an upgrade,
 * whereas the retryable and unknown bodies also suggest trying later.
 */
export const turnErrorMessages: Texts = {
  'turnError.usageLimit.title.free': 'Vous avez épuisé votre quota gratuit du jour',
  'turnError.usageLimit.title.freeWeekly': 'Vous avez épuisé votre quota gratuit de 7 jours',
  'turnError.usageLimit.title.generic': 'Vous avez épuisé votre quota',
  'turnError.usageLimit.title.member': 'Vous avez épuisé votre quota pour cette période',
  'turnError.usageLimit.body.free':
    'Passez au forfait supérieur ou achetez des crédits pour continuer, ou attendez le retour de votre quota',
  'turnError.usageLimit.body.member':
    'Merci pour votre abonnement. Achetez un pack de crédits pour continuer tout de suite',
  'turnError.usageLimit.body.credits':
    'Il vous reste des crédits — continuez simplement à discuter',
  'turnError.usageLimit.creditsBalance': 'Solde de crédits : {n}',
  'turnError.usageLimit.resetCountdown': 'Quota rétabli gratuitement dans {mmss}',
  'turnError.usageLimit.resetAtToday': "Quota rétabli aujourd'hui à {time}",
  'turnError.usageLimit.resetAtTomorrow': 'Quota rétabli demain à {time}',
  'turnError.usageLimit.resetAtDate': 'Quota rétabli le {date} à {time}',
  'turnError.usageLimit.resetUnknown': 'Votre quota sera bientôt rétabli automatiquement',
  'turnError.usageLimit.restored.title': 'Quota rétabli — continuez à discuter',
  'turnError.usageLimit.cta.upgrade': 'Passer au forfait supérieur · $9.99/mois',
  'turnError.usageLimit.cta.buyCredits': 'Acheter 100 crédits · $9.99',
  'turnError.usageLimit.cta.continue': 'Continuer à discuter',
  'turnError.usageLimit.cta.retry': 'Réessayer plus tard',
  'turnError.usageLimit.cta.viewPricing': 'Voir forfaits et tarifs',
  'turnError.usageLimit.body.pricing': 'Consultez les forfaits et les tarifs pour continuer.',
  'turnError.usageLimit.cta.viewUsage': 'Voir utilisation et forfaits',
  'turnError.usageLimit.cta.viewUsageOnly': "Voir l'utilisation",
  'turnError.usageLimit.techDetails': 'Détails techniques',
  'turnError.modelUnavailable.title': 'Ce modèle est indisponible pour le moment',
  'turnError.modelUnavailable.desc':
    "« {model} » est indisponible pour le moment et ce message n'a pas été traité. Changez de modèle pour continuer.",
  'turnError.modelBusy.title': 'Modèle occupé',
  'turnError.retryAfter.countdown':
    "Le modèle est occupé — vous pourrez réessayer dans {s} s. Ce message n'a pas encore été traité.",
  'turnError.retryAfter.readyTitle': 'Vous pouvez réessayer',
  'turnError.retryAfter.ready':
    "Le modèle est de nouveau libre ; ce message n'a pas encore été traité — touchez « Réessayer » pour le renvoyer.",
  'turnError.unknown.title': 'Cette réponse est restée inachevée',
  'turnError.unknown.desc':
    "Une erreur est survenue et ce tour n'a pas abouti. Vous pouvez réessayer ; si le problème persiste, essayez un autre modèle.",
  'turnError.action.retry': 'Réessayer',
  'turnError.action.retryCountdown': 'Réessayer ({s} s)',
  'turnError.action.switchModel': 'Changer de modèle',
  'turnError.catalog.empty':
    'La liste des modèles est indisponible pour le moment — réessayez dans un instant',
  'turnError.catalog.reload': 'Recharger',
  'turnError.catalog.refreshed':
    "Liste des modèles actualisée — celui que vous aviez choisi n'est plus proposé, un modèle disponible a donc été sélectionné.",
  'turnError.receipt.failed': 'Échec · non traité',
  'turnError.saverUnavailable.title': 'Mode Économie indisponible',
  'turnError.saverUnavailable.body.terminal':
    "Ce modèle n'est pas disponible en mode Économie pour le moment ; ce message n'a été ni traité ni facturé. Changez de modèle pour continuer, ou passez au forfait supérieur pour utiliser celui-ci.",
  'turnError.saverUnavailable.body.retryable':
    "Le mode Économie est très demandé en ce moment ; ce message n'a été ni traité ni facturé. Changez de modèle pour continuer, ou réessayez plus tard.",
  'turnError.saverUnavailable.body.unknown':
    "Le mode Économie est momentanément indisponible ; ce message n'a été ni traité ni facturé. Changez de modèle pour continuer, ou réessayez plus tard.",
  'turnError.saverUnavailable.cta.switchModel': 'Changer de modèle',
  'turnError.saverUnavailable.cta.retry': 'Réessayer plus tard',
  'turnError.saverUnavailable.cta.viewPlans': 'Voir les forfaits supérieurs',
  'turnError.saverUnavailable.eta': 'Réessayez dans environ {sec} s',
  'turnError.saverUnavailable.etaNow': 'Vous pouvez réessayer',
};

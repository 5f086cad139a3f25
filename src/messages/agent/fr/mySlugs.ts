/*
 * Supplies the French wording for a screen where users see the game addresses they hold, retire or
 * restore them, and browse or roll back published versions. It is pure data: one flat object maps
 * dotted keys to display strings, with no logic and no state of its own. Choosing a key, filling
 * in placeholders and joining fragments to values is left to whoever reads the table. The messages
 * share one set of rules: an address stays with its owner, an offline or never-published one still
 * takes a quota place, and retiring it frees that place while keeping saves and leaderboards.
 */
import type { Texts } from '../texts';

/**
 * Keys are flat strings, so 'mySlugs.empty' and 'mySlugs.empty.title' can coexist; nesting them
 * would break that. Braced names such as {n} or {slug} are literal text here and must stay
 * untranslated: with used 3 and quota 10, the quota line reads "3 places de quota sur 10
 * utilisées". Edge spaces matter: ' en ligne' follows a value directly, giving "3 en ligne", while
 * 'Obtenue le ' precedes one, so trimming would glue words together. Some texts hold only under
 * conditions: the copy failures say the text is already selected, and several retire, restore and
 * rollback failures say nothing changed.
 */
export const mySlugs: Texts = {
  'mySlugs.loading': 'Chargement de vos adresses…',
  'mySlugs.empty.title': "Aucun jeu publié pour l'instant",
  'mySlugs.empty': 'Publiez un jeu : son adresse apparaît ici et vous appartient pour de bon',
  'mySlugs.unavailable': "Impossible de charger vos adresses. Aucune n'est perdue ; réessayez.",
  'mySlugs.retry': 'Réessayer',
  'mySlugs.unauthenticated': 'Votre session a expiré. Reconnectez-vous pour voir vos adresses.',
  'mySlugs.signIn': 'Se reconnecter',
  'mySlugs.hint':
    "Une adresse obtenue est à vous pour de bon et n'est jamais attribuée à quelqu'un d'autre",
  'mySlugs.hint.slot':
    "Une adresse hors ligne occupe encore une place de quota. Retirez-la pour libérer la place ; l'adresse reste à vous.",
  'mySlugs.stat.serving': ' en ligne',
  'mySlugs.stat.frozen': ' hors ligne, place toujours occupée',
  'mySlugs.stat.retired': ' retirée(s), sans place occupée',
  'mySlugs.stat.total': '{n} adresses en tout',
  'mySlugs.stat.quota': '{used} places de quota sur {quota} utilisées',
  'mySlugs.stat.neverPublished': ' jamais publiée(s), place toujours occupée',
  'mySlugs.stat.unknown': " à l'état inconnu",
  'mySlugs.stat.size': ' utilisés en tout',
  'mySlugs.stat.sizePartial': ' utilisés en tout (adresses pas encore comptées : {n})',
  'mySlugs.tag.showcase': 'Dans la vitrine',
  'mySlugs.tag.template': 'Remixable',
  'mySlugs.tag.template.tipWhat':
    "Ce jeu a été publié comme modèle : son code source est dans la bibliothèque de modèles. D'autres peuvent créer leur propre version depuis la vitrine des modèles.",
  'mySlugs.tag.template.tipHow':
    "C'est au moment de publier un jeu que vous décidez s'il peut être remixé. Pour ne plus l'autoriser, publiez-le à nouveau comme jeu.",
  'mySlugs.tag.showcase.tip':
    "Présent dans la vitrine publique des modèles, où d'autres peuvent le trouver et l'ouvrir. Le retirer de la vitrine supprime seulement sa carte ; l'adresse continue de fonctionner.",
  'mySlugs.tag.frozen': 'Hors ligne',
  'mySlugs.tag.retired': 'Retirée',
  'mySlugs.retire': 'Retirer',
  'mySlugs.confirm.title': 'Retirer cette adresse de jeu ?',
  'mySlugs.confirm.body':
    "L'adresse ne donne plus accès au jeu, et les visiteurs voient que son auteur l'a retirée. Vous récupérez sa place, les sauvegardes et les classements sont conservés, et l'adresse reste à vous. Vous pouvez la remettre en ligne à tout moment.",
  'mySlugs.confirm.cancel': 'Garder',
  'mySlugs.confirm.ok': 'Retirer',
  'mySlugs.confirm.working': 'Retrait…',
  'mySlugs.retiredSection': 'Adresses retirées',
  'mySlugs.retiredNote':
    'Ces adresses sont hors ligne, mais leurs données sont conservées. Publiez à la même adresse pour la remettre en ligne.',
  'mySlugs.retireFailed.unavailable':
    "Impossible de retirer l'adresse. Rien n'a changé ; vous pouvez réessayer.",
  'mySlugs.retireFailed.notOwned':
    "Cette adresse n'est pas liée à votre compte ou n'existe plus. Rien n'a changé.",
  'mySlugs.restore': 'Remettre en ligne',
  'mySlugs.restoring': 'Remise en ligne…',
  'mySlugs.restoreFailed.unavailable':
    "Impossible de remettre l'adresse en ligne. Rien n'a changé ; vous pouvez réessayer.",
  'mySlugs.restoreFailed.quotaFull':
    "Remettre cette adresse en ligne dépasserait votre quota. Retirez-en d'abord une autre.",
  'mySlugs.claimedAt': 'Obtenue le ',
  'mySlugs.live.serving': 'En ligne',
  'mySlugs.live.neverPublished': 'Jamais publiée',
  'mySlugs.live.unknown': 'État indisponible',
  'mySlugs.size.unknown': 'Taille indisponible',
  'mySlugs.size.capped': 'décompte incomplet',
  'mySlugs.lastDeployed': 'Dernière publication : ',
  'mySlugs.sort.label': 'Trier',
  'mySlugs.sort.lastPublish': 'Dernière publication',
  'mySlugs.sort.claimed': "Date d'obtention",
  'mySlugs.sort.name': 'Nom',
  'mySlugs.copy': 'Copier',
  'mySlugs.copied': 'Copié',
  'mySlugs.copyFailed':
    "Impossible de copier l'adresse. Elle est sélectionnée : appuyez sur Ctrl+C.",
  'mySlugs.copyAria': "Copier l'adresse de « {slug} »",
  'mySlugs.urlAria': 'Adresse du jeu',
  'mySlugs.openAria': 'Ouvrir « {slug} » dans un nouvel onglet',
  'mySlugs.rel.show': 'Historique des versions',
  'mySlugs.rel.hide': 'Masquer les versions',
  'mySlugs.rel.loading': 'Chargement des versions…',
  'mySlugs.rel.unavailable':
    "Impossible de charger l'historique des versions. Aucune version publiée n'est perdue ; réessayez dans un instant.",
  'mySlugs.rel.retry': 'Réessayer',
  'mySlugs.rel.unauthenticated': 'Votre session a expiré. Reconnectez-vous pour voir les versions.',
  'mySlugs.rel.notOwned':
    "Cette adresse n'est pas à vous, vous ne pouvez donc pas voir ses versions",
  'mySlugs.rel.empty': "Rien n'a encore été publié à cette adresse",
  'mySlugs.rel.recentNote': "Seules les publications les plus récentes figurent ici, jusqu'à {n}",
  'mySlugs.rel.current': 'En ligne actuellement',
  'mySlugs.rel.deployedUnknown': 'Date de publication indisponible',
  'mySlugs.rel.rollback': 'Revenir à celle-ci',
  'mySlugs.rel.pos.latest': 'Dernière',
  'mySlugs.rel.pos.previous': 'Précédente',
  'mySlugs.rel.pos.older': 'Plus ancienne',
  'mySlugs.rel.copyId': "Copier l'identifiant complet de la version",
  'mySlugs.rel.copyFallback':
    "Impossible de copier l'identifiant de la version. Il est sélectionné en entier : appuyez sur Ctrl+C.",
  'mySlugs.rel.confirm.title': 'Revenir à cette version ?',
  'mySlugs.rel.confirm.body':
    'Les visiteurs reçoivent aussitôt cette version ; les sauvegardes des joueurs et les classements ne changent pas. Vous pourrez revenir à la version actuelle à tout moment.',
  'mySlugs.rel.confirm.cancel': 'Garder la version actuelle',
  'mySlugs.rel.confirm.ok': 'Changer de version',
  'mySlugs.rel.confirm.working': 'Retour à cette version…',
  'mySlugs.rel.done': 'Retour effectué — cette version est maintenant en ligne',
  'mySlugs.rel.doneIdempotent': "Cette version était déjà en ligne, rien n'a changé",
  'mySlugs.rel.failed.unavailable':
    "Impossible de revenir à cette version. La version en ligne n'a pas changé ; vous pouvez réessayer.",
  'mySlugs.rel.failed.busy':
    "Une publication ou un retour à une autre version est en cours à cette adresse. Réessayez une fois l'opération terminée.",
  'mySlugs.rel.failed.gone':
    "Cette version n'existe plus, car les anciennes versions sont supprimées automatiquement. La liste est à jour ; choisissez une autre version.",
  'mySlugs.rel.failed.notOwned':
    "Cette adresse n'est pas à vous, vous ne pouvez donc pas changer sa version",
  'mySlugs.rel.failed.unauthenticated':
    'Votre session a expiré. Reconnectez-vous avant de changer de version.',
};

/*
 * French text for many parts of the mobile app, including saver mode, profile and sign-out,
 * machine choice, voice recording, usage, purchases and new conversations. The segment after
 * misc.dovexMobile names the area, and callers fetch each string by its full key. Longer flows
 * have a text per stage: sign-out separates a push failure, an unconfirmed request and a session
 * that is still valid, and in each case tells the user the session stays open. Saver mode
 * separates a fallback, which finished at full price, from a failure, which stopped and was not
 * charged.
 */
import type { Texts } from '../texts';

/**
 * Signs and units are in the templates, so pass bare positive numbers: creditsNegative with n as
 * 50 gives "−50 crédits", and -50 would show two signs. Some strings fit inside others: remainDh
 * with 2 and 5 gives "2 j 5 h", and endsIn then reads "Se termine dans 2 j 5 h". The pairs
 * emptyDesc1 and emptyDesc2, and greetSub1 and greetSub2, are one sentence split at a dash, so
 * edit both halves together. Archive is described as reversible and delete as permanent; keep that
 * contrast.
 */
export const miscRest: Texts = {
  'misc.dovexMobile.saver.name': 'Mode Économie',
  'misc.dovexMobile.saver.chip': 'Mode Économie',
  'misc.dovexMobile.saver.tagline': 'Au réveil, le travail est fait, à moitié prix',
  'misc.dovexMobile.saver.afterTitle': 'Une fois activé',
  'misc.dovexMobile.saver.pointHalfTitle': 'Facturé à moitié prix',
  'misc.dovexMobile.saver.pointHalfBadge': '-50 % minimum',
  'misc.dovexMobile.saver.pointHalfSub':
    'Avec la remise du cache en plus, vous payez souvent encore moins',
  'misc.dovexMobile.saver.pointAsyncTitle': 'Réponses différées',
  'misc.dovexMobile.saver.pointAsyncSub':
    'Un peu plus lent, idéal pour la nuit — vous recevez une notification à la fin',
  'misc.dovexMobile.saver.pointAskTitle': 'Les approbations vous attendent toujours',
  'misc.dovexMobile.saver.pointAskSub':
    'Ce qui demande votre décision reste en pause comme d’habitude — rien ne change',
  'misc.dovexMobile.saver.sheetPoints':
    'Facturé à moitié prix · un peu plus lent, idéal pour la nuit — les résultats arrivent tout seuls',
  'misc.dovexMobile.saver.fitTitle': 'Idéal pour le travail sans urgence',
  'misc.dovexMobile.saver.fitSub':
    'Refactorisation en masse, ajout de tests ou de documentation ; pas pour les conversations urgentes',
  'misc.dovexMobile.saver.toggleTitle': 'Activer le mode Économie',
  'misc.dovexMobile.saver.toggleSub':
    'Prend effet aussitôt, y compris pour les nouvelles conversations. Désactivable à tout moment',
  'misc.dovexMobile.saver.offFullPriceNote':
    'Mode Économie désactivé : les conversations sont facturées au tarif plein',
  'misc.dovexMobile.saver.saveFailed': 'Impossible d’enregistrer le réglage. Réessayez.',
  'misc.dovexMobile.saver.langLabel': 'Langue de l’interface',
  'misc.dovexMobile.saver.awayTitle': 'Économiser en votre absence',
  'misc.dovexMobile.saver.awaySub':
    'Touchez une fois avant de dormir ou de sortir. Votre prochain message rétablit le mode normal',
  'misc.dovexMobile.saver.awayOnSub':
    'En votre absence, cette conversation passe en mode Économie. Envoyez un message pour revenir au mode normal',
  'misc.dovexMobile.saver.awayBadge': 'Absence · votre prochain message rétablit le mode normal',
  'misc.dovexMobile.saver.badgeHalf': 'Moitié prix',
  'misc.dovexMobile.saver.badgeHalfSub': 'Ce tour est en mode Économie · facturé à moitié prix',
  'misc.dovexMobile.saver.convBanner': 'Mode Économie activé · facturé à moitié prix',
  'misc.dovexMobile.saver.pendingBatch':
    'Le mode Économie s’en occupe · un peu plus lent, idéal pour la nuit — vous recevez une notification à la fin',
  'misc.dovexMobile.saver.pendingFoot':
    'Ce tour est facturé à moitié prix une fois les résultats reçus',
  'misc.dovexMobile.saver.autoFallbackTitle': 'Passer au mode normal si le mode Économie échoue',
  'misc.dovexMobile.saver.autoFallbackSub':
    'Si les nouvelles tentatives échouent, la requête passe en mode normal au tarif plein pour toujours aboutir. Si cette option est désactivée, vous recevez une erreur claire',
  'misc.dovexMobile.saver.fallbackTitle':
    'Le mode Économie n’a pas abouti · passage au mode normal',
  'misc.dovexMobile.saver.fallbackBody':
    'Le mode Économie n’a pas pu terminer cette requête : elle est passée en mode normal, au tarif plein et sans remise. Le résultat n’est pas affecté.',
  'misc.dovexMobile.saver.fallbackHint':
    'Si cela arrive souvent, pensez à désactiver le mode Économie ({n} en 24 h)',
  'misc.dovexMobile.saver.fallbackBar':
    'Mode Économie activé · {n} requête(s) au tarif plein en 24 h',
  'misc.dovexMobile.saver.failedTitle': 'Le mode Économie n’a pas réussi cette fois',
  'misc.dovexMobile.saver.failedBody':
    'Cette requête n’a pas abouti en mode Économie, même après plusieurs tentatives. Elle s’est arrêtée là, selon votre réglage, et ne vous a pas été facturée.',
  'misc.dovexMobile.saver.failedRetryHint':
    'Renvoyez la requête, ou activez « Passer au mode normal si le mode Économie échoue » pour que les suivantes aboutissent automatiquement au tarif plein.',
  'misc.dovexMobile.saver.failedOpenSettings': 'Ouvrir les réglages du mode Économie',
  'misc.dovexMobile.saver.detail': 'Détails',
  'misc.dovexMobile.saver.sessionBar':
    'Cette conversation en 24 h : {n} requêtes · {saved} d’économies',
  'misc.dovexMobile.saver.sessionBarDelivery':
    'Cette conversation a économisé {saved} en 24 h · le tout à moitié prix',
  'misc.dovexMobile.saver.summaryEntry':
    'Le mode Économie vous a fait économiser {saved} ces dernières 24 heures',
  'misc.dovexMobile.saver.summaryTitle': 'Économies',
  'misc.dovexMobile.saver.summarySub': 'Facturation du mode Économie',
  'misc.dovexMobile.saver.summary24h': 'Dernières 24 heures',
  'misc.dovexMobile.saver.summaryUpdatedAt': 'Dernières {hours} h · mis à jour {time}',
  'misc.dovexMobile.saver.summaryLoading': 'Chargement de vos économies…',
  'misc.dovexMobile.saver.summaryError': 'Impossible de charger vos économies',
  'misc.dovexMobile.saver.summaryRetry': 'Réessayer',
  'misc.dovexMobile.saver.summaryEmpty':
    'Aucune facturation en mode Économie ces dernières 24 heures',
  'misc.dovexMobile.saver.summarySavedNote': 'économisés grâce au mode Économie',
  'misc.dovexMobile.saver.summaryBelowHalf': 'sous la moitié du prix',
  'misc.dovexMobile.saver.summarySyncPaid': 'Tarif plein {sync} · payé {paid}',
  'misc.dovexMobile.saver.summaryFallbackNote': '{n} requête(s) au tarif plein sur cette période',
  'misc.dovexMobile.saver.summaryByThread': 'Par conversation',
  'misc.dovexMobile.saver.summaryRowMeta': '{n} requêtes',
  'misc.dovexMobile.saver.summaryRowSaved': '{saved} d’économies',
  'misc.dovexMobile.profile.back': 'Retour aux tâches',
  'misc.dovexMobile.profile.deleteAccount': 'Demander la suppression du compte',
  'misc.dovexMobile.profile.freePlanSummary': 'FREE · Découvrir Pro et Max',
  'misc.dovexMobile.profile.loadFailed': 'Impossible de charger les informations du compte',
  'misc.dovexMobile.profile.logoutBusyStatus': 'Patientez et gardez l’application ouverte',
  'misc.dovexMobile.profile.logoutBusySub':
    'Désactivation des notifications sur cet appareil et vérification de la fin de session sur le serveur.',
  'misc.dovexMobile.profile.logoutBusyTitle': 'Déconnexion sécurisée',
  'misc.dovexMobile.profile.logoutCancel': 'Annuler',
  'misc.dovexMobile.profile.logoutConfirmSub':
    'La session de ce compte et ses tâches enregistrées seront supprimées de cet appareil. Vous pourrez vous reconnecter à tout moment.',
  'misc.dovexMobile.profile.logoutConfirmTitle': 'Se déconnecter de ce compte ?',
  'misc.dovexMobile.profile.logoutFailed':
    'La déconnexion n’a pas abouti ; votre session reste ouverte. Vérifiez votre connexion, puis réessayez.',
  'misc.dovexMobile.profile.logoutInfo':
    'Votre session reste ouverte jusqu’à ce que le serveur confirme sa fermeture',
  'misc.dovexMobile.profile.logoutPushStatus': 'Impossible de désactiver les notifications push',
  'misc.dovexMobile.profile.logoutPushSub':
    'Impossible de désactiver les notifications sur cet appareil ; votre session reste ouverte. Réessayez.',
  'misc.dovexMobile.profile.logoutPushTitle': 'Notifications toujours actives',
  'misc.dovexMobile.profile.logoutReadbackUnreachableStatus':
    'Impossible de vérifier l’état de la session',
  'misc.dovexMobile.profile.logoutReadbackUnreachableSub':
    'Le serveur a accepté la déconnexion, mais elle ne peut pas encore être vérifiée. Votre session reste ouverte sur cet appareil ; réessayez plus tard.',
  'misc.dovexMobile.profile.logoutReadbackUnreachableTitle': 'Déconnexion pas encore vérifiable',
  'misc.dovexMobile.profile.logoutReadbackValidStatus': 'La session est toujours valide',
  'misc.dovexMobile.profile.logoutReadbackValidSub':
    'Le serveur a accepté la déconnexion, mais l’ancienne session est toujours valide. Votre session reste ouverte ; réessayez plus tard.',
  'misc.dovexMobile.profile.logoutReadbackValidTitle': 'Déconnexion non vérifiée',
  'misc.dovexMobile.profile.logoutRetry': 'Réessayer la déconnexion',
  'misc.dovexMobile.profile.logoutRetryVerify': 'Réessayer la vérification',
  'misc.dovexMobile.profile.logoutRevokeStatus':
    'Impossible de demander la fermeture de la session',
  'misc.dovexMobile.profile.logoutRevokeSub':
    'Le serveur n’a pas confirmé la déconnexion ; votre session reste ouverte. Vérifiez votre connexion, puis réessayez.',
  'misc.dovexMobile.profile.logoutRevokeTitle': 'Session non fermée sur le serveur',
  'misc.dovexMobile.profile.manageUnavailable':
    'Votre forfait est actif, mais la gestion de l’abonnement est indisponible pour le moment',
  'misc.dovexMobile.profile.noManageableSubscription':
    'Vous n’avez aucun abonnement du store à gérer',
  'misc.dovexMobile.profile.open': 'Ouvrir le profil',
  'misc.dovexMobile.profile.preferencesSummary':
    'Apparence, taille du texte, langue et approbations',
  'misc.dovexMobile.profile.preferencesTitle': 'Préférences',
  'misc.dovexMobile.profile.saveFailed': 'Impossible d’enregistrer votre profil ; réessayez.',
  'misc.dovexMobile.profile.saveReloaded':
    'L’enregistrement n’a pas été confirmé, nous avons donc rechargé votre profil actuel. Vérifiez-le, puis réessayez.',
  'misc.dovexMobile.profile.saveUnknown':
    'L’enregistrement de votre profil n’est pas confirmé. Vérifiez votre connexion, puis réessayez ; vous pouvez aussi rouvrir cette page pour voir votre profil actuel.',
  'misc.dovexMobile.profile.saving': 'Enregistrement…',
  'misc.dovexMobile.profile.sessionKept':
    'Votre session reste ouverte sur cet appareil. Vérifiez votre connexion, puis réessayez.',
  'misc.dovexMobile.profile.title': 'Moi',
  'misc.dovexMobile.profile.upgradePro': 'Passer à Dovex Pro',
  'misc.dovexMobile.promo.remainDh': '{d} j {h} h',
  'misc.dovexMobile.promo.remainH': '{h} h',
  'misc.dovexMobile.promo.bannerGeneric': '⚡ {model} -{pct}% pour une durée limitée',
  'misc.dovexMobile.promo.endsIn': 'Se termine dans {remain}',
  'misc.dovexMobile.promo.luna_half':
    "GPT-5.6 Luna à moitié prix pour une durée limitée — même quota, deux fois plus d'exécutions",
  'misc.dovexMobile.promoBanner.title':
    'Connectez votre ordinateur — votre téléphone devient la télécommande',
  'misc.dovexMobile.promoBanner.cta': 'Connecter',
  'misc.dovexMobile.promoBanner.dismiss': 'Ignorer',
  'misc.dovexMobile.targetPicker.alwaysOn': 'Toujours disponible',
  'misc.dovexMobile.targetPicker.cancel': 'Annuler',
  'misc.dovexMobile.targetPicker.defaultBadge': 'Par défaut',
  'misc.dovexMobile.targetPicker.dlGo': 'Télécharger',
  'misc.dovexMobile.targetPicker.dlSub':
    'Installez-la et connectez-vous avec le même compte pour piloter cet ordinateur depuis votre téléphone',
  'misc.dovexMobile.targetPicker.dlTitle':
    'Un autre ordinateur ? Installez l’application de bureau',
  'misc.dovexMobile.targetPicker.emptyDesc1':
    'Installez « Super Dovex » sur votre ordinateur et connectez-vous avec le même compte —',
  'misc.dovexMobile.targetPicker.emptyDesc2':
    'il apparaîtra ici automatiquement et vous pourrez le piloter depuis votre téléphone.',
  'misc.dovexMobile.targetPicker.emptyTitle': 'Votre ordinateur n’est pas encore là',
  'misc.dovexMobile.targetPicker.firstrunSub':
    'Le cloud est toujours prêt, ou utilisez votre propre ordinateur',
  'misc.dovexMobile.targetPicker.hqDesc': 'Environnement par défaut · rien à configurer',
  'misc.dovexMobile.targetPicker.hqFirstrunDesc':
    'Prêt en quelques secondes · rien à configurer · hébergé dans le cloud',
  'misc.dovexMobile.targetPicker.installCta': 'Installer l’application',
  'misc.dovexMobile.targetPicker.justActive': 'active à l’instant',
  'misc.dovexMobile.targetPicker.lastSeenD': 'en ligne il y a {d} j',
  'misc.dovexMobile.targetPicker.lastSeenDate': 'en ligne le {date}',
  'misc.dovexMobile.targetPicker.machineOnline':
    'Ordinateur allumé · ce compte n’y est pas connecté',
  'misc.dovexMobile.targetPicker.machineOnlineRecover':
    'Connectez-vous à ce compte sur cet ordinateur pour continuer',
  'misc.dovexMobile.targetPicker.lastSeenH': 'en ligne il y a {h} h',
  'misc.dovexMobile.targetPicker.lastSeenJust': 'en ligne à l’instant',
  'misc.dovexMobile.targetPicker.lastSeenM': 'en ligne il y a {m} min',
  'misc.dovexMobile.targetPicker.lastUsed': 'Dernière utilisée',
  'misc.dovexMobile.targetPicker.myDevices': 'Mes appareils',
  'misc.dovexMobile.targetPicker.offline': 'Hors ligne',
  'misc.dovexMobile.targetPicker.offlineRecover':
    'Ouvrez Dovex sur cet ordinateur pour le reconnecter',
  'misc.dovexMobile.targetPicker.onCall': 'Disponible sur demande',
  'misc.dovexMobile.targetPicker.online': 'En ligne',
  'misc.dovexMobile.targetPicker.others': 'Autres options',
  'misc.dovexMobile.targetPicker.startNow': 'Commencer',
  'misc.dovexMobile.targetPicker.sub': 'Cette conversation s’exécutera sur la machine choisie',
  'misc.dovexMobile.targetPicker.title': 'Choisir une machine',
  'misc.dovexMobile.targetPicker.useThis': 'Utiliser celle-ci',
  'misc.dovexMobile.targetPicker.waking': 'Démarrage',
  'misc.dovexMobile.offline.back': 'Retour',
  'misc.dovexMobile.offline.bannerLabel': 'Avis hors ligne',
  'misc.dovexMobile.offline.bannerText':
    'Vous pouvez toujours lire l’historique, mais les messages ne peuvent pas partir et ne seront pas renvoyés automatiquement. Dès que cet ordinateur est de nouveau en ligne, renvoyez votre message ; la tâche continuera dans ce fil.',
  'misc.dovexMobile.offline.bannerTitle': 'Workstation-2 est hors ligne',
  'misc.dovexMobile.offline.composer': 'Message à @{ref}…',
  'misc.dovexMobile.offline.composerLabel': 'Champ de message',
  'misc.dovexMobile.offline.empty':
    'Aucune conversation de cette machine à afficher pour l’instant',
  'misc.dovexMobile.offline.goalMeta': '{n} étapes · en pause hors ligne',
  'misc.dovexMobile.offline.messages': 'Historique de la conversation',
  'misc.dovexMobile.offline.more': 'Plus',
  'misc.dovexMobile.offline.send': 'Envoyer',
  'misc.dovexMobile.offline.status':
    '○ Workstation-2 hors ligne · envoi impossible pour l’instant ; renvoyez votre message à son retour',
  'misc.dovexMobile.offline.thread': 'Fil hors ligne',
  'misc.dovexMobile.offline.voice': 'Saisie vocale',
  'misc.dovexMobile.auto.back': 'Retour',
  'misc.dovexMobile.auto.chatLabel': 'Conversation en pilote automatique',
  'misc.dovexMobile.auto.collapse': 'Réduire l’objectif',
  'misc.dovexMobile.auto.empty': 'Rien n’attend votre décision pour l’instant',
  'misc.dovexMobile.auto.goalFallback': 'Intégrer les paiements et suivre la PR jusqu’à sa fusion',
  'misc.dovexMobile.auto.more': 'Plus',
  'misc.dovexMobile.auto.placeholder': 'Répondez, ou maintenez pour parler…',
  'misc.dovexMobile.auto.send': 'Envoyer',
  'misc.dovexMobile.auto.status': 'Au travail · pilote automatique · ne demande que l’essentiel',
  'misc.dovexMobile.auto.titleFallback': 'Intégration du SDK de paiement',
  'misc.dovexMobile.auto.voice': 'Maintenir pour parler',
  'misc.dovexMobile.sendRetry': 'Réessayer',
  'misc.dovexMobile.sendSwitchTarget': 'Utiliser une autre machine',
  'misc.dovexMobile.sendWakeStuck':
    'Le poste de travail cloud ne démarre toujours pas et peut rester indisponible un moment. Utilisez une autre machine pour continuer plus vite, ou réessayez plus tard.',
  'misc.dovexMobile.sendWakeTimeout':
    'Le poste de travail cloud démarre encore — renvoyez votre message dans un instant',
  'misc.dovexMobile.sendWaking': 'Démarrage…',
  'misc.dovexMobile.voice.back': 'Retour',
  'misc.dovexMobile.voice.cancelRec': 'Annuler',
  'misc.dovexMobile.voice.chatLabel': 'Conversation de la tâche',
  'misc.dovexMobile.voice.countdown': '{sec} s restantes',
  'misc.dovexMobile.voice.delete': 'Supprimer',
  'misc.dovexMobile.voice.empty': 'Aucune conversation à afficher pour l’instant',
  'misc.dovexMobile.voice.finish': 'Terminé',
  'misc.dovexMobile.voice.hintCancel': 'Glissez pour annuler',
  'misc.dovexMobile.voice.hintGestures':
    'Glissez vers le haut pour verrouiller · vers la gauche pour annuler',
  'misc.dovexMobile.voice.hintLock': 'Glissez pour verrouiller',
  'misc.dovexMobile.voice.hintRelease': 'Relâchez pour envoyer',
  'misc.dovexMobile.voice.holdToTalk': 'Maintenir pour parler',
  'misc.dovexMobile.voice.lockedPaused':
    'En pause · touchez « Reprendre » pour continuer l’enregistrement',
  'misc.dovexMobile.voice.lockedStatus': 'Verrouillé · enregistrement mains libres',
  'misc.dovexMobile.voice.more': 'Plus',
  'misc.dovexMobile.voice.pause': 'Pause',
  'misc.dovexMobile.voice.play': 'Écouter',
  'misc.dovexMobile.voice.playPause': 'Pause',
  'misc.dovexMobile.voice.primedReady': 'Micro prêt — maintenez pour parler',
  'misc.dovexMobile.voice.readyStatus': 'Maintenez pour parler · relâchez pour transcrire',
  'misc.dovexMobile.voice.recordedStatus': 'Enregistrement reçu · en attente du texte',
  'misc.dovexMobile.voice.recordingShort': 'Enregistrement · relâchez pour envoyer',
  'misc.dovexMobile.voice.recordingStatus':
    'Enregistrement · relâchez pour envoyer · glissez vers le haut pour verrouiller · vers la gauche pour annuler',
  'misc.dovexMobile.voice.resume': 'Reprendre',
  'misc.dovexMobile.voice.reviewTitle': 'Enregistrement terminé · écoutez avant d’envoyer',
  'misc.dovexMobile.voice.reviewTitleMain': 'Enregistrement terminé',
  'misc.dovexMobile.voice.reviewTitleSub': 'Écoutez avant d’envoyer',
  'misc.dovexMobile.voice.sendClip': 'Envoyer',
  'misc.dovexMobile.voice.slideCancelArmed': 'Relâchez maintenant pour annuler',
  'misc.dovexMobile.voice.slideLockArmed': 'Relâchez maintenant pour verrouiller',
  'misc.dovexMobile.voice.stepCount': 'Étape {current} / {total}',
  'misc.dovexMobile.voice.targetDock': 'Destination actuelle',
  'misc.dovexMobile.voice.tooShort': 'Trop court — maintenez appuyé pendant que vous parlez',
  'misc.dovexMobile.voice.transcribeStatus': 'Transcription sur le serveur · sans interruption',
  'misc.dovexMobile.voice.transcribingStatus':
    'Transcription en cours sur le serveur · sans interruption',
  'misc.dovexMobile.voice.you': 'Vous',
  'misc.dovexMobile.threadActions.archive': 'Archiver',
  'misc.dovexMobile.threadActions.archiveDesc':
    'Retire la conversation de votre liste ; ses données sont conservées (réversible).',
  'misc.dovexMobile.threadActions.cancel': 'Annuler',
  'misc.dovexMobile.threadActions.delete': 'Supprimer',
  'misc.dovexMobile.threadActions.deleteConfirm': 'Touchez à nouveau pour confirmer',
  'misc.dovexMobile.threadActions.deleteDesc':
    'Retire définitivement la conversation de votre liste, même après la reconnexion de sa machine.',
  'misc.dovexMobile.threadActions.failed':
    'L’action n’a pas abouti ; la liste est inchangée. Réessayez plus tard.',
  'misc.dovexMobile.threadActions.sub':
    'Appuyez longuement sur une conversation ou balayez-la vers la gauche pour l’archiver ou la supprimer.',
  'misc.dovexMobile.threadActions.title': 'Actions sur la conversation',
  'misc.dovexMobile.threadActions.working': 'Traitement…',
  'misc.dovexMobile.swipe.archive': 'Archiver',
  'misc.dovexMobile.swipe.archived': 'Archivée',
  'misc.dovexMobile.swipe.delete': 'Supprimer',
  'misc.dovexMobile.swipe.moreActions': 'Plus d’actions : {title}',
  'misc.dovexMobile.swipe.read': 'Marquer comme lu',
  'misc.dovexMobile.swipe.syncFailed':
    'Certaines modifications n’ont pas été synchronisées ; les conversations concernées ont été rétablies',
  'misc.dovexMobile.swipe.undo': 'Annuler',
  'misc.dovexMobile.swipe.undoTooLate':
    'Cette modification est déjà envoyée et ne peut plus être annulée',
  'misc.dovexMobile.fold.deleteAll': 'Tout supprimer ({n})',
  'misc.dovexMobile.fold.deleteAllConfirm': 'Appuyez à nouveau pour supprimer {n}',
  'misc.dovexMobile.fold.deleting': 'Suppression…',
  'misc.dovexMobile.fold.groupHead': 'Sans nom · {n}',
  'misc.dovexMobile.fold.hint': 'Fils sans nom, silencieux depuis plus d’une heure',
  'misc.dovexMobile.done.back': 'Retour',
  'misc.dovexMobile.done.badge': 'Objectif atteint',
  'misc.dovexMobile.done.chat': 'Rapport de fin de tâche',
  'misc.dovexMobile.done.empty': 'Aucune tâche terminée pour l’instant',
  'misc.dovexMobile.done.more': 'Plus',
  'misc.dovexMobile.usage.currentPlan': 'Forfait actuel',
  'misc.dovexMobile.usage.empty': 'Aucun quota à afficher pour le moment',
  'misc.dovexMobile.usage.exhausted': 'Épuisé',
  'misc.dovexMobile.usage.eyebrow': 'Utilisation en temps réel',
  'misc.dovexMobile.usage.limit': '{limit} crédits',
  'misc.dovexMobile.usage.noteExhausted':
    'Le travail en cours continue. Tout nouveau travail attend le retour de votre quota.',
  'misc.dovexMobile.usage.noteNormal':
    'Le quota tient compte des 5 dernières heures et des 7 derniers jours. L’utilisation est mise à jour une fois le travail en cours terminé.',
  'misc.dovexMobile.usage.noteOverage':
    'Le dépassement vient de travaux déjà commencés. Tout nouveau travail attend le retour de votre quota.',
  'misc.dovexMobile.usage.noteReserved':
    "La partie claire est une estimation du travail en cours ; l'utilisation peut baisser une fois le montant final connu.",
  'misc.dovexMobile.usage.reservedInFlight': 'En cours (est.) {n}',
  'misc.dovexMobile.usage.notePacks':
    'Les packs de crédits prennent le relais une fois le quota de la période épuisé. Le solde est mis à jour une fois le montant final connu.',
  'misc.dovexMobile.usage.noteUnlimited':
    'Votre forfait actuel n’a pas de quota limité par période',
  'misc.dovexMobile.usage.overage': '{overage} crédits au-delà du quota',
  'misc.dovexMobile.usage.packLimit': '{limit} crédits disponibles',
  'misc.dovexMobile.usage.packUsed': '{used} crédits utilisés',
  'misc.dovexMobile.usage.packs': 'Solde des packs de crédits',
  'misc.dovexMobile.usage.remaining': '{pct} % restants',
  'misc.dovexMobile.usage.reset': 'Réinitialisation {at}',
  'misc.dovexMobile.usage.session': 'Quota de 5 heures',
  'misc.dovexMobile.usage.unlimited': 'Illimité',
  'misc.dovexMobile.usage.unlimitedWindow': 'Aucune limite de quota pour cette période',
  'misc.dovexMobile.usage.weekly': 'Quota glissant sur 7 jours',
  'misc.dovexMobile.modelPicker.cost.high': 'Coût élevé',
  'misc.dovexMobile.modelPicker.cost.low': 'Coût faible',
  'misc.dovexMobile.modelPicker.cost.mid': 'Coût moyen',
  'misc.dovexMobile.modelPicker.costBadgeTitle':
    'Niveau de prix du modèle uniquement : sans lien avec le mode rapide/économie',
  'misc.dovexMobile.modelPicker.costHint':
    'Faible/moyen/élevé indique le prix, pas la vitesse ; le mode rapide/économie se choisit dans les réglages du mode Économie.',
  'misc.dovexMobile.modelPicker.current': 'Actuel',
  'misc.dovexMobile.modelPicker.empty': 'La liste des modèles est indisponible',
  'misc.dovexMobile.modelPicker.locked': 'Forfait supérieur requis',
  'misc.dovexMobile.modelPicker.scopedCredits': 'Crédits pour ce modèle : {n}',
  'misc.dovexMobile.modelPicker.sub': 'Vos prochains messages utiliseront le modèle choisi',
  'misc.dovexMobile.modelPicker.subNextTurn':
    'Un tour est en cours ; le changement s’appliquera dès le suivant',
  'misc.dovexMobile.modelPicker.title': 'Choisir un modèle',
  'misc.dovexMobile.modelPicker.saverClamp.badge': 'Sans mode Économie',
  'misc.dovexMobile.modelPicker.saverClamp.tip':
    'Votre compte utilise le mode Économie, où ce modèle n’est pas encore proposé. Passez au forfait supérieur pour l’utiliser.',
  'misc.dovexMobile.modelPicker.promoBadge': '⚡ -{pct}% offre limitée · {remain} restant',
  'misc.dovexMobile.modelPicker.promoOffChip': '-{pct} %',
  'misc.dovexMobile.modelPicker.promoBurnWas': 'avant {before} pts',
  'misc.dovexMobile.modelPicker.promoBurnNow': '{after} pts/tâche type',
  'misc.dovexMobile.modelPicker.promoApiNow': 'API {now}/1M',
  'misc.dovexMobile.purchase.cancelBadge': 'Encore active',
  'misc.dovexMobile.purchase.cancelNote':
    'Les avantages restent actifs jusqu’à la fin de la période en cours',
  'misc.dovexMobile.purchase.creditsNegative': '−{n} crédits',
  'misc.dovexMobile.purchase.creditsPositive': '+{n} crédits',
  'misc.dovexMobile.purchase.emptyCopy':
    'Les transactions et les changements d’avantages apparaîtront ici après votre premier achat',
  'misc.dovexMobile.purchase.emptyTitle': 'Aucun achat pour l’instant',
  'misc.dovexMobile.purchase.end': 'Tout l’historique est affiché',
  'misc.dovexMobile.purchase.error': 'Impossible de charger l’historique des achats',
  'misc.dovexMobile.purchase.inlineError': 'Impossible de charger la suite',
  'misc.dovexMobile.purchase.loadFailed': 'Impossible de charger l’historique des achats',
  'misc.dovexMobile.purchase.loadMore': 'Charger plus',
  'misc.dovexMobile.purchase.loading': 'Vérification sécurisée de l’historique des achats…',
  'misc.dovexMobile.purchase.loadingMore': 'Chargement de la suite…',
  'misc.dovexMobile.purchase.refundBadge': 'Remboursé',
  'misc.dovexMobile.purchase.renewalBadge': 'Renouvelé',
  'misc.dovexMobile.purchase.retry': 'Réessayer',
  'misc.dovexMobile.purchase.safe': 'Votre abonnement et vos crédits ne sont pas affectés',
  'misc.dovexMobile.purchase.subtitle': 'Consulter l’historique des achats',
  'misc.dovexMobile.purchase.typeCancel': 'Renouvellement annulé',
  'misc.dovexMobile.purchase.typePurchase': 'Achat',
  'misc.dovexMobile.purchase.typeRefund': 'Remboursement',
  'misc.dovexMobile.purchase.typeRenewal': 'Renouvellement',
  'misc.dovexMobile.auth.brand': 'Dovex',
  'misc.dovexMobile.auth.cancelNote':
    'Aucun navigateur externe n’a été ouvert ; si l’autorisation est annulée ou échoue, vous revenez dans l’application et pouvez continuer.',
  'misc.dovexMobile.auth.cancelSub':
    'Vous êtes toujours dans Dovex. Rouvrez le panneau Google, ou utilisez la connexion par SMS.',
  'misc.dovexMobile.auth.cancelTitle': 'Autorisation non terminée',
  'misc.dovexMobile.auth.copy':
    'Une fois la connexion faite, votre téléphone devient la télécommande : confiez du travail, suivez l’avancée des plans et validez les rapports de livraison.',
  'misc.dovexMobile.auth.googlePrimary': 'G  Continuer avec Google',
  'misc.dovexMobile.auth.headline': 'Toute une armée d’ingénieurs dans votre poche',
  'misc.dovexMobile.auth.inAppPill': 'Pilotez toutes vos machines',
  'misc.dovexMobile.auth.otpFromSms': 'Code reçu par SMS',
  'misc.dovexMobile.auth.retryGoogle': 'G  Réessayer avec Google',
  'misc.dovexMobile.auth.smsDivider': 'ou connectez-vous par SMS',
  'misc.dovexMobile.auth.smsSuccessNote': 'Votre numéro est vérifié et cet appareil reste connecté',
  'misc.dovexMobile.auth.smsSuccessTitle': 'Code vérifié',
  'misc.dovexMobile.auth.successCardTitle': 'Ouverture de votre espace de travail',
  'misc.dovexMobile.auth.successNote':
    'Google a vérifié la connexion et l’application a reçu directement le résultat.',
  'misc.dovexMobile.auth.successSub':
    'Retour à votre espace de travail Dovex. Les équipes, les conversations et les autorisations seront synchronisées avec ce compte.',
  'misc.dovexMobile.auth.successTitle': 'Connexion avec Google réussie',
  'misc.dovexMobile.auth.useSms': 'Utiliser un SMS',
  'misc.dovexMobile.guest.upsellTitle': 'Votre quota gratuit du jour est épuisé',
  'misc.dovexMobile.guest.upsellSub':
    'Connectez-vous pour débloquer plus de sessions et de messages — vos créations et vos tâches en cours restent enregistrées.',
  'misc.dovexMobile.guest.upsellSignIn': 'Se connecter',
  'misc.dovexMobile.guest.upsellDismiss': 'Continuer à explorer',
  'misc.dovexMobile.guest.profileTitle': 'Réglages',
  'misc.dovexMobile.guest.profileIdentity': 'Mode invité',
  'misc.dovexMobile.guest.profileHint':
    'Vous essayez Dovex sans compte — connectez-vous pour lier un autre appareil et retrouver dans votre compte tout ce que vous avez créé ici.',
  'misc.dovexMobile.guest.profileSignIn': 'Se connecter / Lier un autre appareil',
  'misc.dovexMobile.rnMigration.copy':
    'Les mises à jour n’arrivent plus que dans l’application officielle — passez-y pour en profiter ; la version web ne sera plus maintenue.',
  'misc.dovexMobile.rnMigration.cta': 'Obtenir l’application',
  'misc.dovexMobile.rnMigration.ctaPending':
    'L’application officielle arrive bientôt ; son lien de téléchargement apparaîtra ici. D’ici là, la version web continue de fonctionner.',
  'misc.dovexMobile.rnMigration.dismiss': 'Ignorer',
  'misc.dovexMobile.rnMigration.title': 'La version web va disparaître',
  'misc.dovexMobile.ftue.beat.fetch': 'Récupération de votre jeu',
  'misc.dovexMobile.ftue.beat.publish': 'Mise en ligne',
  'misc.dovexMobile.ftue.beat.ready': 'Prêt à jouer',
  'misc.dovexMobile.ftue.beat.skin': 'Préparation des visuels',
  'misc.dovexMobile.ftue.beat.wake': 'Démarrage de la machine',
  'misc.dovexMobile.ftue.beat.workshop': 'Préparation de votre espace de travail',
  'misc.dovexMobile.ftue.failBody':
    'Rien n’est perdu. Réessayez, ou passez cette étape et dites simplement ce que vous voulez créer.',
  'misc.dovexMobile.ftue.failTitle': 'Le démarrage a échoué cette fois',
  'misc.dovexMobile.ftue.retry': 'Réessayer',
  'misc.dovexMobile.ftue.skip': 'Passer pour l’instant',
  'misc.dovexMobile.ftue.sub': '{elapsed} écoulées · vous serez prévenu dès que ce sera prêt',
  'misc.dovexMobile.newConv.change': 'Changer',
  'misc.dovexMobile.newConv.chip1': 'Crée-moi un petit jeu auquel je peux jouer',
  'misc.dovexMobile.newConv.chip2': 'Crée un jeu que je peux envoyer à un ami',
  'misc.dovexMobile.newConv.chip3': 'Connecte un dépôt GitHub et pars de là',
  'misc.dovexMobile.newConv.chipsLabel': 'Essayez l’une de ces idées',
  'misc.dovexMobile.newConv.cloudBadge': 'CLOUD',
  'misc.dovexMobile.newConv.cloudNote':
    'Exécution dans le cloud : ce fil n’a pas d’arborescence de travail sur votre machine et ne peut pas lire ses fichiers. Vous pourrez l’y ramener dès qu’une machine sera en ligne.',
  'misc.dovexMobile.newConv.composerPlaceholder': 'Décrivez une tâche…',
  'misc.dovexMobile.newConv.desksEmpty': 'Aucune machine disponible pour le moment',
  'misc.dovexMobile.newConv.desksError':
    'Impossible de charger vos machines. Vérifiez votre connexion, puis réessayez.',
  'misc.dovexMobile.newConv.greetSub1': 'Une phrase suffit pour démarrer —',
  'misc.dovexMobile.newConv.greetSub2': 'la tâche s’exécutera sur la machine choisie ci-dessus.',
  'misc.dovexMobile.newConv.greetTitle': 'Que puis-je faire pour vous ?',
  'misc.dovexMobile.newConv.hint':
    'Votre dernière machine est choisie par défaut ; impossible d’en changer après le premier message.',
  'misc.dovexMobile.newConv.hqName': 'Poste de travail cloud',
  'misc.dovexMobile.newConv.lockedLabel': 'Cette conversation s’exécute sur',
  'misc.dovexMobile.newConv.more': 'Plus',
  'misc.dovexMobile.newConv.online': 'En ligne',
  'misc.dovexMobile.newConv.switchedTo': 'Basculé sur {name}',
  'misc.dovexMobile.newConv.targetLabel': 'Au travail sur cette machine',
  'misc.dovexMobile.newConv.targetLabelCloud': 'Au travail dans le cloud',
  'misc.dovexMobile.newConv.title': 'Nouvelle conversation',
};

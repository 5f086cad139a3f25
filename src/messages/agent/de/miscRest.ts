/*
 * Holds the German texts for many separate parts of the mobile app in one flat table, from the
 * economy mode and the profile to voice input, usage limits, purchases, sign-in and new
 * conversations. The segment after misc.dovexMobile mostly names the part a text belongs to, and
 * entries of one part stand together. Names in braces mark places for values that are known only
 * when the text is shown. Some texts depend on each other across entries, so a rewording in one
 * place can call for another elsewhere.
 */
import type { Texts } from '../texts';

/**
 * Keep the names in braces as they are. Signs are part of some texts: creditsNegative with 5 for
 * {n} reads "−5 Credits", so the value must come without its own minus, as must {pct} in the promo
 * texts. emptyDesc1 and emptyDesc2, like greetSub1 and greetSub2, are halves of one sentence, and
 * the first half ends in a space that joins them. failedRetryHint quotes autoFallbackTitle word
 * for word, so change both together. The logout texts distinguish a server that didn't confirm, a
 * session that couldn't be checked and one still valid; merging them would misinform the user.
 */
export const miscRest: Texts = {
  'misc.dovexMobile.saver.name': 'Sparmodus',
  'misc.dovexMobile.saver.chip': 'Sparmodus',
  'misc.dovexMobile.saver.tagline': 'Aufwachen und alles ist fertig, zum halben Preis',
  'misc.dovexMobile.saver.afterTitle': 'Sobald er an ist',
  'misc.dovexMobile.saver.pointHalfTitle': 'Abrechnung zum halben Preis',
  'misc.dovexMobile.saver.pointHalfBadge': 'Mindestens 50 % Rabatt',
  'misc.dovexMobile.saver.pointHalfSub': 'Mit dem Cache-Rabatt dazu zahlst du meist noch weniger',
  'misc.dovexMobile.saver.pointAsyncTitle': 'Antworten kommen später',
  'misc.dovexMobile.saver.pointAsyncSub':
    'Etwas langsamer — ideal für Läufe über Nacht; du bekommst Bescheid, wenn es fertig ist',
  'misc.dovexMobile.saver.pointAskTitle': 'Freigaben warten weiter auf dich',
  'misc.dovexMobile.saver.pointAskSub':
    'Was deine Entscheidung braucht, pausiert wie gewohnt — daran ändert sich nichts',
  'misc.dovexMobile.saver.sheetPoints':
    'Abrechnung zum halben Preis · Etwas langsamer — ideal für Läufe über Nacht · Ergebnisse kommen automatisch',
  'misc.dovexMobile.saver.fitTitle': 'Ideal für alles, was nicht eilt',
  'misc.dovexMobile.saver.fitSub':
    'Große Refactorings, fehlende Tests oder Dokumentation; nicht für dringende Chats',
  'misc.dovexMobile.saver.toggleTitle': 'Sparmodus einschalten',
  'misc.dovexMobile.saver.toggleSub':
    'Gilt sofort und auch für neue Chats; du kannst ihn jederzeit ausschalten',
  'misc.dovexMobile.saver.offFullPriceNote': 'Aus: Chats werden zum vollen Preis abgerechnet',
  'misc.dovexMobile.saver.saveFailed':
    'Die Einstellung konnte nicht gespeichert werden. Versuch es noch einmal.',
  'misc.dovexMobile.saver.langLabel': 'Sprache der Oberfläche',
  'misc.dovexMobile.saver.awayTitle': 'Sparen, wenn du weg bist',
  'misc.dovexMobile.saver.awaySub':
    'Einmal tippen, bevor du schlafen gehst oder das Haus verlässt; deine nächste Nachricht schaltet automatisch zurück',
  'misc.dovexMobile.saver.awayOnSub':
    'Während du weg bist, läuft dieser Chat im Sparmodus; sende eine Nachricht, um zurückzuschalten',
  'misc.dovexMobile.saver.awayBadge':
    'Abwesend · setzt bei deiner nächsten Nachricht automatisch fort',
  'misc.dovexMobile.saver.badgeHalf': 'Halber Preis',
  'misc.dovexMobile.saver.badgeHalfSub':
    'Dieser Turn läuft im Sparmodus · Abrechnung zum halben Preis',
  'misc.dovexMobile.saver.convBanner': 'Sparmodus an · Abrechnung zum halben Preis',
  'misc.dovexMobile.saver.pendingBatch':
    'Der Sparmodus arbeitet daran · etwas langsamer — ideal für Läufe über Nacht; du bekommst Bescheid, wenn es fertig ist',
  'misc.dovexMobile.saver.pendingFoot':
    'Dieser Turn wird zum halben Preis abgerechnet, sobald die Ergebnisse da sind',
  'misc.dovexMobile.saver.autoFallbackTitle':
    'Bei Störungen im Sparmodus automatisch in den Normalmodus wechseln',
  'misc.dovexMobile.saver.autoFallbackSub':
    'Wenn auch neue Versuche scheitern, läuft die Anfrage zum vollen Preis im Normalmodus, damit du immer ein Ergebnis bekommst; ist das aus, kommt stattdessen eine klare Fehlermeldung',
  'misc.dovexMobile.saver.fallbackTitle':
    'Sparmodus hat es hier nicht geschafft · in den Normalmodus gewechselt',
  'misc.dovexMobile.saver.fallbackBody':
    'Der Sparmodus konnte diese Anfrage nicht abschließen, deshalb lief sie im Normalmodus zum vollen Preis, ohne Rabatt. Am Ergebnis ändert das nichts.',
  'misc.dovexMobile.saver.fallbackHint':
    'Passiert das oft, schalte den Sparmodus besser aus (letzte 24 Std.: {n})',
  'misc.dovexMobile.saver.fallbackBar':
    'Sparmodus an · {n} Anfrage(n) zum vollen Preis in den letzten 24 Std.',
  'misc.dovexMobile.saver.failedTitle': 'Der Sparmodus hat es diesmal nicht geschafft',
  'misc.dovexMobile.saver.failedBody':
    'Diese Anfrage wurde im Sparmodus auch nach neuen Versuchen nicht fertig. Wie in deinen Einstellungen gewählt, wurde sie hier gestoppt und nicht berechnet.',
  'misc.dovexMobile.saver.failedRetryHint':
    'Du kannst die Anfrage erneut senden oder „Bei Störungen im Sparmodus automatisch in den Normalmodus wechseln“ einschalten, damit künftige Aussetzer automatisch zum vollen Preis durchlaufen.',
  'misc.dovexMobile.saver.failedOpenSettings': 'Sparmodus-Einstellungen öffnen',
  'misc.dovexMobile.saver.detail': 'Details',
  'misc.dovexMobile.saver.sessionBar':
    'Dieser Chat, letzte 24 Std.: {n} Anfragen · {saved} gespart',
  'misc.dovexMobile.saver.sessionBarDelivery':
    'Dieser Chat hat in den letzten 24 Std. {saved} gespart · alles zum halben Preis',
  'misc.dovexMobile.saver.summaryEntry':
    'Der Sparmodus hat dir in den letzten 24 Stunden {saved} gespart',
  'misc.dovexMobile.saver.summaryTitle': 'Ersparnis',
  'misc.dovexMobile.saver.summarySub': 'Sparmodus-Abrechnung',
  'misc.dovexMobile.saver.summary24h': 'Letzte 24 Stunden',
  'misc.dovexMobile.saver.summaryUpdatedAt':
    'Zeitfenster: letzte {hours} Stunden · aktualisiert {time}',
  'misc.dovexMobile.saver.summaryLoading': 'Deine Ersparnis wird geladen…',
  'misc.dovexMobile.saver.summaryError': 'Deine Ersparnis konnte nicht geladen werden',
  'misc.dovexMobile.saver.summaryRetry': 'Erneut versuchen',
  'misc.dovexMobile.saver.summaryEmpty': 'Keine Sparmodus-Abrechnung in den letzten 24 Stunden',
  'misc.dovexMobile.saver.summarySavedNote': 'durch den Sparmodus gespart',
  'misc.dovexMobile.saver.summaryBelowHalf': 'unter dem halben Preis',
  'misc.dovexMobile.saver.summarySyncPaid': 'Voller Preis {sync} · bezahlt {paid}',
  'misc.dovexMobile.saver.summaryFallbackNote':
    '{n} Anfrage(n) in diesem Zeitraum zum vollen Preis',
  'misc.dovexMobile.saver.summaryByThread': 'Nach Chat',
  'misc.dovexMobile.saver.summaryRowMeta': '{n} Anfragen',
  'misc.dovexMobile.saver.summaryRowSaved': '{saved} gespart',
  'misc.dovexMobile.profile.back': 'Zu den Aufgaben',
  'misc.dovexMobile.profile.deleteAccount': 'Kontolöschung beantragen',
  'misc.dovexMobile.profile.freePlanSummary': 'Free · Pro und Max ansehen',
  'misc.dovexMobile.profile.loadFailed': 'Deine Kontodaten konnten nicht geladen werden',
  'misc.dovexMobile.profile.logoutBusyStatus': 'Warte kurz und lass die App offen',
  'misc.dovexMobile.profile.logoutBusySub':
    'Die Benachrichtigungen auf diesem Gerät werden abgeschaltet, und wir prüfen, ob der Server diese Sitzung beendet hat.',
  'misc.dovexMobile.profile.logoutBusyTitle': 'Du wirst sicher abgemeldet',
  'misc.dovexMobile.profile.logoutCancel': 'Abbrechen',
  'misc.dovexMobile.profile.logoutConfirmSub':
    'Die Sitzung dieses Kontos und die gespeicherten Aufgaben werden von diesem Gerät entfernt. Du kannst dich jederzeit wieder anmelden.',
  'misc.dovexMobile.profile.logoutConfirmTitle': 'Von diesem Konto abmelden?',
  'misc.dovexMobile.profile.logoutFailed':
    'Die Abmeldung hat nicht geklappt, du bist noch angemeldet. Prüfe deine Verbindung und versuch es noch einmal.',
  'misc.dovexMobile.profile.logoutInfo':
    'Du bleibst angemeldet, bis der Server das Ende dieser Sitzung bestätigt',
  'misc.dovexMobile.profile.logoutPushStatus':
    'Push-Benachrichtigungen konnten nicht abgeschaltet werden',
  'misc.dovexMobile.profile.logoutPushSub':
    'Die Benachrichtigungen auf diesem Gerät konnten nicht abgeschaltet werden, deshalb bist du noch angemeldet. Versuch es noch einmal.',
  'misc.dovexMobile.profile.logoutPushTitle': 'Benachrichtigungen noch aktiv',
  'misc.dovexMobile.profile.logoutReadbackUnreachableStatus':
    'Der Sitzungsstatus konnte nicht geprüft werden',
  'misc.dovexMobile.profile.logoutReadbackUnreachableSub':
    'Der Server hat die Abmeldung angenommen, aber wir können sie noch nicht prüfen. Auf diesem Gerät bist du noch angemeldet; versuch es später noch einmal.',
  'misc.dovexMobile.profile.logoutReadbackUnreachableTitle': 'Abmeldung noch nicht prüfbar',
  'misc.dovexMobile.profile.logoutReadbackValidStatus':
    'Rücklesen zeigt die Sitzung weiterhin als gültig',
  'misc.dovexMobile.profile.logoutReadbackValidSub':
    'Der Server hat die Abmeldung angenommen, die alte Sitzung ist aber noch gültig. Deine Anmeldung wurde behalten; versuch es später erneut.',
  'misc.dovexMobile.profile.logoutReadbackValidTitle': 'Prüfung der Abmeldung fehlgeschlagen',
  'misc.dovexMobile.profile.logoutRetry': 'Erneut abmelden',
  'misc.dovexMobile.profile.logoutRetryVerify': 'Erneut prüfen',
  'misc.dovexMobile.profile.logoutRevokeStatus':
    'Das Ende der Sitzung konnte nicht angefordert werden',
  'misc.dovexMobile.profile.logoutRevokeSub':
    'Der Server hat die Abmeldung nicht bestätigt, deshalb bist du noch angemeldet. Prüfe deine Verbindung und versuch es noch einmal.',
  'misc.dovexMobile.profile.logoutRevokeTitle': 'Sitzung auf dem Server nicht beendet',
  'misc.dovexMobile.profile.manageUnavailable':
    'Dein Plan ist aktiv, aber das Abo lässt sich gerade nicht verwalten',
  'misc.dovexMobile.profile.noManageableSubscription':
    'Du hast kein Store-Abo, das sich verwalten lässt',
  'misc.dovexMobile.profile.open': 'Profil öffnen',
  'misc.dovexMobile.profile.preferencesSummary': 'Darstellung, Textgröße, Sprache und Freigaben',
  'misc.dovexMobile.profile.preferencesTitle': 'Einstellungen',
  'misc.dovexMobile.profile.saveFailed':
    'Dein Profil konnte nicht gespeichert werden. Versuch es noch einmal.',
  'misc.dovexMobile.profile.saveReloaded':
    'Das Speichern wurde nicht bestätigt, deshalb haben wir dein aktuelles Profil neu geladen. Prüfe es und versuch es noch einmal.',
  'misc.dovexMobile.profile.saveUnknown':
    'Wir konnten nicht bestätigen, dass dein Profil gespeichert wurde. Prüfe deine Verbindung und versuch es noch einmal, oder öffne diese Seite neu, um dein aktuelles Profil zu sehen.',
  'misc.dovexMobile.profile.saving': 'Wird gespeichert…',
  'misc.dovexMobile.profile.sessionKept':
    'Auf diesem Gerät bist du noch angemeldet. Prüfe deine Verbindung und versuch es noch einmal.',
  'misc.dovexMobile.profile.title': 'Ich',
  'misc.dovexMobile.profile.upgradePro': 'Upgrade auf Dovex Pro',
  'misc.dovexMobile.promo.remainDh': '{d} T {h} Std',
  'misc.dovexMobile.promo.remainH': '{h} Std',
  'misc.dovexMobile.promo.bannerGeneric': '⚡ {model} befristet -{pct}%',
  'misc.dovexMobile.promo.endsIn': 'Endet in {remain}',
  'misc.dovexMobile.promo.luna_half':
    'GPT-5.6 Luna befristet zum halben Preis – gleiches Kontingent, doppelt so viele Durchläufe',
  'misc.dovexMobile.promoBanner.title':
    'Verbinde deinen Computer — dein Telefon wird zur Fernbedienung',
  'misc.dovexMobile.promoBanner.cta': 'Verbinden',
  'misc.dovexMobile.promoBanner.dismiss': 'Ausblenden',
  'misc.dovexMobile.targetPicker.alwaysOn': 'Immer verfügbar',
  'misc.dovexMobile.targetPicker.cancel': 'Abbrechen',
  'misc.dovexMobile.targetPicker.defaultBadge': 'Standard',
  'misc.dovexMobile.targetPicker.dlGo': 'Herunterladen',
  'misc.dovexMobile.targetPicker.dlSub':
    'Installiere sie und melde dich mit demselben Konto an, um den Computer vom Telefon aus zu steuern',
  'misc.dovexMobile.targetPicker.dlTitle': 'Noch ein Computer? Installiere die Desktop-App',
  'misc.dovexMobile.targetPicker.emptyDesc1':
    'Installiere „Super Dovex“ auf deinem Computer und melde dich mit demselben Konto an — ',
  'misc.dovexMobile.targetPicker.emptyDesc2':
    'er erscheint dann automatisch hier, und du kannst ihn vom Telefon aus steuern.',
  'misc.dovexMobile.targetPicker.emptyTitle': 'Dein Computer ist noch nicht hier',
  'misc.dovexMobile.targetPicker.firstrunSub':
    'Die Cloud ist immer bereit, oder nimm deinen eigenen Computer',
  'misc.dovexMobile.targetPicker.hqDesc': 'Standardumgebung · keine Einrichtung',
  'misc.dovexMobile.targetPicker.hqFirstrunDesc':
    'Startet in Sekunden · keine Einrichtung · in der Cloud gehostet',
  'misc.dovexMobile.targetPicker.installCta': 'Desktop-App installieren',
  'misc.dovexMobile.targetPicker.justActive': 'gerade aktiv',
  'misc.dovexMobile.targetPicker.lastSeenD': 'vor {d} Tagen online',
  'misc.dovexMobile.targetPicker.lastSeenDate': 'online am {date}',
  'misc.dovexMobile.targetPicker.machineOnline': 'Computer an · dieses Konto abgemeldet',
  'misc.dovexMobile.targetPicker.machineOnlineRecover':
    'Melde dich auf diesem Computer mit diesem Konto an, um fortzufahren',
  'misc.dovexMobile.targetPicker.lastSeenH': 'vor {h} Std. online',
  'misc.dovexMobile.targetPicker.lastSeenJust': 'vor wenigen Momenten online',
  'misc.dovexMobile.targetPicker.lastSeenM': 'vor {m} Min. online',
  'misc.dovexMobile.targetPicker.lastUsed': 'Zuletzt genutzt',
  'misc.dovexMobile.targetPicker.myDevices': 'Meine Geräte',
  'misc.dovexMobile.targetPicker.offline': 'Offline',
  'misc.dovexMobile.targetPicker.offlineRecover':
    'Öffne Dovex auf diesem Computer, um ihn zurückzuholen',
  'misc.dovexMobile.targetPicker.onCall': 'Auf Abruf',
  'misc.dovexMobile.targetPicker.online': 'Online',
  'misc.dovexMobile.targetPicker.others': 'Andere Optionen',
  'misc.dovexMobile.targetPicker.startNow': 'Jetzt starten',
  'misc.dovexMobile.targetPicker.sub': 'Diese Unterhaltung läuft auf dem Rechner, den du wählst',
  'misc.dovexMobile.targetPicker.title': 'Rechner wählen',
  'misc.dovexMobile.targetPicker.useThis': 'Diesen nehmen',
  'misc.dovexMobile.targetPicker.waking': 'Startet gerade',
  'misc.dovexMobile.offline.back': 'Zurück',
  'misc.dovexMobile.offline.bannerLabel': 'Offline-Hinweis',
  'misc.dovexMobile.offline.bannerText':
    'Den Chatverlauf kannst du weiter lesen, aber Nachrichten lassen sich nicht senden und werden auch nicht automatisch nachgesendet. Sobald dieser Computer wieder online ist, sende deine Nachricht noch einmal — die Aufgabe geht dann in diesem Thread weiter.',
  'misc.dovexMobile.offline.bannerTitle': 'Workstation-2 ist offline',
  'misc.dovexMobile.offline.composer': 'Nachricht an @{ref}…',
  'misc.dovexMobile.offline.composerLabel': 'Nachrichtenfeld',
  'misc.dovexMobile.offline.empty': 'Noch keine Unterhaltung von diesem Rechner',
  'misc.dovexMobile.offline.goalMeta': '{n} Schritte · offline pausiert',
  'misc.dovexMobile.offline.messages': 'Chatverlauf',
  'misc.dovexMobile.offline.more': 'Mehr',
  'misc.dovexMobile.offline.send': 'Senden',
  'misc.dovexMobile.offline.status':
    '○ Workstation-2 offline · Senden geht gerade nicht; sende erneut, wenn sie zurück ist',
  'misc.dovexMobile.offline.thread': 'Offline-Thread',
  'misc.dovexMobile.offline.voice': 'Spracheingabe',
  'misc.dovexMobile.auto.back': 'Zurück',
  'misc.dovexMobile.auto.chatLabel': 'Autopilot-Unterhaltung',
  'misc.dovexMobile.auto.collapse': 'Ziel einklappen',
  'misc.dovexMobile.auto.empty': 'Noch wartet nichts auf deine Entscheidung',
  'misc.dovexMobile.auto.goalFallback': 'Zahlungen anbinden, PR bis zum Merge durchziehen',
  'misc.dovexMobile.auto.more': 'Mehr',
  'misc.dovexMobile.auto.placeholder': 'Antworten oder zum Sprechen halten…',
  'misc.dovexMobile.auto.send': 'Senden',
  'misc.dovexMobile.auto.status': 'Arbeitet · Autopilot-Modus · fragt nur dort, wo es zählt',
  'misc.dovexMobile.auto.titleFallback': 'Zahlungs-SDK anbinden',
  'misc.dovexMobile.auto.voice': 'Halten zum Sprechen',
  'misc.dovexMobile.sendRetry': 'Erneut versuchen',
  'misc.dovexMobile.sendSwitchTarget': 'Anderen Rechner nehmen',
  'misc.dovexMobile.sendWakeStuck':
    'Die Cloud-Workstation ist immer noch nicht gestartet und vielleicht eine Weile nicht verfügbar. Nimm einen anderen Rechner, um schneller weiterzumachen, oder versuch es später noch einmal.',
  'misc.dovexMobile.sendWakeTimeout':
    'Die Cloud-Workstation startet noch — versuch es in einem Moment noch einmal',
  'misc.dovexMobile.sendWaking': 'Wird geweckt…',
  'misc.dovexMobile.voice.back': 'Zurück',
  'misc.dovexMobile.voice.cancelRec': 'Abbrechen',
  'misc.dovexMobile.voice.chatLabel': 'Unterhaltung zur Aufgabe',
  'misc.dovexMobile.voice.countdown': '{sec} s übrig',
  'misc.dovexMobile.voice.delete': 'Löschen',
  'misc.dovexMobile.voice.empty': 'Noch keine Unterhaltung',
  'misc.dovexMobile.voice.finish': 'Fertig',
  'misc.dovexMobile.voice.hintCancel': 'Wischen zum Abbrechen',
  'misc.dovexMobile.voice.hintGestures': 'Nach oben wischen zum Sperren · nach links zum Abbrechen',
  'misc.dovexMobile.voice.hintLock': 'Wischen zum Sperren',
  'misc.dovexMobile.voice.hintRelease': 'Loslassen zum Senden',
  'misc.dovexMobile.voice.holdToTalk': 'Halten zum Sprechen',
  'misc.dovexMobile.voice.lockedPaused': 'Pausiert · tippe auf Fortsetzen, um weiterzumachen',
  'misc.dovexMobile.voice.lockedStatus': 'Gesperrt · Aufnahme ohne Halten',
  'misc.dovexMobile.voice.more': 'Mehr',
  'misc.dovexMobile.voice.pause': 'Pause',
  'misc.dovexMobile.voice.play': 'Abspielen',
  'misc.dovexMobile.voice.playPause': 'Pause',
  'misc.dovexMobile.voice.primedReady': 'Mikrofon bereit — halten zum Sprechen',
  'misc.dovexMobile.voice.readyStatus': 'Halten zum Sprechen · loslassen für den Text',
  'misc.dovexMobile.voice.recordedStatus': 'Aufnahme empfangen · warte auf den Text',
  'misc.dovexMobile.voice.recordingShort': 'Aufnahme · loslassen zum Senden',
  'misc.dovexMobile.voice.recordingStatus':
    'Aufnahme · loslassen zum Senden · nach oben wischen zum Sperren · nach links zum Abbrechen',
  'misc.dovexMobile.voice.resume': 'Fortsetzen',
  'misc.dovexMobile.voice.reviewTitle': 'Aufnahme fertig · vor dem Senden anhören',
  'misc.dovexMobile.voice.reviewTitleMain': 'Aufnahme fertig',
  'misc.dovexMobile.voice.reviewTitleSub': 'Vor dem Senden anhören',
  'misc.dovexMobile.voice.sendClip': 'Senden',
  'misc.dovexMobile.voice.slideCancelArmed': 'Jetzt loslassen zum Abbrechen',
  'misc.dovexMobile.voice.slideLockArmed': 'Jetzt loslassen zum Sperren',
  'misc.dovexMobile.voice.stepCount': 'Schritt {current} / {total}',
  'misc.dovexMobile.voice.targetDock': 'Aktuelles Ziel',
  'misc.dovexMobile.voice.tooShort': 'Zu kurz — halte beim Sprechen gedrückt',
  'misc.dovexMobile.voice.transcribeStatus':
    'Umwandlung in Text auf dem Server · ohne Unterbrechung',
  'misc.dovexMobile.voice.transcribingStatus': 'Server wandelt in Text um · ohne Unterbrechung',
  'misc.dovexMobile.voice.you': 'Du',
  'misc.dovexMobile.threadActions.archive': 'Archivieren',
  'misc.dovexMobile.threadActions.archiveDesc':
    'Entfernt sie aus der Liste; die Daten bleiben erhalten (umkehrbar).',
  'misc.dovexMobile.threadActions.cancel': 'Abbrechen',
  'misc.dovexMobile.threadActions.delete': 'Löschen',
  'misc.dovexMobile.threadActions.deleteConfirm': 'Zum Bestätigen erneut tippen',
  'misc.dovexMobile.threadActions.deleteDesc':
    'Entfernt sie endgültig aus deiner Liste, auch wenn sich ihr Rechner wieder verbindet.',
  'misc.dovexMobile.threadActions.failed':
    'Die Aktion ging nicht durch; die Liste ist unverändert. Versuche es später erneut.',
  'misc.dovexMobile.threadActions.sub':
    'Tippe lange auf eine Unterhaltung oder wische sie nach links, um sie zu archivieren oder zu löschen.',
  'misc.dovexMobile.threadActions.title': 'Aktionen für die Unterhaltung',
  'misc.dovexMobile.threadActions.working': 'Wird bearbeitet…',
  'misc.dovexMobile.swipe.archive': 'Archivieren',
  'misc.dovexMobile.swipe.archived': 'Archiviert',
  'misc.dovexMobile.swipe.delete': 'Löschen',
  'misc.dovexMobile.swipe.moreActions': 'Weitere Aktionen: {title}',
  'misc.dovexMobile.swipe.read': 'Gelesen',
  'misc.dovexMobile.swipe.syncFailed':
    'Einige Änderungen konnten nicht synchronisiert werden; die Unterhaltungen wurden wiederhergestellt',
  'misc.dovexMobile.swipe.undo': 'Rückgängig',
  'misc.dovexMobile.swipe.undoTooLate':
    'Diese Änderung wurde schon gesendet und lässt sich nicht mehr rückgängig machen',
  'misc.dovexMobile.fold.deleteAll': 'Alle {n} löschen',
  'misc.dovexMobile.fold.deleteAllConfirm': 'Zum Löschen von {n} erneut tippen',
  'misc.dovexMobile.fold.deleting': 'Wird gelöscht…',
  'misc.dovexMobile.fold.groupHead': 'Ohne Namen · {n}',
  'misc.dovexMobile.fold.hint': 'Threads ohne Namen, die über eine Stunde still sind, liegen hier',
  'misc.dovexMobile.done.back': 'Zurück',
  'misc.dovexMobile.done.badge': 'Ziel erreicht',
  'misc.dovexMobile.done.chat': 'Abschlussbericht',
  'misc.dovexMobile.done.empty': 'Noch keine fertigen Aufgaben',
  'misc.dovexMobile.done.more': 'Mehr',
  'misc.dovexMobile.usage.currentPlan': 'Aktueller Plan',
  'misc.dovexMobile.usage.empty': 'Gerade kein Kontingent zum Anzeigen',
  'misc.dovexMobile.usage.exhausted': 'Aufgebraucht',
  'misc.dovexMobile.usage.eyebrow': 'Aktuelle Nutzung',
  'misc.dovexMobile.usage.limit': '{limit} Credits',
  'misc.dovexMobile.usage.noteExhausted':
    'Laufende Arbeit geht weiter. Neue Arbeit pausiert, bis das Kontingent zurückgesetzt wird.',
  'misc.dovexMobile.usage.noteNormal':
    'Für das Kontingent zählt deine Nutzung in den letzten 5 Stunden und 7 Tagen. Sie wird aktualisiert, sobald laufende Arbeit fertig ist.',
  'misc.dovexMobile.usage.noteOverage':
    'Die zusätzliche Nutzung stammt von Arbeit, die schon lief. Neue Arbeit pausiert, bis das Kontingent zurückgesetzt wird.',
  'misc.dovexMobile.usage.noteReserved':
    'Das helle Segment ist eine laufende Schätzung; die Nutzung kann nach der Abrechnung sinken.',
  'misc.dovexMobile.usage.reservedInFlight': 'Laufend (gesch.) {n}',
  'misc.dovexMobile.usage.notePacks':
    'Credit-Pakete decken deine Nutzung, sobald das Kontingent für den Zeitraum aufgebraucht ist. Das Guthaben wird nach der endgültigen Abrechnung aktualisiert.',
  'misc.dovexMobile.usage.noteUnlimited':
    'Dein aktueller Plan hat für keinen Zeitraum ein Kontingentlimit',
  'misc.dovexMobile.usage.overage': '{overage} Credits über dem Kontingent',
  'misc.dovexMobile.usage.packLimit': '{limit} Credits verfügbar',
  'misc.dovexMobile.usage.packUsed': '{used} Credits verbraucht',
  'misc.dovexMobile.usage.packs': 'Guthaben aus Credit-Paketen',
  'misc.dovexMobile.usage.remaining': '{pct} % übrig',
  'misc.dovexMobile.usage.reset': 'Zurücksetzung {at}',
  'misc.dovexMobile.usage.session': '5-Stunden-Kontingent',
  'misc.dovexMobile.usage.unlimited': 'Unbegrenzt',
  'misc.dovexMobile.usage.unlimitedWindow': 'Kein Kontingentlimit für diesen Zeitraum',
  'misc.dovexMobile.usage.weekly': 'Gleitendes 7-Tage-Kontingent',
  'misc.dovexMobile.modelPicker.cost.high': 'Hohe Kosten',
  'misc.dovexMobile.modelPicker.cost.low': 'Niedrige Kosten',
  'misc.dovexMobile.modelPicker.cost.mid': 'Mittlere Kosten',
  'misc.dovexMobile.modelPicker.costBadgeTitle':
    'Kostenstufe: spiegelt nur den Modellpreis, unabhängig vom Schnell-/Sparmodus',
  'misc.dovexMobile.modelPicker.costHint':
    'Niedrig/mittel/hoch sind Preisstufen, keine Geschwindigkeiten; Schnell/Sparen wählst du in den Sparmodus-Einstellungen',
  'misc.dovexMobile.modelPicker.current': 'Aktuell',
  'misc.dovexMobile.modelPicker.empty': 'Die Modellliste ist nicht verfügbar',
  'misc.dovexMobile.modelPicker.locked': 'Upgrade nötig',
  'misc.dovexMobile.modelPicker.scopedCredits': '{n} Credits für dieses Modell',
  'misc.dovexMobile.modelPicker.sub': 'Deine nächsten Nachrichten nutzen das gewählte Modell',
  'misc.dovexMobile.modelPicker.subNextTurn': 'Die Änderung gilt ab dem nächsten Turn',
  'misc.dovexMobile.modelPicker.title': 'Modell wählen',
  'misc.dovexMobile.modelPicker.saverClamp.badge': 'Kein Sparmodus',
  'misc.dovexMobile.modelPicker.saverClamp.tip':
    'Dein Konto läuft im Sparmodus, und dieses Modell gibt es dort noch nicht. Mit einem Upgrade deines Plans kannst du es nutzen.',
  'misc.dovexMobile.modelPicker.promoBadge': '⚡ -{pct}% befristet · noch {remain}',
  'misc.dovexMobile.modelPicker.promoOffChip': '−{pct}%',
  'misc.dovexMobile.modelPicker.promoBurnWas': 'vorher {before} Pkt.',
  'misc.dovexMobile.modelPicker.promoBurnNow': '{after} Pkt./typische Aufgabe',
  'misc.dovexMobile.modelPicker.promoApiNow': 'API {now}/1 Mio.',
  'misc.dovexMobile.purchase.cancelBadge': 'Noch aktiv',
  'misc.dovexMobile.purchase.cancelNote':
    'Deine Vorteile bleiben bis zum Ende des laufenden Zeitraums',
  'misc.dovexMobile.purchase.creditsNegative': '−{n} Credits',
  'misc.dovexMobile.purchase.creditsPositive': '+{n} Credits',
  'misc.dovexMobile.purchase.emptyCopy':
    'Nach deinem ersten Kauf stehen hier Zahlungen und Änderungen deiner Vorteile',
  'misc.dovexMobile.purchase.emptyTitle': 'Noch keine Käufe',
  'misc.dovexMobile.purchase.end': 'Das ist der ganze Verlauf',
  'misc.dovexMobile.purchase.error': 'Dein Kaufverlauf konnte nicht geladen werden',
  'misc.dovexMobile.purchase.inlineError': 'Weitere Einträge konnten nicht geladen werden',
  'misc.dovexMobile.purchase.loadFailed': 'Dein Kaufverlauf konnte nicht geladen werden',
  'misc.dovexMobile.purchase.loadMore': 'Mehr laden',
  'misc.dovexMobile.purchase.loading': 'Dein Kaufverlauf wird sicher geprüft…',
  'misc.dovexMobile.purchase.loadingMore': 'Weitere werden geladen…',
  'misc.dovexMobile.purchase.refundBadge': 'Erstattet',
  'misc.dovexMobile.purchase.renewalBadge': 'Verlängert',
  'misc.dovexMobile.purchase.retry': 'Erneut versuchen',
  'misc.dovexMobile.purchase.safe': 'Dein Abo und deine Credits sind davon nicht betroffen',
  'misc.dovexMobile.purchase.subtitle': 'Kaufverlauf ansehen',
  'misc.dovexMobile.purchase.typeCancel': 'Verlängerung gekündigt',
  'misc.dovexMobile.purchase.typePurchase': 'Kauf',
  'misc.dovexMobile.purchase.typeRefund': 'Erstattung',
  'misc.dovexMobile.purchase.typeRenewal': 'Verlängerung',
  'misc.dovexMobile.auth.brand': 'Dovex',
  'misc.dovexMobile.auth.cancelNote':
    'Es wurde kein externer Browser geöffnet. Wird die Autorisierung abgebrochen oder schlägt sie fehl, kommst du zurück in die App und kannst dort weitermachen.',
  'misc.dovexMobile.auth.cancelSub':
    'Du bist noch in Dovex. Öffne das Google-Fenster noch einmal oder melde dich per SMS an.',
  'misc.dovexMobile.auth.cancelTitle': 'Autorisierung nicht abgeschlossen',
  'misc.dovexMobile.auth.copy':
    'Nach dem Anmelden ist dein Telefon die Fernbedienung: Verteile Arbeit, verfolge, wie Pläne vorankommen, und nimm Lieferberichte ab.',
  'misc.dovexMobile.auth.googlePrimary': 'G  Mit Google fortfahren',
  'misc.dovexMobile.auth.headline': 'Eine ganze Entwickler-Armee in deiner Hosentasche',
  'misc.dovexMobile.auth.inAppPill': 'Alle deine Rechner im Griff',
  'misc.dovexMobile.auth.otpFromSms': 'Code aus der SMS',
  'misc.dovexMobile.auth.retryGoogle': 'G  Noch einmal mit Google fortfahren',
  'misc.dovexMobile.auth.smsDivider': 'oder per SMS anmelden',
  'misc.dovexMobile.auth.smsSuccessNote':
    'Deine Nummer ist bestätigt, und dieses Gerät bleibt angemeldet',
  'misc.dovexMobile.auth.smsSuccessTitle': 'Code bestätigt',
  'misc.dovexMobile.auth.successCardTitle': 'Dein Workspace wird geöffnet',
  'misc.dovexMobile.auth.successNote':
    'Google hat die Anmeldung bestätigt, und die App hat das Ergebnis direkt erhalten.',
  'misc.dovexMobile.auth.successSub':
    'Zurück in deinen Dovex-Workspace. Teams, Chats und Berechtigungen werden mit diesem Konto synchronisiert.',
  'misc.dovexMobile.auth.successTitle': 'Google-Anmeldung abgeschlossen',
  'misc.dovexMobile.auth.useSms': 'SMS verwenden',
  'misc.dovexMobile.guest.upsellTitle': 'Dein Gratiskontingent für heute ist aufgebraucht',
  'misc.dovexMobile.guest.upsellSub':
    'Melde dich an, um mehr Sitzungen und Nachrichten freizuschalten — deine Werke und laufenden Aufgaben bleiben gespeichert.',
  'misc.dovexMobile.guest.upsellSignIn': 'Anmelden für mehr',
  'misc.dovexMobile.guest.upsellDismiss': 'Weiter umsehen',
  'misc.dovexMobile.guest.profileTitle': 'Einstellungen',
  'misc.dovexMobile.guest.profileIdentity': 'Gastmodus',
  'misc.dovexMobile.guest.profileHint':
    'Du testest Dovex ohne Konto. Melde dich an, um ein weiteres Gerät zu verbinden — alles, was du hier gemacht hast, kommt mit in dein Konto.',
  'misc.dovexMobile.guest.profileSignIn': 'Anmelden / weiteres Gerät verbinden',
  'misc.dovexMobile.rnMigration.copy':
    'Künftige Updates gibt es nur noch in der offiziellen App — wechsle bitte dorthin; die Web-Version wird nicht mehr gepflegt.',
  'misc.dovexMobile.rnMigration.cta': 'App holen',
  'misc.dovexMobile.rnMigration.ctaPending':
    'Die offizielle App kommt bald, und den Download-Link findest du dann hier. Bis dahin funktioniert die Web-Version weiter.',
  'misc.dovexMobile.rnMigration.dismiss': 'Ausblenden',
  'misc.dovexMobile.rnMigration.title': 'Die Web-Version wird eingestellt',
  'misc.dovexMobile.ftue.beat.fetch': 'Dein Spiel wird geholt',
  'misc.dovexMobile.ftue.beat.publish': 'Es geht online',
  'misc.dovexMobile.ftue.beat.ready': 'Bereit zum Spielen',
  'misc.dovexMobile.ftue.beat.skin': 'Die Grafik wird eingerichtet',
  'misc.dovexMobile.ftue.beat.wake': 'Der Rechner startet',
  'misc.dovexMobile.ftue.beat.workshop': 'Dein Workspace wird vorbereitet',
  'misc.dovexMobile.ftue.failBody':
    'Nichts ist verloren. Versuch es noch einmal, oder überspring das und sag einfach, was du bauen willst.',
  'misc.dovexMobile.ftue.failTitle': 'Der Start hat diesmal nicht geklappt',
  'misc.dovexMobile.ftue.retry': 'Erneut versuchen',
  'misc.dovexMobile.ftue.skip': 'Vorerst überspringen',
  'misc.dovexMobile.ftue.sub': 'Bisher {elapsed} · wir sagen dir Bescheid, wenn es fertig ist',
  'misc.dovexMobile.newConv.change': 'Ändern',
  'misc.dovexMobile.newConv.chip1': 'Bau mir ein kleines Spiel, das ich gleich spielen kann',
  'misc.dovexMobile.newConv.chip2': 'Bau ein Spiel, das ich Freunden schicken kann',
  'misc.dovexMobile.newConv.chip3': 'Verbinde ein GitHub-Repository und fang damit an',
  'misc.dovexMobile.newConv.chipsLabel': 'Probier eins davon',
  'misc.dovexMobile.newConv.cloudBadge': 'CLOUD',
  'misc.dovexMobile.newConv.cloudNote':
    'Läuft in der Cloud, deshalb kann dieser Thread keine Dateien auf deinem Rechner lesen und hat dort kein Arbeitsverzeichnis. Du kannst ihn zurückholen, sobald ein Rechner online ist.',
  'misc.dovexMobile.newConv.composerPlaceholder': 'Aufgabe beschreiben…',
  'misc.dovexMobile.newConv.desksEmpty': 'Gerade ist kein Rechner verfügbar',
  'misc.dovexMobile.newConv.desksError':
    'Deine Rechner konnten nicht geladen werden. Prüfe deine Verbindung und versuch es noch einmal.',
  'misc.dovexMobile.newConv.greetSub1': 'Ein Satz genügt zum Start — ',
  'misc.dovexMobile.newConv.greetSub2': 'die Aufgabe läuft auf dem oben gewählten Rechner.',
  'misc.dovexMobile.newConv.greetTitle': 'Was soll ich tun?',
  'misc.dovexMobile.newConv.hint':
    'Voreingestellt ist dein letzter Rechner. Nach der ersten Nachricht lässt er sich nicht mehr ändern.',
  'misc.dovexMobile.newConv.hqName': 'Cloud-Workstation',
  'misc.dovexMobile.newConv.lockedLabel': 'Diese Unterhaltung läuft auf',
  'misc.dovexMobile.newConv.more': 'Mehr',
  'misc.dovexMobile.newConv.online': 'Online',
  'misc.dovexMobile.newConv.switchedTo': 'Zu „{name}“ gewechselt',
  'misc.dovexMobile.newConv.targetLabel': 'Arbeitet auf diesem Rechner',
  'misc.dovexMobile.newConv.targetLabelCloud': 'Arbeitet in der Cloud',
  'misc.dovexMobile.newConv.title': 'Neue Unterhaltung',
};

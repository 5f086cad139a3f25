/*
 * Supplies the German wording for a view where users manage the addresses of their published
 * games. One flat object maps dotted keys to text: list states and quota figures first, then tags,
 * the retire and restore dialogs, sorting and copying, and under 'mySlugs.rel.' the version
 * history with its switch dialog. The wording follows one model throughout: an address stays with
 * its owner for good, an offline one still fills a quota slot, and retiring it frees the slot
 * while keeping the data. Restoring takes a slot again, which is why
 * 'mySlugs.restoreFailed.quotaFull' exists beside the plain failure text.
 */
import type { Texts } from '../texts';

/**
 * Edge spaces are part of the text: a count of 3 before ' live' reads "3 live", and 'Reserviert am
 * ' expects a date after it, while the sort label of the same wording has no trailing space.
 * Placeholder names must survive translation. {n} changes meaning by key: all addresses in
 * 'stat.total', those not yet measured in 'stat.sizePartial', the maximum listed in
 * 'rel.recentNote'. Failure texts state the outcome, so use them only where it holds:
 * 'retireFailed' and 'restoreFailed.unavailable' say nothing changed, and 'rel.failed.gone' says
 * the list has already been refreshed.
 */
export const mySlugs: Texts = {
  'mySlugs.loading': 'Deine Adressen werden geladen…',
  'mySlugs.empty.title': 'Noch keine Spiele veröffentlicht',
  'mySlugs.empty':
    'Veröffentliche ein Spiel, dann steht hier seine Adresse – sie gehört dir für immer',
  'mySlugs.unavailable':
    'Deine Adressen konnten nicht geladen werden. Keine davon ist verloren; versuch es noch einmal.',
  'mySlugs.retry': 'Erneut versuchen',
  'mySlugs.unauthenticated':
    'Deine Anmeldung ist abgelaufen. Melde dich neu an, um deine Adressen zu sehen.',
  'mySlugs.signIn': 'Neu anmelden',
  'mySlugs.hint':
    'Eine Adresse, die du einmal hast, bleibt für immer deine und geht an niemand anderen',
  'mySlugs.hint.slot':
    'Auch eine Adresse, die offline ist, belegt einen Platz. Zieh sie zurück, um den Platz freizugeben; die Adresse bleibt deine.',
  'mySlugs.stat.serving': ' live',
  'mySlugs.stat.frozen': ' offline, noch im Kontingent',
  'mySlugs.stat.retired': ' zurückgezogen, nicht im Kontingent',
  'mySlugs.stat.total': '{n} Adressen insgesamt',
  'mySlugs.stat.quota': '{used} von {quota} Kontingentplätzen belegt',
  'mySlugs.stat.neverPublished': ' nie veröffentlicht, noch im Kontingent',
  'mySlugs.stat.unknown': ' mit unbekanntem Status',
  'mySlugs.stat.size': ' insgesamt belegt',
  'mySlugs.stat.sizePartial': ' insgesamt belegt (noch nicht erfasst: {n})',
  'mySlugs.tag.showcase': 'In der Galerie',
  'mySlugs.tag.template': 'Remixbar',
  'mySlugs.tag.template.tipWhat':
    'Dieses Spiel wurde als Vorlage veröffentlicht, sein Quellcode liegt also in der Vorlagenbibliothek. Andere können aus der Vorlagengalerie ihre eigene Version machen.',
  'mySlugs.tag.template.tipHow':
    'Ob ein Spiel remixbar ist, legst du beim Veröffentlichen fest. Um das abzuschalten, veröffentliche es noch einmal als Spiel.',
  'mySlugs.tag.showcase.tip':
    'Steht in der öffentlichen Vorlagengalerie, wo andere es finden und öffnen können. Nimmst du es heraus, verschwindet nur die Karte; die Adresse funktioniert weiter.',
  'mySlugs.tag.frozen': 'Offline',
  'mySlugs.tag.retired': 'Zurückgezogen',
  'mySlugs.retire': 'Zurückziehen',
  'mySlugs.confirm.title': 'Diese Spieladresse zurückziehen?',
  'mySlugs.confirm.body':
    'Das Spiel ist unter der Adresse nicht mehr erreichbar, und wer sie öffnet, sieht, dass es zurückgezogen wurde. Du bekommst den Platz zurück, Spielstände und Bestenlisten bleiben erhalten, und die Adresse bleibt deine. Du kannst sie jederzeit zurückholen.',
  'mySlugs.confirm.cancel': 'Behalten',
  'mySlugs.confirm.ok': 'Zurückziehen',
  'mySlugs.confirm.working': 'Wird zurückgezogen…',
  'mySlugs.retiredSection': 'Zurückgezogene Adressen',
  'mySlugs.retiredNote':
    'Diese Adressen sind offline, ihre Daten bleiben aber erhalten. Veröffentliche unter derselben Adresse, um sie zurückzuholen.',
  'mySlugs.retireFailed.unavailable':
    'Die Adresse konnte nicht zurückgezogen werden. Nichts hat sich geändert; du kannst es noch einmal versuchen.',
  'mySlugs.retireFailed.notOwned':
    'Diese Adresse gehört nicht zu deinem Konto oder existiert nicht mehr. Nichts hat sich geändert.',
  'mySlugs.restore': 'Zurückholen',
  'mySlugs.restoring': 'Wird zurückgeholt…',
  'mySlugs.restoreFailed.unavailable':
    'Die Adresse konnte nicht zurückgeholt werden. Nichts hat sich geändert; du kannst es noch einmal versuchen.',
  'mySlugs.restoreFailed.quotaFull':
    'Mit dieser Adresse wäre dein Kontingent überschritten. Zieh zuerst eine andere zurück.',
  'mySlugs.claimedAt': 'Reserviert am ',
  'mySlugs.live.serving': 'Live',
  'mySlugs.live.neverPublished': 'Nie veröffentlicht',
  'mySlugs.live.unknown': 'Status nicht verfügbar',
  'mySlugs.size.unknown': 'Größe nicht verfügbar',
  'mySlugs.size.capped': 'Nicht vollständig erfasst',
  'mySlugs.lastDeployed': 'Zuletzt veröffentlicht: ',
  'mySlugs.sort.label': 'Sortieren',
  'mySlugs.sort.lastPublish': 'Zuletzt veröffentlicht',
  'mySlugs.sort.claimed': 'Reserviert am',
  'mySlugs.sort.name': 'Name',
  'mySlugs.copy': 'Kopieren',
  'mySlugs.copied': 'Kopiert',
  'mySlugs.copyFailed':
    'Konnte nicht in die Zwischenablage schreiben. Die Adresse ist markiert – drück Strg+C zum Kopieren.',
  'mySlugs.copyAria': 'Adresse von „{slug}“ kopieren',
  'mySlugs.urlAria': 'Spieladresse',
  'mySlugs.openAria': '„{slug}“ in neuem Tab öffnen',
  'mySlugs.rel.show': 'Versionsverlauf',
  'mySlugs.rel.hide': 'Versionen ausblenden',
  'mySlugs.rel.loading': 'Versionen werden geladen…',
  'mySlugs.rel.unavailable':
    'Der Versionsverlauf konnte nicht geladen werden. Keine veröffentlichte Version ist verloren; versuch es gleich noch einmal.',
  'mySlugs.rel.retry': 'Erneut versuchen',
  'mySlugs.rel.unauthenticated':
    'Deine Anmeldung ist abgelaufen. Melde dich neu an, um die Versionen zu sehen.',
  'mySlugs.rel.notOwned': 'Diese Adresse gehört dir nicht, deshalb siehst du ihre Versionen nicht',
  'mySlugs.rel.empty': 'Unter dieser Adresse wurde noch nichts veröffentlicht',
  'mySlugs.rel.recentNote': 'Hier stehen nur die neuesten Versionen, höchstens {n}',
  'mySlugs.rel.current': 'Jetzt live',
  'mySlugs.rel.deployedUnknown': 'Zeitpunkt der Veröffentlichung nicht verfügbar',
  'mySlugs.rel.rollback': 'Zu dieser wechseln',
  'mySlugs.rel.pos.latest': 'Neueste',
  'mySlugs.rel.pos.previous': 'Vorherige',
  'mySlugs.rel.pos.older': 'Ältere',
  'mySlugs.rel.copyId': 'Vollständige Versions-ID kopieren',
  'mySlugs.rel.copyFallback':
    'Konnte nicht in die Zwischenablage schreiben. Die vollständige Versions-ID ist markiert – mit Strg+C kopieren.',
  'mySlugs.rel.confirm.title': 'Zu dieser Version wechseln?',
  'mySlugs.rel.confirm.body':
    'Wer die Adresse öffnet, bekommt sofort diese Version; Spielstände und Bestenlisten bleiben unberührt. Zur jetzigen Version kannst du jederzeit genauso zurückwechseln.',
  'mySlugs.rel.confirm.cancel': 'Aktuelle Version behalten',
  'mySlugs.rel.confirm.ok': 'Wechseln',
  'mySlugs.rel.confirm.working': 'Version wird gewechselt…',
  'mySlugs.rel.done': 'Gewechselt – diese Version ist jetzt live',
  'mySlugs.rel.doneIdempotent': 'Diese Version war schon live, es hat sich also nichts geändert',
  'mySlugs.rel.failed.unavailable':
    'Der Wechsel hat nicht geklappt. Die Live-Version ist unverändert; du kannst es noch einmal versuchen.',
  'mySlugs.rel.failed.busy':
    'Unter dieser Adresse wird gerade veröffentlicht oder die Version gewechselt. Versuch es danach noch einmal.',
  'mySlugs.rel.failed.gone':
    'Diese Version gibt es nicht mehr, weil alte Versionen automatisch entfernt werden. Die Liste ist aktualisiert; wähle eine andere Version.',
  'mySlugs.rel.failed.notOwned':
    'Diese Adresse gehört dir nicht, deshalb kannst du ihre Version nicht wechseln',
  'mySlugs.rel.failed.unauthenticated':
    'Deine Anmeldung ist abgelaufen. Melde dich neu an, bevor du die Version wechselst.',
};

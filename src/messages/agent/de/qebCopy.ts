/*
 * Holds German wording for a pet-care assistant presented as a "Butler": sign-in, the camera
 * permission hint, the start of a new chat, the choice of butler and the model picker. Unlike a
 * set with one key prefix, it spans 'login.', 'auth.', 'dispatch.', 'level.', 'conv.' and
 * 'dovexMobile.', so a key's prefix alone does not lead here.
 */
import type { Texts } from '../texts';

/**
 * None of these strings has a placeholder, so each can be shown as it stands. 'modelUnknown' reads
 * the same as 'masked.free', so an unidentified model appears to the user as the free one; change
 * the two together. The two wake texts differ in advice: 'sendWakeTimeout' asks for a short wait
 * and another send, 'sendWakeStuck' for a try later. The two input placeholders are also kept
 * identical.
 */
export const qebCopy: Texts = {
  'login.title': 'Eine SMS, und dein Butler ist bereit',
  'auth.inAppPill': 'Der KI-Begleiter, der Tiere versteht',
  'auth.headline': 'Nolvane für die Hosentasche',
  'auth.copy':
    'Ein Foto, eine Sprachnachricht oder eine Frage genügt. Nolvane ordnet Gesundheitssorgen ein, beantwortet Fragen zu Futter und Verhalten und führt automatisch Buch.',
  'dispatch.shotDeniedSub':
    'Die Kamera ist nicht erlaubt. Öffne Einstellungen › Nolvane › Kamera, erlaube sie und komm zurück.',
  'level.emptyNewUserBody': 'Gib Nolvane eine Aufgabe und verfolge hier live, wie es vorangeht',
  'dovexMobile.newConv.greetTitle': 'Was kann ich für dein Tier tun?',
  'dovexMobile.newConv.greetSub1': 'Ein Satz genügt zum Start',
  'dovexMobile.newConv.greetSub2': 'Dein Butler macht den Rest',
  'dovexMobile.newConv.chip1': 'Schau dir ein Symptom meines Tiers an',
  'dovexMobile.newConv.chip2': 'Übersetze die Laute meines Tiers',
  'dovexMobile.newConv.chip3': 'Bereite einen Tierarztbesuch vor',
  'dovexMobile.newConv.hqName': 'Cloud-Butler',
  'dovexMobile.newConv.hint': 'Der Chat beginnt mit deiner ersten Nachricht',
  'dovexMobile.newConv.cloudDegradeNotice': 'Dein Butler läuft in der Cloud',
  'dovexMobile.sendWakeTimeout':
    'Dein Butler macht sich noch bereit — warte einen Moment und sende noch einmal',
  'dovexMobile.sendWakeStuck':
    'Dein Butler ist nicht online gegangen und vielleicht vorübergehend nicht verfügbar. Versuch es später noch einmal.',
  'dovexMobile.targetPicker.title': 'Butler wählen',
  'dovexMobile.targetPicker.firstrunSub': 'Der Cloud-Butler ist immer bereit',
  'dovexMobile.targetPicker.hqFirstrunDesc':
    'Startet in Sekunden · Keine Einrichtung · Läuft in der Cloud',
  'conv.newThreadPlaceholder': 'Sag deinem Butler etwas…',
  'conv.inputPlaceholder': 'Sag deinem Butler etwas…',
  'dovexMobile.modelPicker.masked.best': 'Top-Modell',
  'dovexMobile.modelPicker.masked.value': 'Schlaues Sparmodell',
  'dovexMobile.modelPicker.masked.free': 'Kostenloses Modell',
  'dovexMobile.modelPicker.locked': 'Mit Upgrade freischalten',
  'dovexMobile.modelPicker.desc.value': 'Schlaue Antworten, die dein Kontingent schonen',
  'dovexMobile.modelPicker.desc.free': 'Kostenlos, für alltägliche Fragen',
  'dovexMobile.conv.modelUnknown': 'Kostenloses Modell',
};

/*
 * Provides the German messages for a chat turn that could not be completed. The keys separate the
 * causes: used-up quota, an unavailable or busy model, an unavailable saver mode, and an unknown
 * failure. Titles and bodies say what happened, while the 'cta' and 'action' entries label the
 * ways on, such as upgrading, buying credits, retrying or switching model. Several texts also tell
 * the user whether the message was processed or charged, so choosing a key makes a factual
 * statement as well as picking a tone.
 */
import type { Texts } from '../texts';

/**
 * Time placeholders expect different forms. {mmss} stands without a unit, so it must arrive
 * formatted, as in "04:30", while {s} and {sec} are followed by " s" and need a bare number: 12
 * gives "Erneut versuchen (12 s)". 'retryAfter.ready' quotes the button label from 'action.retry',
 * so both must change together. The prices in 'cta.upgrade' and 'cta.buyCredits' are literal text
 * and do not follow a price set elsewhere. For saver mode, 'body.terminal' offers a switch or an
 * upgrade but no retry, whereas 'retryable' and 'unknown' both suggest trying again later.
 */
export const turnErrorMessages: Texts = {
  'turnError.usageLimit.title.free': 'Dein Gratiskontingent für heute ist aufgebraucht',
  'turnError.usageLimit.title.freeWeekly': 'Dein Gratiskontingent für 7 Tage ist aufgebraucht',
  'turnError.usageLimit.title.generic': 'Dein Kontingent ist aufgebraucht',
  'turnError.usageLimit.title.member': 'Dein Kontingent für diesen Zeitraum ist aufgebraucht',
  'turnError.usageLimit.body.free':
    'Mach ein Upgrade oder kauf Credits, um weiterzumachen, oder warte, bis dein Kontingent zurückgesetzt wird',
  'turnError.usageLimit.body.member':
    'Danke für dein Abo. Mit einem Credit-Paket geht es sofort weiter.',
  'turnError.usageLimit.body.credits': 'Du hast noch Credits – chatte einfach weiter',
  'turnError.usageLimit.creditsBalance': 'Credit-Guthaben: {n}',
  'turnError.usageLimit.resetCountdown': 'Wird in {mmss} kostenlos zurückgesetzt',
  'turnError.usageLimit.resetAtToday': 'Wird heute um {time} zurückgesetzt',
  'turnError.usageLimit.resetAtTomorrow': 'Wird morgen um {time} zurückgesetzt',
  'turnError.usageLimit.resetAtDate': 'Wird am {date} um {time} zurückgesetzt',
  'turnError.usageLimit.resetUnknown': 'Dein Kontingent wird bald automatisch zurückgesetzt',
  'turnError.usageLimit.restored.title': 'Das Kontingent ist wieder da – chatte weiter',
  'turnError.usageLimit.cta.upgrade': 'Upgrade · $9,99/Mon.',
  'turnError.usageLimit.cta.buyCredits': '100 Credits kaufen · $9,99',
  'turnError.usageLimit.cta.continue': 'Weiter chatten',
  'turnError.usageLimit.cta.retry': 'Später erneut versuchen',
  'turnError.usageLimit.cta.viewPricing': 'Pläne & Preise ansehen',
  'turnError.usageLimit.body.pricing': 'Sieh dir Pläne & Preise an, um weiterzumachen.',
  'turnError.usageLimit.cta.viewUsage': 'Nutzung & Pläne ansehen',
  'turnError.usageLimit.cta.viewUsageOnly': 'Nutzung ansehen',
  'turnError.usageLimit.techDetails': 'Technische Details',
  'turnError.modelUnavailable.title': 'Dieses Modell ist gerade nicht verfügbar',
  'turnError.modelUnavailable.desc':
    '„{model}“ wird gerade nicht angeboten, deshalb wurde diese Nachricht gar nicht erst bearbeitet. Wechsle das Modell, um weiterzumachen.',
  'turnError.modelBusy.title': 'Modell ist ausgelastet',
  'turnError.retryAfter.countdown':
    'Das Modell ist ausgelastet – in {s} s kannst du es erneut versuchen. Diese Nachricht wurde noch nicht bearbeitet.',
  'turnError.retryAfter.readyTitle': 'Du kannst es jetzt erneut versuchen',
  'turnError.retryAfter.ready':
    'Das Modell ist wieder frei; diese Nachricht wurde noch nicht bearbeitet – tippe auf „Erneut versuchen“, um sie noch einmal zu senden.',
  'turnError.unknown.title': 'Diese Antwort wurde nicht fertig',
  'turnError.unknown.desc':
    'Etwas ist schiefgelaufen, und dieser Turn wurde nicht fertig. Du kannst es erneut versuchen; klappt es weiterhin nicht, nimm ein anderes Modell.',
  'turnError.action.retry': 'Erneut versuchen',
  'turnError.action.retryCountdown': 'Erneut versuchen ({s} s)',
  'turnError.action.switchModel': 'Modell wechseln',
  'turnError.catalog.empty':
    'Der Modellkatalog ist gerade nicht verfügbar – versuch es gleich noch einmal',
  'turnError.catalog.reload': 'Neu laden',
  'turnError.catalog.refreshed':
    'Modellliste aktualisiert – dein gewähltes Modell wird nicht mehr angeboten, deshalb ist jetzt ein verfügbares ausgewählt.',
  'turnError.receipt.failed': 'Fehlgeschlagen · nicht bearbeitet',
  'turnError.saverUnavailable.title': 'Sparmodus nicht verfügbar',
  'turnError.saverUnavailable.body.terminal':
    'Dieses Modell gibt es gerade nicht im Sparmodus; diese Nachricht wurde nicht bearbeitet und nicht berechnet. Wechsle das Modell, um weiterzumachen, oder nutze dieses Modell mit einem Upgrade deines Plans.',
  'turnError.saverUnavailable.body.retryable':
    'Der Sparmodus ist gerade ausgelastet; diese Nachricht wurde nicht bearbeitet und nicht berechnet. Wechsle das Modell, um weiterzumachen, oder versuch es später noch einmal.',
  'turnError.saverUnavailable.body.unknown':
    'Der Sparmodus ist vorübergehend nicht verfügbar; diese Nachricht wurde nicht bearbeitet und nicht berechnet. Wechsle das Modell, um weiterzumachen, oder versuch es später noch einmal.',
  'turnError.saverUnavailable.cta.switchModel': 'Modell wechseln',
  'turnError.saverUnavailable.cta.retry': 'Später versuchen',
  'turnError.saverUnavailable.cta.viewPlans': 'Pläne ansehen & upgraden',
  'turnError.saverUnavailable.eta': 'Neuer Versuch in etwa {sec} s möglich',
  'turnError.saverUnavailable.etaNow': 'Du kannst es jetzt erneut versuchen',
};

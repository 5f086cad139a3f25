/*
 * Spanish text for a chat turn that did not finish, grouped by cause: used-up quota, unavailable
 * model, busy model, saver mode trouble and unknown errors. Each group pairs an explanation with
 * button labels for the ways out, such as retrying, switching model or paying. The choice of
 * variant, for example free or member, is made by the caller through the key. Wait times have
 * their own templates, with a separate text for when the wait is over.
 */
import type { Texts } from '../texts';

/**
 * Reset texts depend on how much is known: today and tomorrow need {time}, a later day needs
 * {date} and {time}, and resetUnknown needs nothing. Seconds are called {s} in retryAfter but
 * {sec} in saverUnavailable, so the names are not interchangeable; s as 12 gives "Reintentar (12
 * s)". The saver bodies say the message was neither processed nor charged, which must be true when
 * they are shown, whereas unknown.desc makes no such claim. The amounts in cta.upgrade and
 * cta.buyCredits are plain text and do not follow a price change elsewhere.
 */
export const turnErrorMessages: Texts = {
  'turnError.usageLimit.title.free': 'Agotaste tu cuota gratis de hoy',
  'turnError.usageLimit.title.freeWeekly': 'Agotaste tu cuota gratis de 7 días',
  'turnError.usageLimit.title.generic': 'Has agotado tu cuota',
  'turnError.usageLimit.title.member': 'Agotaste la cuota de este período',
  'turnError.usageLimit.body.free':
    'Mejora tu plan o compra créditos para continuar, o espera a que se restablezca tu cuota',
  'turnError.usageLimit.body.member':
    'Gracias por suscribirte. Compra un pack de créditos para continuar de inmediato.',
  'turnError.usageLimit.body.credits': 'Todavía tienes créditos: sigue chateando',
  'turnError.usageLimit.creditsBalance': 'Saldo de créditos: {n}',
  'turnError.usageLimit.resetCountdown': 'Se restablece gratis en {mmss}',
  'turnError.usageLimit.resetAtToday': 'Se restablece hoy a las {time}',
  'turnError.usageLimit.resetAtTomorrow': 'Se restablece mañana a las {time}',
  'turnError.usageLimit.resetAtDate': 'Se restablece el {date} a las {time}',
  'turnError.usageLimit.resetUnknown': 'Tu cuota se restablecerá automáticamente pronto',
  'turnError.usageLimit.restored.title': 'Cuota restablecida: sigue chateando',
  'turnError.usageLimit.cta.upgrade': 'Mejorar · $9.99/mes',
  'turnError.usageLimit.cta.buyCredits': 'Comprar 100 créditos · $9.99',
  'turnError.usageLimit.cta.continue': 'Seguir chateando',
  'turnError.usageLimit.cta.retry': 'Intentar más tarde',
  'turnError.usageLimit.cta.viewPricing': 'Ver planes y precios',
  'turnError.usageLimit.body.pricing': 'Consulta los planes y precios para continuar.',
  'turnError.usageLimit.cta.viewUsage': 'Ver uso y planes',
  'turnError.usageLimit.cta.viewUsageOnly': 'Ver uso',
  'turnError.usageLimit.techDetails': 'Detalles técnicos',
  'turnError.modelUnavailable.title': 'Este modelo no está disponible en este momento',
  'turnError.modelUnavailable.desc':
    '«{model}» no está disponible en este momento, así que este mensaje no llegó a procesarse. Cambia a otro modelo para continuar.',
  'turnError.modelBusy.title': 'El modelo está ocupado',
  'turnError.retryAfter.countdown':
    'El modelo está ocupado: puedes reintentar en {s} s. Este mensaje todavía no se procesó.',
  'turnError.retryAfter.readyTitle': 'Ya puedes reintentar',
  'turnError.retryAfter.ready':
    'El modelo ya está libre; este mensaje todavía no se procesó: toca Reintentar para enviarlo de nuevo.',
  'turnError.unknown.title': 'Esta respuesta no se completó',
  'turnError.unknown.desc':
    'Algo salió mal y este turno no terminó. Puedes reintentar; si sigue fallando, prueba con otro modelo.',
  'turnError.action.retry': 'Reintentar',
  'turnError.action.retryCountdown': 'Reintentar ({s} s)',
  'turnError.action.switchModel': 'Cambiar modelo',
  'turnError.catalog.empty':
    'El catálogo de modelos no está disponible en este momento: inténtalo de nuevo pronto',
  'turnError.catalog.reload': 'Actualizar',
  'turnError.catalog.refreshed':
    'Lista de modelos actualizada: el modelo que habías elegido ya no se ofrece, así que se seleccionó uno disponible.',
  'turnError.receipt.failed': 'Falló · sin procesar',
  'turnError.saverUnavailable.title': 'Modo ahorro no disponible',
  'turnError.saverUnavailable.body.terminal':
    'Este modelo no está disponible en modo ahorro en este momento; este mensaje no se procesó ni se cobró. Cambia a otro modelo para continuar o mejora tu plan para usar este.',
  'turnError.saverUnavailable.body.retryable':
    'El modo ahorro está saturado en este momento; este mensaje no se procesó ni se cobró. Cambia a otro modelo para continuar o inténtalo más tarde.',
  'turnError.saverUnavailable.body.unknown':
    'El modo ahorro no está disponible por el momento; este mensaje no se procesó ni se cobró. Cambia a otro modelo para continuar o inténtalo más tarde.',
  'turnError.saverUnavailable.cta.switchModel': 'Cambiar modelo',
  'turnError.saverUnavailable.cta.retry': 'Reintentar más tarde',
  'turnError.saverUnavailable.cta.viewPlans': 'Ver planes y mejorar',
  'turnError.saverUnavailable.eta': 'Reintenta en unos {sec} s',
  'turnError.saverUnavailable.etaNow': 'Ya puedes reintentar',
};

/*
 * Supplies the English wording for chat turns that could not run or finish: quota used up, model
 * unavailable or busy, saver tier unavailable, and unknown failure. Each case pairs an explanation
 * with the action that helps, such as upgrading, switching model or retrying. The texts separate
 * messages that were not processed from turns that broke off. Saver texts also say nothing was
 * billed, so use them only where that holds.
 */
import type { Texts } from '../texts';

/**
 * The reset texts go by how much is known: `{time}` for today or tomorrow, `{date}` and `{time}`
 * for later, and no placeholder when the moment is unknown. Seconds have two names: `{s}` in the
 * busy and retry texts, `{sec}` in `saverUnavailable.eta`. With `s` at 12 the button reads "Retry
 * (12s)"; passing `sec` there would leave the braces unfilled. The terminal saver text offers
 * switching or upgrading, not retrying, unlike the other two. Prices are fixed in the button
 * labels, so a price change means editing them.
 */
export const turnErrorMessages: Texts = {
  'turnError.usageLimit.title.free': "You've used up today's free quota",
  'turnError.usageLimit.title.freeWeekly': "You've used up your 7-day free quota",
  'turnError.usageLimit.title.generic': "You've run out of quota",
  'turnError.usageLimit.title.member': "You've used up this period's quota",
  'turnError.usageLimit.body.free':
    'Upgrade or buy credits to continue, or wait for your quota to reset',
  'turnError.usageLimit.body.member':
    'Thanks for subscribing. Buy a credit pack to continue right away',
  'turnError.usageLimit.body.credits': 'You still have credits — just keep chatting',
  'turnError.usageLimit.creditsBalance': 'Credits balance: {n}',
  'turnError.usageLimit.resetCountdown': 'Resets free in {mmss}',
  'turnError.usageLimit.resetAtToday': 'Resets today at {time}',
  'turnError.usageLimit.resetAtTomorrow': 'Resets tomorrow at {time}',
  'turnError.usageLimit.resetAtDate': 'Resets on {date} at {time}',
  'turnError.usageLimit.resetUnknown': 'Your quota will reset automatically soon',
  'turnError.usageLimit.restored.title': 'Quota restored — keep chatting',
  'turnError.usageLimit.cta.upgrade': 'Upgrade · $9.99/mo',
  'turnError.usageLimit.cta.buyCredits': 'Buy 100 credits · $9.99',
  'turnError.usageLimit.cta.continue': 'Continue chatting',
  'turnError.usageLimit.cta.retry': 'Try again later',
  'turnError.usageLimit.cta.viewPricing': 'View plans & pricing',
  'turnError.usageLimit.body.pricing': 'Check plans & pricing to continue.',
  'turnError.usageLimit.cta.viewUsage': 'View usage & plans',
  'turnError.usageLimit.cta.viewUsageOnly': 'View usage',
  'turnError.usageLimit.techDetails': 'Technical details',
  'turnError.modelUnavailable.title': "This model isn't available right now",
  'turnError.modelUnavailable.desc':
    "“{model}” isn't being served right now, so this message never started. Switch to another model to continue.",
  'turnError.modelBusy.title': 'Model is busy',
  'turnError.retryAfter.countdown':
    "The model is busy — you can retry in {s}s. This message hasn't been processed yet.",
  'turnError.retryAfter.readyTitle': 'You can retry now',
  'turnError.retryAfter.ready':
    "The model is free again; this message hasn't been processed yet — hit Retry to resend it.",
  'turnError.unknown.title': "This reply didn't finish",
  'turnError.unknown.desc':
    "Something went wrong and this turn didn't finish. You can retry; if it keeps failing, try another model.",
  'turnError.action.retry': 'Retry',
  'turnError.action.retryCountdown': 'Retry ({s}s)',
  'turnError.action.switchModel': 'Switch model',
  'turnError.catalog.empty': 'The model catalog is unavailable right now — try again shortly',
  'turnError.catalog.reload': 'Reload',
  'turnError.catalog.refreshed':
    'Model list refreshed — the model you had selected is no longer served, so a currently available model is selected.',
  'turnError.receipt.failed': 'Failed · not processed',
  'turnError.saverUnavailable.title': 'Saver tier unavailable',
  'turnError.saverUnavailable.body.terminal':
    "This model has no low-cost channel right now; this message wasn't processed and wasn't billed. Switch to another model to continue, or upgrade your plan to use this model.",
  'turnError.saverUnavailable.body.retryable':
    "The saver channel is busy right now; this message wasn't processed and wasn't billed. Switch to another model to continue, or retry later.",
  'turnError.saverUnavailable.body.unknown':
    "The saver tier is temporarily unavailable; this message wasn't processed and wasn't billed. Switch to another model to continue, or retry later.",
  'turnError.saverUnavailable.cta.switchModel': 'Switch model',
  'turnError.saverUnavailable.cta.retry': 'Retry later',
  'turnError.saverUnavailable.cta.viewPlans': 'View plans & upgrade',
  'turnError.saverUnavailable.eta': 'Retry in about {sec}s',
  'turnError.saverUnavailable.etaNow': 'You can retry now',
};

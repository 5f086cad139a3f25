import type { Texts } from '../texts';

export const turnErrorMessages: Texts = {
  'turnError.usageLimit.title.free': 'Бесплатный лимит на сегодня исчерпан',
  'turnError.usageLimit.title.freeWeekly': 'Бесплатный лимит на 7 дней исчерпан',
  'turnError.usageLimit.title.generic': 'Квота исчерпана',
  'turnError.usageLimit.title.member': 'Лимит на этот период исчерпан',
  'turnError.usageLimit.body.free':
    'Повысьте план или купите кредиты, чтобы продолжить, либо дождитесь обновления лимита',
  'turnError.usageLimit.body.member':
    'Спасибо за подписку. Купите пакет кредитов, чтобы продолжить прямо сейчас.',
  'turnError.usageLimit.body.credits': 'У вас ещё есть кредиты — просто продолжайте общение',
  'turnError.usageLimit.creditsBalance': 'Баланс кредитов: {n}',
  'turnError.usageLimit.resetCountdown': 'Бесплатный лимит обновится через {mmss}',
  'turnError.usageLimit.resetAtToday': 'Обновится сегодня в {time}',
  'turnError.usageLimit.resetAtTomorrow': 'Обновится завтра в {time}',
  'turnError.usageLimit.resetAtDate': 'Обновится {date} в {time}',
  'turnError.usageLimit.resetUnknown': 'Лимит скоро обновится автоматически',
  'turnError.usageLimit.restored.title': 'Лимит обновился — продолжайте общение',
  'turnError.usageLimit.cta.upgrade': 'Повысить план · $9.99/мес',
  'turnError.usageLimit.cta.buyCredits': 'Купить 100 кредитов · $9.99',
  'turnError.usageLimit.cta.continue': 'Продолжить чат',
  'turnError.usageLimit.cta.retry': 'Попробовать позже',
  'turnError.usageLimit.cta.viewPricing': 'Планы и цены',
  'turnError.usageLimit.body.pricing': 'Посмотрите планы и цены, чтобы продолжить.',
  'turnError.usageLimit.cta.viewUsage': 'Использование и планы',
  'turnError.usageLimit.cta.viewUsageOnly': 'Использование',
  'turnError.usageLimit.techDetails': 'Технические подробности',
  'turnError.modelUnavailable.title': 'Эта модель сейчас недоступна',
  'turnError.modelUnavailable.desc':
    'Модель «{model}» сейчас не работает, поэтому обработка сообщения не началась. Смените модель, чтобы продолжить.',
  'turnError.modelBusy.title': 'Модель занята',
  'turnError.retryAfter.countdown':
    'Модель занята — повторить можно через {s} с. Это сообщение ещё не обработано.',
  'turnError.retryAfter.readyTitle': 'Теперь можно повторить',
  'turnError.retryAfter.ready':
    'Модель снова свободна, а это сообщение ещё не обработано — нажмите «Повторить», чтобы отправить его снова.',
  'turnError.unknown.title': 'Этот ответ не завершён',
  'turnError.unknown.desc':
    'Что-то пошло не так, и этот ход не завершился. Попробуйте ещё раз, а если не поможет — смените модель.',
  'turnError.action.retry': 'Повторить',
  'turnError.action.retryCountdown': 'Повторить ({s} с)',
  'turnError.action.switchModel': 'Сменить модель',
  'turnError.catalog.empty': 'Каталог моделей сейчас недоступен — попробуйте чуть позже',
  'turnError.catalog.reload': 'Обновить',
  'turnError.catalog.refreshed':
    'Список моделей обновлён — выбранная вами модель больше не поддерживается, поэтому выбрана доступная.',
  'turnError.receipt.failed': 'Не отправлено · не обработано',
  'turnError.saverUnavailable.title': 'Режим экономии недоступен',
  'turnError.saverUnavailable.body.terminal':
    'Эта модель сейчас недоступна в режиме экономии; сообщение не обработано, списаний не было. Смените модель, чтобы продолжить, или повысьте план, чтобы пользоваться этой.',
  'turnError.saverUnavailable.body.retryable':
    'Режим экономии сейчас перегружен; сообщение не обработано, списаний не было. Смените модель, чтобы продолжить, или повторите позже.',
  'turnError.saverUnavailable.body.unknown':
    'Режим экономии временно недоступен; сообщение не обработано, списаний не было. Смените модель, чтобы продолжить, или повторите позже.',
  'turnError.saverUnavailable.cta.switchModel': 'Сменить модель',
  'turnError.saverUnavailable.cta.retry': 'Повторить позже',
  'turnError.saverUnavailable.cta.viewPlans': 'Посмотреть планы',
  'turnError.saverUnavailable.eta': 'Повтор примерно через {sec} с',
  'turnError.saverUnavailable.etaNow': 'Теперь можно повторить',
};

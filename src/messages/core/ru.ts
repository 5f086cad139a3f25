/*
 * Russian texts for sign-in errors, region names and short relative times, with keys checked
 * against the English base at compile time.
 */
import type { CoreMessages } from './en';

/**
 * Users are addressed with the polite plural. Russian nouns change with the number, as in день,
 * дня and дней, and the abbreviations avoid that choice: 1, 3 and 5 give '1 дн. назад', '3 дн.
 * назад' and '5 дн. назад'. Writing the word out would need several forms.
 */
export const ru = {
  'autherr.smsRate': 'Слишком много запросов кода. Попробуйте позже',
  'autherr.smsFail': 'Не удалось отправить код. Попробуйте позже',
  'autherr.otpRate': 'Слишком много попыток. Попробуйте позже',
  'autherr.otpExpired': 'Срок действия кода истёк. Запросите новый',
  'autherr.otpInvalid': 'Неверный код. Попробуйте ещё раз',
  'autherr.otpMaxed': 'Этот код больше не действует. Запросите новый',
  'autherr.deviceExpired':
    'Время входа через терминал истекло. Вернитесь в терминал и начните заново',
  'autherr.invalidPhone':
    'Похоже, в номере телефона ошибка. Проверьте, не повторяется ли код страны и все ли цифры на месте',
  'autherr.invalidRequest': 'В запросе не хватало данных. Попробуйте ещё раз',
  'autherr.codeIncorrect': 'Неверный код. Попробуйте ещё раз',
  'login.networkError':
    'Похоже, соединение прервалось. Проверьте подключение и попробуйте ещё раз.',
  'login.resendPost': '',
  'region.CN': 'Китай',
  'region.US': 'США',
  'region.HK': 'Гонконг',
  'region.TW': 'Тайвань',
  'region.GB': 'Великобритания',
  'region.JP': 'Япония',
  'region.SG': 'Сингапур',
  'region.AU': 'Австралия',
  'time.rel.min': '{n} мин назад',
  'time.rel.hour': '{n} ч назад',
  'time.rel.day': '{n} дн. назад',
} satisfies CoreMessages;

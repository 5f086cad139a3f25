import type { Texts } from '../texts';

export const boot: Texts = {
  'misc.boot.starting': 'Запуск приложения…',
  'misc.boot.loading': 'Загрузка ресурсов…',
  'misc.boot.crash.title': 'Что-то пошло не так',
  'misc.boot.crash.body': 'При запуске приложения произошла ошибка. Попробуйте снова.',
  'misc.boot.crash.retry': 'Повторить',
  'misc.boot.net.loading': 'Загрузка…',
  'misc.boot.net.title': 'Ошибка сети',
  'misc.boot.net.body': 'Сейчас нет подключения. Мы продолжим автоматически повторять попытки.',
  'misc.boot.net.retry': 'Повторить',
};

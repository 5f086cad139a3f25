import type { UpdateMessages } from './en';

export const ru: UpdateMessages = {
  'list.update.btn': 'Обновление приложения',
  'list.update.sheetTitle': 'Доступна новая версия',
  'list.update.downloading': 'Обновление загружается…',
  'list.update.metaSize': 'Размер обновления',
  'list.update.failed': 'Не удалось загрузить. Попытка повторится автоматически',
  'list.update.retry': 'Повторить сейчас',
  'list.update.metaRuntime': 'Версия среды выполнения',
  'list.update.metaCreatedAt': 'Дата публикации',
  'list.update.metaId': 'ID обновления',
  'list.update.close': 'Закрыть',
  'list.update.reloadTitle': 'Обновление готово',
  'list.update.reloadMsg': 'Перезапустить приложение сейчас, чтобы перейти на новую версию?',
  'list.update.reloadYes': 'Перезапустить',
  'list.update.reloadNo': 'Позже',
};

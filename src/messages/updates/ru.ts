/*
 * Holds the Russian texts for an app update, from the notice that one exists to the question
 * whether to restart for it.
 */
import type { UpdateMessages } from './en';

/**
 * The set of keys is fixed by the type, the wording is free: the restart question takes two
 * sentences here, the first saying that the new version works only after a restart.
 */
export const ru: UpdateMessages = {
  'list.update.btn': 'Обновление приложения',
  'list.update.sheetTitle': 'Доступна новая версия',
  'list.update.downloading': 'Загружаем обновление…',
  'list.update.metaSize': 'Размер обновления',
  'list.update.failed': 'Обновление не загрузилось. Скоро попробуем ещё раз сами.',
  'list.update.retry': 'Повторить сейчас',
  'list.update.metaRuntime': 'Версия среды выполнения',
  'list.update.metaCreatedAt': 'Дата публикации',
  'list.update.metaId': 'ID обновления',
  'list.update.close': 'Закрыть',
  'list.update.reloadTitle': 'Обновление готово',
  'list.update.reloadMsg':
    'Новая версия заработает после перезапуска. Перезапустить приложение сейчас?',
  'list.update.reloadYes': 'Перезапустить',
  'list.update.reloadNo': 'Позже',
};

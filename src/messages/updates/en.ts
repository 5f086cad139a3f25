/** The update row and sheet, and the question before a restart. */
export const en = {
  'list.update.btn': 'App update',
  'list.update.sheetTitle': 'New version available',
  'list.update.downloading': 'Downloading update…',
  'list.update.metaSize': 'Update size',
  'list.update.failed': 'Download failed — will retry automatically',
  'list.update.retry': 'Retry now',
  'list.update.metaRuntime': 'Runtime version',
  'list.update.metaCreatedAt': 'Published at',
  'list.update.metaId': 'Update ID',
  'list.update.close': 'Close',
  'list.update.reloadTitle': 'Update ready',
  'list.update.reloadMsg': 'Restart the app now to apply the new version?',
  'list.update.reloadYes': 'Restart',
  'list.update.reloadNo': 'Later',
};

/**
 * Takes its keys from the English map but lets each value be any string, so a key added there is
 * an error in every map of this type until it has a text. Readonly binds the compiler only;
 * nothing is frozen.
 */
export type UpdateMessages = Readonly<Record<keyof typeof en, string>>;

/** The version packaged with the app's own code; an over-the-air bundle brings its own. */
export const APP_VERSION = '1.3.237';

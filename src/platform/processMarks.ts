import { requireOptionalNativeModule } from 'expo';

/** When the process and the native half of the app started, as a record of epoch milliseconds. */
export const readProcessMarks = (): unknown => requireOptionalNativeModule('ColdStart');

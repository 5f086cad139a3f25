import { getLocales } from 'expo-localization';

/** The first language of the system's settings, such as "en-US" or "zh-Hant-TW". */
export const systemLocaleIdentifier = (): unknown => getLocales()[0].languageTag;

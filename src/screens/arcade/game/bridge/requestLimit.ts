import { makeRateLimit } from '../device/rateBucket';

/** More than a player can ask for. A page that asks on every frame would hold up the app. */
const REQUEST_BURST = 20;
const REQUESTS_PER_SEC = 5;

/** Whether a page may ask for one more thing now. */
export const makeRequestLimit = () => makeRateLimit(REQUEST_BURST, REQUESTS_PER_SEC);

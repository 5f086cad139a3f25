/** Behind a small word on a picture. The feed is dark in either colour scheme. */
export const MEDIA_TAG_COLOR = 'rgba(255,255,255,0.20)';

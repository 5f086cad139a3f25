import type { ImageSourcePropType } from 'react-native';

/** The app's icon as a picture for its screens. */
export const brandAvatar: ImageSourcePropType = require('../../../assets/brand/avatar.png');

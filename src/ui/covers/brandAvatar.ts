import type { ImageSourcePropType } from 'react-native';

/** The app's icon as a picture for its screens. */
export const brandAvatar: ImageSourcePropType =
  process.env.EXPO_PUBLIC_BRAND_ID === 'qeb'
    ? require('../../../assets/pet-care/avatar.png')
    : require('../../../assets/brand/avatar.png');

import { Image, type ImageProps } from 'react-native';

/** A picture that is there as soon as it can be. The phone would let it fade in, also where it was on screen a moment ago. */
export const Picture = (props: ImageProps) => <Image fadeDuration={0} {...props} />;

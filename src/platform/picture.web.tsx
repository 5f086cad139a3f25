import { Image, type ImageProps } from 'react-native';

/** React Native's browser form leaves a frame empty before it asks for a picture, but not for one that stands in. */
export const Picture = ({ defaultSource, ...props }: ImageProps) => (
  <Image {...props} defaultSource={defaultSource ?? props.source} />
);

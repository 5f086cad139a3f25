import { Share } from 'react-native';

/** The system's own way to pass a text on. Rejects when the person gives up, or there is no such way. */
export const shareText = (message: string): Promise<unknown> => Share.share({ message });

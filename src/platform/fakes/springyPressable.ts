export { Pressable as SpringyPressable } from 'react-native';

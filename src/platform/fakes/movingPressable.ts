export { Pressable as MovingPressable } from 'react-native';

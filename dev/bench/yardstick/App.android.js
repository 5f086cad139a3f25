/*
 * Shows seven short rows on the only screen of a native stack. Starting it therefore runs
 * navigation, gesture, animation, gradient and vector libraries with hardly any app code on top.
 * App sets up the providers around the navigator, which mounts List, and List draws each name
 * through Row.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { LinearGradient } from 'expo-linear-gradient';
import { FlatList, StyleSheet, Text } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import Animated, { FadeIn } from 'react-native-reanimated';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import Svg, { Circle } from 'react-native-svg';

const Stack = createNativeStackNavigator();
const rows = Array.from({ length: 7 }, (_, index) => `Game ${index + 1}`);

/**
 * FlatList calls this with an object that holds the item, hence the destructuring; each row
 * touches the animation, gradient and SVG libraries once.
 */
const Row = ({ item }) => (
  <Animated.View entering={FadeIn}>
    <LinearGradient colors={['#222', '#444']}>
      <Svg width={40} height={40}>
        <Circle cx={20} cy={20} r={20} fill="#fff" />
      </Svg>
      <Text>{item}</Text>
    </LinearGradient>
  </Animated.View>
);

/**
 * The names serve as keys because their numbers, 1 to 7, keep them distinct.
 */
const List = () => <FlatList data={rows} renderItem={Row} keyExtractor={(name) => name} />;

/** A small list, made with the libraries that the arcade's home is made with. */
export const App = () => (
  <GestureHandlerRootView style={styles.root}>
    <SafeAreaProvider>
      <NavigationContainer>
        <Stack.Navigator>
          <Stack.Screen name="List" component={List} />
        </Stack.Navigator>
      </NavigationContainer>
    </SafeAreaProvider>
  </GestureHandlerRootView>
);

const styles = StyleSheet.create({ root: { flex: 1 } });

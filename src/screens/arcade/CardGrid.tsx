import {
  Fragment,
  startTransition,
  useEffect,
  useLayoutEffect,
  useRef,
  useState,
  type ComponentRef,
  type ReactNode,
} from 'react';
import {
  ScrollView,
  StyleSheet,
  useWindowDimensions,
  View,
  type StyleProp,
  type ViewStyle,
} from 'react-native';

import type { ArcadeGame } from '@/data/games/arcadeGame';

import type { ListPlace } from './listPlace';

/** How far cards are drawn above and below the screen, in screens. A fast thumb must not overtake them. */
const DRAWN_BEYOND = {
  opening: [0, 0],
  resting: [0.5, 1],
  down: [0.5, 2],
  up: [2, 0.5],
} as const;

/** A phone has room for the fewest. Whole posters would outgrow a wider window. */
export const columnsFor = (windowWidth: number, fewest: number): number =>
  Math.max(fewest, Math.floor(windowWidth / 200));

/** What every card takes. Its lines of text grow with the system's text size, the rest doesn't. */
export type CardHeight = { text: number; rest: number };

type CardGridProps<Choice> = {
  testID: string;
  place: ListPlace<Choice>;
  games: readonly ArcadeGame[];
  columns: number;
  cardHeight: CardHeight;
  columnGap: number;
  rowGap: number;
  /** Scrolls with the cards. */
  header?: ReactNode;
  /** Of the content, which is the header and the cards. */
  style: StyleProp<ViewStyle>;
  renderCard: (game: ArcadeGame, position: number) => ReactNode;
};

/**
 * Cards in rows, of which only those near the screen exist. As all cards have one height, it is known where each
 * row lies without drawing those above it: a list of a thousand games opens anywhere as fast as at its top.
 */
export function CardGrid<Choice>(props: CardGridProps<Choice>) {
  const { place, games, columns, columnGap, rowGap, header, renderCard } = props;
  const { height: windowHeight, fontScale } = useWindowDimensions();
  const [start] = useState(place.read);
  const [headerHeight, setHeaderHeight] = useState(start.headerHeight);

  const { text, rest } = props.cardHeight;
  const cardHeight = rest + Math.ceil(text * fontScale);
  const pitch = cardHeight + rowGap;
  const rowCount = Math.ceil(games.length / columns);
  const rowsOnScreen = windowHeight / pitch;
  const [motion, setMotion] = useState<keyof typeof DRAWN_BEYOND>('opening');
  // What is on screen comes first, then what is around it.
  useEffect(() => startTransition(() => setMotion('resting')), []);
  // In whole rows: in between there is nothing new to draw.
  const [scrolledRows, setScrolledRows] = useState(Math.floor(start.offset / pitch));
  const topRow = Math.min(scrolledRows - headerHeight / pitch, rowCount - rowsOnScreen);
  const [above, below] = DRAWN_BEYOND[motion];
  const first = Math.max(0, Math.floor(topRow - above * rowsOnScreen));
  const end = Math.min(rowCount, Math.ceil(topRow + 1 + (1 + below) * rowsOnScreen));
  const rows = Array.from({ length: Math.max(0, end - first) }, (_, index) => first + index);

  const keepHeaderHeight = (height: number) => {
    place.keep({ headerHeight: height });
    setHeaderHeight(height);
  };

  const scroll = useRef<ComponentRef<typeof ScrollView>>(null);
  const isThere = useRef(false);
  useLayoutEffect(() => {
    isThere.current = true;
    // A browser's list always starts at its top.
    if (start.offset > 0) scroll.current?.scrollTo({ y: start.offset, animated: false });
    return () => {
      isThere.current = false;
    };
  }, [start]);

  return (
    <ScrollView
      ref={scroll}
      testID={props.testID}
      contentOffset={{ x: 0, y: start.offset }}
      onScroll={({ nativeEvent }) => {
        // In a browser the last report of a scroll comes late: from a list that is gone it says 0.
        if (!isThere.current) return;
        const offset = nativeEvent.contentOffset.y;
        place.keep({ offset });
        const passed = Math.floor(offset / pitch);
        if (passed === scrolledRows) return;
        setMotion(passed > scrolledRows ? 'down' : 'up');
        setScrolledRows(passed);
      }}
      scrollEventThrottle={16}
      showsVerticalScrollIndicator={false}
      contentContainerStyle={[{ gap: rowGap }, props.style]}
    >
      {header && (
        <Header isNear={first === 0} height={headerHeight} onHeight={keepHeaderHeight}>
          {header}
        </Header>
      )}
      <View style={{ height: Math.max(0, rowCount * pitch - rowGap) }}>
        {rows.map((row) => (
          <View
            key={row}
            style={[styles.row, { top: row * pitch, height: cardHeight, gap: columnGap }]}
          >
            {games.slice(row * columns, (row + 1) * columns).map((game, column) => (
              // Two games may share one key.
              <Fragment key={column}>{renderCard(game, row * columns + column)}</Fragment>
            ))}
          </View>
        ))}
      </View>
    </ScrollView>
  );
}

type HeaderProps = {
  isNear: boolean;
  /** Its last known one; 0 until it was drawn. */
  height: number;
  onHeight: (height: number) => void;
  children: ReactNode;
};

/** Far above the screen, the header is nothing but its height. */
const Header = ({ isNear, height, onHeight, children }: HeaderProps) =>
  isNear || height === 0 ? (
    <View onLayout={({ nativeEvent }) => onHeight(nativeEvent.layout.height)}>{children}</View>
  ) : (
    <View style={{ height }} />
  );

const styles = StyleSheet.create({
  row: { position: 'absolute', left: 0, right: 0, flexDirection: 'row' },
});

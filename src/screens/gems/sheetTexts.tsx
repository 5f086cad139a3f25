/*
 * Puts the words of the spend sheet onto its panel: title and subtitle to confirm a purchase,
 * title and amounts when gems are short, and a hint for either state. Slots given as fractions
 * become pixel places through slotPx, and the title's font size is worked out from the width or
 * height of its slot. A title that holds the gem sign takes a path of its own, where a picture
 * replaces the sign between two pieces of text.
 */
import { StyleSheet, Text, View, type TextStyle } from 'react-native';

import { at } from '@/data/locale/arcadeCatalog';

import { GemPicture } from './art/GemPicture';
import { GEM_SIGN, spokenGems } from './GemText';
import { gemsColors } from '@/ui/theme/gemsColors';
import { shadeAt } from '@/ui/theme/nightColors';
import { shrinkToFit, SlotText, type SlotTextProps } from './SlotText';
import {
  SPEND_SHEET_LAYOUT,
  fitFont,
  slotPx,
  type SpendSheetState,
  type Place,
  type Size,
  type Slot,
} from './spendSheetLayout';

/** The texts that stand on the plates of the spend sheet. */
const EDGE = 6;
const TITLE_MAX = 30;
const TEXT_MIN = 14;
const SUBTITLE_MIN = 12;
const LINE_HEIGHT = 1.2;

/**
 * The width is left out because SlotLine derives it from the place, so a caller cannot pass one
 * that disagrees with the slot.
 */
type SlotLineProps = { place: Place; style: TextStyle } & Omit<SlotTextProps, 'width' | 'style'>;

/**
 * Takes EDGE off both sides to match the horizontal padding of styles.slot: a place 300 wide
 * leaves 288 for the text. The two must change together.
 */
const SlotLine = ({ place, ...line }: SlotLineProps) => (
  <View style={[styles.slot, place]}>
    <SlotText width={place.width - 2 * EDGE} {...line} />
  </View>
);

type TitleProps = { panel: Size; slot: Slot; text: string };

/** One line, unless that would be too small to read. */
function Title({ panel, slot, text }: TitleProps) {
  const place = slotPx(slot, panel);
  const width = panel.w * slot[2] - 2 * EDGE;
  if (text.includes(GEM_SIGN)) {
    const fitting = shrinkToFit(text, width, fitFont(text, width, TITLE_MAX, TEXT_MIN));
    return <JewelTitle place={place} text={text} fontSize={fitting} />;
  }
  // A number of lines fits when shrinkToFit hands TEXT_MIN back unchanged. One line is tried
  // before two, and three are taken untested when neither fits.
  const fits = (lines: number) => shrinkToFit(text, width, TEXT_MIN, lines) === TEXT_MIN;
  const lines = [1, 2].find(fits) ?? 3;
  // A single line is sized by width, several by the height of the slot: 57 pixels for two lines
  // give 57 / (2 * 1.2) = 23.75, and for three about 15.8. The result does not go below TEXT_MIN.
  const size =
    lines === 1
      ? fitFont(text, width, TITLE_MAX, TEXT_MIN)
      : Math.max(TEXT_MIN, place.height / (lines * LINE_HEIGHT));
  return <SlotLine place={place} text={text} size={size} lines={lines} style={styles.title} />;
}

type JewelTitleProps = { place: Place; text: string; fontSize: number };

/** The jewel stands where the language puts the sign for gems. */
function JewelTitle({ place, text, fontSize }: JewelTitleProps) {
  // Expects one sign in the text, as only the first two parts are used. A sign at the very start
  // or end leaves an empty part, for which word draws nothing.
  const [before = '', after = ''] = text.split(GEM_SIGN).map((part) => part.trim());
  // System font scaling is off because the size was worked out for this slot; enlarged letters
  // could run out of the row.
  const word = (part: string) =>
    part !== '' && (
      <Text allowFontScaling={false} style={[styles.title, { fontSize }]}>
        {part}
      </Text>
    );
  // The row is one accessible element with a spoken label, so a screen reader does not meet two
  // fragments around a picture.
  return (
    <View
      accessible
      accessibilityLabel={spokenGems(text)}
      style={[styles.slot, styles.jewelTitle, place, { gap: fontSize / 4 }]}
    >
      {word(before)}
      <GemPicture size={fontSize} />
      {word(after)}
    </View>
  );
}

export function SpendTexts({ panel, price, name }: { panel: Size; price: number; name: string }) {
  const { title, subtitle } = SPEND_SHEET_LAYOUT.confirm;
  return (
    <>
      <Title panel={panel} slot={title} text={at('arcade.iap.spendTitle', { n: price })} />
      <SlotLine
        place={slotPx(subtitle, panel)}
        text={at('arcade.iap.spendSubtitle', { title: name })}
        size={18}
        min={SUBTITLE_MIN}
        style={styles.subtitle}
      />
    </>
  );
}

/** When the gateway has refused a price that the player could pay, it is not the real one, and left out. */
export function ShortTexts({ panel, need, have }: { panel: Size; need: number; have: number }) {
  // spendSheetState also answers 'short' for an 'insufficient' error while the balance covers the
  // price. With need 50 and have 80 only the title is drawn.
  const { title, needHave } = SPEND_SHEET_LAYOUT.short;
  return (
    <>
      <Title panel={panel} slot={title} text={at('arcade.iap.insufficient')} />
      {have < need && (
        <SlotLine
          place={slotPx(needHave, panel)}
          text={at('arcade.iap.needHave', { need, have })}
          size={19}
          style={styles.needHave}
        />
      )}
    </>
  );
}

type HintProps = { panel: Size; state: SpendSheetState; text: string };

/** Below the buttons there is room for a second line, above them there is not. */
export function Hint({ panel, state, text }: HintProps) {
  const inset = Math.round(panel.w * 0.07);
  // Tied to the slots of SPEND_SHEET_LAYOUT. In 'short' the hint starts at 0.676, between the end
  // of needHave (0.5869 + 0.078 = 0.6649) and the primary button at 0.7138. In 'confirm' it starts
  // just below that button, which ends at 0.8745. Moving those slots means moving these numbers.
  const top = Math.round(panel.h * (state === 'short' ? 0.676 : 0.876));
  const width = panel.w - 2 * inset;
  return (
    <View testID="arcade-iap-hint" style={[styles.hintBox, { left: inset, top, width }]}>
      <SlotText
        text={text}
        width={width}
        size={11.5}
        lines={state === 'short' ? 1 : 2}
        style={styles.hint}
      />
    </View>
  );
}

const shadow = {
  textShadowColor: shadeAt(0.55),
  textShadowOffset: { width: 0, height: 2 },
  textShadowRadius: 2,
} as const;

const styles = StyleSheet.create({
  slot: { position: 'absolute', justifyContent: 'center', paddingHorizontal: EDGE },
  jewelTitle: { flexDirection: 'row', alignItems: 'center' },
  title: { color: gemsColors.popup.title, fontWeight: '800', ...shadow },
  subtitle: { color: gemsColors.popup.subtitle, fontWeight: '600' },
  needHave: { color: gemsColors.popup.body },
  hintBox: { position: 'absolute' },
  hint: { color: gemsColors.popup.hint },
});

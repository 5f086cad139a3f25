import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { at } from '@/data/locale/arcadeCatalog';
import { countryDialOptions } from '@/data/signIn/dialCountries';
import { ChoiceRow } from '@/ui/controls/ChoiceRow';
import { Text } from '@/ui/controls/Text';
import { TextField } from '@/ui/controls/TextField';
import { useArcadeStyles, type ArcadeTheme } from '@/ui/theme/arcadeTheme';
import { size } from '@/ui/tokens/tokens';

import type { PhoneSignIn } from './usePhoneSignIn';

type PhoneFieldsProps = { signIn: PhoneSignIn; onSubmit?: () => void };

/** The number, and the country that a number without its own code belongs to. */
export function PhoneFields({ signIn, onSubmit }: PhoneFieldsProps) {
  const styles = useArcadeStyles(makeStyles);
  const [options] = useState(countryDialOptions);
  const [isListOpen, setListOpen] = useState(false);
  const chosen = options.find(({ country }) => country === signIn.country);
  const name = chosen?.displayName ?? signIn.country;
  return (
    <>
      <Pressable
        testID="arcade-signin-country"
        accessibilityRole="button"
        accessibilityLabel={at('arcade.signin.country')}
        accessibilityValue={{ text: `${name} ${chosen?.callingCode ?? ''}` }}
        accessibilityState={{ expanded: isListOpen }}
        onPress={() => setListOpen(!isListOpen)}
        style={({ pressed }) => [styles.country, pressed && styles.pressed]}
      >
        <Text numberOfLines={1} style={styles.name}>
          {name}
        </Text>
        <Text>{chosen?.callingCode}</Text>
        <Text tone="secondary">{isListOpen ? '▴' : '▾'}</Text>
      </Pressable>
      {isListOpen && (
        <View
          testID="arcade-signin-country-options"
          accessibilityRole="radiogroup"
          accessibilityLabel={at('arcade.signin.country')}
        >
          {options.map(({ country, displayName, callingCode }) => (
            <ChoiceRow
              key={country}
              testID={`arcade-signin-country-${country}`}
              label={displayName}
              value={callingCode}
              selected={country === signIn.country}
              onPress={() => {
                signIn.setCountry(country);
                setListOpen(false);
              }}
            />
          ))}
        </View>
      )}
      <TextField
        testID="arcade-signin-phone"
        label={at('arcade.signin.phoneLabel')}
        placeholder={at('arcade.signin.phonePlaceholder')}
        value={signIn.phone}
        onChangeText={signIn.setPhone}
        onSubmitEditing={onSubmit}
        keyboardType="phone-pad"
        autoComplete="tel"
        returnKeyType="send"
      />
    </>
  );
}

const makeStyles = ({ c, m }: ArcadeTheme) =>
  StyleSheet.create({
    country: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: m.space2,
      minHeight: Math.max(size.tapFloor, m.controlLg),
      paddingHorizontal: m.space3,
      borderWidth: 1,
      borderColor: c.borderStrong,
      borderRadius: m.radiusSm,
    },
    pressed: { opacity: 0.7 },
    name: { flex: 1 },
  });

/*
 * Lets the user pick a dialling country from a list that folds out and type a phone number below
 * it. Country and number live in the `signIn` object of the caller; only the list of options and
 * whether it is open are kept here. A choice is written to `signIn` and then comes back as the
 * selected row, the text of the field and the example number in the placeholder.
 */
import { useState } from 'react';
import { View } from 'react-native';

import { at } from '@/data/locale/arcadeCatalog';
import { countryDialOptions, exampleNumber } from '@/data/signIn/dialCountries';
import { ChoiceRow } from '@/ui/controls/ChoiceRow';
import { DropField } from '@/ui/controls/DropField';
import { TextField } from '@/ui/controls/TextField';
import { useFocusBack } from '@/ui/motion/focusBack';
import { useNewView } from '@/ui/motion/secondTap';

import type { PhoneSignIn } from './usePhoneSignIn';

type PhoneFieldsProps = { signIn: PhoneSignIn; onSubmit?: () => void };

/** The number, and the country that a number without its own code belongs to. */
export function PhoneFields({ signIn, onSubmit }: PhoneFieldsProps) {
  // The function itself is passed, so React calls it for the first render only and the options
  // stay the same while the fields are mounted.
  const [options] = useState(countryDialOptions);
  const [isListOpen, setListOpen] = useState(false);
  useNewView(isListOpen);
  useFocusBack(isListOpen);
  // Undefined if the country is not among the options; the field then shows the bare country value
  // and no calling code.
  const chosen = options.find(({ country }) => country === signIn.country);
  return (
    <>
      <DropField
        testID="arcade-signin-country"
        accessibilityLabel={at('arcade.signin.country')}
        text={chosen?.displayName ?? signIn.country}
        value={chosen?.callingCode}
        isOpen={isListOpen}
        onPress={() => setListOpen(!isListOpen)}
      />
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
                // Choosing the country that is already selected closes the list as well.
                setListOpen(false);
              }}
            />
          ))}
        </View>
      )}
      <TextField
        testID="arcade-signin-phone"
        label={at('arcade.signin.phoneLabel')}
        placeholder={exampleNumber(signIn.country)}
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

import { useState } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';
import { numberRegex } from '@/core/values/numbers';
import { Text } from '@/widgets/theme/Text';
import { lightColors } from '@/widgets/theme/theme';
import { useOpeningFocus } from './useOpeningFocus';

export const codeLength = 6;
const places = Array.from({ length: codeLength }, (_, index) => index);

type OneTimeCodeInputProps = { code: string; onChange: (code: string) => void; accessibilityLabel: string };

/**
 * The input for a one-time code, with one visible box per digit. An invisible text box covers them all and takes the
 * input.
 */
export function OneTimeCodeInput({ code, onChange, accessibilityLabel }: OneTimeCodeInputProps) {
  const [isFocused, setIsFocused] = useState(false);
  const typing = useOpeningFocus(true);

  const nextPlace = Math.min(code.length, codeLength - 1);
  return (
    <View style={styles.row}>
      {places.map(place => (
        <View key={place} style={[styles.digitBox, isFocused && place === nextPlace && styles.nextBox]}>
          <Text variant="h2">{code[place]}</Text>
        </View>
      ))}
      <TextInput
        ref={typing}
        allowFontScaling={false}
        style={styles.typing}
        value={code}
        // Keep the cursor at the end: the cursor is invisible, so nobody would notice that a tap has moved it.
        selection={{ start: code.length, end: code.length }}
        onChangeText={text => onChange(numberRegex(text).slice(0, codeLength))}
        onFocus={() => setIsFocused(true)}
        onBlur={() => setIsFocused(false)}
        keyboardType="number-pad"
        autoComplete="sms-otp"
        textContentType="oneTimeCode"
        caretHidden
        accessibilityLabel={accessibilityLabel}
        testID="otp-input"
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center', gap: 8, marginTop: 10 },
  digitBox: {
    flex: 1,
    maxWidth: 56,
    height: 45,
    borderWidth: 1,
    borderColor: lightColors.grey7,
    borderRadius: 5,
    alignItems: 'center',
    justifyContent: 'center',
  },
  nextBox: { borderWidth: 2, borderColor: lightColors.primary },
  // Almost transparent, because Android opens no keyboard for a fully transparent text box.
  typing: { position: 'absolute', top: 0, left: 0, width: '100%', height: '100%', opacity: 0.01 },
});

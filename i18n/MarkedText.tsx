import { type StyleProp, Text, type TextStyle } from 'react-native';
import { t, type TextKey, type TextValues } from './i18n';

type Props = { textKey: TextKey; values?: TextValues; bold: StyleProp<TextStyle> };

/** Shows a text, with the parts between "<bold>" and "</bold>" in the style `bold`. Use it inside a text element. */
export function MarkedText({ textKey, values, bold }: Props) {
  const runs = t(textKey, values).split(/<bold>(.*?)<\/bold>/);
  return runs.map((run, at) =>
    at % 2 === 0 ? (
      run
    ) : (
      <Text key={at} style={bold}>
        {run}
      </Text>
    ),
  );
}

import { StyleSheet, View } from 'react-native';
import Svg, { Line } from 'react-native-svg';
import { lightColors } from '@/widgets/theme/theme';

export const DottedDivider = () => (
  <View style={styles.strip} testID="dotted-divider">
    <Svg height={2} testID="dotted-divider-svg" width="100%">
      <Line
        stroke={lightColors.grey6}
        strokeDasharray={[6, 5]}
        strokeWidth={2}
        testID="dotted-divider-line"
        x1="0"
        x2="100%"
        y1="0"
        y2="0"
      />
    </Svg>
  </View>
);

const styles = StyleSheet.create({ strip: { width: '100%', height: 2, marginVertical: 10 } });

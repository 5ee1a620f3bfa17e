import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { usePart } from '@/core/screen/screenStore';
import { generateMandatoryStar } from '@/core/settings/remoteSettings';
import { t } from '@/i18n/i18n';
import { ChatBot } from '@/widgets/buttons/ChatBot';
import { CardContainer } from '@/widgets/cards/CardContainer';
import { DropDown } from '@/widgets/dropdowns/DropDown';
import { ListsNotice } from '@/widgets/form/ListsNotice';
import { ExpoIcons } from '@/widgets/theme/ExpoIcons';
import { Text } from '@/widgets/theme/Text';
import { lightColors } from '@/widgets/theme/theme';
import { highFivesStyles } from './highFivesStyles';
import { SellingPointRows } from './SellingPointRows';
import { createSellingPoints } from './sellingPoints';

/** The older page of selling points. It shows none until a model is chosen. */
export function HighFives() {
  const [points] = useState(createSellingPoints);
  const models = usePart(points, state => state.modelList);
  const model = usePart(points, state => state.modelValue);
  return (
    <View style={highFivesStyles.page}>
      <CardContainer containerStyle={highFivesStyles.card} testID="high-fives-container">
        <Text accessibilityRole="header" weight="bold">
          {t('highFives.headings.model')}
        </Text>
        <ListsNotice of={points.lists} />
        <DropDown
          data={models}
          label={generateMandatoryStar({ text: t('highFives.placeholders.model'), forceStar: true })}
          onChange={points.onModelChange}
          testID="high-five-model-dropdown"
          value={model}
        />
        <SellingPointRows
          points={points}
          renderPoints={items =>
            items.map(({ _id, feature }, place) => (
              <View key={_id ?? place} style={styles.row} testID="high-five-unique-selling-point-card">
                <ExpoIcons
                  color={lightColors.primary}
                  iconName="star-o"
                  iconSize={20}
                  iconType="FontAwesome"
                />
                <Text style={styles.text} testID="high-five-unique-selling-point-text" weight="bold">
                  {feature}
                </Text>
              </View>
            ))
          }
        />
      </CardContainer>
      <ChatBot bottom={30} right={20} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 10 },
  text: { flex: 1 },
});

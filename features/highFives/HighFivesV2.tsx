import { useIsFocused } from 'expo-router';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { usePart } from '@/core/screen/screenStore';
import { t } from '@/i18n/i18n';
import { ChatBot } from '@/widgets/buttons/ChatBot';
import { CardContainer } from '@/widgets/cards/CardContainer';
import { DropDownV2 } from '@/widgets/dropdowns/DropDownV2';
import { ListsNotice } from '@/widgets/form/ListsNotice';
import { Pressable } from '@/widgets/theme/Pressable';
import { SvgIcon } from '@/widgets/theme/SvgIcon';
import { Text } from '@/widgets/theme/Text';
import { lightColors } from '@/widgets/theme/theme';
import { highFivesStyles } from './highFivesStyles';
import { SellingPointRows } from './SellingPointRows';
import { createSellingPoints, type SellingPointsOfModels } from './sellingPoints';
import { UniqueSellingPointsList } from './UniqueSellingPointsList';

/** The newer page of selling points. It starts with the first model, and has arrows to the previous and next one. */
export function HighFives() {
  const [points] = useState(createSellingPoints);
  const models = usePart(points, state => state.modelList);
  const model = usePart(points, state => state.modelValue);
  const isFocused = useIsFocused();
  useEffect(() => {
    if (isFocused && models) points.chooseFirst();
  }, [isFocused, models, points]);
  return (
    <View style={highFivesStyles.page} testID="high-fives-container">
      <CardContainer containerStyle={highFivesStyles.card}>
        <ListsNotice of={points.lists} />
        <DropDownV2
          data={models}
          isLoading={!models}
          label={t('highFives.placeholders.model')}
          mandatory
          onChange={points.onModelChange}
          testID="high-fives-model-dropdown"
          value={model}
        />
        <SellingPointRows points={points} renderPoints={items => <UniqueSellingPointsList items={items} />}>
          {model && model.selectedList.length > 0 && (
            <View style={styles.switcher}>
              <Arrow direction="PREV" points={points} />
              <Text
                adjustsFontSizeToFit
                numberOfLines={2}
                style={styles.model}
                testID="high-fives-selected-model"
                weight="bold"
              >
                {model.text}
              </Text>
              <Arrow direction="NEXT" points={points} />
            </View>
          )}
        </SellingPointRows>
      </CardContainer>
      <ChatBot bottom={30} right={20} />
    </View>
  );
}

const arrows = {
  PREV: { icon: 'LeftArrow', testID: 'high-fives-prev-model-button', label: 'common.actions.prev' },
  NEXT: { icon: 'RightArrow', testID: 'high-fives-next-model-button', label: 'common.actions.next' },
} as const;

function Arrow({ points, direction }: { points: SellingPointsOfModels; direction: keyof typeof arrows }) {
  const canMove = usePart(points, direction === 'PREV' ? points.canMovePrev : points.canMoveNext);
  const { icon, testID, label } = arrows[direction];
  return (
    <Pressable
      accessibilityLabel={t(label)}
      disabled={!canMove}
      onPress={() => points.onMoveModel(direction)}
      style={styles.arrow}
      testID={testID}
    >
      <SvgIcon
        color={canMove ? lightColors.primaryRed : lightColors.grey7}
        height={24}
        icon={icon}
        width={24}
      />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  switcher: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  model: { flex: 1, textAlign: 'center' },
  arrow: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
});

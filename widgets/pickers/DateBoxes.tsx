import { StyleSheet, View } from 'react-native';
import { hideMonthPicker, showMonthPicker } from '@/core/store/dateTimePicker';
import { useAppDispatch } from '@/core/store/store';
import { t } from '@/i18n/i18n';
import { Input } from '@/widgets/inputs/Input';
import { ExpoIcons } from '@/widgets/theme/ExpoIcons';
import { Text } from '@/widgets/theme/Text';
import { lightColors } from '@/widgets/theme/theme';
import { space } from '@/widgets/theme/tokens';
import { dialogDateFormat } from './dateFormats';
import { type DateBox, type DateMode, TYPED_DATE_LENGTH } from './dateSelection';
import { type DateDraft } from './useDateDraft';

type DateBoxesProps = {
  draft: DateDraft;
  mode: DateMode;
  /** Whether one box is below the other instead of beside it. */
  isColumn: boolean;
};

/** The text boxes of the date dialog, for typing a date or the start and end of a range. */
export function DateBoxes({ draft, mode, isColumn }: DateBoxesProps) {
  const format = dialogDateFormat();
  const dateBox = (box: DateBox, label: string, isLast: boolean) => (
    <Input
      label={label}
      placeholder={format}
      value={draft.textOf(box)}
      onChangeText={text => draft.type(box, text)}
      keyboardType="numeric"
      maxLength={TYPED_DATE_LENGTH}
      returnKeyType={isLast ? 'done' : undefined}
      selectTextOnFocus
      containerStyle={!isColumn && styles.dateBox}
      testID={`date-picker-${box.toLowerCase()}`}
    />
  );
  return (
    <View style={isColumn ? styles.column : styles.row}>
      {mode === 'range' ? (
        <>
          {dateBox('FROM', `${format} (${t('common.actions.from')})`, false)}
          {!isColumn && (
            <View style={styles.besideBox}>
              <Text>-</Text>
            </View>
          )}
          {dateBox('TO', `${format} (${t('common.actions.to')})`, true)}
        </>
      ) : (
        <>
          {dateBox('FROM', format, true)}
          <View style={styles.besideBox}>
            <MonthShortcut draft={draft} />
          </View>
        </>
      )}
    </View>
  );
}

function MonthShortcut({ draft: { selection, select } }: { draft: DateDraft }) {
  const dispatch = useAppDispatch();

  function chooseMonth() {
    const shown = selection.fromDate ?? new Date();
    dispatch(
      showMonthPicker({
        visible: true,
        month: shown.getMonth(),
        year: shown.getFullYear(),
        onApply: month => {
          select(month);
          dispatch(hideMonthPicker());
        },
      }),
    );
  }

  return (
    <ExpoIcons
      iconType="FontAwesome"
      iconName="calendar"
      iconSize={30}
      color={lightColors.primary}
      onPress={chooseMonth}
      accessibilityLabel={t('viewPerformance.placeholders.selectMonth')}
      testID="date-picker-month-shortcut"
    />
  );
}

const styles = StyleSheet.create({
  column: { width: 200, paddingTop: space.md },
  row: { flexDirection: 'row', alignItems: 'flex-end', gap: space.md },
  dateBox: { flex: 1 },
  /** Centres a view beside a text box that is 48 points high and has 10 points of space below it. */
  besideBox: { height: 68, justifyContent: 'center' },
});

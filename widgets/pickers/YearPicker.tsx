import { useState } from 'react';
import { FlatList, StyleSheet } from 'react-native';
import { hideYearPicker, type YearPickerDetails } from '@/core/store/dateTimePicker';
import { useAppDispatch, useAppSelector } from '@/core/store/store';
import { screenHeight } from '@/widgets/theme/theme';
import { ChoiceCell } from './ChoiceCell';
import { PickerWindow } from './PickerWindow';

const FIRST_YEAR = 1930;
const LAST_YEAR = 2050;
const COLUMNS = 4;
const ROW_HEIGHT = 58;

const years = Array.from({ length: LAST_YEAR - FIRST_YEAR + 1 }, (_, at) => FIRST_YEAR + at);

export function YearPicker() {
  const request = useAppSelector(state => state.dateTimePicker.yearPickerDetails);
  return request.visible ? <YearDialog {...request} /> : null;
}

function YearDialog({ onApply }: YearPickerDetails) {
  const dispatch = useAppDispatch();
  // Start with the year that was set when the month picker opened, even if the user has moved on to another year there.
  const startYear = useAppSelector(
    state => state.dateTimePicker.monthPickerDetails.year ?? new Date().getFullYear(),
  );
  const [year, setYear] = useState(startYear);
  const [firstRow] = useState(() => {
    const nearest = Math.min(Math.max(startYear, FIRST_YEAR), LAST_YEAR);
    return Math.floor((nearest - FIRST_YEAR) / COLUMNS);
  });

  return (
    <PickerWindow
      name="year-picker"
      onCancel={() => dispatch(hideYearPicker())}
      onApply={() => onApply(year)}
    >
      <FlatList
        data={years}
        extraData={year}
        numColumns={COLUMNS}
        keyExtractor={String}
        initialScrollIndex={firstRow}
        getItemLayout={(_, row) => ({ length: ROW_HEIGHT, offset: ROW_HEIGHT * row, index: row })}
        renderItem={({ item }) => (
          <ChoiceCell
            value={item}
            label={String(item)}
            isChosen={item === year}
            width={`${100 / COLUMNS}%`}
            height={ROW_HEIGHT}
            onChoose={setYear}
            testID={`year-picker-year-${item}`}
          />
        )}
        style={styles.years}
      />
    </PickerWindow>
  );
}

/** The height of the dialog without the list of years. */
const BUTTONS_AND_EDGES = 100;

const styles = StyleSheet.create({ years: { maxHeight: 0.6 * screenHeight - BUTTONS_AND_EDGES } });

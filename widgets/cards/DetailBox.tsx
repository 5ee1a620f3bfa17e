import { View } from 'react-native';
import { globalStyles } from '@/widgets/theme/globalStyles';
import { LabelValuePairHorizontal } from '@/widgets/values/LabelValuePairHorizontal';
import { type ShownValue } from '@/widgets/values/shownValue';
import { AccordianBox } from './AccordianBox';

export type DetailRow = {
  label: string;
  value?: ShownValue;
  /** Whether to leave out the row if it has no value, instead of showing "N/A". */
  isOptional?: boolean;
  /** Whether to leave out the dividing line between this row and the next. */
  isJoined?: boolean;
};

type DetailBoxProps = { title: string; rows: DetailRow[]; testID?: string };

/** A collapsible section of a record's details, closed at first, with one value per row. */
export function DetailBox({ title, rows, testID }: DetailBoxProps) {
  const shown = rows.filter(({ value, isOptional }) => value || !isOptional);
  return (
    <AccordianBox testID={testID} title={title}>
      <View style={globalStyles.verticalSpacing}>
        {shown.map(({ label, value, isJoined }, at) => (
          <LabelValuePairHorizontal
            key={`${at} ${label}`}
            label={label}
            showDottedLine={!isJoined && at < shown.length - 1}
            value={value}
          />
        ))}
      </View>
    </AccordianBox>
  );
}

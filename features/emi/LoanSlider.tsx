import { type ComponentProps } from 'react';
import { EMISlider } from './EMISlider';

type LoanSliderProps = Omit<ComponentProps<typeof EMISlider>, 'initialValue'> & {
  value: number;
  min: number;
  max: number;
  /** Not rounded. */
  onChange: (value: number) => void;
};

/** The slider over a range of values; `keyStep` is one of them, too. */
export function LoanSlider({ value, min, max, keyStep, onChange, ...slider }: LoanSliderProps) {
  const range = max - min;
  return (
    <EMISlider
      {...slider}
      initialValue={range > 0 ? Math.min(1, Math.max(0, (value - min) / range)) : 0}
      keyStep={range > 0 ? keyStep / range : 0}
      onChange={fraction => onChange(min + fraction * range)}
    />
  );
}

import { type ComponentProps } from 'react';
import { EMISlider } from './EMISlider';

type LoanSliderProps = Omit<ComponentProps<typeof EMISlider>, 'initialValue'> & {
  value: number;
  min: number;
  max: number;
  /** Called with a value that isn't rounded */
  onChange: (value: number) => void;
};

/** A slider for a range of values. `keyStep` has the same unit as the values. */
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

import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { fieldReducer, typeAndValue } from '@/core/screen/fieldReducer';
import { createSection } from '@/core/screen/screenStore';
import { TextField } from './TextField';

test('a stored text that is longer than the limit can be shortened and typed again', () => {
  const section = createSection(fieldReducer<{ company: string }>()({}), { company: '' });
  const onChange = typeAndValue(section.change);
  render(<TextField maxLength={10} name="company" onChange={onChange} section={section} testID="company" />);
  const box = () => screen.getByTestId('company');
  fireEvent.changeText(box(), 'PT Melati');
  expect(box().props.maxLength).toBe(10);

  act(() => section.write({ company: 'PT Melati Jaya' }));
  fireEvent.changeText(box(), 'PT Melati J');
  expect(box().props).toMatchObject({ maxLength: 14, value: 'PT Melati J' });
});

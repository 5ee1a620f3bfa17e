import { fireEvent, render, screen } from '@testing-library/react-native';
import { fieldReducer, typeAndValue } from '@/core/screen/fieldReducer';
import { createSection } from '@/core/screen/screenStore';
import { EmailField } from './EmailField';

test('an email address loses the spaces at its ends, but keeps those inside', () => {
  const section = createSection(fieldReducer<{ email: string }>()({}), { email: '' });
  render(
    <EmailField name="email" onChange={typeAndValue(section.change)} section={section} testID="email" />,
  );
  const box = () => screen.getByTestId('email');
  const typed = ['Ayu ', 'Ayu a', 'Ayu ayu@mail.id', ' ayu@mail.id '].map(text => {
    fireEvent.changeText(box(), text);
    expect(box().props.value).toBe(text);
    return section.read().email;
  });
  expect(typed).toEqual(['Ayu', 'Ayu a', 'Ayu ayu@mail.id', 'ayu@mail.id']);
});

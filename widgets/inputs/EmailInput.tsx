import { useState } from 'react';
import { Input, type InputProps } from './Input';

/**
 * A text box for an email address. Keyboards add a space after a suggested address, so `onChangeText` gets the address
 * without spaces at its ends. A space inside the address stays, because it is a mistake that the user must correct:
 * without the space, the address could belong to somebody else.
 */
export function EmailInput({ value = '', onChangeText, ...box }: InputProps) {
  // Show the text as it was typed. Otherwise, a typed space would disappear before the next letter follows.
  const [typed, setTyped] = useState('');
  return (
    <Input
      {...box}
      autoCapitalize="none"
      keyboardType="email-address"
      onChangeText={text => {
        setTyped(text);
        onChangeText?.(text.trim());
      }}
      value={typed.trim() === value ? typed : value}
    />
  );
}

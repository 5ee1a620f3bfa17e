/*
 * Displays the input widgets in four sections: text boxes, choices, a one-time password and a long
 * form that measures typing speed. Each section keeps its own state, so typing in one doesn't
 * redraw the others. Within a section several widgets often share a value, which shows at once
 * whether they follow a change made elsewhere. Password checks and sending are simulated with a
 * short wait.
 */
import { useLayoutEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import { TextInput } from 'react-native-paper';
import { toast } from '@/core/screen/toast';
import { CheckBox } from '@/widgets/inputs/CheckBox';
import { CheckBoxV2 } from '@/widgets/inputs/CheckBoxV2';
import { FloatingInput } from '@/widgets/inputs/FloatingInput';
import { FloatingText } from '@/widgets/inputs/FloatingText';
import { validateMobileText } from '@/widgets/inputs/formatters';
import { Input } from '@/widgets/inputs/Input';
import { type OtpVerificationType, OTPVerification } from '@/widgets/inputs/OTPVerification';
import { PressableInput } from '@/widgets/inputs/PressableInput';
import { RadioButton } from '@/widgets/inputs/RadioButton';
import { ReadOnlyField } from '@/widgets/inputs/ReadOnlyField';
import { SelectableChips } from '@/widgets/inputs/SelectableChips';
import { ToggleButton } from '@/widgets/inputs/ToggleButton';
import { AdaptiveGrid } from '@/widgets/layout/AdaptiveGrid';
import { ScrollViewWrapper } from '@/widgets/layout/ScrollViewWrapper';
import { globalStyles } from '@/widgets/theme/globalStyles';
import { Text } from '@/widgets/theme/Text';

export default function Inputs() {
  return (
    <ScrollViewWrapper
      useKeyboardAwareScrollView
      contentContainerStyle={[globalStyles.padding(), globalStyles.largeGap]}
    >
      <Heading text="Text boxes" />
      <TextBoxes />
      <Heading text="Choices" />
      <ChoiceControls />
      <Heading text="One-time password (the code is 123456)" />
      <OneTimePassword />
      <Heading text="A form of forty fields" />
      <LongForm />
    </ScrollViewWrapper>
  );
}

const Heading = ({ text }: { text: string }) => (
  <Text variant="h3" weight="headline">
    {text}
  </Text>
);

/**
 * The boxes for the full name and the remarks share one state, so text typed in either appears in
 * both. Boxes with a fixed value and no change handler are there to show a state such as an error
 * or a disabled look.
 */
function TextBoxes() {
  const [name, setName] = useState('');
  // Holds what validateMobileText returns, not the raw text. Since the box is controlled, whatever
  // that function changes is what the user sees after the keystroke.
  const [quantity, setQuantity] = useState('');
  const [password, setPassword] = useState('');
  return (
    <AdaptiveGrid>
      <Input label="Full name" mandatory value={name} onChangeText={setName} testID="name" />
      <Input
        label="Quantity"
        placeholder="Digits only"
        keyboardType="numeric"
        value={quantity}
        onChangeText={text => setQuantity(validateMobileText(text))}
        testID="quantity"
      />
      <Input label="Email" mandatory error errorText="Please Enter Email" value="ann@" />
      <Input label="Disabled" disabled value="Can't be changed" />
      <FloatingInput label="Remarks" value={name} onChangeText={setName} />
      <FloatingInput
        label="Password"
        isPassword
        value={password}
        onChangeText={setPassword}
        onKeyPress={() => toast.info('Enter')}
        testID="password"
      />
      <FloatingInput label="Phone" error errorText="Please Enter Mobile Number" value="08x" />
      <FloatingInput label="Disabled" disabled value="Can't be changed" />
      <FloatingInput label="Several lines" multiLine value={'One\nTwo\nThree'} />
      <FloatingText label="Follow-up mode" />
      <FloatingText label="Follow-up mode" value="Phone call" />
      <FloatingText label="Follow-up mode" value="Phone call" disabled />
      <PressableInput
        label="Re-assign time"
        mandatory
        placeholder="Select time"
        isRightIcon
        rightIcon="Clock"
        onPress={() => toast.info('Pressed')}
      />
      <PressableInput label="Model" value="Karvon Aria" isRightIcon rightIcon="CaretDown" />
      <ReadOnlyField
        label="VIN"
        value="KVN0000000000001"
        isDeleteAvailable
        onDeletePress={() => toast.info('Deleted')}
        testID="vin"
      />
    </AdaptiveGrid>
  );
}

/**
 * The labels also serve as React keys, so they have to differ from each other.
 */
const paymentModes = ['Cash', 'Card', 'Bank transfer'];

/**
 * One boolean drives nearly all the live controls, so a press on one moves the others. The second
 * radio button shows the opposite value and sets false, which makes the two radio buttons exclude
 * each other.
 */
function ChoiceControls() {
  const [isOn, setOn] = useState(true);
  // An index into paymentModes, not a label: 0 selects 'Cash' at the start, and pressing the chip
  // 'Bank transfer' is meant to store 2. Reordering the list changes what a stored index means.
  const [paymentMode, setPaymentMode] = useState(0);
  return (
    <View style={globalStyles.smallGap}>
      <AdaptiveGrid>
        <CheckBoxV2 checked={isOn} setChecked={setOn} label="CheckBoxV2" testID="check-v2" />
        <CheckBoxV2 checked disabled label="CheckBoxV2, disabled" />
        <CheckBoxV2
          checked={isOn}
          setChecked={setOn}
          pressableStyle={{ flex: 1 }}
          label="A long consent text that needs several lines on a phone, and whose lines stay beside the box instead of running under it."
        />
        <CheckBox checked={isOn} setChecked={setOn} label="CheckBox" testID="check" />
        <CheckBox status="indeterminate" setChecked={setOn} label="Some of them" />
        <CheckBox checked disabled label="CheckBox, disabled" />
        <RadioButton checked={isOn} setChecked={setOn} label="RadioButton" testID="radio" />
        <RadioButton checked={!isOn} setChecked={() => setOn(false)} label="The other one" />
        <RadioButton checked disabled label="RadioButton, disabled" />
      </AdaptiveGrid>
      <ToggleButton value={isOn} onToggleClick={() => setOn(!isOn)} accessibilityLabel="ToggleButton" />
      <View style={[globalStyles.flexRow, globalStyles.flexWrap, globalStyles.smallGap]}>
        {paymentModes.map((label, index) => (
          <SelectableChips
            key={label}
            label={label}
            index={index}
            isSelected={index === paymentMode}
            onSelect={setPaymentMode}
          />
        ))}
      </View>
    </View>
  );
}

/**
 * Plays the part of the server for the password widget. The addresses, the channel in use and the
 * verified channels are held here and passed down, so the widget shows a change only after this
 * component has stored it.
 */
function OneTimePassword() {
  const [email, setEmail] = useState('ann@example.com');
  const [phone, setPhone] = useState('');
  const [type, setType] = useState<OtpVerificationType>('EMAIL');
  // The channels confirmed so far. Both can be in the list, because the e-mail address and the
  // phone number are verified one after the other.
  const [verified, setVerified] = useState<OtpVerificationType[]>([]);
  // Takes half a second and then reports success. It serves both channels, and its wait is reused
  // when a code is checked.
  const send = async () => {
    await new Promise(resolve => setTimeout(resolve, 500));
    return true;
  };
  return (
    <OTPVerification
      isEmailEnabled
      isPhoneEnabled
      email={email}
      phone={phone}
      isEmailEditable
      isPhoneEditable
      isEmailVerified={verified.includes('EMAIL')}
      isPhoneVerified={verified.includes('PHONE')}
      isEmailChangeVerificationNoticeEnabled
      ongenerateOtpEmail={send}
      ongenerateOtpPhone={send}
      onVerifyOtp={async code => {
        // Awaited only for the delay, so that the widget's busy state can be seen; the result is
        // ignored.
        await send();
        // The channel active when this callback was created is added to the list. With type
        // 'EMAIL' and an empty list, the code 123456 gives ['EMAIL']. A repeated success would add
        // the channel twice, which the includes checks above don't mind.
        if (code === '123456') setVerified([...verified, type]);
        else toast.error('Wrong code');
        // Tells the widget whether the code was accepted. It repeats the comparison, because the
        // new state isn't visible in this call yet.
        return code === '123456';
      }}
      onResendOtp={() => toast.info('Sent again')}
      otpVerificationType={type}
      setOtpVerificationType={setType}
      onChange={(change, text) => (change === 'EMAIL_OTP' ? setEmail(text) : setPhone(text))}
    />
  );
}

/**
 * Counts from one: index 0 gives 'Field 1' and index 39 gives 'Field 40'. The label is also the
 * key in the form record, the React key and the test ID.
 */
const fortyFields = Array.from({ length: 40 }, (_, index) => `Field ${index + 1}`);

/**
 * A form whose fields share one state object and get new callbacks at every render: the worst case for typing speed.
 */
function LongForm() {
  // Starts empty and gains a key when its field is first edited; until then the field falls back
  // to an empty string, which keeps it controlled from the start.
  const [form, setForm] = useState<Record<string, string>>({});
  // A ref, because storing the time must not cause a render of its own, which would distort the
  // measurement. Zero means that nothing has been typed yet.
  const typedAt = useRef(0);
  const [drawnIn, setDrawnIn] = useState(0);
  // Runs synchronously after the changed form has been committed, so the difference covers
  // rendering and commit. A key typed at 1000 ms and committed at 1012.5 ms shows 12.5 ms. The
  // state set here causes one more render, but form stays the same object then, so the effect
  // doesn't run again. On mount the zero in typedAt skips it.
  useLayoutEffect(() => {
    if (typedAt.current) setDrawnIn(performance.now() - typedAt.current);
  }, [form]);
  return (
    <View>
      <Text testID="keystroke">Last keystroke drawn in {drawnIn.toFixed(1)} ms</Text>
      <AdaptiveGrid>
        {fortyFields.map((label, at) => {
          // Built anew at each render on purpose, so no field can skip rendering by comparing its
          // callbacks.
          const field = {
            label,
            value: form[label] ?? '',
            onChangeText: (text: string) => {
              // Taken before the state is set, so the time includes the copying of the record.
              typedAt.current = performance.now();
              // Copies the record instead of changing it: the new object is what makes React
              // render and the effect above run.
              setForm({ ...form, [label]: text });
            },
            testID: label,
          };
          // Alternates the two kinds of box: 'Field 1' at index 0 is a FloatingInput, 'Field 2' at
          // index 1 an Input, twenty of each.
          return at % 2 ? (
            <Input key={label} {...field} />
          ) : (
            <FloatingInput
              key={label}
              {...field}
              textInputProps={{
                maxLength: 40,
                left: <TextInput.Icon icon="magnify" />,
                // Shows the text from the latest render of this field, or an empty toast if it was
                // never edited.
                onSubmitEditing: () => toast.info(form[label] ?? ''),
              }}
            />
          );
        })}
      </AdaptiveGrid>
    </View>
  );
}

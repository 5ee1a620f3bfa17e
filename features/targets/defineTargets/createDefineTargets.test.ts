import { signInApp } from '@/backend/signedInApp';
import { toasts } from '@/backend/toasts';
import { until } from '@/backend/until';
import { dayjs } from '@/core/dates/dates';
import { type Employee } from '@/core/store/localData';
import { type OptionItem } from '@/core/values/selection';
import { forEachMeasure } from '@/features/targets/measures';
import { type Month, monthOf, yearMonth } from '@/features/targets/months';
import { sumModalWiseTargetData } from '@/features/targets/savedTargets';
import { createDefineTargets, type TargetSetting } from './createDefineTargets';
import { getTargetDefinitionApproachList } from './targetInformation';

const lastToast = () => toasts.at(-1)?.split('.').at(-1);

const monthFromNow = (months: number) => monthOf(dayjs().startOf('month').add(months, 'month'));
const [free, byPercentage, lastMonth] = [monthFromNow(1), monthFromNow(2), monthFromNow(-1)];

const values = (value: string) => forEachMeasure('dataKey', () => value);

async function open() {
  const backend = await signInApp('manager');
  const screen = createDefineTargets();
  await Promise.all([screen.lists.load(), screen.savedEnquiry.load()]);
  const information = screen.targetInformation.read;
  /** Chooses a month as the month picker does, and then the people and models. */
  const choose = async (month: Month, members: number, ...models: string[]) => {
    screen.startAnew(month);
    await until(() => !screen.savedEnquiry.read().isLoading);
    const pick = <Item extends OptionItem>(items: Item[] = []) => ({ selectedList: items });
    const people = information().memberList?.filter(({ designation }: Employee) => designation === 'SE');
    screen.onTargetInformationChange('MEMBER_VALUE', pick(people?.slice(0, members)));
    screen.onTargetInformationChange(
      'MODEL_VALUE',
      pick(information().modelList?.filter(({ _id }) => models.includes(_id))),
    );
  };
  const saved = (month: Month) =>
    backend.records.targets.filter(target => target.year_month === yearMonth(month));
  return { backend, screen, information, choose, saved };
}

function setByModel({ onTargetInformationChange }: TargetSetting, approach: 0 | 1) {
  onTargetInformationChange('IS_MODEL_VISE_TARGET', true);
  onTargetInformationChange('TARGET_DEFINITION_APPROACH_VALUE', {
    selectedList: getTargetDefinitionApproachList().slice(approach, approach + 1),
  });
}

test('a target that is split by percentage is saved once for each person and model', async () => {
  const { backend, screen, information, choose, saved } = await open();
  await choose(free, 3, 'BYU'); // ignored, because a target that is split by percentage is for all models
  setByModel(screen, 1);
  screen.onClickActions('SET_TARGET');
  await until(() => screen.flow.read().confirmTargetSettingModalApproach);
  screen.onClickActions('CONFIRM_TARGET_SETTING_APPROACH');
  screen.onClickActions('SAVE_OVERALL_TARGET', { ...values('375'), quotation: '' });
  expect(lastToast()).toBe('quotationCannotBeEmpty');
  screen.onClickActions('SAVE_OVERALL_TARGET', values('375'));
  expect(information().screenType).toBe('MODAL_WISE_PERCENTAGE_TARGET');

  const shares = ['42.8', '57.1', '0.1'];
  const split = (typed: string[]) =>
    screen.modelWiseTargetData.read().map((entry, at) => ({ ...entry, targetPercentage: typed[at] ?? '0' }));
  screen.onClickActions('CONFIRM_PERCENTAGE_DISTRIBUTION', split(['42.8', '57.1']));
  expect(lastToast()).toBe('totalPercentageMustBe100');
  screen.onClickActions('CONFIRM_PERCENTAGE_DISTRIBUTION', split(shares));

  backend.faults.add({ path: '/zep-enquiry/v1/target/add-new-target', status: 500, times: 1 });
  await screen.submitTargets();
  expect([saved(free).length, information().screenType]).toEqual([0, 'MODAL_WISE_PERCENTAGE_TARGET']);
  await Promise.all([screen.submitTargets(), screen.submitTargets()]);
  expect(saved(free)).toHaveLength(3 * 8);
  expect(lastToast()).toBe('defineTargetSuccess');

  await until(() => !screen.savedTargets.read().isLoading);
  const { savedEnquiryConfiguration } = screen.viewTargetData.read();
  const savedTargetData = screen.savedTargets.read().data?.saved ?? [];
  expect(savedEnquiryConfiguration).toEqual({ isModelWiseTarget: true, isAbsoluteTarget: false });
  const sums = sumModalWiseTargetData(savedTargetData).map(one => one.enquiries_target);
  expect(sums.slice(0, 4)).toEqual([3 * 161, 3 * 214, 0, 0]);
  expect(information()).toMatchObject({ dateRange: monthOf(), memberValue: null });
});

test('no targets are saved for models that the user has deselected', async () => {
  const { screen, choose, saved } = await open();
  await choose(free, 1, 'ARN', 'BYU');
  setByModel(screen, 0);
  const enter = (modelCode: string) =>
    screen.onClickActions('SAVE_TARGET_MODAL_WISE_ABSOLUTE', {
      modelCode,
      modelValue: modelCode,
      targetData: values('4'),
    });
  enter('ARN');
  await screen.submitTargets();
  expect(lastToast()).toBe('pleaseSetTargetForModel');
  enter('BYU');
  const [, bayu] = screen.targetInformation.read().modelValue?.selectedList ?? [];
  screen.onTargetInformationChange('MODEL_VALUE', { selectedList: bayu ? [bayu] : [] });
  await screen.submitTargets();
  expect(saved(free).map(target => target.model_code)).toEqual(['BYU']);
});

test('if a month already has targets by percentage, new targets can only be set by percentage', async () => {
  const { backend, screen, information, choose } = await open();
  await choose(lastMonth, 1, 'ARN');
  screen.onClickActions('SET_TARGET');
  await until(() => toasts.length > 0);
  expect(lastToast()).toBe('pastMonthNotAllowed');

  backend.faults.add({ path: '/zep-enquiry/v1/target/get-target', status: 500 });
  await choose(byPercentage, 1);
  expect(information().isModelViseTarget).toBe(false);
  screen.onClickActions('SET_TARGET');
  await until(() => information().isModelViseTarget);
  expect(screen.modelWiseTargetData.read()).toEqual([]);
  await new Promise(setImmediate);
  screen.onClickActions('SET_TARGET');
  await until(() => screen.modelWiseTargetData.read().length > 0);
  expect(screen.flow.read().confirmTargetSettingModalApproach).toBe(false);
  expect(screen.modelWiseTargetData.read().map(entry => entry.targetPercentage)).toEqual(
    [25, 20, 15, 12.5, 12.5, 10, 5, 0].map(String),
  );

  // If the month's saved targets are reloaded, for example after a visit to another screen, the form stays as it was.
  screen.onClickActions('SAVE_OVERALL_TARGET', values('7'));
  await screen.savedEnquiry.load();
  expect(information().screenType).toBe('MODAL_WISE_PERCENTAGE_TARGET');
  screen.onLeave();
});

test('an overall target that the user hasn’t saved is offered again only for the same month and people', async () => {
  const { screen, information, choose } = await open();
  const typed = () => screen.typedTarget.read().quotation;
  await choose(free, 1);
  screen.typedTarget.write(values('7'));
  const { memberValue, memberList = [] } = information();
  screen.onTargetInformationChange('MEMBER_VALUE', memberValue && { ...memberValue });
  expect(typed()).toBe('7');
  screen.onTargetInformationChange('MEMBER_VALUE', { selectedList: memberList.slice(-1) });
  expect(typed()).toBe('');
  screen.typedTarget.write(values('7'));
  screen.startAnew(byPercentage);
  expect(typed()).toBe('');
});

test('"View Target" shows the saved target, not one that was only typed', async () => {
  const { screen, choose } = await open();
  const { onClickActions, typedTarget, typedModelTarget, modelWiseTargetData } = screen;
  await choose(free, 1, 'ARN');
  const entry = () =>
    modelWiseTargetData.read()[0] ?? { modelCode: 'ARN', modelValue: 'Aruna', targetData: values('') };
  onClickActions('SET_TARGET_MODAL_WISE_ABSOLUTE', entry());
  onClickActions('SAVE_TARGET_MODAL_WISE_ABSOLUTE', { ...entry(), targetData: values('10') });
  onClickActions('SAVE_OVERALL_TARGET', values('10'));
  const shown = () => {
    onClickActions('VIEW_TARGET_NON_MODAL_WISE_ABSOLUTE');
    onClickActions('SET_TARGET_MODAL_WISE_ABSOLUTE', entry());
    return [typedTarget, typedModelTarget].map(({ read }) => read().enquiry);
  };
  expect(shown()).toEqual(['10', '10']);
  for (const typed of [typedTarget, typedModelTarget]) typed.change({ type: 'ENQUIRY', value: '20' });
  expect(shown()).toEqual(['10', '10']);
  for (const typed of [typedTarget, typedModelTarget]) typed.change({ type: 'CLEAR_DATA' });
  expect(shown()).toEqual(['', '']);
});

test('a model’s target isn’t offered for other people', async () => {
  const { screen, information, choose } = await open();
  await choose(free, 1, 'ARN');
  const targetData = values('4');
  screen.onClickActions('SAVE_TARGET_MODAL_WISE_ABSOLUTE', {
    modelCode: 'ARN',
    modelValue: 'Aruna',
    targetData,
  });
  screen.onTargetInformationChange('MEMBER_VALUE', {
    selectedList: information().memberList?.slice(-1) ?? [],
  });
  expect(screen.modelWiseTargetData.read()).toEqual([]);
});

test('after a look at the split by percentage, no model has a target yet', async () => {
  const { screen, choose } = await open();
  await choose(free, 1, 'ARN', 'BYU');
  setByModel(screen, 1);
  screen.onClickActions('CONFIRM_TARGET_SETTING_APPROACH');
  expect(screen.modelWiseTargetData.read()).not.toEqual([]);
  screen.onClickActions('CANCEL_PERCENTAGE_DISTRIBUTION');
  setByModel(screen, 0);
  screen.onClickActions('CONFIRM_TARGET_SETTING_APPROACH');
  expect(screen.modelWiseTargetData.read()).toEqual([]);
  screen.onLeave();
});

import { exactSum } from '@/core/values/numbers';
import { type TargetRecord } from '@/services/zep/targets';
import { generateTargetDataInitialData } from './measures';
import {
  calculateTotalTargetForEachDataModelWise,
  generateInitialTargetDataForAllModels,
  generateTargetBasedOnPercentage,
  totalPercentage,
} from './modelTargets';
import {
  generateSavedEnquiryConfiguration,
  sumModalWiseTargetData,
  sumNonModalWiseAbsoluteTargetData,
} from './savedTargets';

const models = (count: number) =>
  Array.from({ length: count }, (_, at) => ({ _id: `M${at}`, value: `Model ${at}` }));
const shares = (count: number, saved: TargetRecord[] = []) =>
  generateInitialTargetDataForAllModels(models(count), saved).map(entry => entry.targetPercentage);

test.each([
  [0, []],
  [1, ['100']],
  [3, ['34', '33', '33']],
  [7, ['15', '15', '14', '14', '14', '14', '14']],
])('%d models get equal shares of a target in whole percent: %j', (count, expected) => {
  expect(shares(count)).toEqual(expected);
});

test('if a month already has targets, the models keep their saved shares', () => {
  expect(shares(101).map(Number).slice(98)).toEqual([1, 1, 0]);
  expect(shares(3, [{ model_code: 'M2', target_percentage: 12.5 }])).toEqual(['0', '0', '12.5']);
});

const split = (overall: string, ...percentages: string[]) =>
  generateTargetBasedOnPercentage(
    percentages.map((targetPercentage, at) => ({
      modelCode: `M${at}`,
      modelValue: '',
      targetData: generateTargetDataInitialData(),
      targetPercentage,
    })),
    { ...generateTargetDataInitialData(), enquiry: overall },
  );

test.each([
  ['5', ['50'], ['3'], '3'],
  ['375', ['42.8'], ['161'], '161'],
  ['10', ['34', '33', '33'], ['3', '3', '3'], '9'],
  ['', ['100'], ['0'], '0'],
])(
  'splitting a target of %s by the percentages %j results in %j',
  (overall, percentages, expected, total) => {
    const entries = split(overall, ...percentages);
    expect(entries.map(entry => entry.targetData.enquiry)).toEqual(expected);
    expect(calculateTotalTargetForEachDataModelWise(entries).enquiry).toBe(total);
  },
);

test('percentages with one decimal add up to exactly 100', () => {
  for (let first = 0; first <= 1000; first += 7) {
    for (let second = 0; second <= 1000 - first; second += 3) {
      const parts = [first, second, 1000 - first - second].map(tenths => String(tenths / 10));
      if (exactSum(...parts) !== 100) throw new Error(parts.join(' + '));
    }
  }
  expect(totalPercentage(split('1', '.', '', '33.3'))).toBe(33.3);
});

test("the total of several people's targets is a whole number", () => {
  const saved: TargetRecord[] = [
    { model_code: 'A', model: 'Aruna', target_percentage: 40, enquiries_target: 12.7 },
    { model_code: 'B', model: 'Bayu', enquiries_target: 1 },
    { model_code: 'A', model: 'Aruna', target_percentage: 60, enquiries_target: 2.1 },
    { enquiries_target: 5 },
  ];
  expect(sumNonModalWiseAbsoluteTargetData(saved)).toMatchObject({ enquiry: '20', delivery: '0' });
  expect(sumModalWiseTargetData(saved)).toMatchObject([
    { model_code: 'A', model: 'Aruna', target_percentage: 40, enquiries_target: 14.8 },
    { model_code: 'B', target_percentage: 0, enquiries_target: 1, delivery_target: 0 },
  ]);
});

test.each([
  [[], undefined],
  [[{ enquiries_target: 1 }], { isModelWiseTarget: false, isAbsoluteTarget: true }],
  [[{ model_code: 'A', is_absolute: true }], { isModelWiseTarget: true, isAbsoluteTarget: true }],
  [
    [{ model_code: 'A', is_absolute: false }, { enquiries_target: 1 }],
    { isModelWiseTarget: true, isAbsoluteTarget: false },
  ],
])('the saved targets %j are recognized as targets with %j', (saved, configuration) => {
  expect(generateSavedEnquiryConfiguration(saved)).toEqual(configuration);
});

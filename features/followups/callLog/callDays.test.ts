import { groupByDate } from './callDays';

test('the call log groups calls by day and shows the latest first', () => {
  const [morning, evening, next] = ['2025-03-02T09:00', '2025-03-02T17:30', '2025-03-03T10:15'] as const;
  expect(groupByDate([morning, evening, next])).toEqual([
    { date: '2025-03-03', time: [next] },
    { date: '2025-03-02', time: [evening, morning] },
  ]);
});

import { shownChange, shownScore } from './leadScoreRules';

test.each([
  [72.5, 73],
  [104.2, 100],
  [-3, 0],
  [undefined, 0],
])('a lead score of %s is shown as %s', (lead_score, shown) => {
  expect(shownScore({ lead_score })).toBe(shown);
});

test.each([
  [0, 5, '5 from 0'],
  [40, -12, '-12 from 40'],
  [40, 0, undefined],
  [undefined, 5, undefined],
  [40, undefined, undefined],
])(
  'if a lead score was %s and has changed by %s, the change is shown as "%s"',
  (previous_score, score_increase, shown) => {
    expect(shownChange({ previous_score, score_increase })).toBe(shown);
  },
);

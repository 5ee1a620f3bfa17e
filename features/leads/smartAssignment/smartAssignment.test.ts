/*
 * Tests the form for the lead assignment rules together with a signed-in app, whose stored records
 * can be read and whose requests can be made to fail. Most tests load a form, edit it, save it and
 * compare the stored allocation with a copy made earlier. The faults come in two kinds: with
 * `after`, the back end stores the change although the response is an error; without it, the
 * change isn't stored. The first test needs no app, since it only checks how `moved` swaps
 * priorities.
 */
import { signInApp } from '@/backend/signedInApp';
import { createSmartAssignment } from './createSmartAssignment';
import { moved } from './rules';

test('moving a lead assignment rule up or down changes its priority', () => {
  const rule = (ruleId: string, priority: number) => ({ ruleId, priority, enabled: true });
  const rules = [rule('a', 10), rule('b', 20), rule('c', 30)];
  // Rule c goes from 30 to 20, and b takes the 30 that has become free. Rule a isn't involved and
  // keeps 10.
  expect(moved(rules, 'c', -1)).toEqual([rule('a', 10), rule('c', 20), rule('b', 30)]);
  expect(moved(moved(rules, 'c', -1), 'c', 1)).toEqual(rules);
  // The first rule has no neighbour above it, so the very same array is returned, which `toBe`
  // checks by reference.
  expect(moved(rules, 'a', -1)).toBe(rules);
});

test('a lead distribution rule becomes active as soon as the user chooses it', async () => {
  const { faults, records } = await signInApp('manager');
  const stored = () => records.allocations['7001001'];
  const assignment = createSmartAssignment();
  await assignment.loaded.load();
  expect(assignment.hasEdits()).toBe(false);
  const before = stored()?.filterRules[0]?.enabled;

  // This edit is left unsaved on purpose. The check below shows that activating a rule stores only
  // the active rule and leaves the switch for "Save".
  assignment.toggleFilterRule('present');
  await assignment.handleActivateDistributionRule('performance');
  assignment.handleAllocationChange('performance', { top: 5, middle: 3, low: 2 });
  expect([stored()?.activeDistributionRuleId, stored()?.filterRules[0]?.enabled]).toEqual([
    'performance',
    before,
  ]);
  const activation = '/zep-enquiry/v1/lead-allocation/config/dealership/activate-rule';
  // The activation of "turns" is stored, but the form gets an error and can't know that. It has to
  // reload to show the rule that is active now.
  faults.add({ path: activation, status: 500, after: true });
  await assignment.handleActivateDistributionRule('turns');
  // The handler starts its reload without waiting for it, so wait here before comparing.
  await assignment.loaded.requireData();
  expect(assignment.read().activeDistributionRuleId).toBe(stored()?.activeDistributionRuleId);

  // This save fails without storing anything, and the edits must remain. The save after it
  // succeeds with the same edits, without the user entering them again.
  faults.add({ path: '/zep-enquiry/v1/lead-allocation/config/dealership/save', status: 500 });
  await assignment.handleSave();
  expect(assignment.hasEdits()).toBe(true);
  await assignment.handleSave();
  expect(assignment.hasEdits()).toBe(false);
  expect(stored()?.filterRules[0]?.enabled).toBe(!before);
  expect(stored()?.distributionRules.find(rule => rule.ruleId === 'performance')).toMatchObject({
    allocationPercentages: { top: 5, middle: 3, low: 2 },
  });
});

test("saving the lead assignment rules keeps a colleague's changes", async () => {
  const { records } = await signInApp('manager');
  const stored = () => {
    const allocation = records.allocations['7001001'];
    if (!allocation) throw new Error('The sample has changed');
    return allocation;
  };
  // Two forms stand for two users. Both load before either changes anything, so `mine` still has
  // the old values when it saves after `theirs`.
  const [mine, theirs] = [createSmartAssignment(), createSmartAssignment()];
  await Promise.all([mine.loaded.load(), theirs.loaded.load()]);
  const [first, second] = mine.read().filterRules;
  if (!first || !second) throw new Error('The sample has changed');
  theirs.toggleFilterRule(first.ruleId);
  theirs.handleAllocationChange('performance', { top: 5, middle: 3, low: 2 });
  await theirs.handleSave();
  await theirs.handleActivateDistributionRule('performance');
  // A copy is needed because `stored` returns the record itself, which the next save may change.
  const before = structuredClone(stored());

  mine.toggleFilterRule(second.ruleId);
  await mine.handleSave();
  // Only the second rule's switch may differ. The colleague's switch, percentages and active rule
  // must all still be there, although `mine` never loaded them before its edit.
  expect(stored()).toEqual({
    ...before,
    filterRules: before.filterRules.map(rule =>
      rule.ruleId === second.ruleId ? { ...rule, enabled: !second.enabled } : rule,
    ),
  });
  expect(mine.hasEdits()).toBe(false);
});

test("if some lead assignment rules are missing from a response, saving the others doesn't delete them", async () => {
  const { records } = await signInApp('manager');
  const stored = () => {
    const allocation = records.allocations['7001001'];
    if (!allocation) throw new Error('The sample has changed');
    return allocation;
  };
  const before = structuredClone(stored());
  const [first, second] = before.filterRules;
  if (!first || !second) throw new Error('The sample has changed');
  const assignment = createSmartAssignment();
  // The form loads while the record has just one filter rule and no distribution rules, and then
  // the full record is put back. The form thus knows less than is stored when it saves.
  Object.assign(stored(), { filterRules: [first], distributionRules: [] });
  await assignment.loaded.load();
  // Puts back another copy, so that saving can't alter `before`, with which the result is
  // compared.
  Object.assign(stored(), structuredClone(before));
  assignment.toggleFilterRule(first.ruleId);
  await assignment.handleSave();
  expect(stored()).toEqual({
    ...before,
    filterRules: before.filterRules.map(rule =>
      rule.ruleId === first.ruleId ? { ...rule, enabled: !rule.enabled } : rule,
    ),
  });
});

test('after a lost response, a change of the lead assignment rules can be undone', async () => {
  const { faults, records } = await signInApp('manager');
  const before = structuredClone(records.allocations['7001001']);
  const assignment = createSmartAssignment();
  await assignment.loaded.load();
  const [first, second] = assignment.read().filterRules;
  if (!first || !second) throw new Error('The sample has changed');
  assignment.toggleFilterRule(second.ruleId);
  assignment.handleMoveDown(first.ruleId);
  faults.add({
    path: '/zep-enquiry/v1/lead-allocation/config/dealership/save',
    status: 500,
    after: true,
  });
  // The back end now has the changes, while the form still regards the earlier rules as saved.
  await assignment.handleSave();
  expect(records.allocations['7001001']).not.toEqual(before);
  assignment.toggleFilterRule(second.ruleId);
  assignment.handleMoveUp(first.ruleId);
  // The form equals `saved` again, yet there is something to save: the rules that were sent
  // without a response differ from it and may be stored.
  expect(assignment.hasEdits()).toBe(true);
  await assignment.handleSave();
  expect(records.allocations['7001001']).toEqual(before);
});

test('if the response to a reset of the lead assignment rules is lost, the rules are reloaded', async () => {
  const { faults, records } = await signInApp('manager');
  const assignment = createSmartAssignment();
  await assignment.loaded.load();
  const [rule] = assignment.read().filterRules;
  assignment.toggleFilterRule(rule?.ruleId ?? '');
  await assignment.handleSave();
  // Wait for the reload that follows the save, so that it can't be mistaken for the one after the
  // reset.
  await assignment.loaded.requireData();
  const path = '/zep-enquiry/v1/lead-allocation/config/dealership/7001001/reset';
  faults.add({ path, status: 500, after: true });
  await assignment.confirmReset();
  await assignment.loaded.requireData();
  // `rule` was read before the switch was changed. Finding it again shows that the form has taken
  // over the reset despite the error.
  expect(assignment.read().filterRules[0]).toEqual(rule);
  expect(assignment.read().filterRules).toEqual(records.allocations['7001001']?.filterRules);
});

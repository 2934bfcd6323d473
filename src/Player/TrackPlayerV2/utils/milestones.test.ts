/*
 * Pins which answers count as milestones, when one is new compared with the history, and how it is
 * named in reports.
 */
import { coverTypeOf, isMilestone, isNewMilestone, type Milestone, MilestoneType } from './milestones';

const { Progress, Duration, TrackCount, Reflow, None } = MilestoneType;
const half: Milestone = { type: Progress, progress: 50 };
const tenHours: Milestone = { type: Duration, duration: 10 };

// The history is oldest first and only its last entry counts. `half` is therefore new after
// `tenHours`, but not directly after itself, even with another gift id.
test.each<[string, Milestone[], Milestone, boolean]>([
  ['the first one', [], half, true],
  ['the same one again', [tenHours, half], { ...half, giftId: 'other' }, false],
  ['a further mark of the same type', [half], { type: Progress, progress: 80 }, true],
  ['an older one after another', [half, tenHours], half, true],
  ['a gift', [half], { type: Reflow }, true],
])('%s', (_, history, answer, isNew) => {
  expect(isNewMilestone(answer, history)).toBe(isNew);
});

test('an answer with an unknown type is no milestone', () => {
  // `{ type: TrackCount }` passes without a count, because its value is undefined and only null
  // marks an unknown type.
  const answers = [
    half,
    { type: Reflow },
    { type: TrackCount },
    {},
    { type: None },
    null,
    { type: 'x' as never },
  ];
  expect(answers.map(isMilestone)).toEqual([true, true, true, false, false, false, false]);
});

test('in reports, a gift is named by its type, and other milestones also by their value', () => {
  // A gift has null as its value, which adds nothing to the type.
  expect([half, tenHours, { type: Reflow }].map(coverTypeOf)).toEqual(['progress50', 'duration10', 'reflow']);
});

// Order of the journeys' files. Jest starts with the files that took longest in the last run, or on a fresh
// clone with the largest ones. The files in `LONG` are small but create many journeys from a table, so they
// come first: started last, they would still run when all others have finished.

const { default: Sequencer } = require('@jest/test-sequencer');

const LONG = ['everyScreen', 'firstLoads'].map((name) => `${name}.journey.ts`);

module.exports = class LongestFirst extends Sequencer {
  sort(tests) {
    const isLong = ({ path }) => LONG.some((name) => path.endsWith(name));
    const sorted = super.sort(tests);
    return [...sorted.filter(isLong), ...sorted.filter((test) => !isLong(test))];
  }
};

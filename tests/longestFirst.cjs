// The order of the journeys' files when nobody has measured them yet, as on a fresh clone. Jest then begins with the
// largest files. These few are small but make many journeys from a table, and begun last they would run on alone.

const { default: Sequencer } = require('@jest/test-sequencer');

const LONG = ['everyScreen', 'firstLoads'].map((name) => `${name}.journey.ts`);

module.exports = class LongestFirst extends Sequencer {
  sort(tests) {
    const isLong = ({ path }) => LONG.some((name) => path.endsWith(name));
    const sorted = super.sort(tests);
    return [...sorted.filter(isLong), ...sorted.filter((test) => !isLong(test))];
  }
};

const { default: Sequencer } = require("@jest/test-sequencer");

/** Starts the longest test first. Jest knows the durations only from the second run on. */
module.exports = class extends Sequencer {
  sort(tests) {
    const isLong = ({ path }) => path.endsWith("phones.test.tsx");
    const others = super.sort(tests).filter((test) => !isLong(test));
    return [...tests.filter(isLong), ...others];
  }
};

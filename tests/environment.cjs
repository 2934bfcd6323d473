// React Native's environment for unit tests, whose workers end at once when they have nothing left to do. Otherwise Node
// first clears their memory away, and where that takes half a second, as on a busy machine, jest reports a leak.

if (process.send) {
  process.once('exit', () => process.kill(process.pid, 'SIGKILL'));
}

module.exports = require('@react-native/jest-preset/jest/react-native-env.js');

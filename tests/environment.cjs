// React Native's environment for unit tests, with workers that end at once. Normally Node frees their memory
// first. On a busy machine that takes more than half a second, and Jest then reports a leak.

if (process.send) {
  process.once('exit', () => process.kill(process.pid, 'SIGKILL'));
}

module.exports = require('@react-native/jest-preset/jest/react-native-env.js');

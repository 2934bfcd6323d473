// Runs before each unit test file: the stand-in host is there before any module of `src/` loads, with the sample world
// behind it. Tests reach it as `phone`. Each test starts with everything as new, so what a test needs it sets up itself.

import { installHost } from 'phone/host';
import { DeviceEventEmitter, NativeModules } from 'react-native';
import './expectError';

// What screens write to the log would drown what a failing test says. Warnings stay, and errors fail the test.
console.log = () => {};

const { host } = installHost();
Object.assign(NativeModules, host.modules);
host.channel.listen((name, event) => DeviceEventEmitter.emit(name, event));

// Stored answers are shared by all who read them, so nobody may change one in place.
const { default: storage } = require('src/Common/LKStorage') as typeof import('src/Common/LKStorage');
const { getAnswer } = storage;
const answersRead: { answer: unknown; before: string }[] = [];
storage.getAnswer = <Stored, Value = Stored>(key: string, convert?: (stored: Stored) => Value) =>
  getAnswer(key, (answer: Stored) => {
    answersRead.push({ answer, before: JSON.stringify(answer) });
    return convert ? convert(answer) : (answer as unknown as Value);
  });
afterEach(() => {
  for (const { answer, before } of answersRead.splice(0)) {
    expect(JSON.stringify(answer)).toBe(before);
  }
});

afterEach(() => host.startOver());

// Runs before each unit test file. Installs the stand-in host with the sample world before any module of
// `src/` loads; tests use it as `phone`. Both are reset after each test, so every test sets up what it needs.

import { installHost } from 'phone/host';
import { DeviceEventEmitter, NativeModules } from 'react-native';
import './expectError';

// The screens' log output would hide the messages of failing tests. Warnings are still printed, and errors
// fail the test.
console.log = () => {};

const { host } = installHost();
Object.assign(NativeModules, host.modules);
host.channel.listen((name, event) => DeviceEventEmitter.emit(name, event));

// Stored responses are shared by all readers, so this checks that none of them is modified.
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

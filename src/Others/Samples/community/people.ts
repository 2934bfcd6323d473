import type { User } from 'src/Common/NativeModelManager/records';

/** Returns a user for the samples. The stand-in phone has an avatar for each id. */
export const person = (vid: number, name: string): User => ({
  vid,
  name,
  avatar: `https://img.orvia.example/avatar/s_${vid}.jpg`,
});

import type { User } from 'src/Common/NativeModelManager/records';

/** People as the cards show them, with the avatars that the phone knows by their ids. */
export const person = (vid: number, name: string): User => ({
  vid,
  name,
  avatar: `https://img.orvia.example/avatar/s_${vid}.jpg`,
});

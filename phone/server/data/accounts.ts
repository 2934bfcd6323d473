/** Accounts that can be logged in. A new one needs a row here, and a person in `people.ts`. */
export const accounts = {
  listener: { vid: 1001, isGuest: false, isMember: false },
  guest: { vid: 1000, isGuest: true, isMember: false },
  // The same person as the listener, so that data stored on the phone is kept when they become a member.
  member: { vid: 1001, isGuest: false, isMember: true },
  podcaster: { vid: 1002, isGuest: false, isMember: false },
  // Has heard nothing yet. Has no album either, and so can apply to become a podcaster.
  newcomer: { vid: 1201, isGuest: false, isMember: false },
};

export type AccountName = keyof typeof accounts;

/** The first one is the default. */
export const accountNames = Object.keys(accounts) as AccountName[];

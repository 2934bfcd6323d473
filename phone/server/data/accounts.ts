/** Who can hold the phone. A further account needs a row here, and a person in `people.ts` with its vid. */
export const accounts = {
  listener: { vid: 1001, isGuest: false, isMember: false },
  guest: { vid: 1000, isGuest: true, isMember: false },
  // The same person as the listener: becoming a member keeps what the phone stores for them.
  member: { vid: 1001, isGuest: false, isMember: true },
  podcaster: { vid: 1002, isGuest: false, isMember: false },
  // Has no album, and so may apply to become a podcaster.
  newcomer: { vid: 1020, isGuest: false, isMember: false },
};

export type AccountName = keyof typeof accounts;

/** The first holds the phone when nobody else is named. */
export const accountNames = Object.keys(accounts) as AccountName[];

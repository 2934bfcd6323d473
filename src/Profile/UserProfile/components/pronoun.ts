/**
 * Chooses the Chinese pronoun: 1 gives 他, 2 gives 她, anything else TA.
 */
export const pronounOf = (sex: number | undefined): string => (sex === 1 ? '他' : sex === 2 ? '她' : 'TA');

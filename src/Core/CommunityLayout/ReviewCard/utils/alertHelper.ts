// The host asks a person's questions and names the answer by the ids it was given.

export const ReviewCardAlertAction = {
  DELETE: 'DELETE',
  CANCEL: 'CANCEL',
} as const;

export function generateAlertId(kind: string, id: string | number | undefined): string {
  return `${kind}|${id}`;
}

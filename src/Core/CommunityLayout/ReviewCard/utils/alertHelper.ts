// The ids by which the host's "AlertSelectionEvent" names an alert and the chosen action.

export const ReviewCardAlertAction = {
  DELETE: 'DELETE',
  CANCEL: 'CANCEL',
} as const;

export function generateAlertId(kind: string, id: string | number | undefined): string {
  return `${kind}|${id}`;
}

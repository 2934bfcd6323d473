// Ids of alerts and their actions, as they appear in the host's "AlertSelectionEvent".

export const ReviewCardAlertAction = {
  DELETE: 'DELETE',
  CANCEL: 'CANCEL',
} as const;

export function generateAlertId(kind: string, id: string | number | undefined): string {
  return `${kind}|${id}`;
}

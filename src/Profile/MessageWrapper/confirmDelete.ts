// Delete dialog for notifications and conversations.

import type { Id } from 'src/Common/hostRecords';
import { askToDelete } from 'src/Core/utils/alerts';

export const ACTION_DELETE = 'delete';

export const deleteAlertId = (id: Id) => `delete ${id}`;

/**
 * Asks whether to delete, and calls `onDelete` at most once.
 *
 * In the message centre, both lists have the same `rnAppId`, and notification 42 has the same alert id as the
 * conversation with user 42. So the lists must not listen for the dialog's answer themselves.
 */
export function confirmDelete(
  { rnAppId, id, desc }: { rnAppId: Id; id: Id; desc: string },
  onDelete: () => void,
): void {
  askToDelete({ rnAppId, alertId: deleteAlertId(id), desc }, onDelete);
}

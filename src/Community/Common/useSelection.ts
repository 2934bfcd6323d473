import { useCallback, useState } from 'react';

/** The selected rows by id, in the order of selection. A row stays selected after it has left the list. */
export function useSelection<Row>(idOf: (row: Row) => string | undefined) {
  const [selected, setSelected] = useState<ReadonlyMap<string, Row>>(new Map());
  const toggle = useCallback(
    (row: Row) => {
      const id = idOf(row);
      if (!id) {
        return;
      }
      setSelected((previous) => {
        const next = new Map(previous);
        return next.delete(id) ? next : next.set(id, row);
      });
    },
    [idOf],
  );
  return [selected, toggle] as const;
}

/** The selected rows: first those in `rows`, in that order, then the others. */
export function selectedRows<Row>(
  selected: ReadonlyMap<string, Row>,
  rows: readonly Row[],
  idOf: (row: Row) => string | undefined,
): Row[] {
  const unseen = new Map(selected);
  const listed = rows.filter((row) => unseen.delete(idOf(row) ?? ''));
  return [...listed, ...unseen.values()];
}

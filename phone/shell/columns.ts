// The feed reports its two columns one after the other. Once both are known they scroll as one.

export function columnPairing(): (index: number, tag: number) => void {
  let tags: Record<number, number> = {};
  return (index, tag) => {
    const kit = globalThis.orviaKit;
    tags[index] = tag;
    const [left, right] = [kit?.viewByTag(tags[1]), kit?.viewByTag(tags[2])];
    if (left && right) {
      // Another feed's first column must not be paired with one of these.
      tags = {};
      kit?.scrollAsOne(left, right);
    }
  };
}

// The feed registers its two columns one after the other. Once both are known, they scroll together.

export function columnPairing(): (index: number, tag: number) => void {
  let tags: Record<number, number> = {};
  return (index, tag) => {
    const kit = globalThis.orviaKit;
    tags[index] = tag;
    const [left, right] = [kit?.viewByTag(tags[1]), kit?.viewByTag(tags[2])];
    if (left && right) {
      // The next feed's columns must not be paired with these.
      tags = {};
      kit?.scrollAsOne(left, right);
    }
  };
}

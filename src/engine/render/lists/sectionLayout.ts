import type { ListSection } from './listRows';

const separatorHeight = 0.5;

interface Heights {
  header: number;
  item: number;
}

/**
 * Where the entry lies, from the heights measured so far. The toolkit counts a
 * header before the rows of each section and an empty footer behind them.
 */
export function getSectionItemLayout(sections: ListSection[], { header, item }: Heights, index: number) {
  let offset = 0;
  let position = index;
  for (const { data } of sections) {
    const count = data.length;
    if (position === 0) return { length: header, offset, index };
    if (position <= count) {
      const length = item + (position < count ? separatorHeight : 0);
      return { length, offset: offset + header + (position - 1) * (item + separatorHeight), index };
    }
    offset += header + count * item + Math.max(0, count - 1) * separatorHeight;
    if (position === count + 1) return { length: 0, offset, index };
    position -= count + 2;
  }
  return { length: 0, offset, index };
}

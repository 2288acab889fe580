import { commonButton } from '#component/kit';
import type { Tree } from '#engine/layout/kit';

/** Where a layout has a price in money: see `PriceButton`. */
export function priceButton(...button: Parameters<typeof commonButton>): Tree {
  const tree = commonButton(...button);
  return {
    ...tree,
    parts: tree.parts?.map((part) => (part.type === 'CommonButtonComponent' ? { ...part, type: 'PriceButton' } : part)),
  };
}

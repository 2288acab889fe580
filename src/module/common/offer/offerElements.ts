import { commonButton } from '#component/kit';
import type { NodeSpec } from '#engine/layout/kit';

/** Button that shows a price in money; see `PriceButton`. */
export function priceButton(...button: Parameters<typeof commonButton>): NodeSpec {
  const tree = commonButton(...button);
  return {
    ...tree,
    components: tree.components?.map((component) =>
      component.type === 'CommonButtonComponent' ? { ...component, type: 'PriceButton' } : component,
    ),
  };
}

import { engine } from '#engine/frame/Engine';
import type { NodeSpec } from '#engine/layout/kit';
import { Prefab } from '#engine/layout/Prefab';
import '#engine/sprite/Sprite';
import { limitRow, medianTimes } from './measure';

const LAYOUT_COUNT = 200;

/**
 * Measures creating and destroying a layout of 60 nodes, half of them with a picture. The goal is 4,000 times a second.
 */
export default async function measureLayouts() {
  const children = Array.from({ length: 59 }, (_, i): NodeSpec => {
    const componentSpecs: NodeSpec['components'] = i % 2 ? [{ type: 'Sprite', props: { type: 'sliced' } }] : [];
    return { name: `node${i}`, at: [i, i], size: [10, 10], components: componentSpecs };
  });
  const layout = new Prefab({ name: 'root', children });
  const { all } = medianTimes({
    all: () => {
      for (let i = 0; i < LAYOUT_COUNT; i++) {
        const node = layout.instantiate();
        engine.root.addChild(node);
        node.destroy();
        engine.step(0);
      }
    },
  });
  return [limitRow('creating and destroying a layout of 60 nodes', all / LAYOUT_COUNT, 0.25)];
}

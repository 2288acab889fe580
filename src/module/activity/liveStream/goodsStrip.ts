import { component, componentRef, hidden, type NodeSpec, node, nodeRef } from '#component/kit';

interface GoodsStripOptions {
  at?: [x: number, y: number];
  size: [width: number, height: number];
  item: NodeSpec;
  gap: number;
  /** Nodes at the ends of the strip: one before the first item and one after the last. */
  ends: readonly [first: NodeSpec, last: NodeSpec];
}

/** Row of goods in which the middle one is the largest. The same node has the `ListView`. */
export const goodsStrip = (name: string, { at, size, item, gap, ends }: GoodsStripOptions): NodeSpec => {
  const endWidth = (size[0] - item.size![0]) / 2;
  const rowLayout = { type: 'horizontal', resizeMode: 'container', align: 'center' } as const;
  const [first, last] = ends.map((end, i) => node(`end${i}`, { size: [endWidth, size[1]] }, [end]));
  const goods = node('goods_row', {
    anchor: [0, 0.5],
    size: [0, size[1]],
    components: [component('Arrangement', { ...rowLayout, spacingX: gap })],
  });
  const listComponents = [
    component('ScrollView', { horizontal: true, vertical: false, content: nodeRef('strip') }),
    component('ListView', { content: componentRef('Arrangement', 'goods_row'), item: nodeRef(item.name) }),
    component('LiveStreamList', { list: componentRef('ListView', name), scrollView: componentRef('ScrollView', name) }),
  ];
  return node(name, { at, size, components: listComponents }, [
    node(
      'strip',
      {
        at: [-size[0] / 2, 0],
        anchor: [0, 0.5],
        size: [0, size[1]],
        components: [component('Arrangement', rowLayout)],
      },
      [first, goods, last],
    ),
    hidden(item),
  ]);
};

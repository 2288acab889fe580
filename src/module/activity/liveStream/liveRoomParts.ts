import {
  everywhere,
  figure,
  frame,
  growing,
  hidden,
  node,
  nodeRef,
  part,
  partRef,
  pinned,
  scrollerList,
  sprite,
  type Tree,
  wired,
  withParts,
} from '#component/kit';
import { buyerHead } from '../groupBuying/buyerHead';

const ui = (name: string): string => `activity/ui/liveStreaming_act/${name}`;

/** What the goods below leave of the lowest screen, and what the phone shows there. */
const ROOM = 712;
const SCREEN = 520;

/** Its point is the middle of the phone's lower edge. */
const show = node('show', {}, [
  node('studio', { at: [0, 298], parts: [part('GameSpine', { source: ui('spine/ui_zhibojian_1') })] }),
  figure('host', 'NZB_01', { at: [-8, 38], scale: 0.67 }),
  node('held', { at: [100, 236] }, [
    sprite('goods', '', { size: [92, 92] }),
    sprite('thumb', ui('thumb'), { at: [-8, -44] }),
  ]),
]);

/** Those who watch, one after the other. */
const heads = withParts(
  scrollerList('playerHeadList', {
    size: [224, 52],
    type: 'horizontal',
    gap: 4,
    item: buyerHead,
    props: { needPlayAnimation: false },
  }),
  part('LiveStreamLayout'),
);

const phone = node('phone', { size: [424, 560] }, [
  pinned(
    node('screen', { size: [384, SCREEN], parts: [part('Mask')] }, [
      pinned(sprite('backdrop', ui('backdrop'), { size: [384, SCREEN] }), everywhere),
      pinned(growing(show, SCREEN, 1.25), { bottom: 0 }),
      pinned(sprite('counter', ui('counter'), { size: [384, 84] }), { bottom: 0, left: 0, right: 0 }),
    ]),
    { top: 20, bottom: 20, left: 20, right: 20 },
  ),
  pinned(frame('case', ui('phone'), { size: [424, 568] }), { ...everywhere, bottom: -8 }),
  pinned(heads, { top: 70, left: 30 }),
]);

/** The room of the live stream, above the goods. */
export const liveRoom = (): Tree =>
  wired(
    pinned(
      node('room', { size: [720, ROOM] }, [
        pinned(sprite('wall', ui('wall'), { size: [720, ROOM] }), everywhere),
        pinned(sprite('floor', ui('floor')), { bottom: 0 }),
        pinned(sprite('stock', ui('stock')), { bottom: 396, left: 6 }),
        pinned(phone, { top: 138, bottom: 14 }),
        node('gift', { parts: [part('GameSpine')] }),
      ]),
      { ...everywhere, bottom: 1280 - ROOM },
    ),
    'LiveRoom',
    { host: 'RoleSpine', studio: 'GameSpine', goods: 'GameSprite', gift: 'GameSpine', phone: 'Node' },
  );

interface StripOptions {
  at?: [x: number, y: number];
  size: [width: number, height: number];
  item: Tree;
  gap: number;
  /** What stands beside the first one and the last one, while those are in the middle. */
  ends: readonly [first: Tree, last: Tree];
}

/** The goods side by side: whichever is in the middle is the largest. Its node has the `ListView`, too. */
export const goodsStrip = (name: string, { at, size, item, gap, ends }: StripOptions): Tree => {
  const aside = (size[0] - item.size![0]) / 2;
  const line = { type: 'horizontal', resizeMode: 'container', align: 'center' } as const;
  const parts = [
    part('ScrollView', { horizontal: true, vertical: false, content: nodeRef('strip') }),
    part('ListView', { content: partRef('Arrangement', 'goods_row'), item: nodeRef(item.name) }),
    part('LiveStreamList', { list: partRef('ListView', name), scrollView: partRef('ScrollView', name) }),
  ];
  const [first, last] = ends.map((end, i) => node(`end${i}`, { size: [aside, size[1]] }, [end]));
  const goods = node('goods_row', {
    ...{ anchor: [0, 0.5], size: [0, size[1]] },
    parts: [part('Arrangement', { ...line, spacingX: gap })],
  });
  return node(name, { at, size, parts }, [
    node('strip', { at: [-size[0] / 2, 0], anchor: [0, 0.5], size: [0, size[1]], parts: [part('Arrangement', line)] }, [
      first,
      goods,
      last,
    ]),
    hidden(item),
  ]);
};

/*
 * Describes the room of the live stream as a tree of node specs: the phone with its host, the two
 * dogs around it, and the layer for gifts. bindComponent attaches LiveRoom and LiveCrew and hands
 * them the named nodes they work with, so a renamed node has to be renamed in those tables as
 * well. The nodes load and porters come from withPorters, not from the room itself, so the goods
 * wrapped by it have to be in the same tree as the room.
 */
import {
  bindComponent,
  characterModel,
  component,
  FILL_PARENT,
  FILL_TO_TOP,
  frame,
  hidden,
  label,
  type NodeSpec,
  node,
  nodeRef,
  pinned,
  row,
  scaledWithHeight,
  scrollerList,
  sprite,
  withComponents,
} from '#component/kit';
import { ROLE_ACTION } from '#extension/component/modelEnums';
import { buyerHead } from '../groupBuying/buyerHead';

export const ui = (name: string): string => `activity/ui/liveStreaming_act/${name}`;

/** Height of the room on the shortest screen, in pixels. */
const ROOM_HEIGHT = 712;
/** Height of the phone's picture in pixels. */
const PHONE_HEIGHT = 520;

/** The host and the goods that she holds. The origin is the middle of the phone's lower edge. */
const hostScene = node('show', {}, [
  node('studio', { at: [0, 298], components: [component('GameSpine', { source: ui('spine/ui_zhibojian_1') })] }),
  characterModel('host', 'NZB_01', { at: [-8, 38], scale: 0.67 }),
  node('held', { at: [100, 236] }, [
    sprite('goods', '', { size: [92, 92] }),
    sprite('thumb', ui('thumb'), { at: [-8, -44] }),
  ]),
]);

/** Avatars of viewers, in a row that scrolls endlessly. */
const viewerAvatars = withComponents(
  scrollerList('playerHeadList', {
    size: [220, 52],
    type: 'horizontal',
    gap: 4,
    item: buyerHead,
    props: { needPlayAnimation: false },
  }),
  component('LiveStreamLayout'),
);

/**
 * The label is named after the pill, for example lb_seller. The background is used as given,
 * without the activity's folder that ui would put in front.
 */
const titlePill = (name: string, text: string, background: string): NodeSpec =>
  frame(name, background, { size: [108, 40] }, [
    label(`lb_${name}`, text, { at: [0, 1], style: { size: 21, color: 0xffffff, outline: 3 } }),
  ]);

const hostTitles = row('titles', { gap: 6 }, [
  titlePill('seller', '带货达人', 'pill/red'),
  titlePill('expert', '技术主播', 'pill/teal'),
]);

/**
 * Later children are drawn over earlier ones, so the order matters: dusk comes last within the
 * screen to darken everything there, the case covers the edges of the screen, and the titles and
 * avatars lie above the case. The sizes match the margins: 424 - 2 * 20 = 384 and 560 - 2 * 20 =
 * 520. The case reaches 8 pixels below the phone, hence its height of 568.
 */
const phone = node('phone', { size: [424, 560] }, [
  pinned(
    node('screen', { size: [384, PHONE_HEIGHT], components: [component('Mask')] }, [
      pinned(sprite('backdrop', ui('backdrop'), { size: [384, PHONE_HEIGHT] }), FILL_PARENT),
      pinned(scaledWithHeight(hostScene, PHONE_HEIGHT, 1.25), { bottom: 0 }),
      pinned(sprite('counter', ui('counter'), { size: [384, 84] }), { bottom: 0, left: 0, right: 0 }),
      pinned(label('item_introduction', '欢迎来到我的直播间~', { size: [344, 66], style: { size: 23 } }), {
        bottom: 8,
      }),
      pinned(sprite('dusk', ui('dusk'), { size: [384, PHONE_HEIGHT], opacity: 0 }), FILL_PARENT),
    ]),
    { top: 20, bottom: 20, left: 20, right: 20 },
  ),
  pinned(frame('case', ui('phone'), { size: [424, 568] }), { ...FILL_PARENT, bottom: -8 }),
  pinned(hostTitles, { top: 30, left: 32 }),
  pinned(viewerAvatars, { top: 76, left: 32 }),
]);

/**
 * On the shortest screen these leave 712 - 138 - 14 = 560 pixels, the height given to the phone.
 * Being pinned at the top and the bottom, it grows with a taller room. The gift layer uses the
 * same margins so that it keeps covering the phone.
 */
const PHONE_MARGINS = { top: 138, bottom: 14 } as const;

const dogFigure = (name: string, model: string, isFlipX: boolean, at: [x: number, y: number]): NodeSpec =>
  characterModel(name, model, { at, props: { scale: 0.43, isFlipX } });

/** The two dogs with their tools. The origin is the middle of the room's lower edge. */
const windCrew = bindComponent(
  node('crew', {}, [
    node('bearer', {}, [
      sprite('shadow', 'shadow', { at: [284, 44] }),
      node('sun', {}, [sprite('sun_pole', ui('sun'), { at: [240, 152], anchor: [0.787, 0.031] })]),
      dogFigure('sunbearer', 'bulldog_wall', true, [284, 46]),
      sprite('grip', ui('grip'), { at: [237, 160] }),
    ]),
    node('blower', {}, [
      sprite('shadow', 'shadow', { at: [-286, 44] }),
      dogFigure('windmaker', 'husky_wrecker', false, [-286, 46]),
      sprite('fan', ui('fan'), { at: [-220, 166] }),
      node('gusts', { at: [-146, 196] }, [
        sprite('gust0', ui('gust'), { at: [0, 22] }),
        sprite('gust1', ui('gust')),
        sprite('gust2', ui('gust'), { at: [0, -22] }),
      ]),
    ]),
  ]),
  'LiveCrew',
  {
    blower: 'Node',
    windmaker: 'RoleSpine',
    fan: 'Node',
    gusts: 'Node',
    bearer: 'Node',
    sunbearer: 'RoleSpine',
    sun: 'Node',
  },
  { dusk: nodeRef('dusk'), porters: nodeRef('porters') },
);

/**
 * Adds two dogs that carry the goods off the screen and back. They stand to the left and right of the goods, beyond the
 * edges of the screen.
 */
export const withPorters = ({ at, ...goods }: NodeSpec): NodeSpec => {
  // The goods must have a size, otherwise this line throws. For goods of 680 by 164 the dogs stand
  // at x = -430 and 430, outside a screen that is 720 wide and ends at 360 on both sides, and at y
  // = -82, the lower edge of the goods.
  const [width, height] = goods.size!;
  const porter = (name: string, model: string, side: number) =>
    characterModel(name, model, {
      at: [side * (width / 2 + 90), -height / 2],
      action: ROLE_ACTION.PB,
      props: { scale: 0.43, isFlipX: true },
    });
  // The position moves from the goods to the wrapper; if both had it, the offset would count
  // twice. Goods and dogs are children of the same node, so moving load carries them together.
  return node('load', { at, size: goods.size }, [
    goods,
    hidden(node('porters', {}, [porter('puller', 'husky_wrecker', -1), porter('pusher', 'bulldog_wall', 1)])),
  ]);
};

/** The room of the live stream, above the goods. */
export const liveRoom = (): NodeSpec =>
  bindComponent(
    pinned(
      node('room', { size: [720, ROOM_HEIGHT] }, [
        pinned(sprite('wall', ui('wall'), { size: [720, ROOM_HEIGHT] }), FILL_TO_TOP),
        pinned(sprite('floor', ui('floor')), { bottom: 0 }),
        pinned(sprite('stock', ui('stock')), { bottom: 396, left: 6 }),
        pinned(phone, PHONE_MARGINS),
        pinned(windCrew, { bottom: 0 }),
        pinned(node('gift', { size: [424, 560], components: [component('GameSpine')] }), PHONE_MARGINS),
      ]),
      { ...FILL_PARENT, bottom: 1280 - ROOM_HEIGHT },
    ),
    'LiveRoom',
    {
      host: 'RoleSpine',
      studio: 'GameSpine',
      held: 'Node',
      goods: 'GameSprite',
      phone: 'Node',
      crew: 'LiveCrew',
      gift: 'GameSpine',
    },
    { load: nodeRef('load') },
  );

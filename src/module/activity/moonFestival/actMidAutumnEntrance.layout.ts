import {
  button,
  component,
  cornerTitle,
  FILL_PARENT,
  iconButton,
  label,
  layout,
  type NodeOptions,
  type NodeSpec,
  node,
  pinned,
  scaledWithHeight,
  screen,
  sprite,
  TEXT_COLORS,
  withComponents,
} from '#component/kit';
import { timeLeft } from './timeLeft';

const ui = (name: string): string => `activity/ui/midAutumn/${name}`;

/** Height of the table, in pixels. */
const TABLE_HEIGHT = 494;
const SCENE_HEIGHT = 1280 - TABLE_HEIGHT;

const withSway = (spec: NodeSpec, x: number, angle: number, seconds: number, timeOffset = 0): NodeSpec =>
  withComponents(spec, component('SwayAnimation', { x, angle, seconds, timeOffset }));

const lantern = (at: [number, number], scale: number, timeOffset: number): NodeSpec =>
  withSway(sprite('lantern', 'activity/ui/lantern', { at, anchor: [0.5, 0.708], scale }), 0, 4, 3.4, timeOffset);

/** Seconds that a movement of the fork takes. */
const FORK_PERIOD = 2.8;
/** Pupil of the moon. It follows the fork. */
const pupil = (x: number): NodeSpec => withSway(sprite('pupil', ui('pupil'), { at: [x, 30] }), 3, 0, FORK_PERIOD, -0.1);

const moonGuest = node('guest', { at: [0, 214] }, [
  sprite('hair', ui('hair'), { at: [0, 160], anchor: [0.481, 0.056] }),
  sprite('ball', ui('guest')),
  pupil(-40),
  pupil(56),
  withComponents(
    sprite('drop', ui('drop'), { at: [124, 90] }),
    component('DripAnimation', { distance: 110, seconds: 2.6 }),
  ),
  sprite('napkin', ui('napkin'), { at: [0, -164] }),
]);

const blossom = (x: number, i: number): NodeSpec =>
  withComponents(
    sprite(`blossom${i}`, ui('blossom'), { at: [x, 420] }),
    component('DripAnimation', { distance: 560, sway: 26, seconds: 6.5, timeOffset: 1.6 * i }),
  );

const hostDog = (name: string, x: number, scale: number, timeOffset: number): NodeSpec =>
  withSway(sprite(name, ui(name), { at: [x, -94], anchor: [0.5, 0.03], scale }), 0, 2, 2.2, timeOffset);

/** The moon as a guest, with lanterns. The origin is the middle of the table's far edge. */
const party = node('party', {}, [
  lantern([-302, 564], 0.95, 0),
  lantern([304, 636], 1, 0.9),
  lantern([226, 512], 0.62, 1.7),
  lantern([-204, 456], 0.6, 2.4),
  hostDog('corgi', -256, 1.26, 0),
  moonGuest,
  hostDog('bulldog', 252, 1.12, 0.7),
]);

/** A plate that leads to one of the two activities. */
const activityPlate = (name: string, x: number, caption: string, skin: 'yellow' | 'green'): NodeSpec =>
  node(`way_${name}`, { at: [x, 0] }, [
    sprite(`dish_${name}`, ui(`dish_${name}`), { at: [0, 36] }),
    button(`btn_${name}`, caption, { at: [0, -108], size: [302, 106], skin }),
    label(`lb_${name}`, '', {
      at: [0, -188],
      size: [330, 38],
      style: { size: 26, color: TEXT_COLORS.number, outline: 3.4 },
    }),
  ]);

const cutlery = (name: string, options: NodeOptions, timeOffset: number): NodeSpec =>
  withSway(sprite(name, ui(name), options), 4, 7, FORK_PERIOD, timeOffset);

const table = pinned(
  node('table', { size: [720, TABLE_HEIGHT] }, [
    pinned(sprite('cloth', ui('table'), { anchor: [0.5, 1] }), { top: 0 }),
    sprite('starter', ui('starter'), { at: [0, 232] }),
    cutlery('fork', { at: [170, 268], scale: 0.94 }, 0),
    cutlery('knife', { at: [334, 268], scale: 0.94 }, 0.5),
    activityPlate('tree', -174, '砍月桂', 'yellow'),
    activityPlate('cake', 174, '吃月饼', 'green'),
    ...[-250, -60, 120, 270].map(blossom),
  ]),
  { bottom: 0 },
);

export default layout(
  'activity/prefabs/views/ActMidAutumnEntrance',
  screen([
    pinned(sprite('sky', ui('sky')), { bottom: TABLE_HEIGHT - 34 }),
    pinned(
      node('scene', { size: [720, SCENE_HEIGHT] }, [
        pinned(scaledWithHeight(party, SCENE_HEIGHT, 1.05), { bottom: 0 }),
      ]),
      {
        ...FILL_PARENT,
        bottom: TABLE_HEIGHT,
      },
    ),
    table,
    cornerTitle('中秋佳节'),
    timeLeft,
    pinned(iconButton('btn_close', 'btn/close'), { top: 10, right: 14 }),
  ]),
);

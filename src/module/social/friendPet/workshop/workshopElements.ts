import {
  bindComponent,
  component,
  componentRef,
  hidden,
  type NodeSpec,
  node,
  scaledWithHeight,
  sprite,
  withComponents,
} from '#component/kit';
import { MODEL_QUALITY } from '#extension/component/modelEnums';
import { uiPath } from '../petElements';

/**
 * Height of the scene on the shortest supported screen, in pixels. Node positions are relative to the middle of the
 * scene's lower edge.
 */
export const MIN_SCENE_HEIGHT = 744;
const COUNTER_Y = 52;
/** y of the wall's lower edge, which the counter hides. The wall is taller than any screen. */
const FLOOR_Y = 24;
/** Scale of the dogs, a third larger than elsewhere. */
const DOG_SCALE = 0.67;
const FEET_Y = 18;

const dogNode = (name: string): NodeSpec =>
  node(name, {
    at: [0, FEET_Y],
    scale: DOG_SCALE,
    components: [component('GameSpine', { qualityLevel: MODEL_QUALITY.HIGH, isShared: true })],
  });

/** Work pieces on the counter. `Workshop` moves them as the work progresses. */
const workPieces = Array.from({ length: 10 }, (_, i) => sprite(`piece${i}`, '', { at: [0, 50] }));

const snoreSprite = withComponents(
  sprite('snore', 'friend/ui/snore', { at: [214, 340] }),
  component('SwayAnimation', { y: 8, x: 5, seconds: 3.2 }),
);

const workshop = bindComponent(
  node('workshop', {}, [
    sprite('room', '', { at: [0, FLOOR_Y], anchor: [0.5, 0] }),
    sprite('basket', uiPath('auto/mengchong_img_gouliang1'), { at: [-244, 170] }),
    hidden(sprite('fullImg', uiPath('full'), { at: [-176, 212] })),
    dogNode('worker'),
    hidden(snoreSprite),
    sprite('counter', '', { at: [0, COUNTER_Y] }),
    ...workPieces,
    dogNode('paw'),
    node('workEffect', { at: [0, 62], components: [component('GameSpine', { isShared: true })] }),
  ]),
  'Workshop',
  {
    room: 'GameSprite',
    counter: 'GameSprite',
    basket: 'GameSprite',
    worker: 'GameSpine',
    paw: 'GameSpine',
    workEffect: 'GameSpine',
    fullImg: 'Node',
    snore: 'Node',
  },
  { pieces: workPieces.map(({ name }) => componentRef('GameSprite', name)) },
);

/** Shown while the chosen slot has no pet: an empty workplace with a cake as bait. */
const emptyWorkplace = hidden(
  node('workImgFrame', {}, [
    sprite('empty_room', uiPath('qingjing_02/room'), { at: [0, FLOOR_Y], anchor: [0.5, 0] }),
    sprite('empty_counter', uiPath('qingjing_02/counter'), { at: [0, COUNTER_Y] }),
    node('noPetImg', { at: [0, 96], scale: 0.94 }, [
      sprite('bait', uiPath('bait'), { at: [-20, 22] }),
      withComponents(
        node('trap', { at: [128, 0] }, [sprite('crate', uiPath('crate'), { at: [-99, 143] })]),
        component('SwayAnimation', { angle: 1, seconds: 2.6 }),
      ),
      sprite('prop', uiPath('prop'), { at: [-146, 56], angle: -82 }),
    ]),
  ]),
);

/** Scene of the workshop. On tall screens, the scene is enlarged and stays at the lower edge. */
export const workshopScene = (): NodeSpec[] => [
  scaledWithHeight(node('scene', {}, [workshop, emptyWorkplace]), MIN_SCENE_HEIGHT, 1.15),
];

import {
  characterModel,
  component,
  componentRef,
  type NodeSpec,
  node,
  nodeRef,
  sprite,
  withComponents,
} from '#component/kit';

const uiPath = (name: string): string => `canyon/ui/${name}`;

/** Height of the scene in pixels. Its lower edge is the top of the dam. */
export const SCENE_HEIGHT = 828;

/**
 * Converts a position in the drawing to a position in the scene. The origin of the drawing is its upper left corner.
 * The origin of the scene is the middle of its lower edge.
 */
const toScenePosition = (x: number, y: number): [number, number] => [x - 360, SCENE_HEIGHT - y];

const MAX_CHARACTERS = 5;
const LAYERS_PER_CHARACTER = 3;

/** Number of the wave, such as 第22波. */
const waveLabel = (): NodeSpec => {
  const names = Array.from({ length: MAX_CHARACTERS * LAYERS_PER_CHARACTER }, (_, i) => `letter${i}`);
  return node(
    'cur_stage_lb',
    {
      at: toScenePosition(360, 482),
      components: [
        component('CanyonWaveLabel', {
          layers: LAYERS_PER_CHARACTER,
          sprites: names.map((name) => componentRef('GameSprite', name)),
        }),
      ],
    },
    names.map((name) => sprite(name, '')),
  );
};

/** Enemies on the water: position, angle, and the object that they ride on. */
const SURFERS = [
  { name: 'surfer1', at: toScenePosition(176, 292), angle: 12, board: 'soap', scale: 0.34 },
  { name: 'surfer2', at: toScenePosition(372, 266), angle: -2, board: '', scale: 0.36 },
  { name: 'surfer3', at: toScenePosition(548, 286), angle: -9, board: 'duck', scale: 0.32 },
] as const;

const surferNode = ({ name, at, angle, board, scale }: (typeof SURFERS)[number]): NodeSpec =>
  node(name, { at, angle }, [
    ...(board === 'duck' ? [sprite('board', uiPath(board), { at: [-4, 22], scale: [-1, 1] })] : []),
    characterModel(`${name}_model`, 'foe_cat', { at: [0, board ? 8 : -10], scale: [-scale, scale] }),
    ...(board === 'soap' ? [sprite('board', uiPath(board), { at: [0, -8] })] : []),
  ]);

const BUBBLES = [
  [108, 268, 0.8],
  [268, 216, 1.1],
  [302, 578, 0.5],
  [446, 432, 0.75],
  [640, 262, 1],
  [612, 622, 0.5],
  [90, 526, 0.45],
  [560, 700, 0.6],
  [150, 640, 0.5],
] as const;

const bubbleSprite = ([x, y, scale]: (typeof BUBBLES)[number], i: number): NodeSpec =>
  sprite(`bubble${i}`, uiPath('bubble'), { at: toScenePosition(x, y), scale });

/** Flood wave that carries the next enemies, and the character `summoner_marshal` with an umbrella. */
export const floodScene = (): NodeSpec => {
  const floodComponent = component('CanyonFlood', {
    water: nodeRef('water'),
    umbrella: nodeRef('umbrella'),
    surfers: SURFERS.map(({ name }) => nodeRef(name)),
    bubbles: BUBBLES.map((_, i) => nodeRef(`bubble${i}`)),
  });
  return withComponents(
    node('flood', {}, [
      ...SURFERS.map(surferNode),
      sprite('water', uiPath('flood'), { at: [0, SCENE_HEIGHT - 250], anchor: [0.5, 1] }),
      ...BUBBLES.map(bubbleSprite),
      sprite('cliff_left', uiPath('cliff'), { at: toScenePosition(0, 840), anchor: [0, 0] }),
      sprite('cliff_right', uiPath('cliff'), { at: toScenePosition(720, 840), anchor: [0, 0], scale: [-1, 1] }),
      waveLabel(),
      characterModel('hero_model', 'summoner_marshal', { at: toScenePosition(150, 782), scale: 0.46 }),
      sprite('umbrella', uiPath('umbrella'), {
        at: toScenePosition(232, 752),
        angle: -30,
        anchor: [0.44, 0.08],
        scale: 0.86,
      }),
      sprite('grip', uiPath('grip'), { at: toScenePosition(236, 740) }),
      sprite('dam', uiPath('dam'), { anchor: [0.5, 0] }),
    ]),
    floodComponent,
  );
};

import {
  bindComponent,
  component,
  hidden,
  iconButton,
  label,
  type NodeSpec,
  node,
  renderedBy,
  sprite,
  withComponents,
} from '#component/kit';
import { MODEL_QUALITY } from '#extension/component/modelEnums';

const ui = (name: string): string => `champion/ui/${name}`;
const main = (name: string): string => ui(`mainView/${name}`);

/** Size of a row in pixels. The board of a floor lies at the lower edge of its row. */
export const FLOOR: [width: number, height: number] = [720, 234];

/** Height of the upper edge of a board, relative to the middle of its row. */
const BOARD = -55;

const posts = (): NodeSpec[] => [-226, 226].map((x) => sprite('post', ui('post'), { at: [x, 31] }));

const words = (name: string, at: [x: number, y: number], size: [number, number], letters: number, isLeft = false) =>
  label(name, '', { at, size, ...(isLeft && { align: 'left' }), style: { size: letters } });

/** The cat looks to the left, where the leader arrives. */
const cat = withComponents(
  node('modelNode', { at: [100, BOARD - 3], scale: [-0.34, 0.34] }),
  component('RoleSpine', { qualityLevel: MODEL_QUALITY.LOW }),
  component('HeroDynamicModel', { isStatic: true }),
);

const storey = node('floorGroup', {}, [
  ...posts(),
  sprite('den', '', { at: [104, 35] }),
  cat,
  sprite('sleeper', '', { at: [112, 12] }),
  sprite('fringe', '', { at: [0, 110] }),
  sprite('toy', '', { at: [-112, BOARD + 28] }),
  sprite('dangler', '', { at: [-168, 106], anchor: [0.5, 1] }),
  sprite('board', '', { at: [0, BOARD - 29] }),
  sprite('floorIcon', '', { at: [-44, BOARD - 29] }),
  words('titleName', [-202, BOARD - 28], [122, 40], 28, true),
  words('fightNum', [23, BOARD - 28], [174, 32], 22),
  iconButton('previewBtn', main('preview'), { at: [188, BOARD - 29] }),
]);

const chest = bindComponent(
  node('rewardBox', { at: [0, BOARD + 27], size: [120, 100], components: [component('GameButton')] }, [
    sprite('boxEffect2', main('glow'), { scale: 0.5 }),
    sprite('boxEffect1', 'joy/rays', { scale: 0.36, color: 0xfff6b0 }),
    sprite('rewardBoxImg', main('pata_icon_baoxiangguan'), { scale: 0.8 }),
  ]),
  'TowerChest',
  { rewardBoxImg: 'GameSprite', boxEffect1: 'Node', boxEffect2: 'Node' },
);

const roof = node('topFloorImg', {}, [
  sprite('roof_board', main('roof_board'), { at: [0, BOARD - 29] }),
  sprite('cat_head', main('roof'), { at: [0, BOARD + 104] }),
  chest,
]);

const foot = node('bottomFloorImg', {}, [
  ...posts(),
  sprite('fringe', '', { at: [0, 110] }),
  sprite('foot', main('foot'), { at: [0, BOARD - 56] }),
  sprite('yarn', ui('yarn'), { at: [150, BOARD + 30] }),
  sprite('name_ground', main('label'), { at: [0, BOARD - 44] }),
  words('towerName', [0, BOARD - 42], [200, 40], 30),
]);

const floor = (name: string): NodeSpec =>
  renderedBy(node(name, { size: FLOOR }, [storey, roof, foot]), 'ChampionFloorItemComp', { previewBtn: 'showInfo' });

/** A row of the tower, and to its right the same row of the next tower. */
export const doubleFloor = (name: string): NodeSpec =>
  bindComponent(
    node(name, { size: FLOOR }, [floor('floor1'), hidden(floor('floor2'))]),
    'ChampionDoubleFloorItemComp',
    {
      floor1: 'ChampionFloorItemComp',
      floor2: 'ChampionFloorItemComp',
    },
  );

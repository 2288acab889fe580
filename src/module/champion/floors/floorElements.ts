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

const uiPath = (name: string): string => `champion/ui/${name}`;
const mainViewPath = (name: string): string => uiPath(`mainView/${name}`);

/** Size of a row in pixels. The board of a floor lies at the lower edge of its row. */
export const FLOOR_SIZE: [width: number, height: number] = [720, 234];

/** Height of the upper edge of a board, relative to the middle of its row. */
const BOARD_Y = -55;

const postSprites = (): NodeSpec[] => [-226, 226].map((x) => sprite('post', uiPath('post'), { at: [x, 31] }));

const textLabel = (
  name: string,
  at: [x: number, y: number],
  size: [number, number],
  fontSize: number,
  isLeft = false,
) => label(name, '', { at, size, ...(isLeft && { align: 'left' }), style: { size: fontSize } });

/** The cat looks to the left, where the leader arrives. */
const catModel = withComponents(
  node('modelNode', { at: [100, BOARD_Y - 3], scale: [-0.34, 0.34] }),
  component('RoleSpine', { qualityLevel: MODEL_QUALITY.LOW }),
  component('HeroDynamicModel', { isStatic: true }),
);

const floorContent = node('floorGroup', {}, [
  ...postSprites(),
  sprite('den', '', { at: [104, 35] }),
  catModel,
  sprite('sleeper', '', { at: [112, 12] }),
  sprite('fringe', '', { at: [0, 110] }),
  sprite('toy', '', { at: [-112, BOARD_Y + 28] }),
  sprite('dangler', '', { at: [-168, 106], anchor: [0.5, 1] }),
  sprite('board', '', { at: [0, BOARD_Y - 29] }),
  sprite('floorIcon', '', { at: [-44, BOARD_Y - 29] }),
  textLabel('titleName', [-202, BOARD_Y - 28], [122, 40], 28, true),
  textLabel('fightNum', [23, BOARD_Y - 28], [174, 32], 22),
  iconButton('previewBtn', mainViewPath('preview'), { at: [188, BOARD_Y - 29] }),
]);

const towerChest = bindComponent(
  node('rewardBox', { at: [0, BOARD_Y + 27], size: [120, 100], components: [component('GameButton')] }, [
    sprite('boxEffect2', mainViewPath('glow'), { scale: 0.5 }),
    sprite('boxEffect1', 'joy/rays', { scale: 0.36, color: 0xfff6b0 }),
    sprite('rewardBoxImg', mainViewPath('pata_icon_baoxiangguan'), { scale: 0.8 }),
  ]),
  'TowerChest',
  { rewardBoxImg: 'GameSprite', boxEffect1: 'Node', boxEffect2: 'Node' },
);

const roofContent = node('topFloorImg', {}, [
  sprite('roof_board', mainViewPath('roof_board'), { at: [0, BOARD_Y - 29] }),
  sprite('cat_head', mainViewPath('roof'), { at: [0, BOARD_Y + 104] }),
  towerChest,
]);

const footContent = node('bottomFloorImg', {}, [
  ...postSprites(),
  sprite('fringe', '', { at: [0, 110] }),
  sprite('foot', mainViewPath('foot'), { at: [0, BOARD_Y - 56] }),
  sprite('yarn', uiPath('yarn'), { at: [150, BOARD_Y + 30] }),
  sprite('name_ground', mainViewPath('label'), { at: [0, BOARD_Y - 44] }),
  textLabel('towerName', [0, BOARD_Y - 42], [200, 40], 30),
]);

const floorNode = (name: string): NodeSpec =>
  renderedBy(node(name, { size: FLOOR_SIZE }, [floorContent, roofContent, footContent]), 'ChampionFloorItemComp', {
    previewBtn: 'showInfo',
  });

/** A row of the tower, and to its right the same row of the next tower. */
export const doubleFloor = (name: string): NodeSpec =>
  bindComponent(
    node(name, { size: FLOOR_SIZE }, [floorNode('floor1'), hidden(floorNode('floor2'))]),
    'ChampionDoubleFloorItemComp',
    {
      floor1: 'ChampionFloorItemComp',
      floor2: 'ChampionFloorItemComp',
    },
  );

import { FILL_TO_TOP, type NodeSpec, node, pinned, scaledWithHeight, sprite } from '#component/kit';
import type { BattleBackgroundName } from '#config/tables/stage';
import { getLayerPicture } from '../../common/field/backgroundLayers';
import { formationBoard, rowSign } from './boardElements';

/** The landscape of a background, seen from a shorter distance than in a fight. */
const landscape = (placeName: BattleBackgroundName): NodeSpec =>
  node('land', { size: [720, 600] }, [
    pinned(sprite('sky', getLayerPicture('sky', placeName)!, { size: [720, 600] }), FILL_TO_TOP),
    sprite('far', getLayerPicture('far', placeName)!, { at: [0, 170], size: [1000, 220] }),
    sprite('hills', getLayerPicture('hills', placeName)!, { at: [0, 80], size: [1000, 180] }),
    sprite('ground', getLayerPicture('ground', placeName)!, { at: [0, -322], size: [1000, 900] }),
    sprite('field', getLayerPicture('field', placeName)!, { at: [0, -110] }),
  ]);
/**
 * Coordinates of the positions, as in a fight: two heroes in front at the right, three behind them. The heroes are far
 * enough apart that no weapon covers a name.
 */
const HERO_COORDINATES = [
  [270, 48],
  [136, -142],
  [40, 88],
  [-116, -48],
  [-270, -144],
] as const;

const formationNode = formationBoard('formation', { size: [720, 600], coordinates: HERO_COORDINATES }, [
  rowSign('back', '后 排', [-124, -184]),
  rowSign('front', '前 排', [262, -184]),
]);

/** On tall screens, enlarges the heroes on the board and moves them further apart. */
const scaleWithScreen = (tree: NodeSpec): NodeSpec => {
  const { at, size = [0, 0], anchor = [0.5, 0.5] } = tree;
  if (!at) return tree;
  const centreY = at[1] + size[1] * (0.5 - anchor[1]);
  return scaledWithHeight(pinned(tree, { verticalCenter: `${centreY / 6}%` }), 600, 1.14);
};

const UPPER_HALF_MARGINS = { top: 0, bottom: '53.1%' } as const;

/**
 * Scene with the formation board on a landscape, in the upper half of the screen. `placeName` selects the landscape.
 */
export const formationScene = (placeName: BattleBackgroundName): NodeSpec[] => [
  pinned(node('distance', { size: [720, 600] }, [scaledWithHeight(landscape(placeName), 600)]), UPPER_HALF_MARGINS),
  pinned({ ...formationNode, children: formationNode.children!.map(scaleWithScreen) }, UPPER_HALF_MARGINS),
];

/*
 * Describes the main screen of the canyon as a tree of nodes: a flood scene above, and an area
 * with ranks and buttons below. Both parts meet at the top of the dam, and their heights derive
 * from `SCENE_HEIGHT`, so that a change there moves the boundary for both. Many labels and one
 * picture start empty and need their content at runtime, found by node name; renaming a node
 * therefore affects the code that looks it up.
 */
import {
  button,
  column,
  commonButton,
  component,
  componentRef,
  costButton,
  FILL_TO_BOTTOM,
  frame,
  iconButton,
  label,
  layout,
  type NodeSpec,
  node,
  patternedWall,
  pinned,
  playerHead,
  renderedBy,
  row,
  scaledWithHeight,
  screen,
  scrollerList,
  sprite,
  TEXT_COLORS,
  title,
  withComponents,
} from '#component/kit';
import { floodScene, SCENE_HEIGHT } from './floodElements';

const uiPath = (name: string): string => `canyon/ui/${name}`;

/** Height of the area below the top of the dam. */
const LOWER_HEIGHT = 1280 - SCENE_HEIGHT;

/**
 * The bubble is placed relative to the middle of the lower edge of `bay`. As a child of `bay` it
 * is scaled together with the flood, so it keeps its place beside the drawn characters.
 */
const speechBubble = frame('zhujue_tip_node', 'bubble/speech', { at: [152, 138], size: [318, 96] }, [
  label('zhujue_tip', '前面关卡凶险，请充分\n准备再进行冒险哦！', { at: [0, 5], style: { size: 25, lineHeight: 34 } }),
]);

/** The scene is scaled up on tall screens, so that the water stands higher. */
const scene = pinned(
  node('scene', { size: [720, SCENE_HEIGHT] }, [
    pinned(
      scaledWithHeight(
        node('bay', { size: [720, 0], anchor: [0.5, 0] }, [floodScene(), speechBubble]),
        SCENE_HEIGHT,
        1.15,
      ),
      {
        bottom: 0,
      },
    ),
  ]),
  { top: 0, bottom: LOWER_HEIGHT },
);

/**
 * `rank_img` and `rankTxt` share one position, so a rank can appear either as a picture or as a
 * number. The `value` row is anchored at its right end, so longer values grow to the left and stay
 * on the card. Three rows of 82 pixels with two gaps of 5 take 256 pixels, which fits the 262 of
 * `rank_list`.
 */
const rankRow = renderedBy(
  node('place', { size: [630, 82] }, [
    sprite('pointer', uiPath('pointer'), { at: [-300, 0] }),
    frame('card', 'panel/card', { at: [18, 0], size: [592, 76] }),
    sprite('rank_img', '', { at: [-236, 2], scale: 0.7 }),
    label('rankTxt', '', { at: [-236, 2], size: [66, 40], style: { size: 32, color: TEXT_COLORS.soft } }),
    playerHead('playerHead', { at: [-166, 2], scale: 0.68, props: { clickHead: false } }),
    label('playerName', '', { at: [-114, 2], align: 'left', size: [230, 40], style: { size: 27 } }),
    row('value', { at: [296, 2], gap: 4, size: [0, 50], anchor: [1, 0.5] }, [
      label('valueTxt', '', { style: { size: 36, color: TEXT_COLORS.stress } }),
      label('keyTxt', '', { at: [0, -4], style: { size: 23, color: TEXT_COLORS.soft } }),
    ]),
  ]),
  'RnakSubViewItem',
);

const ownRank = row('own', { at: [0, 182], gap: 40 }, [
  label('rank_lb', '', { style: { size: 27, color: TEXT_COLORS.light } }),
  label('stage_lb', '', { style: { size: 27, color: TEXT_COLORS.number } }),
]);

/** The best three players, shown as marks on a water gauge. */
const topPlayers = node('best', { at: [0, 35] }, [
  sprite('gauge', uiPath('gauge'), { at: [-309, 0] }),
  scrollerList('rank_list', { at: [29, 0], size: [642, 262], item: rankRow, gap: 5 }),
]);

/**
 * Anchored at its left end, 14 pixels from the edge of the 720 pixel wide screen (-360 + 14 =
 * -346), so a longer count extends it to the right.
 */
const entryCounter = row(
  'entries',
  { at: [-346, -164], anchor: [0, 0.5], background: 'pill/dark', padding: [14, 4], gap: 4 },
  [
    sprite('buyIcon', 'attr/attack', { size: [34, 34] }),
    label('buyTimes', '', { style: { size: 22, color: TEXT_COLORS.light } }),
    iconButton('btn_add', 'btn/plus', { scale: 0.5 }),
  ],
);

/**
 * `challenge_btn` and `challenge_btn_1` lie in the same place as alternatives, without and with a
 * cost; this layout doesn't choose between them. The wall comes first because later children are
 * drawn above earlier ones.
 */
const lowerArea = pinned(
  node('below', { size: [720, LOWER_HEIGHT] }, [
    ...patternedWall('leather', FILL_TO_BOTTOM),
    ownRank,
    topPlayers,
    entryCounter,
    commonButton('challenge_btn', '进入闯关', { at: [16, -158], size: [310, 104] }),
    costButton('challenge_btn_1', '再次闯关', { at: [16, -158], size: [310, 108] }),
    button('rank_btn', '排行', { at: [272, -164], size: [150, 74], skin: 'blue' }),
  ]),
  { bottom: 0 },
);

/**
 * `TimerComponent` writes to the label through a reference by name, so `countdown_lb` must be
 * spelled the same in both places.
 */
const countdown = withComponents(
  row('time', { size: [0, 44], gap: 2, background: 'pill/dark', padding: [16, 0] }, [
    label('countdown_tip_lb', '距离结束还剩：', { style: { size: 22, color: TEXT_COLORS.number } }),
    label('countdown_lb', '', { style: { size: 22, color: TEXT_COLORS.number } }),
  ]),
  component('TimerComponent', { timeLabel: componentRef('Label', 'countdown_lb') }),
);

const pinnedTopRight = (tree: NodeSpec, right: number): NodeSpec => pinned(tree, { top: 9, right });

/**
 * The sky reaches 12 pixels below the top of the dam (452 - 12 = 440 from the bottom), which
 * leaves no gap at the seam; `lowerArea` comes later and covers the overlap.
 */
export default layout(
  'canyon/prefabs/view/canyon_main_view',
  screen([
    pinned(sprite('sky', uiPath('sky')), { bottom: LOWER_HEIGHT - 12 }),
    scene,
    lowerArea,
    pinned(node('title_corner', { size: [10, 10] }, [title('峡谷守卫战', [0, 0])]), { top: 100, left: 200 }),
    pinnedTopRight(iconButton('help_btn', 'btn/help', { scale: 0.9 }), 88),
    pinnedTopRight(iconButton('back_btn', 'btn/close'), 14),
    pinned(column('times', { align: 'end', size: [290, 44] }, [countdown]), { top: 94, right: 14 }),
  ]),
);

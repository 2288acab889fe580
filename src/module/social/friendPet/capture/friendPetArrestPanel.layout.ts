/*
 * Lays out the full-screen panel for catching pets: a garden with moving figures fills the upper
 * part, and a list of players with a bar below it takes a fixed height at the bottom. The garden
 * gets whatever height the screen leaves over, so tall screens enlarge the scene and not the list.
 * Rows come from petRow and are tied to their renderer by name.
 */
import {
  button,
  characterModel,
  component,
  cornerTitle,
  FILL_SCREEN,
  iconButton,
  label,
  layout,
  type NodeSpec,
  node,
  pinned,
  renderedBy,
  row,
  scaledWithHeight,
  screen,
  scrollerList,
  sprite,
  TEXT_COLORS,
  withComponents,
} from '#component/kit';
import { ROLE_JOB } from '#extension/component/modelEnums';
import { powerDisplay, uiPath } from '../petElements';
import { petRow } from './petRowElements';

/**
 * Serves as the height of the lower part and as the bottom inset of the scene, so the two meet
 * without a gap. On a screen 1280 high, 1280 - 700 leaves 580, which is MIN_SCENE_HEIGHT.
 */
const LOWER_HEIGHT = 700;
/** Height of the garden on the shortest screens. Its nodes are positioned relative to the middle of its lower edge. */
const MIN_SCENE_HEIGHT = 580;

/**
 * Adds a SwayAnimation to any node. Different seconds and timeOffset values keep neighbours such
 * as the two noses from moving in step.
 */
const swaying = (
  nodeSpec: NodeSpec,
  swayOptions: { x?: number; y?: number; angle?: number; seconds: number; timeOffset?: number },
): NodeSpec => withComponents(nodeSpec, component('SwayAnimation', swayOptions));

/**
 * The leaves are children of the swaying node, so they move together with the figure they cover.
 */
const hiddenMarshal = swaying(
  node('ambush', { at: [252, 6] }, [
    characterModel('ambusher', 'summoner_marshal', { scale: 0.51, action: ROLE_JOB.WORK }),
    sprite('leaf_left', uiPath('leaf'), { at: [-34, 262], angle: 24 }),
    sprite('leaf_right', uiPath('leaf'), { at: [42, 262], angle: -30 }),
  ]),
  { y: 14, seconds: 5 },
);

/**
 * The crate is a child of trap and shifted by (-99, 143), which puts it at (19, 193) in the
 * garden. The tilt turns it around the origin of trap at (118, 50), not around its own middle.
 */
const garden = node('garden', {}, [
  sprite('garden_picture', uiPath('garden'), { anchor: [0.5, 0] }),
  swaying(sprite('nose0', uiPath('nose0'), { at: [-276, 160] }), { y: 8, seconds: 3.4 }),
  swaying(sprite('nose1', uiPath('nose1'), { at: [-182, 182] }), { y: 6, seconds: 2.6, timeOffset: 1 }),
  sprite('bush_left', uiPath('bush_left'), { at: [-262, 84] }),
  hiddenMarshal,
  sprite('string', uiPath('string'), { at: [20, 60] }),
  sprite('bait', uiPath('bait'), { at: [-30, 88] }),
  swaying(node('trap', { at: [118, 50] }, [sprite('crate', uiPath('crate'), { at: [-99, 143] })]), {
    angle: 0.8,
    seconds: 3,
  }),
  sprite('prop', uiPath('prop'), { at: [-154, 104], angle: -82 }),
  sprite('bush_right', uiPath('bush_right'), { at: [272, 14] }),
  sprite('mitten', uiPath('mitten'), { at: [186, 74] }),
]);

/**
 * The last argument maps node names to methods of the row's renderer, so renaming either side
 * breaks the tap. As below isn't given, petRow puts its three default info labels there.
 */
const playerRow = renderedBy(
  petRow({
    action: ['arrestBtn', '抓捕', 'green'],
    beside: [
      sprite('playerIdentityImg', ''),
      label('playerIdentityTips', '', {
        size: [128, 30],
        style: { size: 21, color: TEXT_COLORS.stress, horizontalAlign: 'left' },
      }),
    ],
  }),
  'FriendPetArrestPanelItem',
  { playerHeadNode: 'showCard', arrestBtn: 'arrest' },
);

/**
 * The left anchor lets the row grow to the right from x = -316, so the number follows its caption
 * whatever its width.
 */
const bottomBar = node('bar', { size: [720, 92] }, [
  row('times', { at: [-316, 0], anchor: [0, 0.5], gap: 4 }, [
    label('arrestTips', '剩余抓捕：', { style: { size: 26, color: TEXT_COLORS.lightSoft } }),
    label('arrestTime', '', { style: { size: 32, color: TEXT_COLORS.number } }),
  ]),
  button('refreshBtn', '刷新', { at: [206, 0], size: [250, 76], skin: 'blue' }),
]);

export default layout(
  'friendPet/prefabs/friendPetArrestPanel',
  screen([
    pinned(sprite('ground', 'wall/leather', { size: [720, 1280] }), FILL_SCREEN),
    pinned(
      node('scene_room', { size: [720, MIN_SCENE_HEIGHT], anchor: [0.5, 0] }, [
        scaledWithHeight(garden, MIN_SCENE_HEIGHT, 1.15),
      ]),
      {
        top: 0,
        bottom: LOWER_HEIGHT,
      },
    ),
    pinned(
      node('lower', { size: [720, LOWER_HEIGHT] }, [
        scrollerList('list', {
          at: [0, 44],
          size: [700, 612],
          padding: [0, 16],
          item: playerRow,
          empty: '什么都没有哦',
        }),
        pinned(bottomBar, { bottom: 4 }),
      ]),
      { bottom: 0 },
    ),
    cornerTitle('抓捕萌宠'),
    pinned(powerDisplay(), { top: 18, left: 372 }),
    pinned(iconButton('closeBtn', 'btn/close'), { top: 10, right: 16 }),
  ]),
);

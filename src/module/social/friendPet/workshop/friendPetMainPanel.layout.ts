/*
 * Builds the node tree of the main pet screen from nested calls of the layout kit. Constants hold
 * the larger parts, and the exported layout at the end stacks them over the background, later
 * entries in front of earlier ones. `bindComponent` attaches a component to a part and maps node
 * names to the component's fields, so a node and its field must be renamed together. Texts and
 * pictures that are empty here get their content at runtime.
 */
import {
  bindComponent,
  button,
  captionedIconButton,
  column,
  component,
  cornerTitle,
  costButton,
  FILL_PARENT,
  FILL_SCREEN,
  frame,
  greyable,
  hidden,
  iconButton,
  label,
  layout,
  list,
  mixedList,
  type NodeSpec,
  node,
  pinned,
  playerHead,
  redDot,
  richText,
  row,
  screen,
  sprite,
  TEXT_COLORS,
  withComponents,
} from '#component/kit';
import { powerDisplay, uiPath } from '../petElements';
import { kennel } from './kennel';
import { MIN_SCENE_HEIGHT, workshopScene } from './workshopElements';

/** Height of the area below the counter. */
const LOWER_HEIGHT = 536;

/**
 * Creates a left-aligned label. With a `width`, the box is 1.4 times the font size high, so size
 * 25 and width 190 give 190 x 35. With the default width 0, the spread adds nothing and the label
 * has no fixed size.
 */
const textLabel = (
  name: string,
  content: string,
  at: [number, number],
  size: number,
  color: number,
  width = 0,
): NodeSpec =>
  label(name, content, { at, align: 'left', ...(width && { size: [width, size * 1.4] }), style: { size, color } });

/** The player's own master. */
const masterInfo = frame('masterInfoGroup', 'pill/cocoa', { size: [696, 92] }, [
  node('gp_master', {}, [
    playerHead('masterHead', { at: [-296, 2], scale: 0.74 }),
    sprite('masterIdentity', uiPath('auto/mengchong_img_bqzr'), { at: [-216, 19] }),
    textLabel('masterName', '', [-176, 19], 25, TEXT_COLORS.light, 190),
    textLabel('masterFight', '', [-246, -18], 22, TEXT_COLORS.lightSoft, 200),
    textLabel('upRewardTips', '已上缴:', [26, 20], 22, TEXT_COLORS.lightSoft),
    sprite('upRewardImg', '', { at: [44, -15], size: [36, 36] }),
    textLabel('upRewardNum', '', [68, -14], 25, TEXT_COLORS.number, 110),
    button('rebelBtn', '反叛', { at: [266, 3], size: [124, 60], skin: 'red' }),
    redDot('rebelRed', { at: [322, 26] }),
  ]),
  label('noMasterTips', '暂无主人，无需上交任何资源产出', {
    at: [0, 2],
    style: { size: 25, color: TEXT_COLORS.lightSoft },
  }),
]);

/**
 * The frame holds two alternative contents in the same place: the details in `gp_master`, and a
 * line for players without a master. Neither is wrapped in `hidden`, so both are visible until one
 * of them is switched off.
 */
const masterBar = bindComponent(masterInfo, 'MasterBar', {
  gp_master: 'Node',
  noMasterTips: 'Node',
  masterHead: 'PlayerHeadDataComponent',
  masterName: 'Label',
  masterFight: 'Label',
  upRewardNum: 'Label',
  rebelRed: 'Node',
});

/**
 * Row template for `workRecordList`. Its 376 pixels fit into the list's width of 384.
 */
const recordRow = bindComponent(
  column('record', { size: [376, 40] }, [richText('recordTxt', 376, { style: { fontSize: 22, lineHeight: 30 } })]),
  'FriendPetMainPanelRecordItem',
  { recordTxt: 'RichText' },
);

/**
 * Positions in the lower area count from its bottom edge. The card's centre is at 536 - 110 = 426,
 * so with a height of 184 it reaches from 334 to 518. The three rows are anchored at their left
 * end, so that they grow to the right and a long name pushes the text after it along.
 */
const workCard = frame('topWorkInfoGroup', 'panel/sheet', { at: [0, LOWER_HEIGHT - 110], size: [680, 184] }, [
  row('name_line', { at: [-312, 54], anchor: [0, 0.5], gap: 14 }, [
    label('curPetName', '', { style: { size: 31 } }),
    label('curPetFight', '', { style: { size: 23, color: TEXT_COLORS.soft } }),
  ]),
  row('time_line', { at: [-312, 12], anchor: [0, 0.5], gap: 4 }, [
    label('workTimeTips', '打工时长：', { style: { size: 25, color: TEXT_COLORS.stress } }),
    label('workTimeTxt', '', { style: { size: 25, color: TEXT_COLORS.stress } }),
  ]),
  row('gain_line', { at: [-312, -46], anchor: [0, 0.5], gap: 6 }, [
    label('workRewardTipsTxt', '我的收益', { style: { size: 25, color: TEXT_COLORS.soft } }),
    sprite('rewardIcon', '', { size: [50, 50] }),
    label('rewardNum', '', { style: { size: 36 } }),
  ]),
  button('getRewardBtn', '点击收获', { at: [188, -2], size: [276, 112] }),
  redDot('rewardRed', { at: [314, 42] }),
]);

/**
 * `WorkingPetInfo` supplies the records newest first, so the list must not stay at its end, where
 * the oldest are. It also reads the `GrayEffect` of `interactBtn` without a null check, so that
 * button has to remain `greyable`.
 */
const workRecords = node('bottomWorkInfoGroup', { at: [0, LOWER_HEIGHT - 270] }, [
  frame('records_ground', 'pill/dark', { at: [-138, 0], size: [404, 116] }),
  mixedList('workRecordList', {
    at: [-138, 0],
    size: [384, 100],
    gap: 4,
    padding: [0, 4],
    kinds: [recordRow],
    props: { staysAtEnd: false },
  }),
  greyable(button('interactBtn', '互动', { at: [140, 0], size: [126, 96], skin: 'green' })),
  label('interactCountDownTxt', '', { at: [140, -62], style: { size: 21, color: TEXT_COLORS.number, outline: 3.4 } }),
  redDot('interactRed', { at: [192, 40] }),
  button('releaseBtn', '释放', { at: [276, 0], size: [124, 96], skin: 'brown' }),
]);

/**
 * Takes the place of `workCard` and `workRecords` when the slot is free. It covers 206 to 506 of
 * the lower area and would overlap both, so it starts hidden.
 */
const freeSlotHint = hidden(
  node('gp_vacancy', { at: [0, LOWER_HEIGHT - 180] }, [
    frame('vacancy_card', 'panel/sheet', { size: [680, 300] }, [
      label('vacancyTips', '这里还缺一位小工。\n用免费蛋糕请一位元帅来帮忙吧！', {
        at: [0, 76],
        size: [600, 90],
        style: { size: 28, lineHeight: 42 },
      }),
      costButton('arrestBtn', '抓捕', { at: [0, -46], size: [340, 116] }),
      label('arrestTips', '消耗体力', { at: [0, -122], style: { size: 22, color: TEXT_COLORS.soft } }),
    ]),
  ]),
);

/**
 * The grass comes after the list and so covers the feet of the kennels. The yard is 170 pixels
 * high and lies over the lower area, whose record frame ends above it, at 536 - 270 - 58 = 208.
 */
const kennelYard = node('yard', { at: [0, 0], size: [720, 170], anchor: [0.5, 0] }, [
  list('petList', { at: [0, 100], gap: 0, item: kennel() }),
  sprite('grass', uiPath('grass'), { at: [0, 6] }),
]);

type Edges = { top: number; left?: number; right?: number };
/**
 * `picture` is the part of the file name after `btn_`. `extraNodes` become part of the button,
 * such as the red dot of the harvest button.
 */
const toolButton = (name: string, picture: string, caption: string, edges: Edges, extraNodes?: NodeSpec[]): NodeSpec =>
  pinned(captionedIconButton(name, uiPath(`btn_${picture}`), caption, {}, extraNodes), edges);

/** Button that opens the pet list. A swaying sheet of paper hangs above its caption. */
const petListButton = node('petsBtn', { size: [120, 150], components: [component('GameButton')] }, [
  withComponents(
    sprite('promise', uiPath('promise'), { at: [0, 14], angle: 5 }),
    component('SwayAnimation', { angle: 2, seconds: 3.6 }),
  ),
  label('caption', '名册', { at: [0, -56], style: { size: 22, color: 0xfff8e2, outline: 3.8 } }),
]);

/** Everything that belongs to the chosen pet. */
const petDesk = bindComponent(
  pinned(
    node('desk', { size: [720, 1280] }, [
      pinned(node('scene_room', { size: [720, MIN_SCENE_HEIGHT], anchor: [0.5, 0] }, workshopScene()), {
        top: 0,
        bottom: LOWER_HEIGHT,
      }),
      pinned(node('lower', { size: [720, LOWER_HEIGHT], anchor: [0.5, 0] }, [workCard, workRecords, freeSlotHint]), {
        bottom: 0,
      }),
    ]),
    FILL_PARENT,
  ),
  'WorkingPetInfo',
  {
    workshop: 'Workshop',
    curPetName: 'Label',
    curPetFight: 'Label',
    workTimeTxt: 'Label',
    rewardNum: 'Label',
    workRecordList: 'MixedListComponent',
    interactCountDownTxt: 'Label',
    getRewardBtn: 'GameButton',
    interactBtn: 'GameButton',
    releaseBtn: 'GameButton',
    rewardRed: 'Node',
    interactRed: 'Node',
  },
);

/**
 * The desk's scene fills the space above the lower area: on a screen 1280 high, 1280 - 536 = 744,
 * which equals `MIN_SCENE_HEIGHT`. Changing `LOWER_HEIGHT` therefore affects that constant too.
 * The tool buttons on the right are 98 pixels apart, at 264, 362 and 460.
 */
export default layout(
  'friendPet/prefabs/friendPetMainPanel',
  screen([
    pinned(sprite('front', 'wall/leather', { size: [720, 1280] }), FILL_SCREEN),
    petDesk,
    pinned(kennelYard, { bottom: 0 }),
    pinned(masterBar, { top: 162 }),
    toolButton('helpBtn', 'help', '说明', { top: 264, left: 12 }),
    pinned(petListButton, { top: 372, left: 6 }),
    toolButton('recordBtn', 'record', '记录', { top: 264, right: 12 }),
    toolButton('revengeBtn', 'revenge', '复仇', { top: 362, right: 12 }),
    toolButton('oneKeyRewardBtn', 'harvest', '收获', { top: 460, right: 12 }, [
      redDot('oneKeyRewardRed', { at: [30, 34] }),
    ]),
    cornerTitle('我的萌宠'),
    pinned(powerDisplay(), { top: 18, left: 362 }),
    pinned(iconButton('closeBtn', 'btn/close'), { top: 10, right: 16 }),
  ]),
);

/*
 * Describes the page of the honor pass: a stage with the hero and the chest at the top, then the
 * progress card, the column headers with the tabs, the list and the buttons at the foot. The node
 * names are the link to the code: ActView303 looks up those of the page, and ActView303Component
 * supplies the properties of those in a level row. Both lists occupy the same area, and the open
 * tab decides which is visible.
 */
import {
  button,
  buttonRow,
  commonButton,
  component,
  effect,
  frame,
  heroModel,
  hidden,
  itemCell,
  label,
  layout,
  type NodeSpec,
  node,
  pinned,
  plainBackground,
  progressBar,
  redDot,
  renderedBy,
  row,
  screen,
  scrollerList,
  sprite,
  TEXT_COLORS,
  tab,
  tabBar,
  withComponents,
} from '#component/kit';
import { taskListRow } from '../../task/pages/taskPageElements';
import { columnHeader, cornerElements, rewardList } from './passElements';

const ui = (name: string) => `activity/ui/303/${name}`;

/**
 * The row height is also the distance that the carpet's roller travels when a level becomes the
 * next one.
 */
const [WIDTH, LEVEL_HEIGHT, CELL_SIZE] = [720, 136, 92];
/**
 * Shared by the reward cell, its glow and its tick, so that they move together. The x position
 * matches the header of the free column at -224.
 */
const FREE_REWARD_POSITION: [number, number] = [-224, 3];

/**
 * Nodes such as `rope` and `img_receive` are named after the methods of ActView303Component that
 * control them, so both must be renamed together. A tap on `btn_get` calls `take`. The roller is a
 * plain node around its picture, because the unrolling moves the outer node while the swaying
 * animates the inner one.
 */
const levelRow = renderedBy(
  node('level', { size: [WIDTH, LEVEL_HEIGHT] }, [
    // This hidden node refers to the picture of a reached level, so that the picture is loaded in time.
    hidden(sprite('reached', ui('plain1'))),
    sprite('img_bg', ui('plain2')),
    sprite('rich', ui('rich')),
    node('roller', {}, [
      withComponents(
        sprite('pup', ui('roller'), { at: [0, -8] }),
        component('SwayAnimation', { y: 1.5, breath: 0.02, seconds: 1.6 }),
      ),
    ]),
    label('lb_id', '', { at: [0, 22], style: { size: 31, color: 0xffffff, outline: 4.4, outlineColor: 0x8a3d0c } }),
    node(
      'setBlack',
      {
        at: FREE_REWARD_POSITION,
        size: [CELL_SIZE, CELL_SIZE],
        components: [component('GrayEffect', { enabled: false })],
      },
      [itemCell('baseitem', { width: CELL_SIZE, props: { touchEnable: true } })],
    ),
    hidden(
      effect(
        'sp_get',
        'ui_wupinkuang',
        { at: FREE_REWARD_POSITION, scale: CELL_SIZE / 112 },
        { defaultAnimation: 'ui_wupinkuang' },
      ),
    ),
    hidden(
      sprite('img_receive', 'resources/ui/common/btn/common_btn_gou', {
        at: [FREE_REWARD_POSITION[0] + 28, 31],
        scale: 0.8,
      }),
    ),
    rewardList('gp_rewards', 224),
    sprite('rope', ui('rope')),
    commonButton('btn_get', '领取', { at: [0, -34], size: [128, 58] }),
  ]),
  'ActView303Component',
  { btn_get: 'take' },
);

/** The hero at the end of the carpet, in front of the cameras. */
const heroStage = node('stage', { size: [WIDTH, 300] }, [
  effect('flashlights', 'common_xuanshangmilingtz', {}, { defaultAnimation: 'common_xuanshangmilingtz' }),
  heroModel('heroDynamicModel', { at: [0, -138], scale: 0.56 }),
  frame('award', 'panel/card', { at: [-222, 48], size: [236, 70] }, [
    label('lb_title', '', { at: [0, 16], style: { size: 22, color: TEXT_COLORS.stress } }),
    label('lb_name', '', { at: [0, -12], size: [216, 36], style: { size: 28 } }),
  ]),
]);

/**
 * The whole square of 210 by 210 reacts to taps, not just the picture. The glow comes before the
 * chest so that it lies behind it. The text `/3` is replaced when ActView303 shows the state of
 * the chest.
 */
const superBox = node('gp_superBox', { at: [238, -40], size: [210, 210], components: [component('GameButton')] }, [
  hidden(
    effect(
      'chest_ready',
      'common_xuanshangmilinggjbx',
      { at: [0, -36] },
      { defaultAnimation: 'common_xuanshangmilinggjbx' },
    ),
  ),
  sprite('chest', ui('chest'), { at: [0, -36] }),
  redDot('chest_dot', { at: [78, 28] }),
  row('chest_count', { at: [0, 74], background: 'pill/cocoa', size: [0, 42], padding: [16, 0], gap: 2 }, [
    label('lb_super', '超级宝箱 ', { style: { size: 24, color: TEXT_COLORS.lightSoft } }),
    label('lb_cur', '', { style: { size: 26, color: TEXT_COLORS.number } }),
    label('lb_max', '/3', { style: { size: 24, color: TEXT_COLORS.light } }),
  ]),
  row('chest_points', { at: [0, -98], background: 'pill/dark', size: [0, 34], padding: [14, 0] }, [
    label('lb_tip_cur', '', { style: { size: 22, color: 0xc9f78a } }),
    label('lb_tip_max', '', { style: { size: 22, color: TEXT_COLORS.light } }),
  ]),
]);

/**
 * The points and their maximum are separate labels in a row, because at the last level the first
 * shows a text and the second is empty.
 */
const progressCard = frame('progress', 'panel/card', { size: [692, 92] }, [
  label('lb_level', '', { at: [-322, 0], align: 'left', size: [120, 44], style: { size: 34 } }),
  progressBar('pb_exp', { at: [-38, 0], size: [336, 36], fill: 'gold', props: { aniDuration: 0.5 } }),
  row('exp', { at: [-38, 1] }, [
    label('lb_exp', '', { style: { size: 24, color: 0xffffff, outline: 3.2 } }),
    label('lb_maxExp', '', { style: { size: 24, color: 0xffffff, outline: 3.2 } }),
  ]),
  button('btn_exp', '获取经验>>', { at: [238, 0], size: [196, 70], skin: 'green' }),
]);

/**
 * The list starts right below the headers, which end at 556 + 62 = 618. The foot is 150 high, so
 * it covers the last 10 units of the list.
 */
const withListMargins = (spec: NodeSpec): NodeSpec => pinned(spec, { top: 622, bottom: 140 });

/**
 * The parts are stacked by their distance from the top: the stage ends at 140 + 300 = 440, the
 * card spans 454 to 546 and the headers start at 556. Changing one height means moving the parts
 * below it, including the list margins.
 */
export default layout(
  'activity/prefabs/views/ActView303',
  screen([
    plainBackground(0x3b2c74),
    pinned(sprite('plaza', ui('plaza')), { top: 622 }),
    pinned(sprite('gala', ui('gala')), { top: -340 }),
    pinned({ ...heroStage, children: [...heroStage.children!, superBox] }, { top: 140 }),
    withListMargins(
      scrollerList('list_rewards', { size: [WIDTH, 500], item: levelRow, props: { needPlayAnimation: false } }),
    ),
    withListMargins(hidden(scrollerList('list_tasks', { size: [WIDTH, 500], item: taskListRow, gap: 4 }))),
    pinned(
      node('heads', { size: [WIDTH, 62] }, [
        columnHeader('free_head', '高级奖励', -224, 'pill/cocoa', 136),
        columnHeader('paid_head', '豪华奖励', 224, 'pill/purple', 136),
        tabBar('tabs', { tab: tab(146) }),
      ]),
      { top: 556 },
    ),
    pinned(progressCard, { top: 454 }),
    pinned(
      node('foot', { size: [WIDTH, 150] }, [
        sprite('boards', ui('foot')),
        buttonRow([
          commonButton('btn_oneKey', '一键领取', { size: [280, 92] }),
          commonButton('btn_activate', '激活', { size: [280, 92], skin: 'purple' }),
        ]),
      ]),
      { bottom: 0 },
    ),
    ...cornerElements('荣耀战令', '活动倒计时:'),
  ]),
);

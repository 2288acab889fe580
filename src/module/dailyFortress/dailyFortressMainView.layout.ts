/*
 * Describes the main view of the daily fortress as a tree of nodes and exports it as a layout. The
 * parts are built from the inside out: reward cells go into the nightmare rows, rows and tabs into
 * lists, and the finished groups into the screen at the end. bindComponent ties a node to a
 * component class and lists the child nodes that the class uses, so these names have to match its
 * fields. Texts and images left empty here depend on data and are set at run time.
 */
import {
  bindComponent,
  button,
  commonButton,
  component,
  FILL_PARENT,
  frame,
  hidden,
  iconButton,
  itemCell,
  label,
  layout,
  list,
  type NodeSpec,
  node,
  pinned,
  row,
  screen,
  scrollerList,
  sprite,
  TEXT_COLORS,
  title,
  withComponents,
} from '#component/kit';

/**
 * Shared by the labels on the red pills, so that they look alike.
 */
const TEXT_ON_RED = { color: TEXT_COLORS.light, outline: 3, outlineColor: 0x8e1b12 };

const uiPath = (name: string): string => `daily_fortress/ui/${name}`;

/** Tab for a chapter, with the days on which it is open. */
const chapterTab = bindComponent(
  node('chapter', { size: [226, 102], components: [component('GameButton')] }, [
    frame('chapter_ground', uiPath('chapter'), { size: [226, 98] }),
    hidden(frame('choose_img', uiPath('chapter_chosen'), { size: [226, 98] })),
    sprite('chapter_img', '', { at: [-70, 4] }),
    label('name_lb', '', { at: [-34, 18], align: 'left', size: [136, 36], style: { size: 26 } }),
    label('time_lb', '', { at: [-34, -14], align: 'left', size: [136, 30], style: { size: 21 } }),
  ]),
  'DailyFortressTabComp',
  { chapter_img: 'GameSprite', name_lb: 'Label', time_lb: 'Label', choose_img: 'Node' },
);

/**
 * The dot starts hidden, and DailyFortressRewardComp shows it for rewards that are a matter of
 * chance. The cell reaches 37 from its centre, so the dot's centre at [28, 28] lies 9 inside the
 * upper right corner.
 */
const rewardCell = bindComponent(
  node('dream_reward', { size: [74, 74] }, [
    itemCell('base_item', { width: 74, props: { touchEnable: true } }),
    hidden(sprite('probability_img', 'btn/red_dot', { at: [28, 28], scale: 0.6 })),
  ]),
  'DailyFortressRewardComp',
  { base_item: 'BaseItem', probability_img: 'Node' },
);

/** A nightmare in a slowly moving cloud. */
const nightmareRow = bindComponent(
  node('dream', { size: [700, 204] }, [
    withComponents(
      node('cloud', { size: [700, 204] }, [
        sprite('dream_img', uiPath('dream1')),
        withComponents(
          sprite('stage_icon', '', { at: [-232, 20] }),
          component('SwayAnimation', { y: 3, seconds: 2.6 }),
        ),
        row('stage_head', { at: [-140, 44], anchor: [0, 0.5], size: [0, 44], gap: 10 }, [
          label('stage_name_lb', '', { style: { size: 31 } }),
          sprite('passed_img', uiPath('passed')),
          frame('recommend_img', 'pill/red', { size: [80, 38] }, [
            label('recommend_lb', '推荐', { at: [0, 1], style: { size: 23, ...TEXT_ON_RED } }),
          ]),
        ]),
        iconButton('stage_help_btn', 'btn/help', { at: [-176, 62], scale: 0.6 }),
        list('reward_list', { at: [-140, -24], anchor: [0, 0.5], gap: 8, room: 256, item: rewardCell }),
        frame('first_pass_img', 'pill/red', { at: [-112, 8], scale: 0.8, size: [68, 32] }, [
          label('first_pass_lb', '首通', { at: [0, 1], style: { size: 25, ...TEXT_ON_RED } }),
        ]),
        commonButton('go_btn', '挑战', { at: [206, 0], size: [166, 84] }),
        withComponents(
          node('lock', { at: [206, 0], size: [216, 130] }, [
            sprite('lock_img', uiPath('locked'), { at: [0, 32] }),
            label('cond_tip_lb', '', {
              at: [0, -24],
              size: [216, 60],
              style: { size: 22, color: TEXT_COLORS.warning },
            }),
          ]),
          component('GameButton'),
        ),
      ]),
      component('SwayAnimation', { x: 6, seconds: 7 }),
    ),
  ]),
  'DailyFortressStageComp',
  {
    stage_icon: 'GameSprite',
    stage_name_lb: 'Label',
    stage_help_btn: 'GameButton',
    reward_list: 'ListView',
    recommend_img: 'Node',
    go_btn: 'CommonButtonComponent',
    first_pass_img: 'Node',
    cond_tip_lb: 'Label',
    dream_img: 'GameSprite',
    passed_img: 'Node',
    lock: 'GameButton',
  },
);

/** Position and angle of each sleeper, from left to right. */
const SLEEPERS = [
  [-268, -8],
  [-134, 5],
  [0, -3],
  [134, 7],
  [266, -6],
] as const;

/**
 * The stage list ends 330 above the bottom as well. Change both together, or the list and the bed
 * overlap or leave a gap.
 */
const BED_HEIGHT = 330;

/**
 * The children go from back to front, and the blanket comes last so that it covers the lower part
 * of the sleepers. Pillows and sleepers take their x from the same table and stay aligned. The
 * time offsets run from 0 to 2.8 in steps of 0.7, so the sleepers don't sway in unison. Unlike the
 * buttons, the bed is pinned without the safe area and reaches the edge of the screen.
 */
const bed = pinned(
  node('bed', { size: [720, BED_HEIGHT] }, [
    sprite('headboard', uiPath('headboard')),
    ...SLEEPERS.map(([x]) => sprite('pillow', uiPath('pillow'), { at: [x, 30] })),
    node(
      'npc_model',
      {},
      SLEEPERS.map(([x, angle], i) =>
        withComponents(
          sprite(`sleeper${i + 1}`, uiPath(`sleeper${i + 1}`), { at: [x, 34], angle }),
          component('SwayAnimation', { y: 4, seconds: 3.2, timeOffset: i * 0.7 }),
        ),
      ),
    ),
    withComponents(
      sprite('bubbles', uiPath('bubbles'), { at: [46, 178] }),
      component('SwayAnimation', { y: 3, seconds: 3 }),
    ),
    withComponents(
      sprite('zzz', uiPath('zzz'), { at: [80, 118] }),
      component('SwayAnimation', { y: 6, angle: 5, seconds: 2.6 }),
    ),
    sprite('blanket', uiPath('blanket'), { at: [0, -128] }),
  ]),
  { bottom: 0 },
);

/**
 * The three groups of the button row share a width of 720 by fixed positions. This one reaches
 * from -343 to -77, and the formation button starts at -48, so widening it by more than 58 around
 * its centre makes them overlap.
 */
const triesCounter = node('buyTipGroup', { at: [-210, 0], size: [266, 54] }, [
  frame('tries_ground', 'pill/cocoa', { size: [266, 52] }),
  sprite('buyIcon', 'attr/attack', { at: [-108, 2], size: [40, 40] }),
  label('buyTimes', '', { at: [-6, 1], size: [160, 40], style: { size: 24, color: TEXT_COLORS.light } }),
  iconButton('btn_add', 'btn/plus', { at: [108, 0], scale: 0.56 }),
]);

/**
 * The button is wrapped in a node of its own, because BattleFormationComponent is bound to the
 * node and gets the button as its child `formationBtn`.
 */
const formationButton = bindComponent(
  node('lineup', { at: [40, 0], size: [176, 80] }, [
    button('formationBtn', '布阵', { size: [176, 80], skin: 'green' }),
  ]),
  'BattleFormationComponent',
  { formationBtn: 'GameButton' },
);

/**
 * The row with the icon and amount overlaps the button slightly: its lower edge is at 52 - 17 =
 * 35, and the button's upper edge at 40.
 */
const shopButton = node('shop_group', { at: [246, 0] }, [
  button('go_shop_btn', '商店', { size: [188, 80], skin: 'blue' }),
  row('res_group', { at: [0, 52], background: 'pill/dark', size: [0, 34], padding: [10, 0], gap: 4 }, [
    sprite('res_icon', '', { size: [30, 30] }),
    label('res_lb', '', { style: { size: 21, color: TEXT_COLORS.light } }),
  ]),
]);

/**
 * The height of 264 is also the top of the stage list, and both respect the safe area, so the list
 * starts right below the header. Three tabs of 226 with gaps of 8 take 694 of the width of 720.
 */
const header: NodeSpec = pinned(
  node('header', { size: [720, 264] }, [
    title('梦境挑战', [-178, 30]),
    iconButton('btn_help', 'btn/help', { at: [234, 88] }),
    iconButton('btn_close', 'btn/close', { at: [308, 88] }),
    list('tab_list', { at: [0, -78], gap: 8, item: chapterTab }),
  ]),
  { top: 0, isInSafeArea: true },
);

/**
 * The order is from back to front. The mist follows the list and starts at 316, below the list's
 * end at 330, so rows scroll away beneath it. Buttons and header come after the scenery, so
 * nothing covers them.
 */
export default layout(
  'daily_fortress/prefabs/daily_fortress_main_view',
  screen([
    pinned(sprite('bg_img', uiPath('night'), { size: [720, 1280] }), FILL_PARENT),
    pinned(scrollerList('stage_list', { size: [720, 690], gap: 10, padding: [0, 36], item: nightmareRow }), {
      top: 264,
      bottom: 330,
      isInSafeArea: true,
    }),
    pinned(sprite('mist', uiPath('mist')), { bottom: 316 }),
    bed,
    pinned(node('buttons', { size: [720, 100] }, [triesCounter, formationButton, shopButton]), {
      bottom: 10,
      isInSafeArea: true,
    }),
    header,
  ]),
);

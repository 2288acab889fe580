import {
  commonButton,
  component,
  cornerTitle,
  effect,
  frame,
  hidden,
  iconButton,
  itemCell,
  label,
  list,
  type NodeSpec,
  node,
  pinned,
  plainBackground,
  renderedBy,
  row,
  screen,
  scrollerList,
  sprite,
  TEXT_COLORS,
} from '#component/kit';

export const ui = (name: string): string => `activity/ui/123/${name}`;

const [WIDTH, LEVEL_HEIGHT] = [720, 148];
const CELL_SIZE = 92;

/** Cell of a reward of a pass level. */
const rewardCell = renderedBy(
  node('pass_reward', { size: [CELL_SIZE, CELL_SIZE] }, [
    node('setBlack', { size: [CELL_SIZE, CELL_SIZE], components: [component('GrayEffect', { enabled: false })] }, [
      itemCell('vo', { width: CELL_SIZE, props: { touchEnable: true } }),
    ]),
    hidden(effect('effect', 'ui_wupinkuang', { scale: CELL_SIZE / 112 }, { defaultAnimation: 'ui_wupinkuang' })),
    hidden(sprite('choseSource', '', { at: [28, 28], scale: 0.8 })),
    hidden(
      node('burst', {
        at: [28, 28],
        scale: 0.8,
        components: [component('GameSpine', { source: 'activity/ui/123/spine/ui_jiesuo', loop: false })],
      }),
    ),
  ]),
  'PassReward',
);

/** List of the rewards on one side of a level. */
export const rewardList = (name: string, x: number): NodeSpec => list(name, { at: [x, 0], gap: 14, item: rewardCell });

const levelRow = renderedBy(
  node('level', { size: [WIDTH, LEVEL_HEIGHT] }, [
    // These hidden nodes refer to the pictures of a reached level, so that the pictures are loaded in time.
    hidden(sprite('reached_room', 'activity/ui/5/tgzl_img_lbk1')),
    hidden(sprite('reached_rich', ui('rich1'))),
    sprite('img_bg', 'activity/ui/5/tgzl_img_lbk2'),
    sprite('rich', ui('rich2')),
    sprite('digger', ui('digger')),
    label('lb_id', '', { at: [0, 25], style: { size: 33, color: 0xffffff, outline: 4.4, outlineColor: 0x8a3d0c } }),
    rewardList('gp_rewards_free', -224),
    rewardList('gp_rewards_buy', 224),
    commonButton('btn_get', '一键领取', { at: [0, -42], size: [156, 60] }),
  ]),
  'ActView123Comp',
  { btn_get: 'take' },
);

/** Header of a column. */
export const columnHeader = (name: string, text: string, x: number, background: string, width = 184): NodeSpec =>
  frame(name, background, { at: [x, 0], size: [width, 46] }, [
    label(`${name}_text`, text, { style: { size: 25, color: TEXT_COLORS.lightSoft, outline: 3 } }),
  ]);

/** Elements in the corners of a pass page: title, remaining time, help and close button. */
export const cornerElements = (title: string, timeCaption: string): NodeSpec[] => [
  cornerTitle(title),
  pinned(
    row('time', { background: 'pill/dark', size: [0, 42], padding: [14, 0], align: 'none' }, [
      label('time_caption', timeCaption, { style: { size: 22, color: TEXT_COLORS.lightSoft } }),
      label('lb_time', '', { style: { size: 22, color: 0xc9f78a } }),
    ]),
    { top: 112, right: 20 },
  ),
  pinned(iconButton('btn_help', 'btn/help'), { top: 14, right: 92 }),
  pinned(iconButton('btn_close', 'btn/close'), { top: 10, right: 14 }),
];

interface PassScreenOptions {
  readonly title: string;
  /** Header of the column with the level numbers. */
  readonly levelHeader: string;
  /** Contents of the progress card below the title. */
  readonly progress: readonly NodeSpec[];
  /** Nodes at the bottom of the page, such as the button to buy the paid rewards. */
  readonly bottomNodes: readonly NodeSpec[];
}

/** Page of a pass: dogs dig down from level to level. Free rewards are on the left, paid ones on the right. */
export const passScreen = ({ title, levelHeader, progress, bottomNodes }: PassScreenOptions): NodeSpec =>
  screen([
    plainBackground(0x3b2138),
    pinned(sprite('earth', ui('earth')), { top: 540 }),
    pinned(sprite('meadow', ui('meadow')), { top: -340 }),
    pinned(
      scrollerList('list_rewards', {
        size: [WIDTH, 600],
        item: levelRow,
        props: { delayFrame: 3, needPlayAnimation: false },
      }),
      { top: 540, bottom: 140 },
    ),
    pinned(
      node('heads', { size: [WIDTH, 46] }, [
        columnHeader('free_head', '高级奖励', -224, 'pill/cocoa'),
        columnHeader('reached_head', levelHeader, 0, 'pill/gold'),
        columnHeader('paid_head', '豪华奖励', 224, 'pill/purple'),
      ]),
      { top: 484 },
    ),
    pinned(frame('progress', 'panel/card', { size: [692, 96] }, [...progress]), { top: 186 }),
    pinned(node('foot', { size: [WIDTH, 150] }, [sprite('planks', ui('foot')), ...bottomNodes]), { bottom: 0 }),
    ...cornerElements(title, '倒计时:'),
  ]);

/** Tag with the price or value of the paid rewards, above the purchase button. */
export const priceTag = (name: string): NodeSpec =>
  hidden(
    row(`${name}_tag`, { at: [0, 60], background: 'pill/red', size: [0, 38], padding: [16, 0] }, [
      label(name, '', { style: { size: 22, color: 0xffffff, outline: 3 } }),
    ]),
  );

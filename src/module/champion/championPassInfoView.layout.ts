/*
 * Describes the window for one floor: its name, a list of records and a tray with the rewards.
 * ChampionPassInfoItemComp fills each row of the list, and a tap on a row's statistics_btn calls
 * its showStatistics.
 */
import {
  button,
  columnWindow,
  frame,
  label,
  layout,
  type NodeSpec,
  playerHead,
  renderedBy,
  rewardTray,
  scrollerList,
  sheet,
  sprite,
  TEXT_COLORS,
} from '#component/kit';

/**
 * Leaves 44 pixels on each side of the window, which is 680 wide.
 */
const CONTENT_WIDTH = 592;
const headingLabel = (name: string, text: string): NodeSpec =>
  label(name, text, { size: [CONTENT_WIDTH, 34], style: { size: 28 } });

/**
 * Three rows fit without scrolling: 3 * 112 + 2 gaps of 12 + 2 * 10 padding = 380, the height of
 * the list. A change to one of these sizes has to keep this sum.
 */
const recordRow = renderedBy(
  frame('record', 'panel/card', { size: [568, 112] }, [
    sprite('rank_img', '', { at: [-240, 2], scale: 0.8 }),
    label('rank_lb', '', { at: [-240, 2], style: { size: 30 } }),
    playerHead('playerHead_node', { at: [-152, 4], scale: 0.86 }),
    label('nameLb', '', { at: [-90, 24], align: 'left', size: [220, 36], style: { size: 27 } }),
    label('fightCapLb', '', {
      at: [-90, -16],
      align: 'left',
      size: [220, 34],
      style: { size: 25, color: TEXT_COLORS.stress },
    }),
    button('statistics_btn', '数据', { at: [206, 4], size: [124, 58], skin: 'blue' }),
  ]),
  'ChampionPassInfoItemComp',
  { statistics_btn: 'showStatistics' },
);

/** Lists the three players who passed the floor with the lowest strength. */
export default layout(
  'champion/prefabs/championPassInfoView',
  columnWindow({ title: '关卡信息', width: 680, gap: 14, closeName: 'close_btn' }, [
    label('floor_lb', '', { size: [CONTENT_WIDTH, 36], style: { size: 30, color: TEXT_COLORS.stress } }),
    headingLabel('record_title', '挑战记录'),
    sheet({ size: [CONTENT_WIDTH, 392], background: 'biscuit' }, [
      scrollerList('info_list', {
        size: [CONTENT_WIDTH - 12, 380],
        gap: 12,
        padding: [0, 10],
        item: recordRow,
        empty: '还没有人登上这一层',
        fadesInto: 'biscuit',
      }),
    ]),
    headingLabel('reward_title', '挑战奖励'),
    rewardTray('reward_list', { size: [CONTENT_WIDTH, 136] }),
  ]),
);

/*
 * Builds the screen on which a team is lined up to fight for a can. The scene at the top holds two
 * mirrored boards made from the same positions, with the prize between them and a sleeping guest
 * for a can without guards. A bar with both sides' names, life and strength lies over the scene,
 * and the hero list with the capture button fills the lower part. Later children are drawn over
 * earlier ones, so the order of the parts matters where they overlap.
 */
import {
  commonButton,
  cornerTitle,
  FILL_TO_TOP,
  filterTab,
  frame,
  iconButton,
  label,
  layout,
  type NodeSpec,
  node,
  pinned,
  screen,
  scrollerList,
  sprite,
  TEXT_COLORS,
  tabBar,
} from '#component/kit';
import { formationBoard } from '../../../formation/board/boardElements';
import { candidateCell } from '../../../formation/editor/candidateCell';

/** Positions of the five heroes: two in front, near the can, and three behind them. */
const HERO_POSITIONS = [
  [-136, -112],
  [-142, -254],
  [-264, -46],
  [-278, -182],
  [-288, -306],
] as const;

/** Nodes of the hero cells that are hidden on this board. */
const HIDDEN_NODES = ['starBg', 'stars_line', 'heroLevel', 'nameLine'];
/**
 * Works down through all descendants, because the nodes to hide can be nested at any depth. They
 * stay in the tree as inactive nodes, and the original spec isn't changed.
 */
const withoutTexts = (nodeSpec: NodeSpec): NodeSpec => ({
  ...nodeSpec,
  ...(HIDDEN_NODES.includes(nodeSpec.name) && { active: false }),
  children: nodeSpec.children?.map(withoutTexts),
});

/** Puts a cushion under each hero of a formation board. */
const withCushions = (board: NodeSpec): NodeSpec => ({
  ...board,
  children: board.children!.map((cell) =>
    cell.name.startsWith('pos')
      ? {
          ...withoutTexts(cell),
          children: [sprite('cushion', 'friend/ui/cushion0'), ...withoutTexts(cell).children!.slice(1)],
        }
      : cell,
  ),
});

/**
 * In each cell whose name starts with `pos`, the cushion takes the place of the first child, so
 * the cells of `formationBoard` must keep their replaceable background there.
 */
const ownBoard = withCushions(formationBoard('formation', { size: [720, 740], coordinates: HERO_POSITIONS }));
/**
 * Negating x mirrors the positions around the middle of the board: [-136, -112] becomes [136,
 * -112]. `flipX` turns the heroes to match, so that they face the player's team.
 */
const enemyBoard = withCushions(
  formationBoard('gp_enermyFormation', {
    size: [720, 740],
    coordinates: HERO_POSITIONS.map(([x, y]) => [-x, y] as const),
    slotOptions: { isFixed: true, props: { flipX: true } },
    props: { blockTouch: true },
  }),
);

/** Name, life and strength of one side. */
const teamInfo = (name: 'Left' | 'Right', direction: -1 | 1): NodeSpec => {
  const align = direction < 0 ? 'left' : 'right';
  const namePrefix = name.toLowerCase();
  const text = (part: string, y: number, size: number, color: number): NodeSpec =>
    label(part, '', { at: [62 * direction, y], align, size: [190, size * 1.4], style: { size, color } });
  // Multiplying x by `direction` mirrors the whole bar, with the portrait on the outer side: for
  // the left team at -182 - 112 = -294 from the middle. Life is shifted the other way, towards the
  // centre. Names keep the capital in `teamNameLeft` but not in `lb_leftHp`.
  return frame(`side${name}`, 'pill/cocoa', { at: [182 * direction, 0], size: [326, 96] }, [
    sprite(`headGround${name}`, 'item_frame/common_img_wppzk_0', { at: [112 * direction, 0], size: [80, 80] }),
    sprite(`teamLeaderIcon${name}`, '', { at: [112 * direction, 0], size: [72, 72] }),
    text(`teamName${name}`, 27, 23, TEXT_COLORS.light),
    node(`gp_hp${name}`, { at: [-44 * direction, 0] }, [
      frame(`hp${name}`, direction < 0 ? 'bar/blue' : 'bar/red', { size: [206, 20] }),
      label(`lb_${namePrefix}Hp`, '', { at: [0, 1], style: { size: 20, color: 0xffffff, outline: 3 } }),
    ]),
    text(`lb_${namePrefix}FightCap`, -28, 21, TEXT_COLORS.number),
  ]);
};

/**
 * The list's margins leave room for its neighbours. The filter ends at 34 + 62 = 96 from the top,
 * before the list starts at 104. The tip ends at 124 + 46 = 170 from the bottom, just below the
 * list's edge at 172. It overlaps the top of the capture button (22 + 108 = 130) by 6 pixels and
 * therefore comes after it.
 */
const heroListPanel = node('gp_middle', { size: [720, 540] }, [
  pinned(frame('gp_middle_ground', 'window/teal', { size: [744, 580] }), {
    top: 0,
    bottom: -40,
    extendsToBottom: true,
  }),
  pinned(
    frame('filter', 'pill/biscuit', { size: [470, 62] }, [
      tabBar('filterTabBar', { gap: 6, tab: filterTab([70, 60]), props: { canDisselect: true } }),
    ]),
    { top: 34, left: 34 },
  ),
  pinned(commonButton('btn_extend', '展开', { size: [150, 68], skin: 'blue' }), { top: 30, right: 34 }),
  pinned(
    scrollerList('list_heros', {
      size: [676, 280],
      type: 'grid',
      gap: [8, 0],
      padding: [12, 8],
      item: candidateCell,
      fadesInto: 'cream',
      props: { onceCreateCount: 10 },
    }),
    { top: 104, bottom: 172 },
  ),
  pinned(commonButton('btn_capture', '开战', { size: [348, 108] }), { bottom: 22 }),
  pinned(
    frame('img_btnTipBg', 'btn/common_img_huangk', { size: [216, 46] }, [
      label('lb_btnTip', '', { at: [0, 3], size: [196, 40], style: { size: 23, color: 0xffffff, outline: 3 } }),
    ]),
    { bottom: 124, right: 56 },
  ),
]);

/**
 * The scene reaches down to 790 but the hero list starts at 742, so the list must come later to
 * cover the lowest 48 pixels.
 */
export default layout(
  'friend/prefabs/friendCanFormationView',
  screen([
    pinned(
      node('field', { size: [720, 790] }, [
        pinned(sprite('battleground', 'friend/ui/battleground', { size: [720, 790] }), FILL_TO_TOP),
        sprite('prize', '', { at: [0, 8] }),
        ownBoard,
        enemyBoard,
        node('gp_noEnemy', { at: [212, -110] }, [
          sprite('noEnemy_guest', 'pup/asleep', {}),
          label('lb_noEnemy', '无人看守', { at: [0, 100], style: { size: 28, color: 0xfff6d8, outline: 4 } }),
        ]),
      ]),
      { top: 0 },
    ),
    pinned(
      node('sides', { size: [720, 100] }, [
        teamInfo('Left', -1),
        teamInfo('Right', 1),
        label('vs', 'VS', { style: { size: 38, color: TEXT_COLORS.number, outline: 5 } }),
      ]),
      { top: 146 },
    ),
    pinned(heroListPanel, { top: 742, bottom: 0 }),
    cornerTitle('抢罐头'),
    pinned(iconButton('closeBtn', 'btn/close'), { top: 10, right: 16 }),
  ]),
);

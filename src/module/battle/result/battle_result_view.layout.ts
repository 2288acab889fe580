/*
 * Describes the node tree of the result view, with the scenes for victory and defeat side by side
 * under `node_bg_root`. Below them lie two alternative groups, `content` and `gp_strong`, then the
 * buttons and the hint. Many positions are missing or provisional here, because
 * `arrangeResultGroups` sets them at runtime from the height of the visible group. It finds the
 * nodes by name, as do the components, so a renamed node must be renamed there too.
 */
import {
  button,
  celebrationBackdrop,
  column,
  commonButton,
  component,
  effect,
  FILL_PARENT,
  FILL_SCREEN,
  frame,
  hidden,
  itemCell,
  label,
  layout,
  type NodeSpec,
  node,
  pinned,
  renderedBy,
  row,
  screen,
  scrollerList,
  sprite,
  TEXT_COLORS,
  tapLayer,
  withComponents,
} from '#component/kit';
import { playerPlate } from './playerPlate';
import { groupHeading, resultPicture, resultTeam, shadowSprite, victoryScene } from './victoryScene';

/** Position, scale and direction of each unit of a losing team, from back to front. */
const LOSER_TRANSFORMS = [
  [524, 616, 0.68, -1],
  [196, 612, 0.7, 1],
  [602, 746, 0.9, -1],
  [116, 746, 0.9, 1],
  [354, 762, 1.24, 1],
] as const;

/**
 * Converts a position measured from the upper left corner of a 720 × 1280 screen into one measured
 * from the centre, with y pointing up. The first entry, [524, 616, 0.68, -1], becomes position
 * [164, 24] and scale [−0.55, 0.55]. Sizes are relative to the front unit, whose 1.24 becomes 1.
 * ResultTeam looks up the child `dog`; its anchor near the lower edge keeps the feet in place
 * while the breathing stretches it.
 */
const loserNode = ([x, y, size, direction]: (typeof LOSER_TRANSFORMS)[number], i: number): NodeSpec =>
  node(`loser${i}`, { at: [x - 360, 640 - y], scale: [(size / 1.24) * direction, size / 1.24] }, [
    shadowSprite,
    sprite('dog', '', { anchor: [0.5, 10 / 380] }),
  ]);

const speechBubble = withComponents(
  frame('speech', 'bubble/speech', { at: [150, 574], size: [130, 74] }, [
    label('lb_speech', '服不服?', { at: [0, 5], style: { size: 28 } }),
  ]),
  component('PopUpAnimation', { delay: 0.9 }),
);

/**
 * The order of the loser nodes matters: ResultTeam goes through them in reverse, so the last one
 * gets the best unit.
 */
const defeatScene = node('lose', { at: [0, -60] }, [
  effect('lose_add_eff', 'ui_tiaozhanshibai_2', { at: [0, 356] }, { defaultAnimation: 'ui_tiaozhanshibai_2' }),
  speechBubble,
  effect('lose_eff', 'ui_tiaozhanshibai_1', { at: [0, 356] }, { defaultAnimation: 'ui_tiaozhanshibai_1' }),
  resultTeam('lose_pack', false, LOSER_TRANSFORMS.map(loserNode)),
]);

/**
 * The sign of `direction` picks the side: −1 puts the plate at x = −126 with the label
 * `grade_lb_l`.
 */
const pointsPlate = (direction: -1 | 1): NodeSpec =>
  frame('points', 'pill/dark', { at: [126 * direction, -20], size: [168, 36] }, [
    label(direction < 0 ? 'grade_lb_l' : 'grade_lb_r', '', { size: [150, 34], style: { size: 23 } }),
  ]);

/**
 * `arrangeResultGroups` hides this column if none of its direct children is active, and shows
 * `gp_strong` instead. A new child that is always active would therefore keep the ways to become
 * stronger from appearing.
 */
const content = column('content', { background: 'panel/sheet', size: [660, 226] }, [
  node('gp_reward', { size: [640, 226] }, [
    groupHeading('获得奖励', 111, 'ribbon/teal'),
    scrollerList('ScrollView_reward', {
      at: [0, -20],
      size: [636, 130],
      type: 'horizontal',
      gap: 12,
      padding: [4, 0],
      props: { autoFitCenter: true },
      item: itemCell('base_reward_item', { props: { touchEnable: true } }),
    }),
  ]),
  node('player_head_gp', { size: [640, 104] }, [
    node('players', { at: [0, 10] }, [
      playerPlate(-1, { plate: 'plate_l', head: 'playerHead_l', name: 'name_lb_l' }),
      playerPlate(1, { plate: 'plate_r', head: 'playerHead_r', name: 'name_lb_r' }),
      node('season_arena_grade_gp', {}, [pointsPlate(-1), pointsPlate(1)]),
    ]),
  ]),
  node('all_damage_gp', { size: [640, 92] }, [
    label('all_damage_lb', '', { size: [600, 40], style: { size: 29, color: TEXT_COLORS.stress } }),
  ]),
]);

/**
 * The names `icon` and `label` match the methods of BattleStrongWayItem that supply their values.
 */
const wayItem = frame('way', 'panel/card', { size: [147, 188] }, [
  sprite('icon', '', { at: [0, 48] }),
  label('label', '', { at: [0, -13], size: [136, 34], style: { size: 25 } }),
  commonButton('go_btn', '前往', { at: [0, -57], size: [120, 54], skin: 'green' }),
]);

const strongWaysGroup = frame('gp_strong', 'panel/sheet', { size: [660, 256] }, [
  groupHeading('通过以下途径让自己变强', 126, resultPicture('ribbon')),
  scrollerList('ScrollView_up', {
    at: [0, -16],
    size: [636, 196],
    type: 'horizontal',
    gap: 12,
    padding: [6, 0],
    props: { autoFitCenter: true },
    item: renderedBy(wayItem, 'BattleStrongWayItem', { go_btn: 'go' }),
  }),
]);

/**
 * `arrangeResultGroups` moves this row below the visible group and sets the y of both buttons, so
 * their height on the screen is tuned there.
 */
const buttonRow = row('below', { gap: 16, align: 'none' }, [
  button('btn_statistics', '数据', { size: [208, 96], skin: 'blue' }),
  button('btn_again', '不服，下次再战!', { size: [400, 96] }),
]);

/**
 * Has no position here, because `arrangeResultGroups` computes it. If `content` is 422 high,
 * `below` lies at −211 − 136 = −347 and the hint at −347 + 50 − 80 = −377, which is lower than its
 * default of −300.
 */
const closeHint = label('hint', '点击空白区域关闭', {
  style: { size: 26, color: 0xdcebff, outline: 3, outlineColor: 0x1a1a4c },
});

const defeatBackdrop = pinned(
  node('lose_backdrop', { size: [720, 1280], components: [component('FadeInAnimation')] }, [
    pinned(sprite('dusk', resultPicture('dusk'), { size: [720, 1280] }), FILL_SCREEN),
    sprite('rays', 'joy/rays', { at: [0, 40], scale: 1.8, angle: 4.5, color: 0xffe0b8 }),
  ]),
  FILL_PARENT,
);

const testButtons = pinned(
  node('testers', { size: [300, 60] }, [
    button('lb_print', '打印战报', { at: [-75, 0], size: [140, 54], skin: 'brown' }),
    button('btn_replay', '重播', { at: [75, 0], size: [140, 54], skin: 'brown' }),
    hidden(
      node('gp_test', { at: [0, -50] }, [label('lb_uuid', '', { style: { size: 20, color: TEXT_COLORS.light } })]),
    ),
  ]),
  { top: 60, left: 20 },
);

/**
 * Children are listed from back to front, so the tap layer covers the backdrops but lies behind
 * the groups and buttons. The mask hangs from its upper edge, which is placed level with the top
 * of the visible group.
 */
export default layout(
  'battle/prefabs/view/battle_result_view',
  screen([
    { ...celebrationBackdrop(340), name: 'win_backdrop' },
    defeatBackdrop,
    tapLayer('black_bg_node'),
    node('shaken', {}, [
      node('stage', { at: [0, -284] }, [
        sprite('mask', resultPicture('veil'), { size: [720, 1000], anchor: [0.5, 1] }),
        node('node_bg_root', {}, [victoryScene('ui_tiaozhanchenggong', 'win_eff', 'win_add_eff'), defeatScene]),
        content,
        strongWaysGroup,
        buttonRow,
        closeHint,
      ]),
    ]),
    testButtons,
  ]),
);

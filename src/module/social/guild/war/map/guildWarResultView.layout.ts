/*
 * Lays out the result screen with three alternative scenes in one bed: blue won, red won, or a
 * draw. All three start hidden, and the one that fits the result has to be switched on. Each scene
 * is drawn once for blue on the left and mirrored for red. The footboard follows the scenes in the
 * list, so it covers the lower ends of the blankets.
 */
import {
  component,
  effect,
  FILL_PARENT,
  frame,
  hidden,
  label,
  layout,
  type NodeSpec,
  node,
  pinned,
  rewardList,
  screen,
  sprite,
  TEXT_COLORS,
  tapLayer,
  withComponents,
} from '#component/kit';
import { floatingFeather, guildPlate, uiPath } from './warMapElements';

/**
 * Also part of node and picture names such as `blanket_blue`, so a new value needs pictures to
 * match.
 */
type TeamColor = 'blue' | 'red';

/** Duration of one breath of a sleeper, in seconds. */
const BREATH_SECONDS = 2.4;
/**
 * Duration of one pull at the blanket, in seconds. The blanket and the losers use the same
 * duration and distance, so they move together as if both held it.
 */
const TUG_SECONDS = 1.9;

// Positions of the sleepers' heads, relative to the upper edge of the headboard. All other positions in this scene are
// relative to this edge, too.

const HEAD_POSITIONS: readonly [x: number, y: number][] = [
  [-276, -186],
  [-12, -188],
  [-144, -180],
];

/**
 * `i` runs from 0 to 2 and selects the picture, position and angle. The growing time offset keeps
 * the three from breathing in step. Indexes 0 and 2 lie at x -276 and -144, clear of the middle.
 * Index 1 lies at -12 and would collide with its mirror image, so the draw scene leaves it out.
 */
const sleeper = (teamColor: TeamColor, i: number): NodeSpec =>
  withComponents(
    sprite(`sleeper_${teamColor}${i + 1}`, uiPath(`sleeper_${teamColor}${i + 1}`), {
      at: HEAD_POSITIONS[i],
      angle: [8, -7, -3][i],
    }),
    component('SwayAnimation', { y: 3, seconds: BREATH_SECONDS, timeOffset: i * 0.3 }),
  );

/**
 * Takes the place of the tree's own sway. A node that also needs another movement has to be
 * wrapped in a parent, as the shivering losers are: they shake about 12 times during one pull.
 */
const withTugging = (tree: NodeSpec, x: number): NodeSpec =>
  withComponents(tree, component('SwayAnimation', { x, seconds: TUG_SECONDS }));

/** Scene after a victory: the winners have the blanket, and the losers shiver. */
const victoryScene = (winner: TeamColor): NodeSpec => {
  const loser = winner === 'blue' ? 'red' : 'blue';
  // A horizontal scale of -1 mirrors positions and pictures alike. The losers are at x 256 when
  // blue wins and appear at -256 when red wins.
  return hidden(
    node(`${winner}_won`, { scale: [winner === 'blue' ? 1 : -1, 1] }, [
      ...[0, 1, 2].map((i) => sleeper(winner, i)),
      sprite('cup', uiPath('trophy'), { at: [-76, -212], angle: -12 }),
      withTugging(sprite('blanket', uiPath(`blanket_${winner}`), { at: [-92, -362] }), 4),
      withTugging(
        node('cold', { at: [256, -310] }, [
          withComponents(
            sprite('losers', uiPath(`losers_${loser}`)),
            component('SwayAnimation', { x: 1.4, seconds: 0.16 }),
          ),
        ]),
        4,
      ),
    ]),
  );
};

/** One side of the scene after a draw, with half of the blanket. */
const drawSceneHalf = (teamColor: TeamColor): NodeSpec =>
  node(`${teamColor}_half`, { scale: [teamColor === 'blue' ? 1 : -1, 1] }, [
    sleeper(teamColor, 0),
    sleeper(teamColor, 2),
    sprite('torn', uiPath(`torn_${teamColor}`), { at: [-182, -362] }),
  ]);

/**
 * The text stays empty until the score is known. Both numbers use the outline of the colon between
 * them, so the three read as one line.
 */
const scoreLabel = (name: string, x: number): NodeSpec =>
  label(name, '', { at: [x, 2], style: { size: 58, color: 0xffffff, outline: 6, outlineColor: 0x8a1e14 } });

/**
 * The plates get neither `fightCap` nor `tap`, so they show just the guild's name, centred
 * vertically, and can't be tapped.
 */
const header = node('header', { at: [0, 330] }, [
  node('left', { at: [-219, 0] }, [guildPlate('l', { guild: 'name_lb_l' })]),
  node('right', { at: [219, 0] }, [guildPlate('r', { guild: 'name_lb_r' })]),
  frame('score', uiPath('score'), { size: [156, 100] }, [
    scoreLabel('score_lb_l', -38),
    label('colon', ':', { at: [0, 6], style: { size: 52, color: 0xffffff, outline: 6, outlineColor: 0x8a1e14 } }),
    scoreLabel('score_lb_r', 38),
  ]),
]);

/**
 * The ribbon is centred 86 units above the middle of a plate 178 high, so it straddles the upper
 * edge at 89.
 */
const rewards = node('rewards', { at: [0, -436] }, [
  frame('plate', 'panel/sheet', { size: [540, 178] }, [
    rewardList('gp_reward', { at: [0, -12] }),
    frame('ribbon', 'pill/teal', { at: [0, 86], size: [240, 54] }, [
      label('reward_title', '获得奖励', { at: [0, 2], style: { size: 29, color: 0xffffff, outline: 3.4 } }),
    ]),
  ]),
  label('reward_time_lb', '', { at: [0, -126], style: { size: 25, color: TEXT_COLORS.number } }),
]);

/** Result of a match. Both teams are in bed, and the winners have the blanket. */
export default layout(
  'guild_war/prefabs/view/guild_war_result_view',
  screen([
    pinned(sprite('night', uiPath('night'), { size: [720, 1280] }), FILL_PARENT),
    pinned(sprite('stars', uiPath('stars')), { top: 0 }),
    node('scene', { at: [0, 230] }, [
      sprite('bed', uiPath('bed'), { at: [0, -245] }),
      victoryScene('blue'),
      victoryScene('red'),
      hidden(node('nobody_won', {}, [drawSceneHalf('blue'), drawSceneHalf('red')])),
      sprite('footboard', uiPath('footboard'), { at: [0, -507] }),
    ]),
    floatingFeather('feather_1', [-320, 226], -30, 5),
    floatingFeather('feather_2', [200, 220], 40, 6),
    floatingFeather('feather_3', [-330, -370], 60, 7),
    floatingFeather('feather_4', [330, -450], -20, 5.5),
    effect('win_add_eff', 'ui_tiaozhanchenggong_02', { at: [0, 480] }),
    effect('win_eff', 'ui_tiaozhanchenggong_01', { at: [0, 490], scale: 0.74 }),
    effect('lose_eff', 'ui_tiaozhanshibai_1', { at: [0, 490], scale: 0.74 }),
    hidden(sprite('draw_img', uiPath('draw'), { at: [0, 490] })),
    header,
    rewards,
    label('close_tip', '点击空白区域关闭', { at: [0, -606], style: { size: 24, color: 0xdcebff } }),
    tapLayer('black_bg_node'),
  ]),
);

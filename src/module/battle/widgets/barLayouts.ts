/*
 * Builds the node trees for the bars and boards of a fight and ties each to the component that
 * fills it. Most labels start empty, because their text comes from battle data at run time. Where
 * bindComponent is used, the keys are node names and component fields at once, so both must be
 * renamed together. The round board uses explicit references instead, since its node names differ
 * from the fields. Its button starts with the picture that showSpeed uses for speeds up to 1.
 */
import {
  bindComponent,
  component,
  componentRef,
  frame,
  iconButton,
  label,
  type NodeSpec,
  node,
  progressBar,
  sprite,
  TEXT_COLORS,
  type TextStyle,
} from '#component/kit';

/**
 * Has no size, so each label that spreads it adds its own. Keys after the spread win, which is how
 * the boss's name gets another color and a thicker outline.
 */
const BAR_TEXT_STYLE: TextStyle = { color: TEXT_COLORS.light, outline: 3.4, outlineColor: 0x8e1b12 };
/**
 * Serves both as the drawn width of the two sum bars and as `hpWidth` of BattleSumHPLine, which
 * multiplies it by the life ratio. The two must agree, or full life would not fill the trough. The
 * bars hang from their right end at x = 242: full life covers −242 to 242, and a quarter gives 121
 * pixels, from 121 to 242.
 */
const SUM_BAR_WIDTH = 484;

/** Life bar that shrinks towards the icon at its right end. */
const sumBar = (name: string): NodeSpec =>
  frame(name, `battle/ui/${name}`, { at: [SUM_BAR_WIDTH / 2, 0], size: [SUM_BAR_WIDTH, 32], anchor: [1, 0.5] });

/** Life of all enemies together, in fights with a boss. */
export const sumHPLine = (): NodeSpec =>
  bindComponent(
    node('sum_hp', { size: [492, 40] }, [
      frame('trough', 'battle/ui/hpline_trough', { at: [0, -3], size: [496, 46] }),
      sumBar('hpline2'),
      sumBar('hpline'),
      label('lb_leftRound', '', {
        at: [-228, 0],
        align: 'left',
        size: [108, 30],
        style: { ...BAR_TEXT_STYLE, size: 21 },
      }),
      label('lb_hp', '', { at: [-114, 0], align: 'left', size: [200, 32], style: { ...BAR_TEXT_STYLE, size: 24 } }),
      label('lb_rate', '', { at: [198, 0], align: 'right', size: [80, 32], style: { ...BAR_TEXT_STYLE, size: 24 } }),
      sprite('icon', '', { at: [240, 2] }),
      label('boos_name', '', {
        at: [240, -27],
        style: { ...BAR_TEXT_STYLE, size: 23, color: TEXT_COLORS.number, outline: 4 },
      }),
    ]),
    'BattleSumHPLine',
    {
      boos_name: 'Label',
      icon: 'GameSprite',
      hpline: 'Node',
      hpline2: 'Node',
      lb_hp: 'Label',
      lb_rate: 'Label',
      lb_leftRound: 'Label',
    },
    { hpWidth: SUM_BAR_WIDTH },
  );

/** Bars for the life and anger of a boss. */
export const trialBossInfo = (): NodeSpec =>
  bindComponent(
    node('trial_boss', { size: [520, 80] }, [
      progressBar('trial_boss_pro_bar', { at: [0, 14], size: [520, 38], fill: 'red', props: { aniDuration: 0.2 } }),
      label('trial_boss_blood_lb', '', { at: [0, 15], size: [400, 34], style: { ...BAR_TEXT_STYLE, size: 24 } }),
      progressBar('trial_boss_anger_pro_bar', {
        at: [0, -20],
        size: [400, 20],
        fill: 'gold',
        props: { aniDuration: 0.2 },
      }),
    ]),
    'BattleTrialBossInfo',
    {
      trial_boss_pro_bar: 'commonProgressBar',
      trial_boss_anger_pro_bar: 'commonProgressBar',
      trial_boss_blood_lb: 'Label',
    },
  );

/** Total damage to the boss. */
export const damageBoard = (): NodeSpec =>
  bindComponent(
    frame('damage_board', 'pill/cocoa', { size: [232, 54] }, [
      label('caption', '总伤害', { at: [-64, 2], size: [80, 34], style: { size: 22, color: TEXT_COLORS.lightSoft } }),
      label('damgage_label', '', { at: [42, 2], size: [122, 40], style: { size: 30, color: 0xffe14a, outline: 3.6 } }),
    ]),
    'BattleDamageBoard',
    { damgage_label: 'Label' },
  );

/** Current round, and the button for the speed. */
export const roundBoard = (): NodeSpec =>
  node(
    'round_board',
    {
      size: [700, 78],
      components: [
        component('BattleWidget1', {
          RuondLabel: componentRef('Label', 'lb_round'),
          Sprite_speed: componentRef('GameSprite', 'btn_speed'),
        }),
      ],
    },
    [
      frame('round', 'pill/cocoa', { size: [220, 50] }, [
        label('lb_round', '', { at: [0, 2], size: [200, 36], style: { size: 26, color: TEXT_COLORS.light } }),
      ]),
      iconButton('btn_speed', 'battle/ui/common_btn_yibeisu', { at: [306, 0] }),
    ],
  );

import {
  bindComponent,
  button,
  component,
  FILL_PARENT,
  frame,
  hidden,
  iconButton,
  label,
  layout,
  type NodeSpec,
  node,
  pinned,
  progressBar,
  row,
  screen,
  sprite,
  TEXT_COLORS,
  withComponents,
} from '#component/kit';
import { battleScene, type FieldOptions } from '../../battle/scene/battleScene';

/**
 * Options that show more of the field than usual, because ten enemies and the positions behind them need the whole
 * width.
 */
const FIELD_OPTIONS: FieldOptions = {
  zoom: 0.92,
  fieldOffsets: [748, 880],
  bannerOffsets: [300, 380],
  bannerMargin: 20,
  unitScale: 0.88,
};

const OUTLINED_TEXT = { color: TEXT_COLORS.light, outline: 3.4, outlineColor: 0x8e1b12 };

const skillCell = (name: string): NodeSpec =>
  bindComponent(
    node(name, { size: [52, 52] }, [
      sprite('background', '', { size: [52, 52] }),
      sprite('icon', '', { size: [42, 42] }),
    ]),
    'SkillItemComponent',
    { background: 'GameSprite', icon: 'GameSprite' },
  );

const bossBar = bindComponent(
  node('boss', { size: [640, 96] }, [
    progressBar('boss_blood_bar', { at: [-10, 4], size: [520, 38], fill: 'red', props: { aniDuration: 0.2 } }),
    label('boss_blood_lb', '', { at: [-10, 5], size: [300, 34], style: { ...OUTLINED_TEXT, size: 24 } }),
    frame('boss_frame', 'item_frame/common_img_wppzk_0', { at: [266, 4], size: [84, 84] }),
    sprite('boss_icon', '', { at: [266, 4], size: [72, 72] }),
    label('boss_tip_lb', '', {
      at: [216, -32],
      align: 'right',
      size: [300, 32],
      style: { ...OUTLINED_TEXT, size: 23 },
    }),
    label('RuondLabel', '', { at: [-266, -32], align: 'left', size: [200, 32], style: { ...OUTLINED_TEXT, size: 23 } }),
    row(
      'skill_gp',
      { at: [266, -70], gap: 4 },
      [1, 2, 3, 4].map((i) => skillCell(`skillItem_0${i}`)),
    ),
  ]),
  'CanyonBattleTrialBossInfo',
  {
    boss_blood_bar: 'commonProgressBar',
    boss_blood_lb: 'Label',
    boss_tip_lb: 'Label',
    skill_gp: 'Node',
    boss_icon: 'GameSprite',
    RuondLabel: 'Label',
  },
);

/** Button with the amount of rewards that the player can collect. */
const rewardButton = (name: string, count: string, icon: string, at: [number, number]): NodeSpec =>
  withComponents(
    node(name, { at, size: [96, 96] }, [
      sprite(`${name}_ground`, 'canyon/ui/bucket'),
      sprite(`${name}_icon`, icon, { at: [0, 18], size: [60, 60] }),
      frame(`${name}_pill`, 'pill/dark', { at: [0, -42], size: [104, 34] }, [
        label(count, '', { at: [0, 1], size: [92, 32], style: { size: 22, color: TEXT_COLORS.number } }),
      ]),
    ]),
    component('GameButton'),
  );

const replaceHint = hidden(
  frame('replace_hint', 'bubble/speech', { at: [-196, 92], size: [300, 66] }, [
    label('replace_lb', '有狗将倒下了，快换人！', { at: [0, 5], size: [280, 40], style: { size: 24 } }),
  ]),
);

const buttonRow = pinned(
  node('buttons', { size: [700, 120] }, [
    button('formation_btn', '布阵', { at: [-266, -8], size: [156, 84] }),
    button('talent_btn', '天赋', { at: [-106, -8], size: [148, 76], skin: 'purple' }),
    hidden(button('pet_btn', '宠物', { at: [44, -8], size: [136, 76], skin: 'green' })),
    rewardButton('reward_btn', 'reward_num_lb', 'shuzhi/food', [178, 10]),
    rewardButton('sq_btn', 'sq_num_lb', 'shuzhi/chest', [294, 10]),
    replaceHint,
  ]),
  { bottom: 24, isInSafeArea: true },
);

export default layout(
  'canyon/prefabs/view/canyon_battle_shell_view',
  screen([
    pinned(
      node('battle_layer', { size: [720, 1280] }, [
        battleScene([pinned(bossBar, { top: 104, isInSafeArea: true })], FIELD_OPTIONS),
      ]),
      FILL_PARENT,
    ),
    pinned(frame('barrier', 'menu/strip', { size: [720, 230] }), { bottom: -68, isInSafeArea: true }),
    pinned(
      frame('wave', 'pill/red', { size: [230, 66] }, [
        label('stage_lb', '', {
          at: [0, 3],
          size: [210, 52],
          style: { size: 36, color: 0xfff6d8, outline: 4.4, outlineColor: 0x6e1710 },
        }),
      ]),
      { top: 18, isInSafeArea: true },
    ),
    pinned(iconButton('back_btn', 'btn/close'), { top: 14, right: 14, isInSafeArea: true }),
    buttonRow,
  ]),
);

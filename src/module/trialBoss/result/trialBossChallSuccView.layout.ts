/*
 * Builds the screen that TrialBossChallSuccView fills in. The view finds nodes by name, such as
 * damage_pro_bar, box_num_lb, reward_list and eff_01 to eff_03, so a name changed here must change
 * there as well. The layout path must also equal the view's skinName.
 */
import {
  button,
  celebrationBackdrop,
  column,
  component,
  effect,
  label,
  layout,
  type NodeSpec,
  node,
  pinned,
  progressBar,
  rewardList,
  row,
  screen,
  sprite,
  TEXT_COLORS,
} from '#component/kit';
import { uiPath } from '../bossElements';

/**
 * The source doubles as the default animation's name, which the view passes to play.
 */
const celebrationEffect = (name: string, source: string, at: [number, number]): NodeSpec =>
  effect(name, source, { at }, { defaultAnimation: source });

/** Rewards of the fight, or a note that there are none. */
const rewardSection = node('gains', { size: [560, 124] }, [
  rewardList('reward_list', {}),
  label('tip_lb', '未达成奖励档位暂无奖励', { style: { size: 25, color: TEXT_COLORS.soft } }),
]);

/**
 * The bar sets isOverflow, and the view does give it values above its maximum once the damage
 * passes the last target. In rewardSection, the view shows either reward_list or tip_lb, never
 * both.
 */
const damagePanel = column('damage_group', { background: 'panel/sheet', size: [620, 0], padding: [28, 26], gap: 16 }, [
  row('damage_line', { gap: 20, size: [0, 56] }, [
    label('damage_title', '本次伤害', { style: { size: 32 } }),
    sprite('box_img', uiPath('present4'), { scale: 0.8 }),
    label('box_num_lb', '0', { size: [50, 52], style: { size: 44, color: TEXT_COLORS.stress } }),
  ]),
  progressBar('damage_pro_bar', { size: [550, 46], fill: 'gold', textSize: 27, props: { isOverflow: true } }),
  rewardSection,
]);

export default layout(
  'trial_boss/prefabs/view/trial_boss_chall_succ_view',
  screen([
    celebrationBackdrop(180),
    celebrationEffect('eff_02', 'ui_tiaozhanchenggong_04', [0, 180]),
    celebrationEffect('eff_01', 'ui_tiaozhanchenggong_03', [0, 470]),
    node('model', {
      at: [0, -14],
      scale: 0.52,
      components: [component('RoleSpine'), component('HeroDynamicModel', { isStatic: true })],
    }),
    celebrationEffect('eff_03', 'ui_tiaozhanchenggong_05', [0, 84]),
    node('damage_place', { at: [0, -230] }, [damagePanel]),
    pinned(button('confirm_btn', '确定', { size: [280, 92] }), { bottom: 120 }),
  ]),
);

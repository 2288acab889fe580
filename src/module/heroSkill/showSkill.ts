import { BalancingPup } from '#component/widget/BalancingPup';
import { SkillItemComponent } from '#component/widget/SkillItemComponent';
import { SkillBaseLO } from '#config/tables/skill';
import type { BaseView } from '#core/view/BaseView';
import { ESkillActionType_Battle_Enum as Action } from '#proxy/BattleProto';

export const skillKindTextOf = ({ action }: Pick<SkillBaseLO, 'action'>): string =>
  action === Action.Action ? '主动' : '被动';

/**
 * Shows a skill's icon, name, kind and description in the nodes that `skillInfo` and `unlockHint` create. `rank` is the
 * rank that unlocks the skill; it is undefined if the skill is unlocked already.
 */
export function showSkill<D>(view: BaseView<D>, code: number, rank?: number): void {
  const skill = SkillBaseLO.get(code);
  if (!skill) {
    view.logError(`技能详情界面找不到对应技能配置，code：${code}`);
    return;
  }
  const isLocked = rank !== undefined;
  view.component('skillItem', SkillItemComponent).setData({ code, unlock: !isLocked });
  view.label('skillName').string = skill.name;
  view.label('skillType').string = skillKindTextOf(skill);
  view.label('skillDesc').string = skill.desc;
  view.node('unockInfo').active = isLocked;
  view.component('acrobat', BalancingPup).isLearning = isLocked;
  if (isLocked) view.label('unlockTxt').string = `升至第${rank}阶可解锁该技能`;
}

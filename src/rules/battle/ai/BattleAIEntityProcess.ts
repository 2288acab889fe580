import { ESkillActionType_Battle_Enum as Action } from '#proxy/BattleProto';
import { BattleAIEntityStatus, BattleEntityType } from '../BattleClientDef';
import { type BattleAIEntity, BattleAIEntityStage } from './BattleAIEntity';
import type { BattleAISkillData } from './BattleAISkillData';
import type { BattleAIWorldData } from './BattleAIWorldData';
import { countLostTurn, doBuffLstOnRoundEnd, refreshStatus } from './buffs';
import { executeSkill } from './effects';
import { executeOverdueHits } from './pendingHits';

const ANGER_PER_ATTACK = 25;

/** Actions of the units within a round. */
export class BattleAIEntityProcess {
  static procressOnRoundStart(world: BattleAIWorldData): void {
    for (const unit of world.doList) refreshStatus(unit);
  }

  /** Lets a unit use a skill. Returns whether the unit did anything. */
  static act(unit: BattleAIEntity, world: BattleAIWorldData): boolean {
    unit.stage = BattleAIEntityStage.End;
    const skill = unit.type === BattleEntityType.SUMMONER ? getNextSkill(unit, world.round) : chooseSkill(unit);
    if (!skill) {
      countLostTurn(unit);
      return false;
    }
    world.canOverlapLastAction = false;
    const action = world.beginAction(unit.id, skill.id);
    unit.addAnger(skill.action === Action.Action ? -skill.angerCost : ANGER_PER_ATTACK);
    executeSkill(unit, skill, world, world.random);
    if (!world.waitSkill) world.finishAction();
    world.agency.pushBattleRes(action);
    if (!world.agency.waitClient()) executeOverdueHits(world);
    return true;
  }

  static stage5AfterAction(unit: BattleAIEntity, world: BattleAIWorldData): void {
    if (unit.stage !== BattleAIEntityStage.End) return;
    world.doList.shift();
    unit.stage = BattleAIEntityStage.Normal;
  }

  static onRoundEnd(world: BattleAIWorldData): void {
    const action = world.beginAction(0, 0);
    for (const unit of world.units) if (!unit.isDead) doBuffLstOnRoundEnd(unit, world);
    if (action.results.length > 0) world.agency.pushBattleRes(action);
  }
}

/**
 * Returns the skill that a leader uses in a round. Leaders use their skills one after another, in the order that the
 * player has chosen.
 */
const getNextSkill = ({ skillLst }: BattleAIEntity, round: number): BattleAISkillData | undefined =>
  skillLst[(round - 1) % skillLst.length];

/** Returns the strongest skill that the unit can use now. */
function chooseSkill({ status, anger, skillLst }: BattleAIEntity): BattleAISkillData | undefined {
  if (status & BattleAIEntityStatus.NO_ATTACK) return undefined;
  const canUse = ({ action, angerCost }: BattleAISkillData) =>
    action === Action.Action && angerCost <= anger && !(status & BattleAIEntityStatus.NO_SKILL);
  const isNormal = ({ action }: BattleAISkillData) =>
    action === Action.Normal && !(status & BattleAIEntityStatus.NO_NORMAL);
  return skillLst.find(canUse) ?? skillLst.find(isNormal);
}

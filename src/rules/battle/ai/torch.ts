import { HangUpTurretLO } from '#config/tables/stage';
import type { BattleResVo } from '#proxy/BattleDefProto';
import { EAttrType_Battle_Enum as Attr, EBattleType_Battle_Enum } from '#proxy/BattleProto';
import { AI_TORCH_ENTITY_ID, AI_TORCH_ENTITY_SKILL_ID, BattleEntityType } from '../BattleClientDef';
import type { BattleEntityData } from '../BattleEntityData';
import type { BattleAIEntity } from './BattleAIEntity';
import { BattleAISkillData } from './BattleAISkillData';
import { BattleAIUtils } from './BattleAIUtils';
import type { BattleAIWorldData, Position } from './BattleAIWorldData';
import { executeEffect, executeSkill } from './effects';

/** Returns the skills of a torch: its attack, and the skill of its turret if it has one. */
export const getTorchSkills = (turret: HangUpTurretLO | undefined): number[] =>
  turret?.skill ? [AI_TORCH_ENTITY_SKILL_ID, turret.skill] : [AI_TORCH_ENTITY_SKILL_ID];

/** Creates a torch with the given attack. A torch with a turret also attacks by itself. */
export function createTorchUnit(code: number, playerId: number, attack: number): BattleEntityData | undefined {
  const turret = HangUpTurretLO.get(code);
  const torch = BattleAIUtils.createEntity(
    EBattleType_Battle_Enum.EBattleTypeHangUpSystem,
    code,
    playerId,
    AI_TORCH_ENTITY_ID,
    BattleEntityType.TORCH,
    {
      [Attr.Atk]: attack,
      [Attr.Life]: 1000,
      [Attr.Defence]: 1000,
      [Attr.Anger]: 50,
      [Attr.Speed]: turret?.frequence ?? 0,
    },
  );
  if (!torch) return undefined;
  torch.enable = turret !== undefined;
  torch.skillLst = getTorchSkills(turret);
  return torch;
}

/** Executes the player's taps and the turret's shots. The first living torch does all of them. */
export function procressPreCmd(world: BattleAIWorldData): void {
  if (world.cmd.length > 0) {
    const [torch] = BattleAIUtils.getAlivedEntitesByType(world, BattleEntityType.TORCH);
    if (torch) for (const pos of world.cmd.splice(0)) attackWithTorch(torch, pos, world);
  }
  while (world.triggerCmdRes.length > 0) tiggerCmdSkillEffect(world, world.triggerCmdRes.shift()!);
}

function attackWithTorch(torch: BattleAIEntity, pos: Position | undefined, world: BattleAIWorldData): void {
  const skill = torch.skillLst[pos ? 0 : 1];
  if (!skill) return;
  const { results } = world.beginAction(torch.id, skill.id);
  executeSkill(torch, skill, world, world.torchRandom);
  const lastResult = results[results.length - 1];
  if (!lastResult) {
    BattleAIUtils.torchFakeAttack(world, pos);
    return;
  }
  for (const result of results) if (pos) result.cmdVo = { touchPos: { x: pos.x, y: pos.y, z: pos.z } };
  if (skill.subSkills.length > 0) world.triggerCmdRes.push(...results);
  world.lastTorchCmd = lastResult;
  world.agency.pushBattleCmdRes(world.action);
}

/** Executes the follow-up skills of a torch's attack on the unit that it hit. */
function tiggerCmdSkillEffect(world: BattleAIWorldData, result: BattleResVo): void {
  const torch = world.entites.get(result.sourceId);
  const target = world.entites.get(result.entityId);
  if (!torch || !target || target.isDead) return;
  for (const id of BattleAISkillData.get(result.skillId)?.subSkills ?? []) {
    const { results } = world.beginAction(torch.id, id);
    for (const effect of BattleAISkillData.get(id)?.effectLst ?? []) {
      executeEffect(torch, effect, target, world, world.torchRandom);
    }
    if (results.length > 0) world.agency.pushBattleCmdRes(world.action);
  }
}

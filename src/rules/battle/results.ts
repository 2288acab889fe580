import { BuffResLO } from '#config/tables/skill';
import type { BattleBaseResVo, BattleResVo } from '#proxy/BattleDefProto';
import { BattleUpdateFlowFlag as Flag } from './BattleClientDef';
import type { BattleEntityData } from './BattleEntityData';
import type { IBattleBridge } from './IBattleBridge';

/** Applies a result to the unit's data and shows it. */
export function applyResult(entity: BattleEntityData, result: BattleResVo, screen: IBattleBridge): void {
  const { baseResVo: base, idxID, sourceId } = result;
  const { pos, isDead: wasDead, shield } = entity;
  // Hits can land in a different order from the one in which they were calculated. An older result must not overwrite
  // newer values.
  if (idxID >= entity._resIndex) {
    entity._resIndex = idxID;
    entity.life = base.life;
    entity.anger = base.anger;
    entity.shield = base.shield;
  }
  if (base.life <= 0) {
    entity.life = base.life;
    entity.isDead = true;
  }
  const buffDamage = showBuffDamage(entity, base, screen);
  changeBuffs(entity, base, screen);
  updateUnit(entity, Flag.UI_INFO | Flag.BUFF, screen);
  if (base.value !== 0 || base.status !== 0) screen.addDamage(entity.entityId, pos, base.value, base.status, 0);
  if (entity.shield < shield) screen.addDamage(entity.entityId, pos, entity.shield - shield, 0, 0);
  if (base.value >= 0 && buffDamage >= 0 && entity.isDead === wasDead) return;
  if (entity.isDead) screen.playDying(entity);
  else if (base.value < 0) screen.playHit(entity, sourceId, base.status);
}

/** Shows the hit of a tap after the fight has been decided. Such a hit never kills a unit. */
export function showFakeHit(entity: BattleEntityData, { value, status }: BattleBaseResVo, screen: IBattleBridge): void {
  if (value < 0) {
    entity.life -= Math.min(Math.ceil(entity.lifeMax / 5000), entity.life / 2);
    updateUnit(entity, Flag.UI_INFO, screen);
  }
  if (value !== 0 || status !== 0) screen.addDamage(entity.entityId, entity.pos, value, status, 0);
  if (value < 0) screen.playAction(entity.entityId, 'hit', 1, true, 0);
}

export function updateUnit(entity: BattleEntityData, flags: number, screen: IBattleBridge): void {
  entity.updateFlag |= flags;
  screen.updateEntity(entity);
}

/** Shows the damage and healing of buffs, and returns their sum. */
function showBuffDamage({ entityId, pos }: BattleEntityData, { buffAccount }: BattleBaseResVo, screen: IBattleBridge) {
  let totalChange = 0;
  for (const { type = 0, value = 0 } of buffAccount ?? []) {
    totalChange += value;
    screen.addDamage(entityId, pos, value, 0, type);
  }
  return totalChange;
}

function changeBuffs({ buffs, pos }: BattleEntityData, base: BattleBaseResVo, screen: IBattleBridge): void {
  for (const { type = 0, xId = 0 } of base.buffAdd ?? []) {
    const config = BuffResLO.get(type);
    buffs.add({ xId, config });
    if (config?.jumpName) screen.addJumpMsg(config.jumpName, pos, Math.floor(config.type / 1000));
  }
  for (const xId of base.buffRemove ?? []) buffs.removeAt(buffs.getIndexByFunc((buff) => buff.xId === xId));
}

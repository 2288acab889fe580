/*
 * Keeps each unit's buffs: adds them, counts the turns they cost, applies them when a round ends
 * and takes them off again. What a type of buff does comes from `getBufferHelper`, while the code
 * here looks after `buffLst` and the status flags that follow from it. `executeBuffList` writes to
 * the caller's result, which the caller must post; `doBuffLstOnRoundEnd` creates and posts its
 * own.
 */
import { BuffLO } from '#config/tables/skill';
import { List } from '#extension/collection/List';
import { LogMgr } from '#extension/event/LogMgr';
import { type BattleResVo, Buff_BattleDef_S2C, BuffAccount_BattleDef_S2C } from '#proxy/BattleDefProto';
import {
  EBuffType_Battle_Enum as Buff,
  EConditionType_Battle_Enum as Condition,
  EEffectStatus_Battle_Enum as Status,
} from '#proxy/BattleProto';
import { BattleAIEntityStatus } from '../BattleClientDef';
import { BattleAIBuffData, isHarmful } from './BattleAIBuffData';
import type { BattleAIEntity } from './BattleAIEntity';
import type { BattleAIWorldData } from './BattleAIWorldData';
import { type BufferHelper, getBufferHelper } from './bufferHelpers';
import { checkCondition } from './conditions';
import { hasStatus } from './damage';
import { triggerEvent } from './triggers';

function findHelper(type: Buff): BufferHelper | undefined {
  const helper = getBufferHelper(type);
  if (!helper) LogMgr.log('尚未支持buff效果', type);
  return helper;
}

/**
 * Adds buffs to a unit one after another, and stops at the first buff whose condition isn't met. Writes the changes to
 * the given result.
 */
export function executeBuffList(
  unit: BattleAIEntity,
  codes: readonly number[],
  world: BattleAIWorldData,
  { baseResVo }: BattleResVo,
  source: BattleAIEntity,
): void {
  for (const code of codes) {
    const row = BuffLO.get(code);
    // An unknown code or an unmet condition ends the whole list, whereas an unsupported, resisted
    // or blocked buff is merely skipped.
    if (!row || !checkCondition(row.tiggerCondition, unit, world)) return;
    const helper = findHelper(row.type);
    if (!helper) continue;
    // Only buffs that set a status flag can be resisted, and the caller must have written the
    // attack's status to the result before.
    const isResisted = helper.status !== undefined && hasStatus(baseResVo.status, Status.FreeControl);
    if (isResisted || (isHarmful(row.type) && unit.buffLst.some(({ type }) => type === Buff.Immune))) continue;
    if (helper.removes) {
      const removedBuffs = unit.buffLst.filter(({ type }) => helper.removes?.(type));
      for (const buff of removedBuffs) removeBuff(unit, buff);
      baseResVo.buffRemove ??= new List();
      baseResVo.buffRemove.push(...removedBuffs.map(({ id }) => id));
      continue;
    }
    const buff = new BattleAIBuffData(row, world.generateBuffID(), source.id);
    buff.startRound = world.round;
    helper.onAdd?.(unit, buff, source);
    unit.buffLst.push(buff);
    unit.status |= helper.status ?? 0;
    const addedBuff = new Buff_BattleDef_S2C();
    addedBuff.type = row.type;
    addedBuff.xId = buff.id;
    baseResVo.buffAdd ??= new List();
    baseResVo.buffAdd.add(addedBuff);
    // The events come last because the `BuffTrigger` condition searches `buffLst`, so the new buff
    // must already be in it.
    triggerEvent(Condition.BuffTrigger, world);
    triggerEvent(Condition.SignNum, world);
  }
}

/**
 * The buff must be in the unit's list. Callers report the removal in their result themselves.
 */
function removeBuff(unit: BattleAIEntity, buff: BattleAIBuffData): void {
  unit.buffLst.splice(unit.buffLst.indexOf(buff), 1);
  getBufferHelper(buff.type)?.onRemove?.(unit, buff);
  refreshStatus(unit);
}

/**
 * Rebuilds the flags from the remaining buffs, since two buffs can share a flag that must survive
 * the loss of one.
 */
export function refreshStatus(unit: BattleAIEntity): void {
  unit.status = BattleAIEntityStatus.NORMAL;
  for (const { type } of unit.buffLst) unit.status |= getBufferHelper(type)?.status ?? 0;
}

/**
 * Counts a turn that the unit has lost because of a buff. The buff ends after a certain number of lost turns, even
 * before the end of the round.
 */
export function countLostTurn(unit: BattleAIEntity): void {
  for (const buff of unit.buffLst) {
    const preventsTurn = (getBufferHelper(buff.type)?.status ?? 0) & BattleAIEntityStatus.NO_ATTACK;
    // This only marks the buff. It stays in the list until `doBuffLstOnRoundEnd` removes it,
    // whatever number of rounds it has left.
    if (preventsTurn && ++buff.value >= buff.cfg.totalTimes) buff.isValid = false;
  }
}

/**
 * Applies the unit's buffs at the end of a round and removes the expired ones. Posts one result that contains all these
 * changes.
 */
export function doBuffLstOnRoundEnd(unit: BattleAIEntity, world: BattleAIWorldData): void {
  if (unit.buffLst.length === 0) return;
  const result = world.createResult(unit);
  const { baseResVo } = result;
  // Runs backwards because `removeBuff` shortens the list. Once the unit is dead, the remaining
  // buffs are neither applied nor removed.
  for (let i = unit.buffLst.length - 1; i >= 0 && !unit.isDead; i--) {
    const buff = unit.buffLst[i];
    const value = getBufferHelper(buff.type)?.onRoundEnd?.(unit, buff) ?? 0;
    if (value !== 0) {
      const account = new BuffAccount_BattleDef_S2C();
      account.type = buff.type;
      account.value = value;
      baseResVo.buffAccount ??= new List();
      baseResVo.buffAccount.add(account);
    }
    const { totalTimes } = buff.cfg;
    // A buff with `totalTimes` 2 that was added in round 1 is applied at the end of rounds 1, 2
    // and 3, and then removed as 3 >= 1 + 2. With 0 it never ends by rounds.
    const isOver = totalTimes > 0 && world.round >= buff.startRound + totalTimes;
    if (!isOver && buff.isValid) continue;
    removeBuff(unit, buff);
    baseResVo.buffRemove ??= new List();
    baseResVo.buffRemove.add(buff.id);
    triggerEvent(Condition.SignNum, world);
  }
  if (baseResVo.buffAccount || baseResVo.buffRemove) world.addResult(result, unit);
}

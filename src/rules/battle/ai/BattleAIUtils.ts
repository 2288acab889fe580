import type { Attributes } from '#config/growth/attributes';
import { LogMgr } from '#extension/event/LogMgr';
import { BattleActionVo } from '#proxy/BattleDefProto';
import { EAttrType_Battle_Enum as Attr, type EBattleType_Battle_Enum } from '#proxy/BattleProto';
import { BattleEntityType } from '../BattleClientDef';
import { BattleEntityData } from '../BattleEntityData';
import { applyHeroLook, setInitialPosition } from '../entities';
import type { BattleAIEntity } from './BattleAIEntity';
import type { BattleAIWorldData, Position } from './BattleAIWorldData';

export class BattleAIUtils {
  /** Creates a unit on the client. Returns undefined if the hero's table row is missing. */
  static createEntity(
    battleType: EBattleType_Battle_Enum,
    code: number,
    playerId: number,
    entityId: number,
    entityType: BattleEntityType,
    attrs: Attributes,
  ): BattleEntityData | undefined {
    const unit = new BattleEntityData(entityId);
    unit.entityType = entityType;
    unit.playerId = playerId;
    unit.code = code;
    unit.isFake = true;
    unit.life = unit.lifeMax = attrs[Attr.Life] ?? 100;
    unit.anger = attrs[Attr.Anger] ?? 50;
    unit.attr = JSON.stringify(attrs);
    setInitialPosition(unit, battleType);
    if (entityType !== BattleEntityType.HERO) return unit;
    if (applyHeroLook(unit, battleType)) return unit;
    LogMgr.logError(`单位id有误:${code},请检查配置`);
    return undefined;
  }

  /** Sorts units by an attribute, in descending order by default. Changes the list itself. */
  static sortEntitesByAttrType(list: BattleAIEntity[], type: Attr, descending = true): BattleAIEntity[] {
    const sign = descending ? -1 : 1;
    return list.sort((a, b) => (a.getAttr(type) - b.getAttr(type)) * sign);
  }

  static getAlivedEntitesByType(world: BattleAIWorldData, entityType: BattleEntityType): BattleAIEntity[] {
    const alive: BattleAIEntity[] = [];
    for (const unit of world.units) if (!unit.isDead && unit.type === entityType) alive.push(unit);
    return alive;
  }

  /** Shows the last hit of the torch once more, without any effect on the fight. */
  static torchFakeAttack(world: BattleAIWorldData, pos: Position | undefined): void {
    const lastHit = world.lastTorchCmd;
    if (!lastHit) return;
    // Uses a copy, because the scene may still be playing the real hit.
    const fakeHit = lastHit.clone();
    fakeHit.isEventRes = false;
    fakeHit.isSham = true;
    fakeHit.isExecuted = false;
    fakeHit.battleUUID = '';
    if (fakeHit.cmdVo && pos) fakeHit.cmdVo = { touchPos: { x: pos.x, y: pos.y, z: pos.z } };
    const action = new BattleActionVo();
    action.entityId = fakeHit.sourceId;
    action.skillId = fakeHit.skillId;
    action.results.add(fakeHit);
    world.agency.pushBattleCmdRes(action);
  }
}

import { LogMgr } from '#extension/event/LogMgr';
import type { BattleEntity_BattleDef_S2C } from '#proxy/BattleDefProto';
import { EBattleType_Battle_Enum } from '#proxy/BattleProto';
import { BATTLE_BOSS_SCALE, BATTLE_LEADER_SCALE, BattleEntityType, SUMMONER_SLOT } from './BattleClientDef';
import { BattleEntityData } from './BattleEntityData';
import { BattleUtils } from './BattleUtils';

interface Team {
  readonly baseInfo?: { readonly playerId?: number };
  readonly entities: Iterable<BattleEntity_BattleDef_S2C>;
}

/** Creates the units of all teams. */
export const toEntities = (teams: Iterable<Team>): BattleEntityData[] =>
  Array.from(teams).flatMap(({ baseInfo, entities }) =>
    Array.from(entities, (fighter) => toEntity(fighter, baseInfo?.playerId ?? 0)),
  );

function toEntity(fighter: BattleEntity_BattleDef_S2C, playerId: number): BattleEntityData {
  const unit = new BattleEntityData(fighter.entityId);
  if (BattleUtils.getPosTagByID(fighter.entityId) === SUMMONER_SLOT) {
    unit.entityType = BattleEntityType.SUMMONER;
    unit.scale = BATTLE_LEADER_SCALE;
  }
  unit.playerId = playerId;
  unit.code = fighter.code;
  unit.level = fighter.level;
  unit.dermaCode = fighter.dermaCode;
  unit.life = fighter.life;
  unit.lifeMax = fighter.lifeMax;
  unit.anger = fighter.anger;
  unit.attr = fighter.attr;
  unit.skillLst = fighter.skills;
  return unit;
}

/** Types of fights against a single boss in which the score is the damage to the boss. */
const BOSS_FIGHTS: ReadonlySet<EBattleType_Battle_Enum> = new Set([
  EBattleType_Battle_Enum.EBattleTypeTrialBoss,
  EBattleType_Battle_Enum.EBattleTypeServerBoss,
  EBattleType_Battle_Enum.EBattleTypeGuildTranscript,
]);

/** Sets the unit's position for a type of fight, and the scale of bosses. */
export function setInitialPosition(unit: BattleEntityData, battleType: EBattleType_Battle_Enum): void {
  if (BOSS_FIGHTS.has(battleType) && BattleUtils.GetCampByID(unit.entityId) === 2) unit.scale = BATTLE_BOSS_SCALE;
  BattleUtils.GetPosByID(unit.entityId, battleType, unit.initPos);
  BattleUtils.GetPosByID(unit.entityId, battleType, unit.pos);
}

/**
 * Sets the unit's look and the data of its hero. Returns false if the hero doesn't exist. Leaders have no hero, only a
 * skin.
 */
export function applyHeroLook(unit: BattleEntityData, battleType: EBattleType_Battle_Enum): boolean {
  const hero = BattleUtils.getHeroCfg(unit.code);
  if (hero) {
    unit.heroRace = hero.race;
    unit.angerMax = hero.maxEnergy;
  } else if (unit.entityType !== BattleEntityType.SUMMONER) return false;
  const avatar = BattleUtils.getAvatarCfg(unit.code, unit.dermaCode);
  if (avatar) {
    unit.model = avatar.model;
    unit.skinType = avatar.type;
    unit.isModelMulTex = avatar.isMulTex === 1;
    unit.modelScale = avatar.size / 100;
  } else LogMgr.logError('未配置外观', unit.code, battleType);
  return true;
}

/*
 * Runs the waves of a canyon run in two steps. openFight simulates the whole battle at once and
 * keeps its outcome in `run.fight`, and settleFight later applies that outcome to wounds, rewards,
 * wave number and status. Until then the run's own `lives` stay as they were, and openFight keeps
 * returning the stored record. Wounds travel as fractions of full life, so they carry over to the
 * next wave even if talents change a hero's maximum life.
 */
import { WAVES_PER_TALENT } from '#config/challenges/canyon';
import { addAttributes } from '#config/growth/attributes';
import { sumTriples } from '#config/growth/costs';
import { CanyonLO } from '#config/tables/challenge';
import { SkillBaseLO } from '#config/tables/skill';
import { Json } from '#extension/collection/Json';
import {
  EBattleResult_Battle_Enum as Result,
  EBattleSide_Battle_Enum as Side,
  EBattleType_Battle_Enum as Type,
} from '#proxy/BattleProto';
import { CanyonStatusType_Canyon_Enum as Status } from '#proxy/CanyonProto';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { createHeroUnit } from '#rules/battle/fighters';
import type { EntityTriple } from '#sandbox/common/trade';
import type { Player } from '#sandbox/core/Player';
import { RequestError } from '#sandbox/core/RequestError';
import { CanyonError } from '#sandbox/errors/canyon';
import { type FightRecord, findStoredFight, releaseFight, simulateTeamFight, storeFight } from '../battle/fights';
import { createEnemyTeam, unitIdAt } from '../battle/teams';
import { baseInfoOf } from '../player/baseInfo';
import { fightersFor } from '../teams/fighters';
import { canyonState, passWave } from './run';
import { offerTalents } from './talents';

const ATTACK = Side.EBattleSideAttack;

/** Remaining life of a hero in the run, from 0 to 1. */
export const lifeRatioOf = (player: Player, uuid: string): number => canyonState(player).run.lives[uuid] ?? 1;

/** Returns the heroes who can still fight, with their wounds and the talents of the run. */
function fightersOf(player: Player) {
  const talents = canyonState(player).run.talents.map((id) => Json.parseOnce(SkillBaseLO.get(id)?.attr));
  return fightersFor(player, Module.Canyon).flatMap(({ hero, totalAttributes: heroAttributes, skills }) => {
    const life = lifeRatioOf(player, hero.uuid);
    // Starts from a copy, so that the talents are added up without using the hero's own attribute
    // object as the running total.
    const sum = talents.reduce((total, attr) => addAttributes(total, attr), { ...heroAttributes });
    const unit = life > 0 && createHeroUnit(unitIdAt(ATTACK, hero.pos), hero, { sum, skills });
    if (!unit) return [];
    // Must follow the creation of the unit, whose `lifeMax` is needed here. Rounding up keeps a
    // barely living hero above zero: a ratio of 0.0004 with 1000 life gives 1.
    unit.life = Math.ceil(unit.lifeMax * life);
    return { uuid: hero.uuid, unit };
  });
}

/**
 * Returns the fight against the current wave. If the player hasn't seen the end of the last fight, returns the last
 * fight again.
 */
export function openFight(player: Player): FightRecord {
  const { world } = player;
  const { run, stageId } = canyonState(player);
  const openRecord = findStoredFight(world, run.fight.uuid);
  if (openRecord) return openRecord;
  const wave = CanyonLO.get(stageId);
  const fighters = fightersOf(player);
  // Past the last wave there is no table entry, and this ends in the same error as a team without
  // living heroes.
  if (!wave || !fighters.length) throw new RequestError(CanyonError.NobodyStands);
  const team = {
    camp: ATTACK,
    baseInfo: baseInfoOf(player, Module.Canyon),
    entities: fighters.map(({ unit }) => unit),
  };
  const record = simulateTeamFight(
    world,
    Type.EBattleTypeCanyon,
    [team, createEnemyTeam(Json.parse(wave.creeps) ?? [])],
    wave.battleRound,
  );
  storeFight(world, record);
  const lives = new Map(Array.from(record.entityResults ?? [], ({ entityId, life = 0 }) => [entityId, life]));
  run.status = Status.Fight;
  // A hero missing from the results counts as dead, and negative life becomes 0. With 300 of 1200
  // life left, the ratio is 0.25.
  run.fight = {
    uuid: record.uuid ?? '',
    isWon: record.result === Result.EBattleResultWin,
    lives: Object.fromEntries(
      fighters.map(({ uuid, unit }) => [uuid, Math.max(0, lives.get(unit.entityId) ?? 0) / unit.lifeMax]),
    ),
  };
  return record;
}

/** A wave that was won, and its rewards. */
export interface WonWave {
  readonly stageId: number;
  readonly rewards: readonly EntityTriple[];
  readonly specialRewards: readonly EntityTriple[];
}

/** Applies the result of the open fight. Returns the wave and its rewards if it was won. */
export function settleFight(player: Player): WonWave | undefined {
  const { run, stageId } = canyonState(player);
  const { uuid, isWon, lives } = run.fight;
  run.fight = { uuid: '', isWon: false, lives: {} };
  releaseFight(player.world, uuid);
  // Applies after a defeat, too. Heroes who didn't take part keep their earlier entries.
  Object.assign(run.lives, lives);
  if (!isWon) return undefined;
  const won = passWave(player);
  run.rewards = sumTriples(run.rewards, won.rewards);
  run.specialRewards = sumTriples(run.specialRewards, won.specialRewards);
  run.status = Status.NextFight;
  // `stageId` was read before passWave advanced the state, so it is still the wave just won.
  if (stageId % WAVES_PER_TALENT === 0) {
    run.status = Status.Talent;
    run.owed = 1;
    offerTalents(player);
  }
  return { ...won, stageId };
}

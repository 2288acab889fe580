import { WAVES_A_TALENT } from '#config/canyon';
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
import { fighterOf } from '#rules/battle/fighters';
import { Refusal } from '../../ErrorCode';
import type { Player } from '../../Player';
import { CanyonError } from '../../refusals/canyon';
import { dropFight, type FightRecord, fight, keepFight, keptFight } from '../battle/fights';
import { foes, type Team, unitId } from '../battle/teams';
import { cardOf } from '../player/card';
import { type Fighter } from '../heroes/strength';
import { fightersFor } from '../teams/fighters';
import { canyon, passWave } from './run';
import { offerTalents } from './talents';

const ATTACK = Side.EBattleSideAttack;

/** What a hero has left of its life, as a share. */
export const lifeOf = (player: Player, uuid: string): number => canyon(player).run.lives[uuid] ?? 1;

/** Whoever can still stand of the player's line-up. */
const standing = (player: Player): readonly Fighter[] =>
  fightersFor(player, Module.Canyon).filter(({ hero }) => lifeOf(player, hero.uuid) > 0);

/** With their wounds, and with the talents of the run. */
function pack(player: Player): Team {
  const talents = canyon(player).run.talents.map((id) => SkillBaseLO.get(id)?.attr);
  const entities = standing(player).flatMap(({ hero, sum, skills }) => {
    const all = talents.reduce((total, attr) => addAttributes(total, attr), { ...sum });
    const fighter = fighterOf(unitId(ATTACK, hero.pos), hero, { sum: all, skills });
    if (fighter) fighter.life = Math.ceil(fighter.lifeMax * lifeOf(player, hero.uuid));
    return fighter ?? [];
  });
  return { camp: ATTACK, baseInfo: cardOf(player, Module.Canyon), entities };
}

/** The fight against the present wave. Whoever hasn't seen its end gets the same one again. */
export function openFight(player: Player): FightRecord {
  const { world } = player;
  const { run, stageId } = canyon(player);
  const open = run.fight.uuid && keptFight(world, run.fight.uuid);
  if (open) return open;
  const wave = CanyonLO.get(stageId);
  const team = pack(player);
  if (!wave || !team.entities.length) throw new Refusal(CanyonError.NobodyStands);
  const record = fight(world, Type.EBattleTypeCanyon, [team, foes(Json.parse(wave.creeps) ?? [])], wave.battleRound);
  keepFight(world, record);
  run.status = Status.Fight;
  run.fight = {
    uuid: record.uuid ?? '',
    isWon: record.result === Result.EBattleResultWin,
    lives: livesAfter(player, team, record),
  };
  return record;
}

function livesAfter(player: Player, { entities }: Team, { entityResults = [] }: FightRecord): Record<string, number> {
  const left = new Map(Array.from(entityResults, ({ entityId, life }) => [entityId, life ?? 0]));
  return Object.fromEntries(
    standing(player).map(({ hero }) => {
      const id = unitId(ATTACK, hero.pos);
      const whole = entities.find(({ entityId }) => entityId === id)?.lifeMax ?? 0;
      return [hero.uuid, whole && Math.max(0, left.get(id) ?? 0) / whole];
    }),
  );
}

/** The open fight counts. Gives what its wave pays; nothing when the run ends with it. */
export function settleFight(player: Player) {
  const state = canyon(player);
  const { run, stageId } = state;
  const { uuid, isWon, lives } = run.fight;
  run.fight = { uuid: '', isWon: false, lives: {} };
  dropFight(player.world, uuid);
  Object.assign(run.lives, lives);
  if (!isWon) return undefined;
  const won = passWave(player);
  run.rewards = sumTriples(run.rewards, won.rewards);
  run.specialRewards = sumTriples(run.specialRewards, won.specialRewards);
  run.status = Status.NextFight;
  if (stageId % WAVES_A_TALENT === 0) {
    run.status = Status.Talent;
    run.owed = 1;
    offerTalents(player);
  }
  return { ...won, stageId };
}

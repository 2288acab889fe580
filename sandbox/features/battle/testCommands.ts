import { HeroLO } from '#config/tables/hero';
import { HangUpCreepLO } from '#config/tables/stage';
import { waveEnemies } from '#config/waveEnemies';
import {
  SBattleInfoP_Battle_S2C,
  EBattleSide_Battle_Enum as Side,
  EBattleType_Battle_Enum as Type,
} from '#proxy/BattleProto';
import { createHeroUnit } from '#rules/battle/fighters';
import { registerTestCommand } from '#sandbox/common/registerTestCommand';
import type { Player } from '#sandbox/core/Player';
import { minRankForLevel } from '../heroes/rosterOf';
import { type FightRecord, simulatePlayerFight, simulateTeamFight } from './fights';
import { createEnemyTeam, moveToSide, type Team, unitIdAt } from './teams';

/** Level of all heroes in test fights. */
const HERO_LEVEL = 100;

const createTestTeam = (codes: readonly number[], camp: Side): Team => ({
  camp,
  entities: codes.flatMap(
    (code, i) =>
      createHeroUnit(unitIdAt(camp, i + 1), {
        code,
        level: HERO_LEVEL,
        sectionLevel: minRankForLevel(code, HERO_LEVEL),
      }) ?? [],
  ),
});

const pushFight = (player: Player, record: FightRecord): undefined => void player.push(SBattleInfoP_Battle_S2C, record);

/** Shows a fight between two teams, which are given as lists of hero codes. */
registerTestCommand('BattleTest', (player, teams: readonly [number[], number[]]) => {
  const unknownCode = teams.flat().find((code) => !HeroLO.get(code));
  if (unknownCode !== undefined) return `没有狗将${unknownCode}`;
  if (teams.some(({ length }) => length === 0)) return '两支队伍都要有狗将';
  const sides = [
    createTestTeam(teams[0], Side.EBattleSideAttack),
    createTestTeam(teams[1], Side.EBattleSideDefence),
  ] as const;
  return pushFight(player, simulateTeamFight(player.world, Type.EBattleTypePvP, sides));
});

/** Shows a fight between the enemies of two waves of the campaign. */
registerTestCommand('riskTestBattle', (player, { leftId, rightId }: { leftId: number; rightId: number }) => {
  const [left, right] = [leftId, rightId].map((id) => HangUpCreepLO.get(id));
  if (!left || !right) return `没有关卡${left ? rightId : leftId}，只有${HangUpCreepLO.store.getKeys()[0]}这样的编号`;
  const sides = [
    moveToSide(createEnemyTeam(waveEnemies(left)), Side.EBattleSideAttack),
    createEnemyTeam(waveEnemies(right)),
  ] as const;
  return pushFight(player, simulateTeamFight(player.world, Type.EBattleTypePvP, sides));
});

/**
 * Shows a fight between two players. `ids` contains their ids as texts. An empty text stands for the player who uses
 * the command.
 */
registerTestCommand('PretendChallenge', (player, ids: readonly string[]) => {
  const [attacker, defender] = ids.map((id) => player.world.findPlayer(Number(id) || player.id));
  return pushFight(player, simulatePlayerFight(attacker, defender, Type.EBattleTypePvP));
});

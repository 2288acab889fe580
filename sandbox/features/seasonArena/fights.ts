import type { MessageOut } from '#extension/socket/ProtoModule';
import { EBattleResult_Battle_Enum as Result, EBattleType_Battle_Enum as Type } from '#proxy/BattleProto';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import type { SeasonArenaRecord_SeasonArena_S2C } from '#proxy/SeasonArenaProto';
import type { Player } from '#sandbox/core/Player';
import { playerState } from '#sandbox/core/State';
import { type FightRecord, releaseFight, simulatePlayerFight, storeFight } from '../battle/fights';
import { pointChangesAfter } from './points';
import { changePoints, pointsOf } from './season';

type ArenaFightRecord = MessageOut<typeof SeasonArenaRecord_SeasonArena_S2C>;

/** The player's arena fights, newest first. `news` is the number of fights that the player hasn't viewed yet. */
export const fightHistoryOf = playerState('arenaFights', () => ({ list: [] as ArenaFightRecord[], news: 0 }));

const MAX_RECORDS = 20;

/**
 * Fights another player in the season arena. Returns the fight and the changes of points: `grade` for the attacker,
 * `tGrade` for the defender.
 */
export function attackPlayer(
  attacker: Player,
  defender: Player,
): { fight: FightRecord; grade: number; tGrade: number } {
  const fight = simulatePlayerFight(attacker, defender, Type.EBattleTypeSeasonArena, Module.SeasonArena);
  const pointsBefore = [pointsOf(attacker), pointsOf(defender)] as const;
  const [grade, tGrade] = pointChangesAfter(...pointsBefore, fight.result === Result.EBattleResultWin);
  changePoints(attacker, grade);
  changePoints(defender, tGrade);
  const [attackBaseInfo, defenceBaseInfo] = Array.from(fight.teams ?? [], ({ baseInfo }) => baseInfo);
  const entry = {
    attackBaseInfo,
    defenceBaseInfo,
    battleUuid: fight.uuid,
    result: fight.result,
    dt: attacker.now,
    attackKeyStr: pointChangeText(pointsBefore[0], grade),
    defenceKeyStr: pointChangeText(pointsBefore[1], tGrade),
  };
  for (const player of [attacker, defender]) if (!player.isRobot) recordFight(player, entry, fight);
  if (!defender.isRobot) fightHistoryOf(defender).news++;
  return { fight, grade, tGrade };
}

const pointChangeText = (points: number, change: number): string =>
  JSON.stringify({ pKey: points, rKey: points + change });

function recordFight(player: Player, entry: ArenaFightRecord, fight: FightRecord): void {
  const ownHistory = fightHistoryOf(player);
  storeFight(player.world, fight);
  ownHistory.list.unshift(entry);
  for (const { battleUuid = '' } of ownHistory.list.splice(MAX_RECORDS)) releaseFight(player.world, battleUuid);
}

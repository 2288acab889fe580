import type { MessageOut } from '#extension/socket/ProtoModule';
import { EBattleResult_Battle_Enum as Result, EBattleType_Battle_Enum as Type } from '#proxy/BattleProto';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import type { SeasonArenaRecord_SeasonArena_S2C } from '#proxy/SeasonArenaProto';
import type { Player } from '#sandbox/core/Player';
import { playerState } from '#sandbox/core/State';
import { duel, type FightRecord, releaseFight, storeFight } from '../battle/fights';
import { changes } from './points';
import { changePoints, pointsOf } from './season';

type Entry = MessageOut<typeof SeasonArenaRecord_SeasonArena_S2C>;

/** Newest first. `news` is the number of fights that the player hasn't seen yet. */
export const fightsOf = playerState('arenaFights', () => ({ list: [] as Entry[], news: 0 }));

const KEPT = 20;

/**
 * Fights another player for season arena points. Returns the fight, and by how much the points of both players change.
 */
export function attack(attacker: Player, defender: Player): { fight: FightRecord; grade: number; tGrade: number } {
  const fight = duel(attacker, defender, Type.EBattleTypeSeasonArena, Module.SeasonArena);
  const before = [pointsOf(attacker), pointsOf(defender)] as const;
  const [grade, tGrade] = changes(...before, fight.result === Result.EBattleResultWin);
  changePoints(attacker, grade);
  changePoints(defender, tGrade);
  const [attackBaseInfo, defenceBaseInfo] = Array.from(fight.teams ?? [], ({ baseInfo }) => baseInfo);
  const entry = {
    attackBaseInfo,
    defenceBaseInfo,
    battleUuid: fight.uuid,
    result: fight.result,
    dt: attacker.now,
    attackKeyStr: keyText(before[0], grade),
    defenceKeyStr: keyText(before[1], tGrade),
  };
  for (const player of [attacker, defender]) if (!player.isRobot) note(player, entry, fight);
  if (!defender.isRobot) fightsOf(defender).news++;
  return { fight, grade, tGrade };
}

const keyText = (points: number, change: number): string => JSON.stringify({ pKey: points, rKey: points + change });

function note(player: Player, entry: Entry, fight: FightRecord): void {
  const own = fightsOf(player);
  storeFight(player.world, fight);
  own.list.unshift(entry);
  for (const { battleUuid = '' } of own.list.splice(KEPT)) releaseFight(player.world, battleUuid);
}

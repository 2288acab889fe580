import { ConstLO } from '#config/tables/constant';
import { HangUpLO } from '#config/tables/stage';
import type { Dictionary } from '#extension/collection/Dictionary';
import { EBattleResult_Battle_Enum as Result } from '#proxy/BattleProto';
import { GetHangUpRewards_HangUpSystem_C2S } from '#proxy/HangUpSystemProto';
import type { BattleVo } from '#rules/battle/BattleVo';
import { keepLives, lineUp } from '#sandbox/campaign/fights';
import { progress } from '#sandbox/campaign/progress';
import { passWave } from '#sandbox/campaign/stages';
import { teamsOf } from './fights';
import type { Newcomer } from './Newcomer';

export interface Outcome {
  result: Result | undefined;
  seconds: number;
  lives: Pick<Dictionary<number, number>, 'getValue'> | undefined;
}

/** The campaign's next fight: it takes its time, pays, and leads on. */
export function fightOn(newcomer: Newcomer, decide: (teams: BattleVo['teams'], isBoss: boolean) => Outcome) {
  const { player } = newcomer;
  const { teams } = lineUp(player);
  const state = progress(player);
  const stage = state.sectionId;
  const isBoss = HangUpLO.get(stage)?.round?.length === 1;
  const { result, seconds, lives } = decide(teamsOf(...teams.map(({ entities }) => entities)), isBoss);
  newcomer.wait(seconds);
  state.reportedDt = player.now;
  const isWon = result === Result.EBattleResultWin;
  if (isWon) {
    keepLives(player, lives);
    newcomer.take(passWave(player));
  } else state.lives = {};
  return { isWon, isBoss, seconds, hasPassed: state.sectionId > stage };
}

/** As soon as it can be emptied again. */
export function emptyPot({ player, ask }: Newcomer): void {
  const isRipe = player.now - progress(player).collectedDt > (ConstLO.value('HangUpSystemCD') ?? 0);
  if (isRipe) ask(GetHangUpRewards_HangUpSystem_C2S, {});
}

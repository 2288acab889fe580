import { ConstLO } from '#config/tables/constant';
import type { Dictionary } from '#extension/collection/Dictionary';
import { GetHangUpRewards_HangUpSystem_C2S } from '#proxy/HangUpSystemProto';
import type { BattleVo } from '#rules/battle/BattleVo';
import { keepLives, lineUp } from '#sandbox/features/campaign/fights';
import { progress, wavesOf } from '#sandbox/features/campaign/progress';
import { passWave } from '#sandbox/features/campaign/stages';
import { teamsOf } from './fights';
import type { Newcomer } from './Newcomer';

export interface Wave {
  teams: BattleVo['teams'];
  stage: number;
  round: number;
  isBoss: boolean;
}

interface Outcome {
  isWon: boolean;
  seconds: number;
  lives: Pick<Dictionary<number, number>, 'getValue'> | undefined;
}

/** The campaign's next fight: it takes its time, pays, and leads on. */
export function fightOn(newcomer: Newcomer, decide: (wave: Wave) => Outcome) {
  const { player } = newcomer;
  const state = progress(player);
  const { sectionId: stage, round } = state;
  const isBoss = wavesOf(stage).length === 1;
  const teams = teamsOf(...lineUp(player).teams.map(({ entities }) => entities));
  const { isWon, seconds, lives } = decide({ teams, stage, round, isBoss });
  newcomer.wait(seconds);
  state.reportedDt = player.now;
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

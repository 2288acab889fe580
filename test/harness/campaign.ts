import { ConstLO } from '#config/tables/constant';
import type { Dictionary } from '#extension/collection/Dictionary';
import { EBattleResult_Battle_Enum as Result } from '#proxy/BattleProto';
import {
  Challenge_HangUpSystem_C2S,
  DealBattleResult_HangUpSystem_C2S,
  GetHangUpRewards_HangUpSystem_C2S,
} from '#proxy/HangUpSystemProto';
import type { BattleVo } from '#rules/battle/BattleVo';
import { campaignState, wavesOf } from '#sandbox/features/campaign/campaignState';
import { getCurrentTeams } from '#sandbox/features/campaign/fights';
import { teamsOf } from './fights';
import type { SimulatedPlayer } from './SimulatedPlayer';

export interface Wave {
  teams: BattleVo['teams'];
  stage: number;
  round: number;
  isBoss: boolean;
}

interface Outcome {
  isWon: boolean;
  seconds: number;
  lives: Dictionary<number, number> | undefined;
  taps?: number;
}

/**
 * Plays the next fight of the campaign with the outcome that `decide` returns. Lets the time of the fight pass, reports
 * the outcome to the server, and takes the rewards.
 */
export function playNextFight(newcomer: SimulatedPlayer, decide: (wave: Wave) => Outcome) {
  const { player, ask } = newcomer;
  const state = campaignState(player);
  const { sectionId: stage, round } = state;
  if (!state.openFight) ask(Challenge_HangUpSystem_C2S, {});
  const isBoss = wavesOf(stage).length === 1;
  const teams = teamsOf(...getCurrentTeams(player).teams.map(({ entities }) => entities));
  const { isWon, seconds, lives, taps } = decide({ teams, stage, round, isBoss });
  newcomer.wait(seconds);
  ask(DealBattleResult_HangUpSystem_C2S, {
    battleUuid: state.openFight,
    result: isWon ? Result.EBattleResultWin : Result.EBattleResultLose,
    livesList: lives,
    clickNum: taps,
  });
  newcomer.receiveRewards([]);
  return { isWon, isBoss, seconds, hasPassed: state.sectionId > stage };
}

/** Takes the rewards from the pot if enough time has passed since the last time. */
export function emptyPot({ player, ask }: SimulatedPlayer): void {
  const isPotReady = player.now - campaignState(player).collectedDt > (ConstLO.value('HangUpSystemCD') ?? 0);
  if (isPotReady) ask(GetHangUpRewards_HangUpSystem_C2S, {});
}

import { HangUpCreepLO } from '#config/tables/stage';
import { waveEnemies } from '#config/waveEnemies';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import {
  EBattleResult_Battle_Enum as Result,
  SBattleInfoP_Battle_S2C,
  EBattleType_Battle_Enum as Type,
} from '#proxy/BattleProto';
import { getFrightBattleStages } from '#rules/activities/fright';
import { grant } from '#sandbox/common/trade';
import type { Player } from '#sandbox/core/Player';
import { RequestError } from '#sandbox/core/RequestError';
import { ActivityError } from '#sandbox/errors/activity';
import { type PlayerRun, registerActivity, rowsOf } from '#sandbox/features/activity/registerActivity';
import { simulateTeamFight } from '#sandbox/features/battle/fights';
import { createEnemyTeam, teamWithLeader } from '#sandbox/features/battle/teams';
import { campaignState, wavesOf } from '#sandbox/features/campaign/campaignState';

interface BossProgress {
  currentId: number;
  stages: number[];
}

const CODE = Code.HalloweenBattle;

/** Chooses the bosses when the player first opens the activity. They don't change later. */
function chooseBosses(player: Player, { state }: PlayerRun<BossProgress>): void {
  if (!state.stages.length) state.stages = getFrightBattleStages(campaignState(player).sectionId, rowsOf(CODE).length);
}

registerActivity({
  code: CODE,
  state: (): BossProgress => ({ currentId: 1, stages: [] }),
  dataOf: (_player, { state: { currentId, stages } }) => ({ currentId, extra: stages.length ? { stages } : undefined }),
  onPageOpened: chooseBosses,

  /**
   * Starts a fight against the current boss. A lost fight can be repeated without limit. The reward is sent together
   * with the fight, so that the client shows it only after the fight.
   */
  operate(player, run) {
    chooseBosses(player, run);
    const { state } = run;
    const wave = HangUpCreepLO.get(wavesOf(state.stages[state.currentId - 1])[0]);
    if (!wave) throw new RequestError(ActivityError.Taken);
    const teams = [teamWithLeader(player), createEnemyTeam(waveEnemies(wave))] as const;
    const record = simulateTeamFight(player.world, Type.EBattleTypeExtremeBattle, teams);
    const isWon = record.result === Result.EBattleResultWin;
    const clientReward = isWon ? grant(player, rowsOf(CODE)[state.currentId - 1]) : undefined;
    if (isWon) state.currentId++;
    player.push(SBattleInfoP_Battle_S2C, { ...record, clientReward });
    return {};
  },
});

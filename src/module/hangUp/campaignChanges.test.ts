import { HOUR } from '#define/Time';
import { EBattleResult_Battle_Enum as Result } from '#proxy/BattleProto';
import { progress } from '#sandbox/features/campaign/progress';
import { testChanges } from '#test/harness/changes';
import { HangUpModule } from './HangUpModule';
import { HangUpSystemProxy } from './HangUpSystemProxy';

testChanges('the campaign', {
  prepare(player) {
    progress(player).collectedDt -= HOUR;
  },
  /** Leaves out the content of the pot, which grows all the time. */
  known: () => {
    const { hangupInfo, challengeInfo } = HangUpModule.Ins;
    return { collectedDt: hangupInfo?.hangUpLGDt, challengeInfo };
  },
  requests: {
    'the pot is emptied': () => HangUpSystemProxy.Ins.GetHangUpRewardsRequest(),
    'a torch is lit': () => HangUpSystemProxy.Ins.UseTurretRequest({ code: 1 }),
    'a wave is won': ({ player }) => {
      const { openFight } = progress(player);
      HangUpSystemProxy.Ins.DealBattleResultRequest({ result: Result.EBattleResultWin, battleUuid: openFight });
    },
  },
});

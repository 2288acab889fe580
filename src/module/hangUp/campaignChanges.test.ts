import { HOUR } from '#define/Time';
import { EBattleResult_Battle_Enum as Result } from '#proxy/BattleProto';
import { campaignState } from '#sandbox/features/campaign/campaignState';
import { testChanges } from '#test/harness/testChanges';
import { HangUpModule } from './HangUpModule';
import { HangUpSystemProxy } from './HangUpSystemProxy';

testChanges('the campaign', {
  prepare(player) {
    campaignState(player).collectedDt -= HOUR;
  },
  /** Returns the client's campaign data without the content of the pot, which grows all the time. */
  readClientData: () => {
    const { hangupInfo, challengeInfo } = HangUpModule.Ins;
    return { collectedDt: hangupInfo?.hangUpLGDt, challengeInfo };
  },
  requests: {
    'the pot is emptied': () => HangUpSystemProxy.Ins.GetHangUpRewardsRequest(),
    'a torch is lit': () => HangUpSystemProxy.Ins.UseTurretRequest({ code: 1 }),
    'a wave is won': ({ player }) => {
      const { openFight } = campaignState(player);
      HangUpSystemProxy.Ins.DealBattleResultRequest({ result: Result.EBattleResultWin, battleUuid: openFight });
    },
  },
});

import { ChampionLO } from '#config/tables/challenge';
import { GameMgr } from '#core/game/GameMgr';
import { toList } from '#extension/collection/List';
import { ChampionModule } from '#module/champion/ChampionModule';
import { ChampionProxy } from '#module/champion/ChampionProxy';
import { ChampionInfo_Champion_S2C, PassRecord_Champion_S2C } from '#proxy/ChampionProto';
import type { Samples } from '../views';

export const championInfo = (id: number, rewardedId = Math.floor((id - 1) / 10) * 10) =>
  Object.assign(new ChampionInfo_Champion_S2C(), {
    id,
    rewardedId,
    challengeInfo: { count: 3, recoverDt: GameMgr.Ins.serverTime + 756 },
  });

export default {
  /**
   * `&floor=131&rewarded=120` shows the leader on the roof of a finished tower. Opening the chest there leads to the
   * next tower.
   */
  ChampionView: (urlParams?: URLSearchParams) => {
    const [floor, claimedFloor] = ['floor', 'rewarded'].map((name) => Number(urlParams?.get(name)) || undefined);
    ChampionModule.Ins.updateInfo(championInfo(floor ?? 129, claimedFloor));
    const mockResponse = ({ id }: { id: number }, _: unknown, onEnd: () => void) => {
      ChampionModule.Ins.onChestOpened(id);
      ChampionModule.Ins.continueAfterReward();
      onEnd();
    };
    Object.assign(ChampionProxy.Ins, { ChampionAchievementRequest: mockResponse });
  },
  ChampionPassInfoView: () => {
    const records = [98.2, 101.5, 104].map((fightCap, i) => {
      const baseInfo = { playerId: 1002 + i, name: ['雷霆大金毛', '爱拆家的二哈', '熬夜小奶糖'][i], level: 58 + i };
      return Object.assign(new PassRecord_Champion_S2C(), { baseInfo: { ...baseInfo, fightCap: fightCap * 10_000 } });
    });
    type OnResponse = (mockResponse: object) => void;
    const sendRecords = (_: object, [onResponse]: readonly [OnResponse]) => onResponse({ records: toList(records) });
    Object.assign(ChampionProxy.Ins, { GetPassRecordsRequest: sendRecords });
    return ChampionLO.get(128);
  },
} satisfies Samples;

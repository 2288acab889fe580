import { getCoalCode } from '#module/activity/race/ActConfigRace';
import { BagModule } from '#module/bag/BagModule';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { getFrightBattleStages } from '#rules/activities/fright';
import { runActivity } from '../activities';
import type { Samples } from '../views';
import { mockRankings } from './rank';

const runResourceRanking = () => {
  mockRankings();
  runActivity(Code.NationalExchange, { data: {} });
  BagModule.Ins.updateItemInfo([{ code: getCoalCode() ?? 0, num: 28 }]);
  return runActivity(Code.ResourceRanking, { data: {} });
};

const runHalloweenBattle = (currentId: number) =>
  runActivity(Code.HalloweenBattle, { data: { currentId, extra: { stages: getFrightBattleStages(60, 10) } } });

export default {
  Actview23: runResourceRanking,
  ActView23RankRewardSubView: () => {
    mockRankings();
    return undefined;
  },
  ActView23GuildRankView: () =>
    ['奔跑的柯基', '爱拆家的二哈', '可可不吃糖'].map((name, i) => ({ name, num: 9200 - 2600 * i })),
  ActViewPVEBarrier: (urlParams: URLSearchParams) => runHalloweenBattle(Number(urlParams.get('floor') ?? 4)),
} satisfies Samples;

import { singleton } from '#extension/base/singleton';
import { ProxyRegister, proxy } from '#extension/socket/Proxy';
import * as RankingProto from '#proxy/RankingProto';
import { RankModule } from './RankModule';

@ProxyRegister
export class RankingProxy extends proxy(RankingProto) {
  static get Ins(): RankingProxy {
    return singleton(RankingProxy);
  }

  CommonRankPPush({ rankType, ...list }: RankingProto.CommonRankP_Ranking_S2C): void {
    if (rankType) RankModule.Ins.storeRankList({ rankType }, list);
  }
}

import { singleton } from '#extension/base/singleton';
import { ProxyRegister, proxy } from '#extension/socket/Proxy';
import * as SeasonArenaProto from '#proxy/SeasonArenaProto';
import { EntityDataParser } from '../entity/EntityDataParser';
import { SeasonArenaModule, type Standing } from './SeasonArenaModule';

type Trade = Pick<SeasonArenaProto.ChallengeR_SeasonArena_S2C, 'clientReward' | 'clientCost'>;

@ProxyRegister
export class SeasonArenaProxy extends proxy(SeasonArenaProto) {
  static get Ins(): SeasonArenaProxy {
    return singleton(SeasonArenaProxy);
  }

  /** Tickets come and go in passing: the bar above tells of them. */
  private take({ clientReward, clientCost, ...standing }: Standing & Trade): void {
    EntityDataParser.Ins.handleClientRewardAndCost(clientReward, clientCost);
    SeasonArenaModule.Ins.updateInfo(standing);
  }

  GetSeasonArenaInfoRResponse(answer: SeasonArenaProto.GetSeasonArenaInfoR_SeasonArena_S2C): void {
    this.take(answer);
  }

  RefreshRivalsRResponse(answer: SeasonArenaProto.RefreshRivalsR_SeasonArena_S2C): void {
    this.take(answer);
  }

  ChallengeRResponse(answer: SeasonArenaProto.ChallengeR_SeasonArena_S2C): void {
    this.take(answer);
  }

  BuyTicketsRResponse(answer: SeasonArenaProto.BuyTicketsR_SeasonArena_S2C): void {
    this.take(answer);
  }

  SeasonArenaInfoPPush(standing: SeasonArenaProto.SeasonArenaInfoP_SeasonArena_S2C): void {
    SeasonArenaModule.Ins.updateInfo(standing);
  }

  SeasonBattleExtInfoPPush(change: SeasonArenaProto.SeasonBattleExtInfoP_SeasonArena_S2C): void {
    SeasonArenaModule.Ins.onFightDecided(change);
  }
}

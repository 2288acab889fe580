import { singleton } from '#extension/base/singleton';
import { ProxyRegister, proxy } from '#extension/socket/Proxy';
import type { SClientReward_GameDef_S2C } from '#proxy/GameDefProto';
import * as SeasonArenaProto from '#proxy/SeasonArenaProto';
import { EntityDataParser } from '../entity/EntityDataParser';
import { paid } from '../entity/paid';
import { SeasonArenaModule } from './SeasonArenaModule';

@ProxyRegister
export class SeasonArenaProxy extends proxy(SeasonArenaProto, {
  ...paid,
  /** Tickets come in passing: the bar above tells of them. */
  clientReward: (reward: SClientReward_GameDef_S2C) => EntityDataParser.Ins.handleClientRewardAndCost(reward),
  info: (info, { rivals }) => SeasonArenaModule.Ins.updateInfo({ info, rivals }),
}) {
  static get Ins(): SeasonArenaProxy {
    return singleton(SeasonArenaProxy);
  }

  SeasonBattleExtInfoPPush(change: SeasonArenaProto.SeasonBattleExtInfoP_SeasonArena_S2C): void {
    SeasonArenaModule.Ins.onFightDecided(change);
  }
}

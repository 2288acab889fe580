/*
 * Connects the arena's messages with `SeasonArenaModule`: fields of an answer go to the handlers
 * in the second argument, and the third one requests data that an answer lacks. Requests start in
 * the module and their results return to it through `update`, so views never need to read an
 * answer themselves.
 */
import { singleton } from '#extension/base/singleton';
import { ProxyRegister, proxy } from '#extension/socket/Proxy';
import { EBattleType_Battle_Enum as Battle } from '#proxy/BattleProto';
import type { SClientReward_GameDef_S2C } from '#proxy/GameDefProto';
import * as SeasonArenaProto from '#proxy/SeasonArenaProto';
import { awaitFight } from '../battle/awaitFight';
import { costHandlers } from '../entity/costHandlers';
import { EntityDataParser } from '../entity/EntityDataParser';
import { SeasonArenaModule } from './SeasonArenaModule';

@ProxyRegister
export class SeasonArenaProxy extends proxy(
  SeasonArenaProto,
  {
    ...costHandlers,
    /** No reward view opens for tickets, because the bar at the top shows their number. */
    clientReward: (reward: SClientReward_GameDef_S2C) => EntityDataParser.Ins.applyReward(reward),
    // Passes on just its own field. `update` merges it, so the known rivals stay.
    info: (info) => SeasonArenaModule.Ins.update({ info }),
    rivals: (rivals) => SeasonArenaModule.Ins.update({ rivals }),
  },
  {
    info: (proxy, done) => proxy.GetSeasonArenaInfoRequest([], done),
    // Requests rivals only while none are known; otherwise it reports completion at once and keeps
    // the present list.
    rivals: (proxy, done) => (SeasonArenaModule.Ins.rivals.length ? done() : proxy.RefreshRivalsRequest([], done)),
    ChallengeR: awaitFight(Battle.EBattleTypeSeasonArena),
  },
) {
  static get Ins(): SeasonArenaProxy {
    return singleton(SeasonArenaProxy);
  }

  /**
   * The module files the points under the fight's uuid, where the result view looks them up.
   */
  SeasonBattleExtInfoPPush(change: SeasonArenaProto.SeasonBattleExtInfoP_SeasonArena_S2C): void {
    SeasonArenaModule.Ins.onFightDecided(change);
  }
}

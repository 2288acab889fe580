import { clock } from '#engine/frame/Clock';
import type { Listener } from '#extension/event/Listener';
import type { Cache, OnEnd } from '#extension/socket/ProtoInfo';
import type { PublicPlayerDetailInfo_PlayerInfo_S2C, PublicPlayerInfo_PlayerInfo_S2C } from '#proxy/PlayerInfoProto';
import { PlayerInfoProxy } from './PlayerInfoProxy';
import { type PlayerEvents, PlayerModuleEventType } from './PlayerModuleEventType';

/**
 * Cache of other players' profiles and teams. The player module dispatches an event for each one, whichever view has
 * requested it.
 */
export class PlayerCache {
  readonly records = new Map<string, PublicPlayerInfo_PlayerInfo_S2C>();
  readonly details = new Map<string, PublicPlayerDetailInfo_PlayerInfo_S2C>();
  /** Time at which each record arrived, in epoch milliseconds. */
  private readonly dates = new WeakMap<object, number>();

  constructor(private readonly module: Listener<PlayerEvents>) {}

  /** Requests a player's profile, unless the cached one is less than `seconds` old. */
  ask(playerId: number, moduleId: number, seconds: number, extra?: unknown, onEnd?: OnEnd): void {
    const key = keyOf(playerId, moduleId);
    const record = this.records.get(key);
    if (record && this.isFresh(record, seconds)) {
      this.announce(record, extra);
      onEnd?.();
    } else PlayerInfoProxy.Ins.GetPublicPlayerRequest({ playerId, moduleId }, [key, extra], onEnd);
  }

  take(record: PublicPlayerInfo_PlayerInfo_S2C, [key, extra]: Cache): void {
    this.records.set(String(key), record);
    this.dates.set(record, clock.now());
    this.announce(record, extra);
  }

  requestTeam(playerId: number, moduleId: number, seconds: number, cache: Cache): void {
    const key = keyOf(playerId, moduleId);
    const record = this.details.get(key);
    if (record && this.isFresh(record, seconds)) this.announceDetails(record, cache);
    else PlayerInfoProxy.Ins.GetPublicPlayerDetailInfoRequest({ playerId, moduleId }, [key, ...cache]);
  }

  onTeamReceived(record: PublicPlayerDetailInfo_PlayerInfo_S2C, [key, ...cache]: Cache): void {
    this.details.set(String(key), record);
    this.dates.set(record, clock.now());
    this.announceDetails(record, cache);
  }

  private isFresh(record: object, seconds: number): boolean {
    return clock.now() - (this.dates.get(record) ?? 0) < seconds * 1000;
  }

  private announce(record: PublicPlayerInfo_PlayerInfo_S2C, extra: unknown): void {
    this.module.dispatchEvent(PlayerModuleEventType.onPublicPlayerInfoR, record, extra);
  }

  private announceDetails(record: PublicPlayerDetailInfo_PlayerInfo_S2C, cache: Cache): void {
    this.module.dispatchEvent(PlayerModuleEventType.onGetPublicPlayerDetailInfoR, record, ...cache);
  }
}

export const keyOf = (playerId: number, moduleId = 0): string => `${playerId}_${moduleId}`;

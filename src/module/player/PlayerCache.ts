import { clock } from '#engine/frame/Clock';
import type { Listener } from '#extension/event/Listener';
import type { CacheArgs, OnEnd } from '#extension/socket/ProtoInfo';
import type { PublicPlayerDetailInfo_PlayerInfo_S2C, PublicPlayerInfo_PlayerInfo_S2C } from '#proxy/PlayerInfoProto';
import { PlayerInfoProxy } from './PlayerInfoProxy';
import { type PlayerEvents, PlayerModuleEventType } from './PlayerModuleEventType';

/** Cache of other players' profiles and teams. Views receive the data as events of the player module. */
export class PlayerCache {
  readonly profiles = new Map<string, PublicPlayerInfo_PlayerInfo_S2C>();
  readonly teams = new Map<string, PublicPlayerDetailInfo_PlayerInfo_S2C>();
  /** Time at which each profile or team arrived, in epoch milliseconds. */
  private readonly receivedAt = new WeakMap<object, number>();

  constructor(private readonly module: Listener<PlayerEvents>) {}

  /** Requests a player's profile, unless the cached one is less than `seconds` old. */
  requestProfile(playerId: number, moduleId: number, seconds: number, extra?: unknown, onEnd?: OnEnd): void {
    const key = cacheKeyOf(playerId, moduleId);
    const record = this.profiles.get(key);
    if (record && this.isFresh(record, seconds)) {
      this.dispatchProfile(record, extra);
      onEnd?.();
    } else PlayerInfoProxy.Ins.GetPublicPlayerRequest({ playerId, moduleId }, [key, extra], onEnd);
  }

  onProfileReceived(record: PublicPlayerInfo_PlayerInfo_S2C, [key, extra]: CacheArgs): void {
    this.profiles.set(String(key), record);
    this.receivedAt.set(record, clock.now());
    this.dispatchProfile(record, extra);
  }

  requestTeam(playerId: number, moduleId: number, seconds: number, cache: CacheArgs): void {
    const key = cacheKeyOf(playerId, moduleId);
    const record = this.teams.get(key);
    if (record && this.isFresh(record, seconds)) this.dispatchTeam(record, cache);
    else PlayerInfoProxy.Ins.GetPublicPlayerDetailInfoRequest({ playerId, moduleId }, [key, ...cache]);
  }

  onTeamReceived(record: PublicPlayerDetailInfo_PlayerInfo_S2C, [key, ...cache]: CacheArgs): void {
    this.teams.set(String(key), record);
    this.receivedAt.set(record, clock.now());
    this.dispatchTeam(record, cache);
  }

  private isFresh(record: object, seconds: number): boolean {
    return clock.now() - (this.receivedAt.get(record) ?? 0) < seconds * 1000;
  }

  private dispatchProfile(record: PublicPlayerInfo_PlayerInfo_S2C, extra: unknown): void {
    this.module.dispatchEvent(PlayerModuleEventType.onPublicPlayerInfoR, record, extra);
  }

  private dispatchTeam(record: PublicPlayerDetailInfo_PlayerInfo_S2C, cache: CacheArgs): void {
    this.module.dispatchEvent(PlayerModuleEventType.onGetPublicPlayerDetailInfoR, record, ...cache);
  }
}

export const cacheKeyOf = (playerId: number, moduleId = 0): string => `${playerId}_${moduleId}`;

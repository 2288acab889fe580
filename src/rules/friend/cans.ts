import type { EntityTriple } from '#config/schema/entities';
import { FriendCansLO } from '#config/tables/friend';
import { type CanTrouble, FriendCanType } from '#define/Friend';
import { MINUTE } from '#define/Time';
import { Json } from '#extension/collection/Json';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { EPropertyType_Property_Enum as Money } from '#proxy/PropertyProto';

/** So many can a player occupy, each of another level. */
export const MOST_CANS = 3;
/** The owner's next can comes so long after the last one was collected. */
export const NEXT_CAN = 10 * MINUTE;

/** A can as messages and the server's state have it. */
export interface Can {
  readonly level?: number;
  readonly playerId?: number;
  readonly openDt?: number;
  readonly refreshDt?: number;
  readonly totalDt?: number;
}

/** Seconds from the moment when somebody takes a can until he can collect it. */
export const ripeningOf = (level = 0): number => Json.parseOnce(FriendCansLO.get(level)?.openDts)?.at(-1) ?? 0;

export function canTypeOf({ playerId, refreshDt = 0 }: Can, viewer: number, now: number): FriendCanType {
  if (refreshDt > now) return FriendCanType.NEXT_TIME;
  if (!playerId) return FriendCanType.OCCUPABLE;
  return playerId === viewer ? FriendCanType.OCCUPIED : FriendCanType.SNATCH;
}

export const isRipe = ({ openDt = 0 }: Can, now: number): boolean => openDt > 0 && openDt <= now;

/** Why somebody who occupies other cans has no room for one of this level. */
export function lackOfRoom(level: number | undefined, held: readonly Can[]): CanTrouble | undefined {
  if (held.length >= MOST_CANS) return 'ThreeCans';
  return held.some((other) => other.level === level) ? 'SameLevel' : undefined;
}

/** Why a player can neither take a can nor attack whoever holds it; nothing when he can. */
export function troubleWith(can: Can, playerId: number, held: readonly Can[], now: number): CanTrouble | undefined {
  const type = canTypeOf(can, playerId, now);
  if (!can.level || type === FriendCanType.NEXT_TIME || type === FriendCanType.OCCUPIED) return 'NoCan';
  if (type === FriendCanType.SNATCH && isRipe(can, now)) return 'Ripe';
  return lackOfRoom(can.level, held);
}

/** What it costs to collect a can before it is ripe: the less time is left, the less. */
export function hastePrice({ level = 0, openDt = 0, totalDt = 0 }: Can, now: number): EntityTriple[] {
  const whole = Number(FriendCansLO.get(level)?.quickCap ?? 0);
  const share = Math.min(1, Math.max(0, openDt - now) / (totalDt || ripeningOf(level)));
  return share ? [[Entity.EEntityTypeMoney, Money.EPropertyTypeDiamond, Math.ceil(whole * share)]] : [];
}

import type { EntityTriple } from '#config/schema/entities';
import { FriendCansLO } from '#config/tables/friend';
import { type CanObstacle, FriendCanType } from '#define/Friend';
import { MINUTE } from '#define/Time';
import { Json } from '#extension/collection/Json';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { EPropertyType_Property_Enum as Money } from '#proxy/PropertyProto';

/** Maximum number of cans that a player can occupy at the same time. Each of these cans must have a different level. */
export const MAX_CANS = 3;
/** Seconds from collecting a can until its owner gets the next one. */
export const NEXT_CAN_DELAY = 10 * MINUTE;

/** A can as stored in messages and in the server's state. */
export interface Can {
  readonly level?: number;
  readonly playerId?: number;
  readonly openDt?: number;
  readonly refreshDt?: number;
  readonly totalDt?: number;
}

/** Seconds from occupying a can until it can be collected. */
export const getCanDuration = (level = 0): number => Json.parseOnce(FriendCansLO.get(level)?.openDts)?.at(-1) ?? 0;

export function getCanType({ playerId, refreshDt = 0 }: Can, viewer: number, now: number): FriendCanType {
  if (refreshDt > now) return FriendCanType.NEXT_TIME;
  if (!playerId) return FriendCanType.OCCUPABLE;
  return playerId === viewer ? FriendCanType.OCCUPIED : FriendCanType.SNATCH;
}

export const isCanReady = ({ openDt = 0 }: Can, now: number): boolean => openDt > 0 && openDt <= now;

/**
 * Returns why a player who holds `heldCans` can't occupy another can of this level. Returns undefined if the player
 * can.
 */
export function findHeldCansObstacle(level: number | undefined, heldCans: readonly Can[]): CanObstacle | undefined {
  if (heldCans.length >= MAX_CANS) return 'ThreeCans';
  return heldCans.some((other) => other.level === level) ? 'SameLevel' : undefined;
}

/**
 * Returns why a player can neither occupy a can nor attack the player who holds it. Returns undefined if one of these
 * is possible.
 */
export function findCanObstacle(
  can: Can,
  playerId: number,
  heldCans: readonly Can[],
  now: number,
): CanObstacle | undefined {
  const type = getCanType(can, playerId, now);
  if (!can.level || type === FriendCanType.NEXT_TIME || type === FriendCanType.OCCUPIED) return 'NoCan';
  if (type === FriendCanType.SNATCH && isCanReady(can, now)) return 'Ripe';
  return findHeldCansObstacle(can.level, heldCans);
}

/** Returns the price for collecting a can early. The less time remains, the lower the price. */
export function getInstantCollectPrice({ level = 0, openDt = 0, totalDt = 0 }: Can, now: number): EntityTriple[] {
  const fullPrice = Number(FriendCansLO.get(level)?.quickCap ?? 0);
  const remainingRatio = Math.min(1, Math.max(0, openDt - now) / (totalDt || getCanDuration(level)));
  return remainingRatio
    ? [[Entity.EEntityTypeMoney, Money.EPropertyTypeDiamond, Math.ceil(fullPrice * remainingRatio)]]
    : [];
}

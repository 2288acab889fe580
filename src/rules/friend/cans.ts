import type { EntityTriple } from '#config/schema/entities';
import { FriendCansLO } from '#config/tables/friend';
import { type CanObstacle, FriendCanType } from '#define/Friend';
import { MINUTE } from '#define/Time';
import { Json } from '#extension/collection/Json';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { EPropertyType_Property_Enum as Money } from '#proxy/PropertyProto';

/** Maximum number of cans that a player can occupy. No two of them may have the same level. */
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

/** Why a player who holds these cans can't occupy another one of this level; undefined if they can. */
export function findHeldCansObstacle(level: number | undefined, heldCans: readonly Can[]): CanObstacle | undefined {
  if (heldCans.length >= MAX_CANS) return 'ThreeCans';
  return heldCans.some((other) => other.level === level) ? 'SameLevel' : undefined;
}

/** Why a player can neither occupy a can nor attack its holder; undefined if they can. */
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

/** Price for collecting a can early. It falls with the remaining time. */
export function getInstantCollectPrice({ level = 0, openDt = 0, totalDt = 0 }: Can, now: number): EntityTriple[] {
  const fullPrice = Number(FriendCansLO.get(level)?.quickCap ?? 0);
  const remainingRatio = Math.min(1, Math.max(0, openDt - now) / (totalDt || getCanDuration(level)));
  return remainingRatio
    ? [[Entity.EEntityTypeMoney, Money.EPropertyTypeDiamond, Math.ceil(fullPrice * remainingRatio)]]
    : [];
}

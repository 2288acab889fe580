import { getClaimableHandbookRewards } from '#config/growth/handbook';
import { EEntityType_Common_Enum } from '#proxy/CommonProto';
import { EExpType_Exp_Enum } from '#proxy/ExpProto';
import { amountOf, grant, type Reward } from '#sandbox/common/trade';
import type { Player } from '#sandbox/core/Player';
import { ErrorCode, RequestError } from '#sandbox/core/RequestError';
import { playerState } from '#sandbox/core/State';

const HANDBOOK_SCORE = [EEntityType_Common_Enum.EEntityTypeExp, EExpType_Exp_Enum.EExpTypeHeroStarHandBook] as const;

/**
 * Codes for which the player has claimed handbook points, by entity type. A hero has a separate code for each number of
 * stars.
 */
const claimedState = playerState('handbookPoints', (): Record<number, number[]> => ({}));
/** Id of the last score reward that the player has claimed. */
const rewardState = playerState('handbookRewards', () => ({ last: 0 }));

export const claimedCodesOf = (player: Player, type: EEntityType_Common_Enum): readonly number[] =>
  claimedState(player)[type] ?? [];

export const handbookScoreOf = (player: Player): number => amountOf(player, ...HANDBOOK_SCORE);
export const lastClaimedRewardId = (player: Player): number => rewardState(player).last;

/**
 * Grants the handbook points for a code. Each code gives points only once. Throws if the player has never owned the
 * hero or item with this code.
 */
export function claimHandbookPoint(
  player: Player,
  type: EEntityType_Common_Enum,
  code: number,
  { isOwned, points }: { isOwned: boolean; points: number },
): Reward {
  const claimedCodes = claimedCodesOf(player, type);
  if (claimedCodes.includes(code)) return {};
  if (!isOwned) throw new RequestError(ErrorCode.LookNotOwned);
  claimedState(player)[type] = [...claimedCodes, code];
  return grant(player, [[...HANDBOOK_SCORE, points]]);
}

/** Grants all unclaimed score rewards up to `id`. */
export function claimScoreRewards(player: Player, id: number): Reward {
  const state = rewardState(player);
  if (id <= state.last) return {};
  const newRewards = getClaimableHandbookRewards(handbookScoreOf(player), state.last).filter(
    (reward) => reward.id <= id,
  );
  if (newRewards.at(-1)?.id !== id) throw new RequestError(ErrorCode.NotEnough);
  state.last = id;
  return grant(
    player,
    newRewards.flatMap((reward) => reward.rewards?.triples ?? []),
  );
}

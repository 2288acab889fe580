import { EEntityType_Common_Enum } from '#proxy/CommonProto';
import { EExpType_Exp_Enum } from '#proxy/ExpProto';
import { ErrorCode, Refusal } from '../ErrorCode';
import type { Player } from '../Player';
import { statePart } from '../State';
import { grant, type Reward } from '../trade';

/** The points that the player has claimed, by the kind of thing: codes, which tell the stars, too. */
const claimed = statePart('handbookPoints', (): Record<number, number[]> => ({}));

export const claimedPoints = (player: Player, type: EEntityType_Common_Enum): readonly number[] =>
  claimed(player)[type] ?? [];

/** Each code pays its points once, to whoever has ever had it. */
export function claimPoint(
  player: Player,
  type: EEntityType_Common_Enum,
  code: number,
  { isOwned, points }: { isOwned: boolean; points: number },
): Reward {
  const known = claimedPoints(player, type);
  if (known.includes(code)) return {};
  if (!isOwned) throw new Refusal(ErrorCode.LookNotOwned);
  claimed(player)[type] = [...known, code];
  return grant(player, [[EEntityType_Common_Enum.EEntityTypeExp, EExpType_Exp_Enum.EExpTypeHeroStarHandBook, points]]);
}

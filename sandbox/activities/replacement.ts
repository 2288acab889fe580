/*
 * Exchanges a rune for one of another kind against payment. The request is checked first, then the
 * price is paid, and only then does the rune change, so a refused request costs nothing. How the
 * rune changes depends on whether it is in use, and the same question also decides which target
 * kinds are allowed.
 */
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { canReplaceRune, getReplacementRow } from '#rules/activities/replacement';
import { type Cost, grant, pay, type Reward } from '#sandbox/common/trade';
import type { Player } from '#sandbox/core/Player';
import { RequestError } from '#sandbox/core/RequestError';
import { ActivityError } from '#sandbox/errors/activity';
import { registerActivity, rowsOf } from '#sandbox/features/activity/registerActivity';
import type { GearPiece } from '#sandbox/features/gear/GearInventory';
import { runes } from '#sandbox/features/gear/runes';
import { pushHeroesAfterGearChange } from '#sandbox/features/gear/wornGear';

const CODE = Code.Replacement;

/**
 * Turns a rune into another kind. An unused rune moves to the stack of the new kind. A rune that a hero or a team uses
 * keeps its place.
 */
function replaceRune(player: Player, rune: GearPiece, code: number, clientCost: Cost): Reward {
  if (runes.isUnused(player, rune)) {
    runes.takeAsPayment(player, rune, 1, clientCost);
    return grant(player, [[Entity.EEntityTypeRune, code, 1]]);
  }
  // Changes the code of the existing piece, so its uuid and its place with the hero or team stay
  // valid. Removing it and granting a new one would leave that place empty.
  rune.code = code;
  pushHeroesAfterGearChange(player, [rune.heroUuid]);
  return { runes: [{ uuid: rune.uuid, code, num: 1, total: 1 }] };
}

registerActivity({
  code: CODE,
  dataOf: () => ({}),
  operate(player, _run, { replacementInfo }) {
    // Handles only the first entry of the list. A request without a usable list ends up with no
    // uuid and code 0.
    const [replacement] = Array.isArray(replacementInfo) ? replacementInfo : [];
    const { uuid, code = 0 }: { uuid?: string; code?: number } = replacement ?? {};
    const rune = runes.requirePiece(player, uuid);
    if (!canReplaceRune(rune.code, code, runes.isUnused(player, rune))) throw new RequestError(ActivityError.WrongRune);
    // The price depends on the old kind, so it must be looked up before the replacement overwrites
    // the rune's code.
    const clientCost = pay(player, getReplacementRow(rowsOf(CODE), rune.code)?.[1] ?? []);
    return { clientCost, clientReward: replaceRune(player, rune, code, clientCost) };
  },
});

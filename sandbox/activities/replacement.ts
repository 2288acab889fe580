import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { canBecome, replacementRow } from '#rules/activities/replacement';
import { type Cost, grant, pay, type Reward } from '#sandbox/common/trade';
import type { Player } from '#sandbox/core/Player';
import { RequestError } from '#sandbox/core/RequestError';
import { ActivityError } from '#sandbox/errors/activity';
import { activity, rowsOf } from '#sandbox/features/activity/activity';
import type { GearPiece } from '#sandbox/features/gear/GearInventory';
import { runes } from '#sandbox/features/gear/runes';
import { pushWearers } from '#sandbox/features/gear/worn';

const CODE = Code.Replacement;

/**
 * Turns a rune into another kind. An unused one moves to the other stack; one that a hero or a team uses is changed in
 * place.
 */
function replaceRune(player: Player, rune: GearPiece, code: number, clientCost: Cost): Reward {
  if (runes.isFree(player, rune)) {
    runes.pay(player, rune, 1, clientCost);
    return grant(player, [[Entity.EEntityTypeRune, code, 1]]);
  }
  rune.code = code;
  pushWearers(player, [rune.heroUuid]);
  return { runes: [{ uuid: rune.uuid, code, num: 1, total: 1 }] };
}

activity({
  code: CODE,
  dataOf: () => ({}),
  operate(player, _run, { replacementInfo }) {
    const [replacement] = Array.isArray(replacementInfo) ? replacementInfo : [];
    const { uuid, code = 0 }: { uuid?: string; code?: number } = replacement ?? {};
    const rune = runes.find(player, uuid);
    if (!canBecome(rune.code, code, runes.isFree(player, rune))) throw new RequestError(ActivityError.WrongRune);
    const clientCost = pay(player, replacementRow(rowsOf(CODE), rune.code)?.[1] ?? []);
    return { clientCost, clientReward: replaceRune(player, rune, code, clientCost) };
  },
});

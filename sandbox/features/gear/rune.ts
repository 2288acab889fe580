/*
 * Answers the client's requests about runes: listing them, putting them into slots, taking them
 * off and breaking them down into fragments. Slot rules are checked here, before the shared gear
 * functions move a piece.
 */
import { scaleAmounts, sumTriples } from '#config/growth/costs';
import { getRuneFragments, runeTypeOfSlot } from '#config/growth/gear/runes';
import { RuneLO } from '#config/tables/magical';
import * as RuneProto from '#proxy/RuneProto';
import { grant } from '#sandbox/common/trade';
import { ErrorCode, RequestError } from '#sandbox/core/RequestError';
import { handleRequests } from '#sandbox/core/requestHandlers';
import { findHero } from '../heroes/rosterOf';
import { isRuneSlotOpen, runes } from './runes';
import { putOnGear, takeOffGear } from './wornGear';

handleRequests(RuneProto, {
  GetRuneInfo: ({ player }) => ({ runeList: runes.allPieces(player) }),

  PutOnRune({ player }, { uuid, heroUuid, pos = 0 }) {
    // A rune fits only slots of its own type, so the piece is looked up before anything moves.
    const fitsSlot = RuneLO.get(runes.requirePiece(player, uuid).code)?.type === runeTypeOfSlot(pos);
    if (!fitsSlot || !isRuneSlotOpen(player, pos)) throw new RequestError(ErrorCode.SlotClosed);
    putOnGear(player, runes, uuid, findHero(player, heroUuid), pos);
    return {};
  },

  PutDownRune({ player }, { uuid }) {
    takeOffGear(player, runes, uuid);
    return {};
  },

  PutDownAllRune({ player }, { heroUuid = '' }) {
    for (const { uuid } of runes.wornBy(player, heroUuid)) takeOffGear(player, runes, uuid);
    return {};
  },

  ResolveRune({ player }, { costs = [] }) {
    // Fragments are scaled by the number of runes: 2 runes that give 10 each make 20. The amounts
    // for different codes are then summed into one reward.
    const fragments = runes.spendPieces(player, costs).map(([code, num]) => scaleAmounts(getRuneFragments(code), num));
    return { clientReward: grant(player, sumTriples(...fragments)) };
  },
});

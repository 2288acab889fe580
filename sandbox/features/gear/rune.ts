import { sumTriples, times } from '#config/growth/costs';
import { runeFragments, typeOfSlot } from '#config/growth/gear/runes';
import { RuneLO } from '#config/tables/magical';
import * as RuneProto from '#proxy/RuneProto';
import { grant } from '#sandbox/common/trade';
import { ErrorCode, RequestError } from '#sandbox/core/RequestError';
import { handleRequests } from '#sandbox/core/requestHandlers';
import { findHero } from '../heroes/roster';
import { isSlotOpen, runes } from './runes';
import { takeOff, wear } from './worn';

handleRequests(RuneProto, {
  GetRuneInfo: ({ player }) => ({ runeList: runes.all(player) }),

  PutOnRune({ player }, { uuid, heroUuid, pos = 0 }) {
    const fitsSlot = RuneLO.get(runes.find(player, uuid).code)?.type === typeOfSlot(pos);
    if (!fitsSlot || !isSlotOpen(player, pos)) throw new RequestError(ErrorCode.SlotClosed);
    wear(player, runes, uuid, findHero(player, heroUuid), pos);
    return {};
  },

  PutDownRune({ player }, { uuid }) {
    takeOff(player, runes, uuid);
    return {};
  },

  PutDownAllRune({ player }, { heroUuid = '' }) {
    for (const { uuid } of runes.wornBy(player, heroUuid)) takeOff(player, runes, uuid);
    return {};
  },

  ResolveRune({ player }, { costs = [] }) {
    const fragments = runes.spend(player, costs).map(([code, num]) => times(runeFragments(code), num));
    return { clientReward: grant(player, sumTriples(...fragments)) };
  },
});

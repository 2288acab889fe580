import { SummonerDermaLO } from '#config/tables/summoner';
import { Json } from '#extension/collection/Json';
import { EEntityType_Common_Enum } from '#proxy/CommonProto';
import * as SummonerDermaProto from '#proxy/SummonerDermaProto';
import { grant, pay, registerStore } from '#sandbox/common/trade';
import type { Player } from '#sandbox/core/Player';
import { ErrorCode, RequestError } from '#sandbox/core/RequestError';
import { handleRequests } from '#sandbox/core/requestHandlers';
import { claimHandbookPoint } from './handbook';
import { pushLeaderChange, summonerOf, toLeaderRecord } from './leader';

const { EEntityTypeSummonerDerma } = EEntityType_Common_Enum;

/** Whether the player has this skin of the leader. All players have the first one. */
export const hasSummonerDerma = (player: Player, code: number): boolean =>
  SummonerDermaLO.get(code)?.startDerma === 1 || summonerOf(player).dermas.includes(code);

registerStore(EEntityTypeSummonerDerma, {
  count: (player, code) => (hasSummonerDerma(player, code) ? 1 : 0),

  add(player, code, _num, reward) {
    if (hasSummonerDerma(player, code)) return;
    summonerOf(player).dermas.push(code);
    reward.summonerDermas ??= [];
    reward.summonerDermas.push({ code });
    pushLeaderChange(player);
  },

  take() {
    throw new Error("Skins can't be used as a price");
  },
});

handleRequests(SummonerDermaProto, {
  ActiveDerma({ player }, { code = 0 }) {
    const row = SummonerDermaLO.get(code);
    if (!row) throw new RequestError(ErrorCode.LookNotOwned);
    if (hasSummonerDerma(player, code)) return {};
    const clientCost = pay(player, Json.parse(row.costs) ?? []);
    return { clientCost, clientReward: grant(player, [[EEntityTypeSummonerDerma, code, 1]]) };
  },

  WearDerma({ player }, { code = 0 }) {
    if (code && !hasSummonerDerma(player, code)) throw new RequestError(ErrorCode.LookNotOwned);
    summonerOf(player).dermaCode = code;
    pushLeaderChange(player);
    return { info: toLeaderRecord(player) };
  },

  GetDermaStarPoint({ player }, { code = 0 }) {
    const row = SummonerDermaLO.get(code);
    const isOwned = row !== undefined && hasSummonerDerma(player, code);
    const points = row?.starPoint ?? 0;
    return { clientReward: claimHandbookPoint(player, EEntityTypeSummonerDerma, code, { isOwned, points }) };
  },
});

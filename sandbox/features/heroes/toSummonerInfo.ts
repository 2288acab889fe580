import { getPriceBetween } from '#config/growth/costs';
import { SummonerUtils } from '#config/growth/SummonerUtils';
import { Json } from '#extension/collection/Json';
import { EEntityType_Common_Enum } from '#proxy/CommonProto';
import * as SummonerProto from '#proxy/SummonerProto';
import { TaskSubType_Task_Enum as TaskSubType } from '#proxy/TaskProto';
import { countProgress } from '#sandbox/common/taskProgress';
import { type Cost, pay } from '#sandbox/common/trade';
import type { Player } from '#sandbox/core/Player';
import { ErrorCode, RequestError } from '#sandbox/core/RequestError';
import { handleRequests } from '#sandbox/core/requestHandlers';
import { claimedCodesOf } from './handbook';
import { pushLeaderChange, putIntoFreeSlots, summonerOf, toLeaderRecord } from './leader';

export const toSummonerInfo = (player: Player) => ({
  info: toLeaderRecord(player),
  dermaList: summonerOf(player).dermas.map((code) => ({ code })),
  dermaPoints: claimedCodesOf(player, EEntityType_Common_Enum.EEntityTypeSummonerDerma),
});

handleRequests(SummonerProto, {
  GetSummonerInfo: ({ player }) => toSummonerInfo(player),

  UpGradeSummoner({ player }, { level = 0 }) {
    const state = summonerOf(player);
    if (level > SummonerUtils.getMaxLevel(state.sectionLevel)) throw new RequestError(ErrorCode.Capped);
    // Adds 1 to both levels, because each table row contains the price for reaching its own level.
    const clientCost = pay(player, getPriceBetween(state.level + 1, level + 1, SummonerUtils.getSummonerLevelCfgCost));
    countProgress(player, TaskSubType.LevelUpRole, Math.max(0, level - state.level));
    state.level = Math.max(state.level, level);
    return finishUpgrade(player, clientCost);
  },

  UpSectionSummoner({ player }) {
    const state = summonerOf(player);
    if (!SummonerUtils.isUpSectionLevel(state)) throw new RequestError(ErrorCode.Capped);
    const clientCost = pay(player, SummonerUtils.getSummonerUpSectionCost(state.sectionLevel));
    state.sectionLevel++;
    return finishUpgrade(player, clientCost);
  },

  ActivateDestiny({ player }) {
    const state = summonerOf(player);
    const point = SummonerUtils.getDestinyPath()[state.destiny];
    if (!point) throw new RequestError(ErrorCode.Capped);
    const clientCost = pay(player, Json.parse(point.costs) ?? []);
    state.destiny++;
    putIntoFreeSlots(state.battleSkills, Json.parse(point.desSkill) ?? []);
    return finishUpgrade(player, clientCost);
  },

  ChangeDestinyFormation({ player }, { battleSkills = [] }) {
    const state = summonerOf(player);
    const slots = new Map(battleSkills);
    const codes = state.battleSkills.map((_, i) => slots.get(i + 1) ?? 0);
    const learntSkills = SummonerUtils.getLearntSkills(state);
    const chosenSkills = codes.filter((code) => code > 0);
    const isValid =
      chosenSkills.every((code) => learntSkills.includes(code)) && new Set(chosenSkills).size === chosenSkills.length;
    if (!isValid) throw new RequestError(ErrorCode.DamagedRequest);
    state.battleSkills = codes;
    return { info: toLeaderRecord(player) };
  },
});

/**
 * Completes an upgrade of the player's leader. Pushes the heroes, because they become stronger with their leader, and
 * returns the answer to the request.
 */
function finishUpgrade(player: Player, clientCost: Cost) {
  pushLeaderChange(player);
  return { info: toLeaderRecord(player), clientCost };
}

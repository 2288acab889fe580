import { drawPrize, heroColorOf } from '#config/gashapon';
import { GashaponEntryLO } from '#config/tables/toy';
import { BROADCAST } from '#define/Chat';
import { dayOf } from '#define/days';
import { GashaponConfig } from '#define/GashaConfig';
import { EColorType_Common_Enum as Color, EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import * as GashaponProto from '#proxy/GashaponProto';
import { TaskSubType_Task_Enum as TaskSubType } from '#proxy/TaskProto';
import { countProgress } from '#sandbox/common/taskProgress';
import { grant, pay, type Reward, toEntityRecords } from '#sandbox/common/trade';
import type { Player } from '#sandbox/core/Player';
import { ErrorCode, RequestError } from '#sandbox/core/RequestError';
import { handleRequests } from '#sandbox/core/requestHandlers';
import { playerState } from '#sandbox/core/State';
import { broadcast } from './chat/broadcast';
import { getShardsForCopy } from './heroes/copies';
import { ownsHeroType } from './heroes/rosterOf';

const { Type: type, Once } = GashaponConfig.High;

const gashaponStateOf = playerState('recruiting', () => ({ freeDrawDay: 0, draws: 0 }));

const hasFreeDraw = (player: Player): boolean => gashaponStateOf(player).freeDrawDay < dayOf(player.now);

export const gashaponInfoOf = (player: Player) => ({
  infos: [{ type, freeTimes: hasFreeDraw(player) ? 1 : 0, draws: gashaponStateOf(player).draws }],
});

handleRequests(GashaponProto, {
  GetGashaponInfo: ({ player }) => gashaponInfoOf(player),

  Draw({ player }, { code = 0, draws = 0 }) {
    const entry = GashaponEntryLO.get(code);
    if (!entry) throw new RequestError(ErrorCode.DamagedRequest);
    const ownState = gashaponStateOf(player);
    if (draws !== ownState.draws) return gashaponInfoOf(player);
    const isFree = code === Once && hasFreeDraw(player);
    const clientCost = isFree ? {} : pay(player, entry.itemCosts?.triples ?? []);
    if (isFree) ownState.freeDrawDay = dayOf(player.now);
    ownState.draws = draws + entry.times;
    const clientReward: Reward = {};
    const drawnHeroes = Array.from({ length: entry.times }, (_, i) =>
      drawAndGrant(player, draws + i + 1, clientReward),
    );
    countProgress(player, TaskSubType.HighGashaponTimes, entry.times);
    return { clientCost, clientReward, catches: drawnHeroes, ...gashaponInfoOf(player) };
  },
});

/**
 * Draws a prize and grants it immediately. If the same hero is drawn twice, the second one therefore counts as a
 * duplicate.
 */
function drawAndGrant(player: Player, draw: number, reward: Reward) {
  const drawn = drawPrize(type, draw, Math.random());
  const isDuplicate = drawn[0] === Entity.EEntityTypeHero && ownsHeroType(player, drawn[1]);
  const shards = isDuplicate ? toEntityRecords(getShardsForCopy(player, drawn[1]))[0] : undefined;
  if (heroColorOf(drawn) === Color.EColorTypeLegend) broadcast(player, BROADCAST.LegendRecruited, drawn);
  grant(player, [drawn], reward);
  return { prize: toEntityRecords([drawn])[0], shards };
}

/*
 * Answers the client's season arena requests: showing the standing, drawing rivals, fighting,
 * reading the fight history and buying tickets. The handlers for the standing, a fight and a
 * purchase call beginDay before they build on the day's state, and pass its reward on as
 * `clientReward`. Counters are changed directly on the object from arenaDayOf, so arenaInfoOf has
 * to build the answer last.
 */
import { scaleAmounts } from '#config/growth/costs';
import { FREE_FIGHTS, MAX_TICKETS_BOUGHT } from '#define/SeasonArena';
import { SBattleInfoP_Battle_S2C } from '#proxy/BattleProto';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import * as SeasonArenaProto from '#proxy/SeasonArenaProto';
import { TaskSubType_Task_Enum as TaskSubType } from '#proxy/TaskProto';
import { chargeDailyPurchase } from '#sandbox/common/chargeDailyPurchase';
import { countProgress } from '#sandbox/common/taskProgress';
import { canPay, grant, pay } from '#sandbox/common/trade';
import { RequestError } from '#sandbox/core/RequestError';
import { handleRequests } from '#sandbox/core/requestHandlers';
import { ArenaError } from '#sandbox/errors/seasonArena';
import { requireOpen } from '../player/unlocks';
import { arenaDayOf, arenaInfoOf, beginDay, getFightPrice, offerRivals, pushArenaState } from './arenaDay';
import { attackPlayer, fightHistoryOf } from './fights';
import { scheduleRobotAttacks } from './robotAttacks';

handleRequests(SeasonArenaProto, {
  GetSeasonArenaInfo({ player }) {
    requireOpen(player, Module.SeasonArena);
    const clientReward = beginDay(player);
    return { ...arenaInfoOf(player), clientReward };
  },

  RefreshRivals({ player }) {
    requireOpen(player, Module.SeasonArena);
    offerRivals(player);
    return { rivals: arenaInfoOf(player).rivals };
  },

  Challenge({ player, world }, { playerId = 0 }) {
    requireOpen(player, Module.SeasonArena);
    const clientReward = beginDay(player);
    const arenaState = arenaDayOf(player);
    // A missing `playerId` becomes 0 and is refused like any other id that isn't on the current
    // list of rivals.
    if (!arenaState.rivals.includes(playerId)) throw new RequestError(ArenaError.NotOffered);
    // The price depends on the fights already made today. If FREE_FIGHTS were 5, counts 0 to 4
    // would be free, and the sixth fight would be the first to cost something.
    const cost = arenaState.dailyCount < FREE_FIGHTS ? [] : getFightPrice();
    if (!canPay(player, cost)) throw new RequestError(ArenaError.NoTicket);
    const clientCost = pay(player, cost);
    const rival = world.findPlayer(playerId);
    const { fight, grade, tGrade } = attackPlayer(player, rival);
    // The count goes from 0 to 1 only with the first fight of a day, so later fights don't
    // schedule more robot attacks.
    if (++arenaState.dailyCount === 1) scheduleRobotAttacks(player);
    offerRivals(player, playerId);
    countProgress(player, TaskSubType.ArenaChallengeTimes);
    player.push(SeasonArenaProto.SeasonBattleExtInfoP_SeasonArena_S2C, { battleUuid: fight.uuid, grade, tGrade });
    player.push(SBattleInfoP_Battle_S2C, fight);
    if (!rival.isRobot) pushArenaState(rival);
    return { ...arenaInfoOf(player), clientCost, clientReward };
  },

  GetBattleRecords({ player }) {
    const arenaState = fightHistoryOf(player);
    arenaState.news = 0;
    return { records: arenaState.list };
  },

  BuyTickets({ player }, { num = 0, buyCount = 0 }) {
    requireOpen(player, Module.SeasonArena);
    // The tickets are granted with this same object, so there must be one even if no new day has
    // begun.
    const clientReward = beginDay(player) ?? {};
    const arenaState = arenaDayOf(player);
    const offer = { moduleId: Module.SeasonArena, most: MAX_TICKETS_BOUGHT, bought: arenaState.buyCount };
    const clientCost = chargeDailyPurchase(player, offer, { num, done: buyCount });
    // Counted only after the charge, so a purchase that throws there leaves the count unchanged.
    arenaState.buyCount += num;
    grant(player, scaleAmounts(getFightPrice(), num), clientReward);
    return { ...arenaInfoOf(player), clientCost, clientReward };
  },
});

/*
 * Runs the stages of a fortress that a player can fight, or sweep once beaten, with a limited
 * number of tries per day. Handlers read the state through `fortressOf`, which first starts a new
 * day if needed. `requireStage` then compares the action that the client requests with the one the
 * rules currently offer, before anything is fought, used or granted. Each handler changes the
 * counts first and builds the returned info last, so the client sees the tries that are left
 * afterwards.
 */
import { creepsOf } from '#config/challenges/bosses';
import {
  type FortressAction,
  type FortressState,
  FREE_TRIES_PER_DAY,
  getFortressAction,
  getMaxBoughtTries,
} from '#config/challenges/fortress';
import { DailyFortressChapterLO, DailyFortressStageLO } from '#config/tables/stage';
import { dayOf, weekdayOf } from '#define/days';
import { Json } from '#extension/collection/Json';
import {
  EBattleResult_Battle_Enum as Result,
  SBattleInfoP_Battle_S2C,
  EBattleType_Battle_Enum as Type,
} from '#proxy/BattleProto';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import * as DailyFortressProto from '#proxy/DailyFortressProto';
import { chargeDailyPurchase } from '#sandbox/common/chargeDailyPurchase';
import { type EntityTriple, grant } from '#sandbox/common/trade';
import type { Player } from '#sandbox/core/Player';
import { ErrorCode, RequestError } from '#sandbox/core/RequestError';
import { handleRequests } from '#sandbox/core/requestHandlers';
import { playerState } from '#sandbox/core/State';
import { FortressError } from '#sandbox/errors/challenges';
import { simulateTeamFight } from '../battle/fights';
import { createEnemyTeam, teamOf } from '../battle/teams';
import { campaignState } from '../campaign/campaignState';
import { requireOpen } from '../player/unlocks';

const savedFortressOf = playerState('dailyFortress', () => ({ day: 0, used: 0, buyTimes: 0, passed: [] as number[] }));

/** Returns the player's state, with the tries and purchases of today. */
export function fortressOf(player: Player) {
  const fortress = savedFortressOf(player);
  const day = dayOf(player.now);
  // There is no timer for the new day: the first access on another day resets the counts in the
  // saved object itself. `passed` isn't reset, so beaten stages stay beaten. Reading
  // `savedFortressOf` directly could return yesterday's counts.
  if (fortress.day !== day) Object.assign(fortress, { day, used: 0, buyTimes: 0 });
  return fortress;
}

type ExtraTriesSource = (player: Player) => number;
/**
 * Shared by all players. The sources are asked again on each call of `fortressInfoOf`, so a
 * changed result counts at once, even for the current day.
 */
const extraTriesSources: ExtraTriesSource[] = [];

/** Registers a function that returns how many additional tries a player has each day. */
export const addExtraTriesSource = (source: ExtraTriesSource): void => void extraTriesSources.push(source);

export function fortressInfoOf(player: Player) {
  const { used, buyTimes, passed } = fortressOf(player);
  const dailyTries = extraTriesSources.reduce((sum, source) => sum + source(player), FREE_TRIES_PER_DAY);
  // With 3 daily tries, 1 bought and 2 used, 2 are left. The lower limit of 0 matters if the
  // sources grant less than before, after tries have been used.
  return { cTimes: Math.max(0, dailyTries + buyTimes - used), buyTimes, passed };
}

const actionStateOf = (player: Player): FortressState => ({
  weekday: weekdayOf(player.now),
  section: campaignState(player).sectionId,
  ...fortressInfoOf(player),
});

/**
 * The key is the action that the stage offers now, not the requested one. Asking for a fight while
 * the stage offers `sweep` therefore gives `AlreadyBeaten`.
 */
const ERRORS_BY_ACTION: Readonly<Record<FortressAction, ErrorCode>> = {
  closed: FortressError.NightClosed,
  locked: FortressError.DreamLocked,
  buy: FortressError.NoTries,
  fight: FortressError.NotBeaten,
  sweep: FortressError.AlreadyBeaten,
};

/** Returns the stage if its button currently offers `expectedAction`. Otherwise throws a request error. */
function requireStage(
  player: Player,
  chapterCode = 0,
  stageCode = 0,
  expectedAction: FortressAction,
): DailyFortressStageLO {
  requireOpen(player, Module.DailyFortress);
  const chapter = DailyFortressChapterLO.get(chapterCode);
  const stage = DailyFortressStageLO.get(stageCode);
  // Both codes come from the client, so the stage must also belong to the given chapter; otherwise
  // the rules would be applied to a mismatched pair.
  if (!chapter?.stageL?.contains(stageCode) || !stage) throw new RequestError(ErrorCode.DamagedRequest);
  const currentAction = getFortressAction(chapter, stage, actionStateOf(player));
  if (currentAction !== expectedAction) throw new RequestError(ERRORS_BY_ACTION[currentAction]);
  return stage;
}

/**
 * Called only for a won fight, so a defeat leaves both the tries and `passed` untouched. The first
 * reward is JSON text and counts as empty if parsing yields nothing; it is granted together with
 * the common reward.
 */
function grantVictoryReward(player: Player, { code, firstReward, commonReward }: DailyFortressStageLO) {
  const today = fortressOf(player);
  today.used++;
  today.passed.push(code);
  return grant(player, [...((Json.parse(firstReward) ?? []) as EntityTriple[]), ...(commonReward?.triples ?? [])]);
}

handleRequests(DailyFortressProto, {
  GetDailyFortressInfo: ({ player }) => ({ info: fortressInfoOf(player) }),

  /** Starts a fight against a stage of the fortress. Only a victory uses up a try. */
  Challenge({ player, world }, { chapterCode, stageCode }) {
    const stage = requireStage(player, chapterCode, stageCode, 'fight');
    const teams = [teamOf(player, Module.DailyFortress), createEnemyTeam(creepsOf(stage))] as const;
    const record = simulateTeamFight(world, Type.EBattleTypeDailyFortress, teams);
    const isWon = record.result === Result.EBattleResultWin;
    // The reward is granted while this message is being built, so the info returned below already
    // includes the used try and the beaten stage.
    player.push(SBattleInfoP_Battle_S2C, {
      ...record,
      clientReward: isWon ? grantVictoryReward(player, stage) : undefined,
    });
    return { info: fortressInfoOf(player) };
  },

  Sweep({ player }, { chapterCode, stageCode, times = 0 }) {
    const stage = requireStage(player, chapterCode, stageCode, 'sweep');
    // One request sweeps exactly once. A missing `times` becomes 0 and is refused too.
    if (times !== 1) throw new RequestError(ErrorCode.DamagedRequest);
    // A sweep uses up a try like a victory does, but grants only the common reward and leaves
    // `passed` as it is.
    fortressOf(player).used++;
    const clientReward = grant(player, stage.commonReward?.triples ?? []);
    return { info: fortressInfoOf(player), clientReward };
  },

  BuyTimes({ player }, { num = 0, done }) {
    requireOpen(player, Module.DailyFortress);
    const today = fortressOf(player);
    const offer = { moduleId: Module.DailyFortress, most: getMaxBoughtTries(), bought: today.buyTimes };
    const clientCost = chargeDailyPurchase(player, offer, { num, done });
    // Counted after the charge, so if charging throws, the player's purchases stay unchanged.
    today.buyTimes += num;
    return { info: fortressInfoOf(player), clientCost };
  },
});

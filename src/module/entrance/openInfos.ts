/*
 * Builds what the entrance of each mode displays: whether it is open, its tips with their colours,
 * and in some cases a labelled countdown. Each exported function first asks `lockReasonOf` about
 * its mode; except in `championInfo`, a lock ends the call with a grey tip. No state is kept here:
 * progress comes from the singletons and countdowns from the server time, so a result describes
 * the moment of the call and must be built again to stay current.
 */
import { getNextWave } from '#config/challenges/canyon';
import { getOpenChapters } from '#config/challenges/fortress';
import { EntranceTimeLO } from '#config/tables/activity';
import { ChampionLO } from '#config/tables/challenge';
import { TimerManager } from '#core/time/TimerManager';
import { UnlockMgr } from '#core/unlock/UnlockMgr';
import { nextDay, weekdayOf } from '#define/days';
import { DAY } from '#define/Time';
import { findSingleton } from '#extension/base/singleton';
import { Json } from '#extension/collection/Json';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { RankingType_Ranking_Enum as Ranking, RankingSubType_Ranking_Enum } from '#proxy/RankingProto';
import { getOpeningHours } from '#rules/openingHours';
import { ChampionModule } from '../champion/ChampionModule';
import type { OpenInfo } from './EntranceConfigInterface';
import { EntranceRanks } from './EntranceRanks';
import { EntranceTipColor, TIP_COLORS } from './tipColors';

// This interface and the next ones declare the few properties of other modules that this file reads.

export interface DailyFortressModule {
  /** Number of challenges left today. */
  readonly cTimes: number;
}

export interface CanyonModule {
  /** The player's progress in the canyon. `stageId` is the current wave. */
  readonly stageInfo?: { readonly stageId?: number };
}

const YELLOW_TIP_COLOR = TIP_COLORS[EntranceTipColor.YellowTip1];
const GRAY_TIP_COLOR = TIP_COLORS[EntranceTipColor.Gray];
const BLUE_TIP_COLOR = TIP_COLORS[EntranceTipColor.Blue];

const currentWeekday = () => weekdayOf(TimerManager.Ins.getServerTime());
const secondsUntilMidnight = () => nextDay(TimerManager.Ins.getServerTime()) - TimerManager.Ins.getServerTime();

/** Why the mode is locked; undefined if it is open. */
function lockReasonOf(moduleId: Module): string | undefined {
  const { allow, ext } = UnlockMgr.Ins.checkPass(moduleId);
  // An empty tip still means locked, so callers must compare the result with undefined instead of
  // testing whether it is truthy.
  return allow ? undefined : ext.tips;
}

const createLockedInfo = (tip1: string): OpenInfo => ({ isOpen: false, tip1, tip1Color: GRAY_TIP_COLOR });

/**
 * A locked mode still shows the passed floor and the rank tip if the progress is known; then only
 * `isOpen` reveals the lock.
 */
export function championInfo(): OpenInfo {
  const lockReason = lockReasonOf(Module.Champion);
  const isOpen = lockReason === undefined;
  const floor = ChampionModule.Ins.championInfo?.id;
  if (floor === undefined) return { isOpen, tip1: lockReason ?? '', tip1Color: GRAY_TIP_COLOR };
  // The row before the current floor is the last one passed: with `floor` 8, the name comes from
  // row 7. If that row doesn't exist, the text names floor 0.
  const passedFloor = ChampionLO.get(floor - 1)?.name ?? '第0层';
  const ownRankTip = EntranceRanks.Ins.rankTipOf(Ranking.RankingTypeChampion);
  // The rank tip is spread last, so its fields replace those of the same name set here.
  return { isOpen, tip1: `当前已通关：${passedFloor}`, tip1Color: YELLOW_TIP_COLOR, ...ownRankTip };
}

export function seasonArenaInfo(): OpenInfo {
  const lockReason = lockReasonOf(Module.SeasonArena);
  if (lockReason !== undefined) return createLockedInfo(lockReason);
  return {
    isOpen: true,
    tip1: '',
    tip1Color: YELLOW_TIP_COLOR,
    nextStageDtPR: '赛季结束：',
    nextStageDt: secondsUntilSeasonEnd(),
    ...EntranceRanks.Ins.rankTipOf(Ranking.RankingTypeSeasonArenaDaily),
  };
}

/** Returns the seconds until the arena season ends. The number is negative after the end. */
function secondsUntilSeasonEnd(): number {
  const [season] = Json.parse(EntranceTimeLO.get(Module.SeasonArena)?.timeConfig) ?? [];
  if (!season) return 0;
  const [, endTime, weekdays] = season;
  // The time left until the end hour is extended by the days up to the season's last weekday. With
  // weekdays [1, 3, 6] on weekday 4, this adds (6 - 4) * DAY; after weekday 6, the summand turns
  // negative.
  return Math.ceil(TimerManager.Ins.getLeftTime(endTime) + (Math.max(...weekdays) - currentWeekday()) * DAY);
}

export function trialBossInfo(): OpenInfo {
  const lockReason = lockReasonOf(Module.TrialBoss);
  if (lockReason !== undefined) return createLockedInfo(lockReason);
  return {
    isOpen: true,
    tip1: '',
    tip1Color: YELLOW_TIP_COLOR,
    nextStageDtPR: '今日倒计时：',
    nextStageDt: secondsUntilMidnight(),
    ...EntranceRanks.Ins.rankTipOf(Ranking.RankingTypeTrialBossHurt, RankingSubType_Ranking_Enum.Zero, 60),
  };
}

export function dailyFortressInfo(): OpenInfo {
  const lockReason = lockReasonOf(Module.DailyFortress);
  if (lockReason !== undefined) return createLockedInfo(lockReason || '---');
  // A day without chapters doesn't lock the mode: it stays open, but with a grey tip and neither
  // countdown nor number of challenges.
  if (!getOpenChapters(currentWeekday()).length) return { isOpen: true, tip1: '---', tip1Color: GRAY_TIP_COLOR };
  return {
    isOpen: true,
    tip1: '---',
    tip1Color: YELLOW_TIP_COLOR,
    nextStageDtPR: '重置倒计时:',
    nextStageDt: secondsUntilMidnight(),
    tip2: `可挑战次数:${findSingleton<DailyFortressModule>('DailyFortressModule')?.cTimes ?? 0}`,
    tip2Color: BLUE_TIP_COLOR,
  };
}

export function canyonInfo(): OpenInfo {
  const lockReason = lockReasonOf(Module.Canyon);
  if (lockReason !== undefined) return createLockedInfo(lockReason || '---');
  const openingDays = { tip2: '周一~周六开启', tip2Color: BLUE_TIP_COLOR };
  // The empty object keeps the destructuring from throwing while the module doesn't exist;
  // `stageInfo` is then undefined.
  const { stageInfo } = findSingleton<CanyonModule>('CanyonModule') ?? {};
  const now = TimerManager.Ins.getServerTime();
  // Unlocked but outside the opening hours. If no opening hours are found, `now - now` makes the
  // countdown 0.
  if (!TimerManager.Ins.isEntranceOpen(Module.Canyon)) {
    return {
      isOpen: false,
      isForceOpen: true,
      tip1: '---',
      tip1Color: GRAY_TIP_COLOR,
      nextStageDtPR: '距离开启还剩：',
      nextStageDt: (getOpeningHours(Module.Canyon, now)?.from ?? now) - now,
      ...openingDays,
    };
  }
  return { isOpen: true, tip1: `当前第${getNextWave(stageInfo)}波`, tip1Color: YELLOW_TIP_COLOR, ...openingDays };
}

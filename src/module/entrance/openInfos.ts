import { nextWave } from '#config/challenges/canyon';
import { openChapters } from '#config/challenges/fortress';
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
import { openingHours } from '#rules/openingHours';
import { ChampionModule } from '../champion/ChampionModule';
import type { OpenInfo } from './EntranceConfigInterface';
import { EntranceRanks } from './EntranceRanks';
import { EntranceTipColor, tipColors } from './tipColors';

// The parts of the modes' modules that the entrances use.

export interface DailyFortressModule {
  /** Number of challenges left today. */
  readonly cTimes: number;
}

export interface CanyonModule {
  /** `stageId` is the current wave. */
  readonly stageInfo?: { readonly stageId?: number };
}

const yellow = tipColors[EntranceTipColor.YellowTip1];
const gray = tipColors[EntranceTipColor.Gray];
const blue = tipColors[EntranceTipColor.Blue];

const today = () => weekdayOf(TimerManager.Ins.getServerTime());
const untilMidnight = () => nextDay(TimerManager.Ins.getServerTime()) - TimerManager.Ins.getServerTime();

/** Why the mode is locked; undefined if it is open. */
function lockOf(moduleId: Module): string | undefined {
  const { allow, ext } = UnlockMgr.Ins.checkPass(moduleId);
  return allow ? undefined : ext.tips;
}

const locked = (tip1: string): OpenInfo => ({ isOpen: false, tip1, tip1Color: gray });

export function championInfo(): OpenInfo {
  const lock = lockOf(Module.Champion);
  const isOpen = lock === undefined;
  const floor = ChampionModule.Ins.championInfo?.id;
  if (floor === undefined) return { isOpen, tip1: lock ?? '', tip1Color: gray };
  const passed = ChampionLO.get(floor - 1)?.name ?? '第0层';
  const ranks = EntranceRanks.Ins.rankTip(Ranking.RankingTypeChampion);
  return { isOpen, tip1: `当前已通关：${passed}`, tip1Color: yellow, ...ranks };
}

export function seasonArenaInfo(): OpenInfo {
  const lock = lockOf(Module.SeasonArena);
  if (lock !== undefined) return locked(lock);
  return {
    isOpen: true,
    tip1: '',
    tip1Color: yellow,
    nextStageDtPR: '赛季结束：',
    nextStageDt: untilSeasonEnd(),
    ...EntranceRanks.Ins.rankTip(Ranking.RankingTypeSeasonArenaDaily),
  };
}

/** Seconds until the season ends, on the last of its weekdays; negative after that. */
function untilSeasonEnd(): number {
  const [season] = Json.parse(EntranceTimeLO.get(Module.SeasonArena)?.timeConfig) ?? [];
  if (!season) return 0;
  const [, end, weekdays] = season;
  return Math.ceil(TimerManager.Ins.getLeftTime(end) + (Math.max(...weekdays) - today()) * DAY);
}

export function trialBossInfo(): OpenInfo {
  const lock = lockOf(Module.TrialBoss);
  if (lock !== undefined) return locked(lock);
  return {
    isOpen: true,
    tip1: '',
    tip1Color: yellow,
    nextStageDtPR: '今日倒计时：',
    nextStageDt: untilMidnight(),
    ...EntranceRanks.Ins.rankTip(Ranking.RankingTypeTrialBossHurt, RankingSubType_Ranking_Enum.Zero, 60),
  };
}

export function dailyFortressInfo(): OpenInfo {
  const lock = lockOf(Module.DailyFortress);
  if (lock !== undefined) return locked(lock || '---');
  if (!openChapters(today()).length) return { isOpen: true, tip1: '---', tip1Color: gray };
  return {
    isOpen: true,
    tip1: '---',
    tip1Color: yellow,
    nextStageDtPR: '重置倒计时:',
    nextStageDt: untilMidnight(),
    tip2: `可挑战次数:${findSingleton<DailyFortressModule>('DailyFortressModule')?.cTimes ?? 0}`,
    tip2Color: blue,
  };
}

export function canyonInfo(): OpenInfo {
  const lock = lockOf(Module.Canyon);
  if (lock !== undefined) return locked(lock || '---');
  const days = { tip2: '周一~周六开启', tip2Color: blue };
  const { stageInfo } = findSingleton<CanyonModule>('CanyonModule') ?? {};
  const now = TimerManager.Ins.getServerTime();
  if (!TimerManager.Ins.isEntranceOpen(Module.Canyon)) {
    return {
      isOpen: false,
      isForceOpen: true,
      tip1: '---',
      tip1Color: gray,
      nextStageDtPR: '距离开启还剩：',
      nextStageDt: (openingHours(Module.Canyon, now)?.from ?? now) - now,
      ...days,
    };
  }
  return { isOpen: true, tip1: `当前第${nextWave(stageInfo)}波`, tip1Color: yellow, ...days };
}

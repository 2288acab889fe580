/*
 * Holds the calendar of activities as plain data: each row joins an activity's code with its
 * display data, a schedule and, where needed, a condition for opening it. The schedules are built
 * while the module loads, by the helpers from `runs`, and small wrappers here give related
 * activities the same rhythm. Nothing in this code checks the time or the player's progress; a
 * reader of the table has to evaluate `schedule` and `condition` itself. Lookups go through the
 * activity's code, which also yields the id for the unlock table. The order of the rows matters,
 * because lists on the home screen follow it.
 */
import { ACTIVITY_ENTRANCE } from '#define/Entrance';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { UnlockType_Common_Enum as Unlock } from '#proxy/CommonProto';
import {
  afterEndOf,
  alternatingFromPlayerDay,
  always,
  eachDayOf,
  everyDay,
  everyWeek,
  fromPlayerDay,
  notBeforePlayerDay,
  type RunSchedule,
  repeatEvery,
  repeatedAfterEndOf,
  untilDone,
  weekOfCycle,
  whenOffered,
} from './runs';

/**
 * Group ids that the rows below use as `entrance`. The group is independent of the schedule:
 * `OfferTask` and `DiceBoard` both use `festivalWeek(3)`, yet the first is listed under `CYCLE`
 * and the second under `NATIONALDAY`. Moving an activity to another group therefore doesn't change
 * when it runs, but its place among the rows with the same id decides where it appears there.
 */
const { FIX, CYCLE, NATIONALDAY } = ACTIVITY_ENTRANCE;

/** Festivals, in the order in which they take turns. Each one lasts a week. */
export const FESTIVALS = [
  { name: '中秋佳节', picture: 'moon' },
  { name: '惊魂之夜', picture: 'fright' },
  { name: '双11狂欢', picture: 'shopping' },
] as const;

/**
 * Positions count from 1, so `festivalWeek(2)` becomes `weekOfCycle(2, 3)` and belongs to
 * `FESTIVALS[1]`. The length of the cycle comes from the list, so a fourth festival would stretch
 * the cycle of the existing ones to four weeks, while the union type of `position` has to be
 * widened by hand. Skill games have a fixed cycle of 3; at present `festivalWeek(1)` and
 * `skillGameWeek(1)` make the same call and share their weeks, which would end if the list changed
 * its length. Reordering the list gives the activities of a position a different festival.
 */
const festivalWeek = (position: 1 | 2 | 3): RunSchedule => weekOfCycle(position, FESTIVALS.length);

/** Returns the schedule of a skill game. The three games take turns, and each one runs for a week. */
const skillGameWeek = (position: 1 | 2 | 3): RunSchedule => weekOfCycle(position, 3);

/** Schedule of the honor pass and of the tasks that give its points. */
const honorSchedule = alternatingFromPlayerDay(9, 14);

/**
 * Condition that opens festivals, skill games and similar activities: a campaign stage. Players who haven't reached it
 * still have enough other features to discover.
 */
const FESTIVAL_CONDITION: Condition = [Unlock.HangUpSection, 56];

/**
 * The numbers have a meaning only together with the kind in front of them: `[Unlock.HangUpSection,
 * 5]` asks for a campaign stage, `[Unlock.Level, 5]` for a player level. The rest element accepts
 * any count of numbers, even none, so the compiler doesn't notice a forgotten value. The type can
 * be used by `FESTIVAL_CONDITION` further up, because type declarations don't depend on the order
 * of execution.
 */
type Condition = readonly [kind: Unlock, ...values: number[]];

/**
 * A row of the calendar. Time and progress are separate gates: `schedule` describes when the
 * activity runs, and `condition` what the player must have reached. Optional properties are left
 * out rather than filled with a neutral value; `isPaidOnly: false`, for example, doesn't compile.
 * The properties are read-only because callers receive the very objects of the table, and a change
 * to one would be seen everywhere.
 */
export interface CalendarEntry {
  /**
   * Key of the row, which must be unique: `calendarEntryOf` stops at the first match, so a second
   * row with the same code could never be found through it. The unlock table uses a shifted number
   * instead, so that a code of 7 becomes the module id 100007.
   */
  readonly code: Code;
  /**
   * Text for display, not a key: `ResourceRanking` and `NationalExchange` have the same name.
   * Cards also have a longer name in `CARD_NAMES`, which is maintained separately, so renaming a
   * card here leaves that one as it is.
   */
  readonly name: string;
  /** Name of the icon in the activity's list entry. */
  readonly icon: string;
  /** Group on the home screen that lists the activity. Without a group, the activity is opened from elsewhere. */
  readonly entrance?: number;
  /**
   * Schedules can depend on each other. `DailySignIn` refers to the end of `NewSignIn`, which in
   * turn refers to the end of `SevenLoginDay`, so check the later ones before changing or removing
   * an earlier one. `HonorOrderTask` is derived from the same `honorSchedule` object that
   * `HonorOrder` uses, which keeps the daily tasks within the runs of the pass. Helpers can also
   * be nested: `GroupBuying` wraps a weekly repetition in `notBeforePlayerDay(6, …)`.
   */
  readonly schedule: RunSchedule;
  /** Condition that opens the activity. Without one, the activity opens together with its group. */
  readonly condition?: Condition;
  /** Set if everything in the activity costs money. It is hidden where payments aren't possible. */
  readonly isPaidOnly?: true;
}

/**
 * All activities, in the order in which their groups list them. A new activity needs an entry here and files of its
 * own.
 */
// biome-ignore format: an activity a line
export const CALENDAR: readonly CalendarEntry[] = [
  { code: Code.SevenLoginDay, name: '7日签到', icon: 'calendar', schedule: untilDone, condition: [Unlock.Level, 3] },
  { code: Code.VipPrivilege, name: '贵族特权', icon: 'crown', schedule: always },
  { code: Code.Vouchers, name: '超值特惠', icon: 'ticket', schedule: everyWeek, isPaidOnly: true },
  { code: Code.HangUpGain, name: '永久加钟', icon: 'alarm-clock', schedule: repeatEvery(14, { length: 7 }), condition: [Unlock.HangUpSection, 40], isPaidOnly: true },
  { code: Code.UserNameRecharge, name: '尊享活动', icon: 'headphone', schedule: untilDone, isPaidOnly: true },
  { code: Code.Newfirstrecharge, name: '首次充值', icon: 'red-envelope', schedule: whenOffered, isPaidOnly: true },
  { code: Code.CareerGift, name: '首充特惠', icon: 'money-bag', schedule: whenOffered, isPaidOnly: true },
  { code: Code.FirstRecharge, name: '累充好礼', icon: 'wrapped-gift', schedule: whenOffered, isPaidOnly: true },
  { code: Code.PassGift, name: '超值礼包', icon: 'hourglass-not-done', schedule: whenOffered, isPaidOnly: true },
  { code: Code.NewRole, name: '冲级礼包', icon: 'sparkles', schedule: whenOffered, isPaidOnly: true },
  { code: Code.NewRole1016, name: '赏月礼盒', icon: 'moon-cake', schedule: whenOffered, isPaidOnly: true },
  { code: Code.TriggerGifts, name: '升星礼包', icon: 'star', schedule: whenOffered, isPaidOnly: true },
  { code: Code.NoRechargeGift, name: '幸运礼包', icon: 'four-leaf-clover', schedule: whenOffered, isPaidOnly: true },
  { code: Code.HangUpSystemWarOrder, name: '通关战令', icon: 'trophy', schedule: alternatingFromPlayerDay(5, 30), condition: [Unlock.HangUpSection, 5] },
  { code: Code.GameCommunityTask, name: '社区福利', icon: 'rosette', schedule: everyDay },
  { code: Code.LiveTask, name: '直播福利', icon: 'clapper-board', schedule: everyDay },
  { code: Code.SmallGift, name: '每日特惠', icon: 'wrapped-gift', schedule: whenOffered, isPaidOnly: true },

  { code: Code.NewSignIn, name: '新兵签到', icon: 'backpack', entrance: FIX, schedule: afterEndOf(Code.SevenLoginDay) },
  { code: Code.DailySignIn, name: '每日签到', icon: 'spiral-calendar', entrance: FIX, schedule: repeatedAfterEndOf(Code.NewSignIn) },
  { code: Code.WholeLifeCard, name: '特权卡', icon: 'joker', entrance: FIX, schedule: always },
  { code: Code.WholeLifeCard1092, name: '福利卡', icon: 'joker', schedule: always, condition: [Unlock.Level, 3] },
  { code: Code.MonthCard, name: '月卡', icon: 'joker', schedule: always, condition: [Unlock.Level, 3] },
  { code: Code.MonthCard1009, name: '周卡', icon: 'joker', schedule: always, condition: [Unlock.Level, 3] },
  { code: Code.PrivilegeCard, name: '梦境特权', icon: 'sleeping-face', entrance: FIX, schedule: always, condition: [Unlock.HangUpSection, 32], isPaidOnly: true },
  { code: Code.TimeLimitGift, name: '特惠礼包', icon: 'wrapped-gift', entrance: FIX, schedule: everyDay },
  { code: Code.TimeLimitGift8006, name: '周礼包', icon: 'wrapped-gift', schedule: everyWeek, condition: [Unlock.Level, 3] },
  { code: Code.TimeLimitGift9006, name: '月礼包', icon: 'wrapped-gift', schedule: repeatEvery(28), condition: [Unlock.Level, 3] },
  { code: Code.DiamondGifts, name: '钻石礼包', icon: 'gem-stone', entrance: FIX, schedule: always },
  { code: Code.ItemExchange, name: '物品兑换', icon: 'counterclockwise-arrows-button', entrance: FIX, schedule: always, condition: [Unlock.HangUpSection, 240] },
  { code: Code.LevelReward, name: '等级奖励', icon: 'trophy', entrance: FIX, schedule: always },
  { code: Code.CollectHero, name: '集结狗将', icon: 'dog-face', entrance: FIX, schedule: always },

  { code: Code.DailyCommonTask, name: '今日挑战', icon: 'bullseye', entrance: CYCLE, schedule: everyDay },
  { code: Code.Turntable, name: '幸运兜风', icon: 'automobile', entrance: CYCLE, schedule: weekOfCycle(1, 2), condition: FESTIVAL_CONDITION },
  { code: Code.ImmortalTreasure, name: '深海寻宝', icon: 'spiral-shell', entrance: CYCLE, schedule: weekOfCycle(2, 2), condition: FESTIVAL_CONDITION },
  { code: Code.FairyFlying, name: '嫦娥蹦迪', icon: 'mirror-ball', entrance: CYCLE, schedule: skillGameWeek(1), condition: FESTIVAL_CONDITION },
  { code: Code.Elimination, name: '撑爆吸尘王', icon: 'duck', entrance: CYCLE, schedule: skillGameWeek(2), condition: FESTIVAL_CONDITION },
  { code: Code.HitWatermelon, name: '水果抱抱团', icon: 'watermelon', entrance: CYCLE, schedule: skillGameWeek(3), condition: FESTIVAL_CONDITION },
  { code: Code.DailyLogin, name: '七天乐', icon: 'moon-cake', entrance: CYCLE, schedule: festivalWeek(1) },
  { code: Code.FlashCapsuleHigh, name: '招募庆典', icon: 'ticket', entrance: CYCLE, schedule: festivalWeek(1) },
  { code: Code.CutDownTrees, name: '砍月桂', icon: 'axe', schedule: festivalWeek(1), condition: FESTIVAL_CONDITION },
  { code: Code.MoonCakeEating, name: '吃月饼', icon: 'moon-cake', schedule: festivalWeek(1), condition: FESTIVAL_CONDITION },
  { code: Code.HalloweenBattle, name: '惊魂挑战', icon: 'ghost', entrance: CYCLE, schedule: festivalWeek(2), condition: FESTIVAL_CONDITION },
  { code: Code.HalloweenSignIn, name: '南瓜七夜', icon: 'jack-o-lantern', entrance: CYCLE, schedule: festivalWeek(2), condition: FESTIVAL_CONDITION },
  { code: Code.NanGuaDeng, name: '南瓜罐子', icon: 'jack-o-lantern', entrance: CYCLE, schedule: festivalWeek(2), condition: FESTIVAL_CONDITION },
  { code: Code.FlashCapsuleHigh7010, name: '惊魂招募', icon: 'ghost', entrance: CYCLE, schedule: festivalWeek(2) },
  { code: Code.OfferTask, name: '悬赏任务', icon: 'scroll', entrance: CYCLE, schedule: festivalWeek(3) },
  { code: Code.GroupBuying, name: '团购', icon: 'handshake', entrance: CYCLE, schedule: notBeforePlayerDay(6, repeatEvery(7, { from: 5, length: 2 })) },
  { code: Code.WeekCard, name: '七日周卡', icon: 'admission-tickets', entrance: CYCLE, schedule: weekOfCycle(1, 3), isPaidOnly: true },
  { code: Code.WeekGift, name: '每周惊喜', icon: 'heart-with-ribbon', entrance: CYCLE, schedule: weekOfCycle(2, 3) },
  { code: Code.HalloweenWeekCard, name: '惊魂周卡', icon: 'bat', entrance: CYCLE, schedule: festivalWeek(2), isPaidOnly: true },
  { code: Code.WishGifts, name: '许愿礼包', icon: 'shooting-star', entrance: CYCLE, schedule: weekOfCycle(1, 3), isPaidOnly: true },
  { code: Code.OpenServerRecharge, name: '累计充值', icon: 'money-bag', entrance: CYCLE, schedule: weekOfCycle(2, 3), isPaidOnly: true },
  { code: Code.RechargeTargetDay, name: '充值有礼', icon: 'receipt', entrance: CYCLE, schedule: weekOfCycle(3, 3), isPaidOnly: true },
  { code: Code.DiscountGiftBag, name: '折扣福袋', icon: 'money-bag', entrance: CYCLE, schedule: weekOfCycle(3, 3), isPaidOnly: true },
  { code: Code.TimeLimitGift7006, name: '限时礼包', icon: 'alarm-clock', entrance: CYCLE, schedule: festivalWeek(3), isPaidOnly: true },
  { code: Code.MonthCommonTask, name: '本月目标', icon: 'crescent-moon', entrance: CYCLE, schedule: repeatEvery(28) },
  { code: Code.ExperienceWarOrder, name: '历练战令', icon: 'military-medal', entrance: CYCLE, schedule: fromPlayerDay(3, 30) },
  { code: Code.HonorOrder, name: '荣耀战令', icon: 'sports-medal', entrance: CYCLE, schedule: honorSchedule },
  { code: Code.HonorOrderTask, name: '荣耀任务', icon: 'sports-medal', schedule: eachDayOf(honorSchedule), condition: [Unlock.Level, 5] },
  { code: Code.LiveRefreshShop, name: '直播间', icon: 'movie-camera', entrance: CYCLE, schedule: notBeforePlayerDay(11, repeatEvery(7, { from: 2, length: 2 })) },
  { code: Code.Replacement, name: '女巫实验室', icon: 'alembic', entrance: CYCLE, schedule: notBeforePlayerDay(10, always), condition: [Unlock.HangUpSection, 28] },
  { code: Code.ActivityPreview, name: '下周预告', icon: 'crystal-ball', entrance: CYCLE, schedule: always },

  { code: Code.ResourceRanking, name: '飞艇竞速', icon: 'airplane', entrance: NATIONALDAY, schedule: festivalWeek(3), condition: FESTIVAL_CONDITION },
  { code: Code.NationalExchange, name: '飞艇竞速', icon: 'rock', schedule: festivalWeek(3), condition: FESTIVAL_CONDITION },
  { code: Code.ExchangeShop, name: '琳琅集市', icon: 'circus-tent', entrance: NATIONALDAY, schedule: festivalWeek(3), condition: FESTIVAL_CONDITION },
  { code: Code.ExchangeShop1122, name: '节日使者', icon: 'circus-tent', schedule: festivalWeek(3), condition: FESTIVAL_CONDITION },
  { code: Code.FestivalEnvoy, name: '南瓜换礼', icon: 'jack-o-lantern', entrance: NATIONALDAY, schedule: festivalWeek(3), condition: FESTIVAL_CONDITION },
  { code: Code.FestivalExchangeShop, name: '节日兑换', icon: 'candy', schedule: festivalWeek(3), condition: FESTIVAL_CONDITION },
  { code: Code.HalloweenExchangeShop, name: '惊魂兑换', icon: 'spider-web', schedule: festivalWeek(2), condition: FESTIVAL_CONDITION },
  { code: Code.DoubleElevenSignIn, name: '双11签到', icon: 'shopping-bags', entrance: NATIONALDAY, schedule: festivalWeek(3), condition: FESTIVAL_CONDITION },
  { code: Code.DiceBoard, name: '掷骰乐园', icon: 'game-die', entrance: NATIONALDAY, schedule: festivalWeek(3), condition: FESTIVAL_CONDITION },
];

/**
 * Searches the table from the top on each call and returns the row itself, not a copy. A member of
 * the enum needn't have a row, so callers must handle undefined.
 */
export const calendarEntryOf = (code: Code): CalendarEntry | undefined => CALENDAR.find((entry) => entry.code === code);

/** Returns the module id of an activity. The unlock table contains the activity's condition under this id. */
export const getActivityModuleId = (code: number): number => code + 100_000;

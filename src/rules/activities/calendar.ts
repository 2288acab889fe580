import { ACTIVITY_ENTRANCE } from '#define/Entrance';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { UnlockType_Common_Enum as Unlock } from '#proxy/CommonProto';
import {
  after,
  againAfter,
  alternatingFrom,
  always,
  cycle,
  eachDayOf,
  everyDay,
  everyWeek,
  fromDay,
  notBefore,
  type RunSchedule,
  untilDone,
  week,
  whenOffered,
} from './runs';

const { FIX, CYCLE, NATIONALDAY } = ACTIVITY_ENTRANCE;

/** The festivals take turns. Each one lasts a week. */
export const FESTIVALS = [
  { name: '中秋佳节', picture: 'moon' },
  { name: '惊魂之夜', picture: 'fright' },
  { name: '双11狂欢', picture: 'shopping' },
] as const;

const festivalWeek = (position: 1 | 2 | 3): RunSchedule => week(position, FESTIVALS.length);

/** The skill games take turns. Each one runs for a week. */
const skillGameWeek = (position: 1 | 2 | 3): RunSchedule => week(position, 3);

/** Schedule of the honor pass and of the tasks that give its points. */
const honorSchedule = alternatingFrom(9, 14);

/**
 * Condition that opens festivals, skill games and similar activities. Before this stage, enough other features are new
 * to the player.
 */
const FESTIVAL_CONDITION: Condition = [Unlock.HangUpSection, 56];

type Condition = readonly [kind: Unlock, ...values: number[]];

export interface CalendarEntry {
  readonly code: Code;
  readonly name: string;
  /** Name of the coloured icon on the activity's wagon. */
  readonly icon: string;
  /** Group on the home screen that lists the activity. Without a group, the activity is opened from elsewhere. */
  readonly entrance?: number;
  readonly runs: RunSchedule;
  /** Condition that opens the activity. Without one, the activity opens together with its group. */
  readonly opens?: Condition;
  /** Set if everything in the activity costs money. It is hidden where payments aren't possible. */
  readonly isForMoney?: true;
}

/**
 * All activities, in the order in which their groups list them. A new activity needs a line here and files of its own.
 */
// biome-ignore format: an activity a line
export const CALENDAR: readonly CalendarEntry[] = [
  { code: Code.SevenLoginDay, name: '7日签到', icon: 'calendar', runs: untilDone, opens: [Unlock.Level, 3] },
  { code: Code.VipPrivilege, name: '贵族特权', icon: 'crown', runs: always },
  { code: Code.Vouchers, name: '超值特惠', icon: 'ticket', runs: everyWeek, isForMoney: true },
  { code: Code.HangUpGain, name: '永久加钟', icon: 'alarm-clock', runs: cycle(14, { length: 7 }), opens: [Unlock.HangUpSection, 40], isForMoney: true },
  { code: Code.UserNameRecharge, name: '尊享活动', icon: 'headphone', runs: untilDone, isForMoney: true },
  { code: Code.Newfirstrecharge, name: '首次充值', icon: 'red-envelope', runs: whenOffered, isForMoney: true },
  { code: Code.CareerGift, name: '首充特惠', icon: 'money-bag', runs: whenOffered, isForMoney: true },
  { code: Code.FirstRecharge, name: '累充好礼', icon: 'wrapped-gift', runs: whenOffered, isForMoney: true },
  { code: Code.PassGift, name: '超值礼包', icon: 'hourglass-not-done', runs: whenOffered, isForMoney: true },
  { code: Code.NewRole, name: '冲级礼包', icon: 'sparkles', runs: whenOffered, isForMoney: true },
  { code: Code.NewRole1016, name: '赏月礼盒', icon: 'moon-cake', runs: whenOffered, isForMoney: true },
  { code: Code.TriggerGifts, name: '升星礼包', icon: 'star', runs: whenOffered, isForMoney: true },
  { code: Code.NoRechargeGift, name: '幸运礼包', icon: 'four-leaf-clover', runs: whenOffered, isForMoney: true },
  { code: Code.HangUpSystemWarOrder, name: '通关战令', icon: 'trophy', runs: alternatingFrom(5, 30), opens: [Unlock.HangUpSection, 5] },
  { code: Code.GameCommunityTask, name: '社区福利', icon: 'rosette', runs: everyDay },
  { code: Code.LiveTask, name: '直播福利', icon: 'clapper-board', runs: everyDay },
  { code: Code.SmallGift, name: '每日特惠', icon: 'wrapped-gift', runs: whenOffered, isForMoney: true },

  { code: Code.NewSignIn, name: '新兵签到', icon: 'backpack', entrance: FIX, runs: after(Code.SevenLoginDay) },
  { code: Code.DailySignIn, name: '每日签到', icon: 'spiral-calendar', entrance: FIX, runs: againAfter(Code.NewSignIn) },
  { code: Code.WholeLifeCard, name: '特权卡', icon: 'joker', entrance: FIX, runs: always },
  { code: Code.WholeLifeCard1092, name: '福利卡', icon: 'joker', runs: always, opens: [Unlock.Level, 3] },
  { code: Code.MonthCard, name: '月卡', icon: 'joker', runs: always, opens: [Unlock.Level, 3] },
  { code: Code.MonthCard1009, name: '周卡', icon: 'joker', runs: always, opens: [Unlock.Level, 3] },
  { code: Code.PrivilegeCard, name: '梦境特权', icon: 'sleeping-face', entrance: FIX, runs: always, opens: [Unlock.HangUpSection, 32], isForMoney: true },
  { code: Code.TimeLimitGift, name: '特惠礼包', icon: 'wrapped-gift', entrance: FIX, runs: everyDay },
  { code: Code.TimeLimitGift8006, name: '周礼包', icon: 'wrapped-gift', runs: everyWeek, opens: [Unlock.Level, 3] },
  { code: Code.TimeLimitGift9006, name: '月礼包', icon: 'wrapped-gift', runs: cycle(28), opens: [Unlock.Level, 3] },
  { code: Code.DiamondGifts, name: '钻石礼包', icon: 'gem-stone', entrance: FIX, runs: always },
  { code: Code.ItemExchange, name: '物品兑换', icon: 'counterclockwise-arrows-button', entrance: FIX, runs: always, opens: [Unlock.HangUpSection, 240] },
  { code: Code.LevelReward, name: '等级奖励', icon: 'trophy', entrance: FIX, runs: always },
  { code: Code.CollectHero, name: '集结狗将', icon: 'dog-face', entrance: FIX, runs: always },

  { code: Code.DailyCommonTask, name: '今日挑战', icon: 'bullseye', entrance: CYCLE, runs: everyDay },
  { code: Code.Turntable, name: '幸运兜风', icon: 'automobile', entrance: CYCLE, runs: week(1, 2), opens: FESTIVAL_CONDITION },
  { code: Code.ImmortalTreasure, name: '深海寻宝', icon: 'spiral-shell', entrance: CYCLE, runs: week(2, 2), opens: FESTIVAL_CONDITION },
  { code: Code.FairyFlying, name: '嫦娥蹦迪', icon: 'mirror-ball', entrance: CYCLE, runs: skillGameWeek(1), opens: FESTIVAL_CONDITION },
  { code: Code.Elimination, name: '撑爆吸尘王', icon: 'duck', entrance: CYCLE, runs: skillGameWeek(2), opens: FESTIVAL_CONDITION },
  { code: Code.HitWatermelon, name: '水果抱抱团', icon: 'watermelon', entrance: CYCLE, runs: skillGameWeek(3), opens: FESTIVAL_CONDITION },
  { code: Code.DailyLogin, name: '七天乐', icon: 'moon-cake', entrance: CYCLE, runs: festivalWeek(1) },
  { code: Code.FlashCapsuleHigh, name: '招募庆典', icon: 'ticket', entrance: CYCLE, runs: festivalWeek(1) },
  { code: Code.CutDownTrees, name: '砍月桂', icon: 'axe', runs: festivalWeek(1), opens: FESTIVAL_CONDITION },
  { code: Code.MoonCakeEating, name: '吃月饼', icon: 'moon-cake', runs: festivalWeek(1), opens: FESTIVAL_CONDITION },
  { code: Code.HalloweenBattle, name: '惊魂挑战', icon: 'ghost', entrance: CYCLE, runs: festivalWeek(2), opens: FESTIVAL_CONDITION },
  { code: Code.HalloweenSignIn, name: '南瓜七夜', icon: 'jack-o-lantern', entrance: CYCLE, runs: festivalWeek(2), opens: FESTIVAL_CONDITION },
  { code: Code.NanGuaDeng, name: '南瓜罐子', icon: 'jack-o-lantern', entrance: CYCLE, runs: festivalWeek(2), opens: FESTIVAL_CONDITION },
  { code: Code.FlashCapsuleHigh7010, name: '惊魂招募', icon: 'ghost', entrance: CYCLE, runs: festivalWeek(2) },
  { code: Code.OfferTask, name: '悬赏任务', icon: 'scroll', entrance: CYCLE, runs: festivalWeek(3) },
  { code: Code.GroupBuying, name: '团购', icon: 'handshake', entrance: CYCLE, runs: notBefore(6, cycle(7, { from: 5, length: 2 })) },
  { code: Code.WeekCard, name: '七日周卡', icon: 'admission-tickets', entrance: CYCLE, runs: week(1, 3), isForMoney: true },
  { code: Code.WeekGift, name: '每周惊喜', icon: 'heart-with-ribbon', entrance: CYCLE, runs: week(2, 3) },
  { code: Code.HalloweenWeekCard, name: '惊魂周卡', icon: 'bat', entrance: CYCLE, runs: festivalWeek(2), isForMoney: true },
  { code: Code.WishGifts, name: '许愿礼包', icon: 'shooting-star', entrance: CYCLE, runs: week(1, 3), isForMoney: true },
  { code: Code.OpenServerRecharge, name: '累计充值', icon: 'money-bag', entrance: CYCLE, runs: week(2, 3), isForMoney: true },
  { code: Code.RechargeTargetDay, name: '充值有礼', icon: 'receipt', entrance: CYCLE, runs: week(3, 3), isForMoney: true },
  { code: Code.DiscountGiftBag, name: '折扣福袋', icon: 'money-bag', entrance: CYCLE, runs: week(3, 3), isForMoney: true },
  { code: Code.TimeLimitGift7006, name: '限时礼包', icon: 'alarm-clock', entrance: CYCLE, runs: festivalWeek(3), isForMoney: true },
  { code: Code.MonthCommonTask, name: '本月目标', icon: 'crescent-moon', entrance: CYCLE, runs: cycle(28) },
  { code: Code.ExperienceWarOrder, name: '历练战令', icon: 'military-medal', entrance: CYCLE, runs: fromDay(3, 30) },
  { code: Code.HonorOrder, name: '荣耀战令', icon: 'sports-medal', entrance: CYCLE, runs: honorSchedule },
  { code: Code.HonorOrderTask, name: '荣耀任务', icon: 'sports-medal', runs: eachDayOf(honorSchedule), opens: [Unlock.Level, 5] },
  { code: Code.LiveRefreshShop, name: '直播间', icon: 'movie-camera', entrance: CYCLE, runs: notBefore(11, cycle(7, { from: 2, length: 2 })) },
  { code: Code.Replacement, name: '女巫实验室', icon: 'alembic', entrance: CYCLE, runs: notBefore(10, always), opens: [Unlock.HangUpSection, 28] },
  { code: Code.ActivityPreview, name: '下周预告', icon: 'crystal-ball', entrance: CYCLE, runs: always },

  { code: Code.ResourceRanking, name: '飞艇竞速', icon: 'airplane', entrance: NATIONALDAY, runs: festivalWeek(3), opens: FESTIVAL_CONDITION },
  { code: Code.NationalExchange, name: '飞艇竞速', icon: 'rock', runs: festivalWeek(3), opens: FESTIVAL_CONDITION },
  { code: Code.ExchangeShop, name: '琳琅集市', icon: 'circus-tent', entrance: NATIONALDAY, runs: festivalWeek(3), opens: FESTIVAL_CONDITION },
  { code: Code.ExchangeShop1122, name: '节日使者', icon: 'circus-tent', runs: festivalWeek(3), opens: FESTIVAL_CONDITION },
  { code: Code.FestivalEnvoy, name: '南瓜换礼', icon: 'jack-o-lantern', entrance: NATIONALDAY, runs: festivalWeek(3), opens: FESTIVAL_CONDITION },
  { code: Code.FestivalExchangeShop, name: '节日兑换', icon: 'candy', runs: festivalWeek(3), opens: FESTIVAL_CONDITION },
  { code: Code.HalloweenExchangeShop, name: '惊魂兑换', icon: 'spider-web', runs: festivalWeek(2), opens: FESTIVAL_CONDITION },
  { code: Code.DoubleElevenSignIn, name: '双11签到', icon: 'shopping-bags', entrance: NATIONALDAY, runs: festivalWeek(3), opens: FESTIVAL_CONDITION },
  { code: Code.DiceBoard, name: '掷骰乐园', icon: 'game-die', entrance: NATIONALDAY, runs: festivalWeek(3), opens: FESTIVAL_CONDITION },
];

export const calendarEntryOf = (code: Code): CalendarEntry | undefined => CALENDAR.find((entry) => entry.code === code);

/** The module whose unlock row opens an activity. */
export const getActivityModuleId = (code: number): number => code + 100_000;

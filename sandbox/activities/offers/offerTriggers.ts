import { HeroLO } from '#config/tables/hero';
import { dayOf, midnightBefore } from '#define/days';
import { DAY, HOUR } from '#define/Time';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { type PackCode, WEEKLY_GIFTS } from '#rules/activities/packs';
import type { Player } from '#sandbox/core/Player';
import { seededRandom } from '#sandbox/core/robots';
import { rowsOf } from '#sandbox/features/activity/registerActivity';
import { getPersonalRun, runOf } from '#sandbox/features/activity/runs';
import { campaignState } from '#sandbox/features/campaign/campaignState';
import { ownedHeroHistoryOf } from '#sandbox/features/heroes/rosterOf';
import { totalPaidBy } from '#sandbox/features/payment/totalPaidBy';
import { levelAndExpOf, profileOf } from '#sandbox/features/player/toPlayerInfo';
import { FIRST_RECHARGE_GIFT, hasFirstRecharge } from './firstRecharge';

/** Condition under which the player gets an offer on the home screen. */
export interface OfferTrigger {
  readonly name: string;
  readonly code: Code;
  /** Returns how often the offer has been due so far. The offer is made again when this number has increased. */
  countDue(player: Player): number;
  /**
   * Returns the end of the offer in epoch seconds. If this function is missing, the offer stays until the player has
   * completed it.
   */
  offerEnd?(now: number): number;
  /** Minimum number of seconds between two offers. */
  readonly cooldown?: number;
  /**
   * Returns the gifts to offer on the home screen. If this function is missing, the offer only makes the activity
   * available.
   */
  gifts?(player: Player): readonly { readonly code: number; readonly hero?: number }[];
}

const endAfterHours = (count: number) => (now: number) => now + count * HOUR;
const endAfterDays = (count: number) => (now: number) => midnightBefore(now) + count * DAY;

const countPassedStages = (player: Player): number => campaignState(player).sectionId - 1;
const getAccountDay = (player: Player): number => dayOf(player.now) - dayOf(profileOf(player).createDt) + 1;
const isChosenForLuckyGift = ({ id }: Player): boolean => seededRandom(id, 8, 'gift').nextInt(2) === 0;
const hasEnded = ({ now }: Player, run = { endDt: Number.POSITIVE_INFINITY }): boolean => run.endDt <= now;

/** Number of stage gifts that are due: one after stage 40, then one every 20 stages. */
const countDueStageGifts = (player: Player): number => Math.floor((countPassedStages(player) - 40) / 20) + 1;

/** Returns the codes of the rare heroes that the player has ever owned. Each of them triggers an offer. */
const listTriggeringHeroes = (player: Player): number[] =>
  ownedHeroHistoryOf(player).filter((code) => {
    const { initStar = 0, color = 0 } = HeroLO.get(code) ?? {};
    return initStar >= 5 && color >= 5;
  });

/** Returns the gift that contains shards of the player's latest rare hero. */
function shardGiftOf(player: Player) {
  const hero = listTriggeringHeroes(player).at(-1) ?? ownedHeroHistoryOf(player)[0];
  const rows = rowsOf(Code.TriggerGifts);
  const row = rows.find(([, , color]) => color === HeroLO.get(hero)?.color) ?? rows[0];
  return [{ code: row[0], hero }];
}

const allGiftsOf = (code: PackCode) => () => rowsOf(code).map(([gift]) => ({ code: gift }));

/** Number of weekly gifts that are due: one a week, from the third day on. */
const countDueWeeklyGifts = (player: Player): number =>
  Math.min(WEEKLY_GIFTS.length, Math.floor((getAccountDay(player) + 4) / 7));

/** All triggers of offers. If there isn't space for all offers, the triggers at the top of the list come first. */
export const OFFER_TRIGGERS: readonly OfferTrigger[] = [
  {
    name: 'first',
    code: Code.Newfirstrecharge,
    countDue: (player) => Number(countPassedStages(player) >= 28),
    gifts: () => [{ code: FIRST_RECHARGE_GIFT }],
  },
  {
    name: 'career',
    code: Code.CareerGift,
    countDue: (player) => Number(hasFirstRecharge(player)),
    gifts: allGiftsOf(Code.CareerGift),
  },
  {
    name: 'tiers',
    code: Code.FirstRecharge,
    countDue: (player) => Number(hasEnded(player, getPersonalRun(player, Code.Newfirstrecharge))),
  },
  {
    name: 'chain',
    code: Code.SmallGift,
    countDue: (player) => Number(getAccountDay(player) >= 12),
    offerEnd: endAfterDays(7),
  },
  {
    name: 'lucky',
    code: Code.NoRechargeGift,
    countDue: (player) => Number(getAccountDay(player) === 8 && !totalPaidBy(player) && isChosenForLuckyGift(player)),
    offerEnd: endAfterHours(24),
    gifts: allGiftsOf(Code.NoRechargeGift),
  },
  {
    name: 'festival',
    code: Code.NewRole1016,
    // Doesn't make this offer on the player's first day, because there is enough else to do on that day.
    countDue: (player) => (getAccountDay(player) > 1 ? (runOf(player, Code.DailyLogin)?.startDt ?? 0) : 0),
    offerEnd: endAfterDays(2),
    gifts: allGiftsOf(Code.NewRole1016),
  },
  {
    name: 'stage',
    code: Code.PassGift,
    countDue: countDueStageGifts,
    offerEnd: endAfterHours(4),
    gifts: (player) => [{ code: Math.max(1, countDueStageGifts(player)) }],
  },
  {
    name: 'level',
    code: Code.NewRole,
    countDue: (player) => Number(levelAndExpOf(player).level >= 20),
    offerEnd: endAfterHours(24),
    gifts: allGiftsOf(Code.NewRole),
  },
  {
    name: 'star',
    code: Code.TriggerGifts,
    countDue: (player) => listTriggeringHeroes(player).length,
    offerEnd: endAfterHours(4),
    cooldown: 7 * DAY,
    gifts: shardGiftOf,
  },
  {
    name: 'time',
    code: Code.PassGift,
    countDue: countDueWeeklyGifts,
    offerEnd: endAfterHours(24),
    gifts: (player) => [{ code: WEEKLY_GIFTS[Math.max(1, countDueWeeklyGifts(player)) - 1] }],
  },
];

import { HeroLO } from '#config/tables/hero';
import { dayOf, midnightBefore } from '#define/days';
import { DAY, HOUR } from '#define/Time';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { type PackCode, TIME_GIFTS } from '#rules/activities/packs';
import type { Player } from '#sandbox/core/Player';
import { seededRandom } from '#sandbox/core/robots';
import { rowsOf } from '#sandbox/features/activity/activity';
import { ownRun, runOf } from '#sandbox/features/activity/runs';
import { progress } from '#sandbox/features/campaign/progress';
import { historyOf } from '#sandbox/features/heroes/roster';
import { paidBy } from '#sandbox/features/payment/paidBy';
import { levelOf, profile } from '#sandbox/features/player/playerInfo';
import { hasFirstRecharge, THREE_DAYS } from './firstRecharge';

/** Reason to make the player an offer on the home screen. */
export interface OfferTrigger {
  readonly name: string;
  readonly code: Code;
  /** Increases each time the occasion is due, starting from 0. */
  count(player: Player): number;
  /** End of the offer in epoch seconds. Without it, the offer stays until the player has completed it. */
  end?(now: number): number;
  /** Minimum number of seconds between two offers. */
  readonly rest?: number;
  /** Gifts to offer. They may open by themselves. */
  gifts?(player: Player): readonly { readonly code: number; readonly hero?: number }[];
}

const endAfterHours = (count: number) => (now: number) => now + count * HOUR;
const endAfterDays = (count: number) => (now: number) => midnightBefore(now) + count * DAY;

const stagesPassed = (player: Player): number => progress(player).sectionId - 1;
const accountDay = (player: Player): number => dayOf(player.now) - dayOf(profile(player).createDt) + 1;
const getsLuckyGift = ({ id }: Player): boolean => seededRandom(id, 8, 'gift').below(2) === 0;
const hasEnded = ({ now }: Player, run = { endDt: Number.POSITIVE_INFINITY }): boolean => run.endDt <= now;

/** Number of stage gifts that are due: one after stage 40, then one every 20 stages. */
const dueStageGifts = (player: Player): number => Math.floor((stagesPassed(player) - 40) / 20) + 1;

/**
 * Hero codes in the player's history that count as occasions. Lower stars and qualities are left out, because they come
 * too often.
 */
const newTopHeroes = (player: Player): number[] =>
  historyOf(player).filter((code) => {
    const { initStar = 0, color = 0 } = HeroLO.get(code) ?? {};
    return initStar >= 5 && color >= 5;
  });

/** Gift with shards of the quality that the hero needs next. */
function shardGiftOf(player: Player) {
  const hero = newTopHeroes(player).at(-1) ?? historyOf(player)[0];
  const rows = rowsOf(Code.TriggerGifts);
  const row = rows.find(([, , color]) => color === HeroLO.get(hero)?.color) ?? rows[0];
  return [{ code: row[0], hero }];
}

const allGiftsOf = (code: PackCode) => () => rowsOf(code).map(([gift]) => ({ code: gift }));

/** Number of weekly gifts that are due: one a week, from the third day on. */
const dueWeeklyGifts = (player: Player): number =>
  Math.min(TIME_GIFTS.length, Math.floor((accountDay(player) + 4) / 7));

/** All occasions for offers. If there isn't room for all, the upper ones come first. */
export const OFFER_TRIGGERS: readonly OfferTrigger[] = [
  {
    name: 'first',
    code: Code.Newfirstrecharge,
    count: (player) => Number(stagesPassed(player) >= 28),
    gifts: () => [{ code: THREE_DAYS }],
  },
  {
    name: 'career',
    code: Code.CareerGift,
    count: (player) => Number(hasFirstRecharge(player)),
    gifts: allGiftsOf(Code.CareerGift),
  },
  {
    name: 'tiers',
    code: Code.FirstRecharge,
    count: (player) => Number(hasEnded(player, ownRun(player, Code.Newfirstrecharge))),
  },
  {
    name: 'chain',
    code: Code.SmallGift,
    count: (player) => Number(accountDay(player) >= 12),
    end: endAfterDays(7),
  },
  {
    name: 'lucky',
    code: Code.NoRechargeGift,
    count: (player) => Number(accountDay(player) === 8 && !paidBy(player) && getsLuckyGift(player)),
    end: endAfterHours(24),
    gifts: allGiftsOf(Code.NoRechargeGift),
  },
  {
    name: 'festival',
    code: Code.NewRole1016,
    // Not on the player's first day, when there is enough else to do.
    count: (player) => (accountDay(player) > 1 ? (runOf(player, Code.DailyLogin)?.startDt ?? 0) : 0),
    end: endAfterDays(2),
    gifts: allGiftsOf(Code.NewRole1016),
  },
  {
    name: 'stage',
    code: Code.PassGift,
    count: dueStageGifts,
    end: endAfterHours(4),
    gifts: (player) => [{ code: Math.max(1, dueStageGifts(player)) }],
  },
  {
    name: 'level',
    code: Code.NewRole,
    count: (player) => Number(levelOf(player).level >= 20),
    end: endAfterHours(24),
    gifts: allGiftsOf(Code.NewRole),
  },
  {
    name: 'star',
    code: Code.TriggerGifts,
    count: (player) => newTopHeroes(player).length,
    end: endAfterHours(4),
    rest: 7 * DAY,
    gifts: shardGiftOf,
  },
  {
    name: 'time',
    code: Code.PassGift,
    count: dueWeeklyGifts,
    end: endAfterHours(24),
    gifts: (player) => [{ code: TIME_GIFTS[Math.max(1, dueWeeklyGifts(player)) - 1] }],
  },
];

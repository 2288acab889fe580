import type { EntityTriple } from '#config/schema/entities';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { MODULE_Common_Enum as Module, UnlockType_Common_Enum as Unlock } from '#proxy/CommonProto';
import { SKILL_GAMES } from '#rules/activities/games';
import { GIFT_LISTS } from '#rules/activities/giftLists';
import { PRIZE_RING_CODES } from '#rules/activities/rings';
import { SIGN_INS } from '#rules/activities/signIns';
import { TASK_LISTS } from '#rules/activities/tasks';
import { hourlyPotFood } from './growth';
import { diamonds, food, guildContribution, type ItemName, item, vipExperience } from './items';

// This file contains everything that features pay to a player. Each feature has a row with its unlock condition, its
// pay on an average day, and additional pay per week. The tables of features and unlocks take their numbers from here.
// After a change, run `budget.test.ts` to see how the total pay changes.

/**
 * Amount of each item, by the item's name. Food is measured in hours of idle income, so that it keeps its value as the
 * player advances.
 */
export type PayAmounts = { readonly [name in ItemName | 'diamonds' | 'devotion' | 'privilege' | 'potHours']?: number };

interface BudgetRow {
  /** When the feature opens: the stage of the campaign that must be passed, or another unlock condition. */
  opens: number | readonly [Unlock, ...number[]];
  /** Modules that open with the feature. Activities have unlock rows of their own. */
  modules: readonly Module[];
  /** Activities that pay these amounts together. Every activity that pays anything must be listed in a row. */
  activities?: readonly Code[];
  day: PayAmounts;
  week?: PayAmounts;
}

const GIFT_ACTIVITIES = [...GIFT_LISTS, Code.WeekGift, Code.OpenServerRecharge];
const PASS_ACTIVITIES = [Code.HangUpSystemWarOrder, Code.ExperienceWarOrder, Code.HonorOrder];
const BOARD_ACTIVITIES = [
  ...[...PRIZE_RING_CODES, Code.DiceBoard, Code.NanGuaDeng, Code.HalloweenBattle],
  ...[Code.CutDownTrees, Code.MoonCakeEating, Code.ResourceRanking, Code.NationalExchange],
];

// biome-ignore format: a feature a line
export const BUDGET = {
  signIn: { opens: [Unlock.Level, 3], modules: [Module.WonderfulActivity], activities: SIGN_INS, day: { diamonds: 40 }, week: { hourglass: 7, call: 5 } },
  gifts: { opens: [Unlock.Level, 3], modules: [], activities: GIFT_ACTIVITIES, day: { diamonds: 24 }, week: { diamonds: 50 / 3, torch: 1 / 3 } },
  cards: { opens: [Unlock.Level, 3], modules: [], activities: [Code.WholeLifeCard1092], day: { diamonds: 10, privilege: 2 } },
  taskLists: { opens: [Unlock.Level, 5], modules: [Module.TimeLimitActivity], activities: TASK_LISTS, day: { diamonds: 20, torch: 1, meat: 10 / 3, coin: 1 }, week: { diamonds: 30, call: 2, goldCoin: 1, candy: 20 / 3, lantern: 10 / 3 } },
  community: { opens: 0, modules: [], activities: [Code.GameCommunityTask], day: { diamonds: 10, cookie: 3 }, week: { diamonds: 30, cookie: 3, call: 1 } },
  streaming: { opens: 0, modules: [], activities: [Code.LiveTask], day: { diamonds: 10, cookie: 3 } },
  passes: { opens: [Unlock.Level, 5], modules: [], activities: PASS_ACTIVITIES, day: { diamonds: 9.6, bone: 6, meat: 3, steak: 2.2, torch: 0.3, call: 0.44, hourglass: 0.44 } },
  recruiting: { opens: 4, modules: [Module.HeroGaCha], day: { call: 1 } },
  tasks: { opens: 5, modules: [Module.Task], day: { diamonds: 80, coin: 1, medal: 5, orangeShard: 5, call: 1, voucher: 1 }, week: { diamonds: 200, goldCoin: 2, steak: 20, call: 3, redShard: 20 } },
  achievements: { opens: 5, modules: [], day: { diamonds: 75, general: 1 / 7, foodChoice: 1 / 5 } },
  foodExchange: { opens: 7, modules: [Module.TouchGoldHand], day: { potHours: 1 / 5 } },
  crystalTower: { opens: 8, modules: [Module.CrystalTower, Module.Ranking], day: { stone: 30, gear: 5, yarn: 5, orangeShard: 3, call: 1 / 2 } },
  friends: { opens: 14, modules: [Module.Friend, Module.ChatWorld], day: {} },
  championTower: { opens: 16, modules: [Module.Champion], day: { yarn: 10, potHours: 1 / 2, call: 1 / 3, goldCoin: 2 / 3 } },
  guild: { opens: 20, modules: [Module.Guild], day: { devotion: 450, stone: 20, diamonds: 10 } },
  cans: { opens: 20, modules: [Module.CaptureCan1], day: { hourglass: 1, diamonds: 20, coin: 1, yarn: 5 } },
  festivalBoards: { opens: 56, modules: [], activities: BOARD_ACTIVITIES, day: { redShard: 4, steak: 5, runeBag: 4, diamonds: 20, potHours: 2 / 3 } },
  gamesOfSkill: { opens: 56, modules: [], activities: SKILL_GAMES, day: { potHours: 3 / 2, steak: 3, candy: 3 } },
  fortress: { opens: 32, modules: [Module.DailyFortress], day: { medal: 5, scroll: 5, steak: 20, meat: 13, yarn: 7, coin: 1 } },
  pets: { opens: 36, modules: [Module.FriendPet], day: { potHours: 2 } },
  guildWar: { opens: [Unlock.LevelAndGuildLevel, 10, 2], modules: [Module.GuildWar], day: { devotion: 150 }, week: { redShard: 30, diamonds: 150, call: 2 } },
  wildBoss: { opens: 44, modules: [Module.TrialBoss], day: { redShard: 7, heartOfFire: 10, steak: 10 } },
  canyon: { opens: 50, modules: [Module.Canyon], day: { relicBox: 2, diamonds: 40, potHours: 1 } },
  arena: { opens: 52, modules: [Module.SeasonArena], day: { redShard: 8, diamonds: 50 }, week: { legendShard: 7 } },
  worldBoss: { opens: 130, modules: [Module.ServerBoss], day: { diamonds: 20, steak: 5, call: 1 / 2, devotion: 50 } },
} as const satisfies Record<string, BudgetRow>;
export type Feature = keyof typeof BUDGET;

/** Income of a player who buys all passes, cards, VIP levels and offers, as a multiple of what features pay. */
export const BUYER_INCOME_FACTOR = 2;
/**
 * Maximum share of gifts in the additional income that `BUYER_INCOME_FACTOR` allows, from 0 to 1. The rest is for
 * cards, passes and rewards for payments.
 */
export const GIFT_INCOME_RATIO = 0.6;

/** Chances in percent that a draw brings universal shards, or a hero of each colour from green to legend. */
export const HERO_DRAW_CHANCES = { shards: 40, heroes: [18, 19, 14, 7, 1.5, 0.5] } as const;
/** Every tenth draw is sure to bring a red hero. */
export const GUARANTEED_DRAW_INTERVAL = 10;

/**
 * Converts amounts by name to a list of type, code and amount. The amount of food depends on the stage. Amounts can be
 * fractions, because some things are only paid every few days.
 */
export const payToEntities = (stage: number, pay: PayAmounts): EntityTriple[] =>
  Object.entries(pay).map(([name, num]) => {
    if (name === 'potHours') return food(Math.round(hourlyPotFood(stage) * num));
    if (name === 'diamonds') return diamonds(num);
    if (name === 'privilege') return vipExperience(num);
    return name === 'devotion' ? guildContribution(num) : item(name as ItemName, num);
  });

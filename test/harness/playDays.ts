import { HeroLO } from '#config/tables/hero';
import { SHOP_GOODS } from '#content/tables/rows/shops';
import { HOUR, MINUTE } from '#define/Time';
import { Dictionary } from '#extension/collection/Dictionary';
import { EBattleResult_Battle_Enum as Result } from '#proxy/BattleProto';
import { DealOfflineHangUp_HangUpSystem_C2S } from '#proxy/HangUpSystemProto';
import { EPropertyType_Property_Enum as Money } from '#proxy/PropertyProto';
import { TaskSubType_Task_Enum as TaskSubType } from '#proxy/TaskProto';
import { simulateFight } from '#rules/battle/ai/simulateFight';
import { toEntities } from '#rules/battle/entities';
import { countProgress } from '#sandbox/common/taskProgress';
import { canPay, pay } from '#sandbox/common/trade';
import { handleSignIn } from '#sandbox/core/playerEvents';
import { campaignState } from '#sandbox/features/campaign/campaignState';
import { guildOf } from '#sandbox/features/guild/guilds';
import { formationOf, heroesOf } from '#sandbox/features/heroes/rosterOf';
import { toPlayerInfo } from '#sandbox/features/player/toPlayerInfo';
import { emptyPot, playNextFight, type Wave } from './campaign';
import { type FeatureHabits, FeatureSimulation } from './features';
import { getGuildSkillBonus, learnSkills } from './learnSkills';
import { Recruiting } from './Recruiting';
import { withSeed } from './randomSeed';
import { SimulatedPlayer } from './SimulatedPlayer';

/** Duration of a normal wave in seconds, as measured with `playCampaign`. */
const WAVE_SECONDS = 12;
/** Duration of a boss fight in seconds, as measured with `playCampaign`. */
const BOSS_SECONDS = 20;
/**
 * Number of taps per fight that the client reports. The player's tasks count these taps, but they are too few to decide
 * a fight.
 */
const TAPS = 3;
/** Seconds that the player waits for food after a defeat. */
const PAUSE_AFTER_DEFEAT = 5 * MINUTE;

/** Hours of absence before each visit of a day. The first one is the night, during which the pot becomes full. */
const ABSENCE_HOURS = [12, 5, 6] as const;
const VISIT_SECONDS = 20 * MINUTE;

/** Ids of the goods that the player buys on the black market each day if there is enough currency. */
const DAILY_PURCHASES = [1007, 1007, 1008];
/** Ids of the goods that the player buys in the guild's shop, one each day in turn. */
const GUILD_GOODS = [2001, 2002, 2003];

export interface MonthHabits extends FeatureHabits {
  readonly seed?: string;
  readonly hasShops?: boolean;
  /** Whether the player learns the guild's skills. */
  readonly learnsSkills?: boolean;
  /** Called at the end of each day. The first day is 1. */
  onDayEnd?(newcomer: SimulatedPlayer, day: number): void;
}

/**
 * Plays the first days of a new player: two hours on the first day, then three visits of twenty minutes a day. The pot
 * fills between the visits.
 */
export const playDays = (count: number, habits: MonthHabits = {}) =>
  withSeed(habits.seed ?? 'days', () => {
    const month = new Month(habits);
    const days = Array.from({ length: count }, (_, i) => month.playDay(i));
    return { days, income: month.features.income };
  });

class Month {
  readonly features;
  private readonly newcomer = new SimulatedPlayer();
  private readonly recruiting;
  private fights = 0;

  constructor(private readonly habits: MonthHabits) {
    this.features = new FeatureSimulation(habits);
    this.recruiting = new Recruiting(habits.seed ?? 'days');
  }

  playDay(day: number) {
    const { newcomer } = this;
    const visits = day === 0 ? [HOUR, HOUR] : ABSENCE_HOURS.map(() => VISIT_SECONDS);
    visits.forEach((duration, i) => {
      if (day > 0) passAbsence(newcomer, ABSENCE_HOURS[i]);
      // The day's tasks are done by the evening, so features are played at the last visit.
      if (i === visits.length - 1) this.features.playDay(newcomer);
      this.playVisit(duration);
    });
    if (this.habits.learnsSkills) learnSkills(newcomer);
    if (this.habits.hasShops ?? true) buyGoods(newcomer, day);
    this.habits.onDayEnd?.(newcomer, day + 1);
    return { ...summarizeProgress(newcomer), draws: this.recruiting.draws, steps: newcomer.upgradeCount };
  }

  private playVisit(seconds: number): void {
    const { newcomer, recruiting } = this;
    const { player } = newcomer;
    for (const end = player.now + seconds; player.now < end; ) {
      recruiting.drawAll(newcomer);
      newcomer.upgradeAll();
      const pauseEnd = player.now + PAUSE_AFTER_DEFEAT;
      while (player.now < Math.min(end, pauseEnd)) {
        if (playNextFight(newcomer, (wave) => this.decideFight(wave)).isWon) continue;
        const remainingPause = Math.max(0, pauseEnd - player.now);
        // Adds the boss fights during the pause to the progress of the player's tasks, because the heroes go on
        // fighting.
        countProgress(player, TaskSubType.HangUpBoss, Math.floor(remainingPause / BOSS_SECONDS));
        newcomer.wait(remainingPause);
      }
      emptyPot(newcomer);
    }
  }

  private decideFight({ teams, isBoss }: Wave) {
    const uuid = `${this.habits.seed} ${++this.fights}`;
    const { result, entites } = simulateFight(toEntities(teams), { uuid, maxRound: 15 });
    const lives = new Dictionary<number, number>();
    for (const [id, { life }] of entites) lives.add(id, life);
    return {
      isWon: result === Result.EBattleResultWin,
      lives,
      seconds: isBoss ? BOSS_SECONDS : WAVE_SECONDS,
      taps: TAPS,
    };
  }
}

function passAbsence(newcomer: SimulatedPlayer, hours: number): void {
  newcomer.wait(hours * HOUR);
  handleSignIn(newcomer.player);
  newcomer.ask(DealOfflineHangUp_HangUpSystem_C2S, {});
  emptyPot(newcomer);
  newcomer.receiveRewards([]);
}

function buyGoods(newcomer: SimulatedPlayer, day: number): void {
  for (const id of [...DAILY_PURCHASES, GUILD_GOODS[day % GUILD_GOODS.length]]) {
    const [, , , reward, price] = SHOP_GOODS.find((goods) => goods[0] === id)!;
    if (!canPay(newcomer.player, [price])) continue;
    pay(newcomer.player, [price]);
    newcomer.receiveRewards([reward]);
  }
}

function summarizeProgress({ player }: SimulatedPlayer) {
  const { info, playerMoney } = toPlayerInfo(player);
  const team = formationOf(player);
  const stars = team.map(({ code }) => HeroLO.get(code)?.initStar ?? 0);
  const levels = team.map(({ level }) => level);
  return {
    stage: campaignState(player).sectionId,
    food: playerMoney.money[Money.EPropertyTypeGold - 1],
    heroes: heroesOf(player).length,
    levels: [Math.min(...levels), Math.max(...levels)] as const,
    stars: [Math.min(...stars), Math.max(...stars)] as const,
    level: info.level ?? 1,
    bosses: guildOf(player)?.killedId ?? 0,
    skills: getGuildSkillBonus(player),
  };
}

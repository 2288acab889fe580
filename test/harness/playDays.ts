import { HeroLO } from '#config/tables/hero';
import { GOODS } from '#content/tables/rows/shops';
import { HOUR, MINUTE } from '#define/Time';
import { EBattleResult_Battle_Enum as Result } from '#proxy/BattleProto';
import { DealOfflineHangUp_HangUpSystem_C2S } from '#proxy/HangUpSystemProto';
import { EPropertyType_Property_Enum as Money } from '#proxy/PropertyProto';
import { decideFight } from '#rules/battle/ai/decideFight';
import { toEntities } from '#rules/battle/entities';
import { RandomStream } from '#rules/RandomStream';
import { playOn } from '#sandbox/features/campaign/absence';
import { progress } from '#sandbox/features/campaign/progress';
import { formation, heroesOf } from '#sandbox/features/heroes/roster';
import { playerInfo } from '#sandbox/features/player/playerInfo';
import { canPay, pay } from '#sandbox/trade';
import { emptyPot, fightOn } from './campaign';
import { type FeatureHabits, Features } from './features';
import { Newcomer } from './Newcomer';
import { Recruiting } from './Recruiting';

/** Seconds that fights take with the way to the next foes, as `playCampaign` has measured them. */
const WAVE = 13;
const BOSS = 36;
/** Whoever has lost waits for food. */
const REST = 5 * MINUTE;

/** Hours away before each visit of a day. The pot is full before the night is over. */
const GAPS = [12, 5, 6] as const;

/** What somebody buys on a day when there is enough for it: goods of the black market, then one of the guild. */
const WISHES = [1007, 1007, 1008];
const GUILD_GOODS = [2001, 2002, 2003];

export interface MonthHabits extends FeatureHabits {
  readonly seed?: string;
  readonly hasShops?: boolean;
}

/** Plays a new player's days: two hours on the first one, then three visits of twenty minutes, and the pot between them. */
export function playDays(count: number, { seed = 'days', hasShops = true, ...habits }: MonthHabits = {}) {
  const ownRandom = Math.random;
  const luck = new RandomStream(seed);
  Math.random = () => luck.next();
  try {
    const newcomer = new Newcomer();
    const recruiting = new Recruiting(seed);
    const features = new Features(habits);
    const days = Array.from({ length: count }, (_, i) => {
      const before = standing(newcomer);
      if (i === 0) playFor(HOUR);
      else leave(newcomer, GAPS[0]);
      features.playDay(newcomer);
      if (hasShops) shop(newcomer, i);
      if (i === 0) playFor(HOUR);
      else {
        playFor(20 * MINUTE);
        for (const gap of GAPS.slice(1)) {
          leave(newcomer, gap);
          playFor(20 * MINUTE);
        }
      }
      return { ...reportOf(newcomer), draws: recruiting.draws, hasGrown: standing(newcomer) > before };
    });
    return { days, income: features.income, player: newcomer.player };

    function playFor(seconds: number): void {
      const { player } = newcomer;
      let fights = 0;
      for (const end = player.now + seconds; player.now < end; ) {
        recruiting.spendAll(newcomer);
        newcomer.raise();
        const start = player.now;
        let isWon = true;
        while (isWon && player.now < Math.min(end, start + REST)) {
          ({ isWon } = fightOn(newcomer, ({ teams, isBoss }) => {
            const uuid = `${seed} ${player.now} ${fights++}`;
            const { result, entites } = decideFight(toEntities(teams), { uuid, maxRound: 15 });
            const lives = { getValue: (id: number) => entites.get(id)?.life };
            return { isWon: result === Result.EBattleResultWin, lives, seconds: isBoss ? BOSS : WAVE };
          }));
        }
        if (!isWon) newcomer.wait(Math.max(0, start + REST - player.now));
        emptyPot(newcomer);
      }
    }
  } finally {
    Math.random = ownRandom;
  }
}

function leave(newcomer: Newcomer, hours: number): void {
  newcomer.wait(hours * HOUR);
  playOn(newcomer.player);
  newcomer.ask(DealOfflineHangUp_HangUpSystem_C2S, {});
  emptyPot(newcomer);
  newcomer.take([]);
}

function shop(newcomer: Newcomer, day: number): void {
  for (const id of [...WISHES, GUILD_GOODS[day % GUILD_GOODS.length]]) {
    const [, , , reward, price] = GOODS.find((goods) => goods[0] === id)!;
    if (!canPay(newcomer.player, [price])) continue;
    pay(newcomer.player, [price]);
    newcomer.take([reward]);
  }
}

/** Grows with each passed stage, rank and star. */
const standing = ({ player, steps }: Newcomer): number => progress(player).sectionId + steps;

function reportOf({ player }: Newcomer) {
  const { info, playerMoney } = playerInfo(player);
  const pack = formation(player);
  const stars = pack.map(({ code }) => HeroLO.get(code)?.initStar ?? 0);
  const levels = pack.map(({ level }) => level);
  return {
    stage: progress(player).sectionId,
    food: playerMoney.money[Money.EPropertyTypeGold - 1],
    heroes: heroesOf(player).length,
    levels: [Math.min(...levels), Math.max(...levels)] as const,
    stars: [Math.min(...stars), Math.max(...stars)] as const,
    level: info.level ?? 1,
  };
}

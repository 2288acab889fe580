import type { GrowthStep } from '#config/growth/GrowthStep';
import { HeroUtils } from '#config/growth/HeroUtils';
import { SummonerUtils } from '#config/growth/SummonerUtils';
import type { EntityTriple } from '#config/schema/entities';
import { HeroLO } from '#config/tables/hero';
import { ItemLO } from '#config/tables/item';
import { UnlockLO } from '#config/tables/module';
import type { Quality } from '#content/characters/looks';
import { heroAttributes } from '#content/tables/growth';
import { FORMATION_SIZE } from '#define/Hero';
import { Json } from '#extension/collection/Json';
import type { MessageClass, MessageOut } from '#extension/socket/ProtoModule';
import { UseProp_Bag_C2S } from '#proxy/BagProto';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import * as HeroProto from '#proxy/HeroProto';
import { ReadMail_Mail_C2S } from '#proxy/MailProto';
import { EPropType_Prop_Enum as Prop } from '#proxy/PropProto';
import * as SummonerProto from '#proxy/SummonerProto';
import { canPay, grant } from '#sandbox/common/trade';
import { findRequest } from '#sandbox/core/Feature';
import type { Player } from '#sandbox/core/Player';
import { MemoryStore } from '#sandbox/core/Store';
import { come } from '#sandbox/core/visits';
import { items } from '#sandbox/features/bag';
import { progress } from '#sandbox/features/campaign/progress';
import { summonerOf } from '#sandbox/features/heroes/leader';
import { formation, type Hero, heroesOf } from '#sandbox/features/heroes/roster';
import { openAccount } from '#sandbox/features/login/login';
import { GameServer } from '#sandbox/GameServer';
import { nextLevels, refineEquipment } from './gearing/equipment';
import { setRunes } from './gearing/runes';
import { playWithToys } from './gearing/toys';
import { tendTreasures } from './gearing/treasures';

export interface Habits {
  /** Whoever forgets the bag has less to fight with. */
  readonly opensBoxes?: boolean;
  readonly without?: readonly Line[];
}

/** What raises heroes beside themselves, and the feature that opens it. */
const LINES = {
  equipment: [Module.Equip, refineEquipment],
  toys: [Module.ToyMaker, playWithToys],
  runes: [Module.Rune, setRunes],
  treasures: [Module.Magical, tendTreasures],
} as const;
export type Line = keyof typeof LINES;
export const LINE_NAMES = Object.keys(LINES) as Line[];

const BOXES = [Prop.EPropTypeFixedBox, Prop.EPropTypeRandomBox, Prop.EPropTypeRandomByHangUpSystem];

/** A pack that plays well together isn't torn apart for less. */
const CLEARLY = 1.1;

/** How much colour and stars make of a hero, whatever its job. */
function talentOf({ code }: Hero): number {
  const { color = 1, initStar = 1 } = HeroLO.get(code) ?? {};
  return heroAttributes('warrior', color as Quality, initStar).base[0][1];
}

/** Somebody new who follows the red dots: opens whatever comes, and raises whatever can be raised. */
export class Newcomer {
  readonly player: Player;
  /** So often has a hero or the leader risen in rank, or a hero got a star. */
  steps = 0;
  private readonly session;

  /** The first evening, a Monday: it is eight where the server is. */
  private time = Date.UTC(2026, 0, 5, 12);

  constructor(private readonly habits: Habits = {}) {
    const server = new GameServer({ store: new MemoryStore(), log: () => {}, clock: () => this.time });
    this.session = server.connect({ send() {}, close() {} });
    this.player = openAccount(server.world, 1, 'newcomer');
    this.session.signIn(this.player);
    // Nobody reads the news, which would take most of the time.
    this.player.client = undefined;
    come(this.player);
    this.ask(ReadMail_Mail_C2S, {});
    this.take([]);
  }

  wait(seconds: number): void {
    this.time += seconds * 1000;
  }

  take(rewards: readonly EntityTriple[]): void {
    grant(this.player, rewards);
    if (this.habits.opensBoxes ?? true) this.openBoxes();
    this.lineUp();
  }

  /** Gives whether anybody still has a use for food. */
  raise(): boolean {
    for (const line of this.lines) LINES[line][1](this);
    return this.raiseHeroes();
  }

  private get lines(): Line[] {
    const { sectionId } = progress(this.player);
    const isOpen = (module: Module) => sectionId > (UnlockLO.get(module)?.condition?.[1] ?? 0);
    return LINE_NAMES.filter((line) => !this.habits.without?.includes(line) && isOpen(LINES[line][0]));
  }

  private raiseHeroes(): boolean {
    while (this.raiseLeader() || formation(this.player).some((hero) => this.raiseHero(hero))) {}
    // What the pack has no use for makes others fit to join it.
    while (heroesOf(this.player).some((hero) => this.addStar(hero))) this.lineUp();
    const next = this.mostBehind();
    if (!next) return false;
    if (!this.canPay(next.cost)) return true;
    next.raise();
    return this.raiseHeroes();
  }

  private readonly canPay = (cost: readonly EntityTriple[] | undefined): boolean =>
    cost !== undefined && cost.length > 0 && canPay(this.player, cost);

  readonly ask = <C extends MessageClass>(request: C, message: MessageOut<C>): void => {
    findRequest(request.module.id, request.command).handle?.(this.session, message);
  };

  private openBoxes(): void {
    for (const { code, num } of items(this.player).items) {
      const type = ItemLO.get(code)?.type;
      if (type === Prop.EPropTypeSelectBox) this.ask(UseProp_Bag_C2S, { code, num, index: 0 });
      if (type && BOXES.includes(type)) this.ask(UseProp_Bag_C2S, { code, num });
    }
  }

  /** Where no place is free, a stronger hero takes over that of a weaker one, with all that it has learnt. */
  private lineUp(): void {
    const { HeroPutOn_Hero_C2S, HeroPutDown_Hero_C2S, HeroPutDownType_Hero_Enum } = HeroProto;
    for (const hero of heroesOf(this.player).filter(({ pos }) => pos === 0)) {
      const pack = formation(this.player);
      const least = pack.reduce((a, b) => (talentOf(a) <= talentOf(b) ? a : b));
      if (pack.length < FORMATION_SIZE) this.ask(HeroPutOn_Hero_C2S, { uuid: hero.uuid });
      else if (talentOf(least) * CLEARLY < talentOf(hero)) {
        const type = HeroPutDownType_Hero_Enum.Inherit;
        this.ask(HeroPutDown_Hero_C2S, { uuid: least.uuid, type, heirUuid: hero.uuid });
      }
    }
  }

  private raiseHero(hero: Hero): boolean {
    const { uuid, awakeLevel, sectionLevel } = hero;
    const step = this.nextOf(hero);
    if (this.canPay(Json.parse(HeroUtils.getNextAwakening(hero)?.cost))) {
      this.ask(HeroProto.AwakeHero_Hero_C2S, { uuid, awakeLevel: awakeLevel + 1 });
      return true;
    }
    if (this.addStar(hero)) return true;
    if (step.kind !== 'section' || step.isBlocked || !this.canPay(step.cost)) return false;
    this.ask(HeroProto.HeroUpSection_Hero_C2S, { uuid, sectionLevel: sectionLevel + 1 });
    this.steps++;
    return true;
  }

  private addStar({ uuid, code }: Hero): boolean {
    const [shards] = HeroUtils.getHeroUpStarCost(code);
    if (!shards || !this.completeShards(shards)) return false;
    this.ask(HeroProto.HeroUpStar_Hero_C2S, { uuid, starLevel: (HeroLO.get(code)?.initStar ?? 0) + 1 });
    this.steps++;
    return true;
  }

  /** Those for any hero fill up what is missing. */
  private completeShards([, code, need]: EntityTriple): boolean {
    const owned = items(this.player).items;
    const missing = need - (owned.find((stack) => stack.code === code)?.num ?? 0);
    if (missing <= 0) return true;
    const universal = owned.find((stack) => {
      const item = ItemLO.get(stack.code);
      return item?.type === Prop.EPropTypeSecondChip && item.color === ItemLO.get(code)?.color && stack.num >= missing;
    });
    if (universal) this.ask(UseProp_Bag_C2S, { code: universal.code, num: missing, id: code });
    return universal !== undefined;
  }

  private raiseLeader(): boolean {
    const leader = summonerOf(this.player);
    if (this.canPay(Json.parse(SummonerUtils.getDestinyPath()[leader.destiny]?.costs))) {
      this.ask(SummonerProto.ActivateDestiny_Summoner_C2S, {});
      return true;
    }
    const { kind, cost } = SummonerUtils.getNextStep(leader, this.canPay);
    if (kind !== 'section' || !this.canPay(cost)) return false;
    this.ask(SummonerProto.UpSectionSummoner_Summoner_C2S, {});
    this.steps++;
    return true;
  }

  /** Food goes to whoever has the lowest level and can rise. */
  private mostBehind() {
    const leader = summonerOf(this.player);
    const raiseBy = (level: number, step: GrowthStep, raise: (level: number) => void) => {
      return { ...step, level, raise: () => raise(level + step.upLevel) };
    };
    const raiseLeader = raiseBy(leader.level, SummonerUtils.getNextStep(leader, this.canPay), (level) =>
      this.ask(SummonerProto.UpGradeSummoner_Summoner_C2S, { level }),
    );
    return [
      // All grow by him, until his levels become dear.
      { ...raiseLeader, level: Math.max(leader.level / 2, leader.level - 30) },
      ...formation(this.player).map((hero) =>
        raiseBy(hero.level, this.nextOf(hero), (level) =>
          this.ask(HeroProto.HeroUpGrade_Hero_C2S, { uuid: hero.uuid, level }),
        ),
      ),
      ...(this.lines.includes('equipment') ? formation(this.player).map((hero) => nextLevels(this, hero)) : []),
    ]
      .filter(({ kind, isBlocked }) => kind === 'level' && !isBlocked)
      .sort((a, b) => a.level - b.level)[0];
  }

  private nextOf(hero: Hero): GrowthStep {
    const limit = SummonerUtils.getMaxLevel(summonerOf(this.player).sectionLevel);
    const comrades = formation(this.player).filter((each) => each !== hero);
    return HeroUtils.getNextStep(hero, limit, this.canPay, HeroUtils.hungryLevels(comrades));
  }
}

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
import type { Player } from '#sandbox/core/Player';
import { handleSignIn } from '#sandbox/core/playerEvents';
import { findRequest } from '#sandbox/core/requestHandlers';
import { MemoryStore } from '#sandbox/core/Store';
import { playerItems } from '#sandbox/features/bag';
import { campaignState } from '#sandbox/features/campaign/campaignState';
import { summonerOf } from '#sandbox/features/heroes/leader';
import { formationOf, type Hero, heroesOf } from '#sandbox/features/heroes/rosterOf';
import { openAccount } from '#sandbox/features/login/login';
import { GameServer } from '#sandbox/GameServer';
import { planLevelUp, refineEquipment } from './gearing/equipment';
import { manageMagicals } from './gearing/relics';
import { manageRunes } from './gearing/runes';
import { manageToys } from './gearing/toys';

export interface Habits {
  /** Whether the player opens boxes in the bag. Otherwise the heroes stay weaker. */
  readonly opensBoxes?: boolean;
  readonly without?: readonly GearKind[];
}

/** For each kind of gear, the module that unlocks it and the function that manages it. */
const GEAR_MANAGERS = {
  equipment: [Module.Equip, refineEquipment],
  toys: [Module.ToyMaker, manageToys],
  runes: [Module.Rune, manageRunes],
  relics: [Module.Magical, manageMagicals],
} as const;
export type GearKind = keyof typeof GEAR_MANAGERS;
export const GEAR_KINDS = Object.keys(GEAR_MANAGERS) as GearKind[];

const BOX_TYPES = [Prop.EPropTypeFixedBox, Prop.EPropTypeRandomBox, Prop.EPropTypeRandomByHangUpSystem];

/** Minimum ratio between the talents of two heroes for the better one to replace the other. */
const MIN_TALENT_RATIO = 1.1;

/** How much a hero's colour and initial stars are worth, regardless of the profession. */
function talentOf({ code }: Hero): number {
  const { color = 1, initStar = 1 } = HeroLO.get(code) ?? {};
  return heroAttributes('warrior', color as Quality, initStar).base[0][1];
}

/** Simulated new player who opens every box, and upgrades everything that can be upgraded. */
export class SimulatedPlayer {
  readonly player: Player;
  /** Total number of ranks and stars gained: the ranks of heroes and the leader, and the stars of heroes. */
  upgradeCount = 0;
  private readonly session;

  /** Current time in milliseconds. Starts on a Monday, at 20:00 in the server's time zone. */
  private time = Date.UTC(2026, 0, 5, 12);

  constructor(private readonly habits: Habits = {}) {
    const server = new GameServer({ store: new MemoryStore(), log: () => {}, clock: () => this.time });
    this.session = server.connect({ send() {}, close() {} });
    this.player = openAccount(server.world, 1, 'newcomer');
    this.session.signIn(this.player);
    // Disconnects the client, so that the server sends no pushes. Sending them would take most of the time.
    this.player.client = undefined;
    handleSignIn(this.player);
    this.ask(ReadMail_Mail_C2S, {});
    this.receiveRewards([]);
  }

  wait(seconds: number): void {
    this.time += seconds * 1000;
  }

  receiveRewards(rewards: readonly EntityTriple[]): void {
    grant(this.player, rewards);
    if (this.habits.opensBoxes ?? true) this.openBoxes();
    this.updateFormation();
  }

  /** Upgrades everything that can be paid for. Returns whether more food would be useful. */
  upgradeAll(): boolean {
    for (const gearKind of this.openGearKinds) GEAR_MANAGERS[gearKind][1](this);
    return this.upgradeHeroes();
  }

  private get openGearKinds(): GearKind[] {
    const { sectionId } = campaignState(this.player);
    const isOpen = (module: Module) => sectionId > (UnlockLO.get(module)?.condition?.[1] ?? 0);
    return GEAR_KINDS.filter(
      (gearKind) => !this.habits.without?.includes(gearKind) && isOpen(GEAR_MANAGERS[gearKind][0]),
    );
  }

  private upgradeHeroes(): boolean {
    while (this.upgradeLeader() || formationOf(this.player).some((hero) => this.upgradeHero(hero))) {}
    // A new star may make a hero strong enough to join the formation.
    while (heroesOf(this.player).some((hero) => this.addStar(hero))) this.updateFormation();
    const next = this.findNextLevelUp();
    if (!next) return false;
    if (!this.canPay(next.cost)) return true;
    next.raise();
    return this.upgradeHeroes();
  }

  private readonly canPay = (cost: readonly EntityTriple[] | undefined): boolean =>
    cost !== undefined && cost.length > 0 && canPay(this.player, cost);

  readonly ask = <C extends MessageClass>(request: C, message: MessageOut<C>): void => {
    findRequest(request.module.id, request.command).handle?.(this.session, message);
  };

  private openBoxes(): void {
    for (const { code, num } of playerItems(this.player).items) {
      const type = ItemLO.get(code)?.type;
      if (type === Prop.EPropTypeSelectBox) this.ask(UseProp_Bag_C2S, { code, num, index: 0 });
      if (type && BOX_TYPES.includes(type)) this.ask(UseProp_Bag_C2S, { code, num });
    }
  }

  /**
   * Fills free positions of the formation. If there are none, a stronger hero replaces a weaker one and inherits its
   * levels.
   */
  private updateFormation(): void {
    const { HeroPutOn_Hero_C2S, HeroPutDown_Hero_C2S, HeroPutDownType_Hero_Enum } = HeroProto;
    for (const hero of heroesOf(this.player).filter(({ pos }) => pos === 0)) {
      const team = formationOf(this.player);
      const weakestHero = team.reduce((a, b) => (talentOf(a) <= talentOf(b) ? a : b));
      if (team.length < FORMATION_SIZE) this.ask(HeroPutOn_Hero_C2S, { uuid: hero.uuid });
      else if (talentOf(weakestHero) * MIN_TALENT_RATIO < talentOf(hero)) {
        const type = HeroPutDownType_Hero_Enum.Inherit;
        this.ask(HeroPutDown_Hero_C2S, { uuid: weakestHero.uuid, type, heirUuid: hero.uuid });
      }
    }
  }

  private upgradeHero(hero: Hero): boolean {
    const { uuid, awakeLevel, sectionLevel } = hero;
    const step = this.getNextHeroStep(hero);
    if (this.canPay(Json.parse(HeroUtils.getNextAwakening(hero)?.cost))) {
      this.ask(HeroProto.AwakeHero_Hero_C2S, { uuid, awakeLevel: awakeLevel + 1 });
      return true;
    }
    if (this.addStar(hero)) return true;
    if (step.kind !== 'section' || step.isBlocked || !this.canPay(step.cost)) return false;
    this.ask(HeroProto.HeroUpSection_Hero_C2S, { uuid, sectionLevel: sectionLevel + 1 });
    this.upgradeCount++;
    return true;
  }

  private addStar({ uuid, code }: Hero): boolean {
    const [shards] = HeroUtils.getHeroUpStarCost(code);
    if (!shards || !this.completeShards(shards)) return false;
    this.ask(HeroProto.HeroUpStar_Hero_C2S, { uuid, starLevel: (HeroLO.get(code)?.initStar ?? 0) + 1 });
    this.upgradeCount++;
    return true;
  }

  /** Replaces missing shards by universal shards of the same colour. Returns whether there are enough shards. */
  private completeShards([, code, required]: EntityTriple): boolean {
    const owned = playerItems(this.player).items;
    const missing = required - (owned.find((stack) => stack.code === code)?.num ?? 0);
    if (missing <= 0) return true;
    const universalShards = owned.find((stack) => {
      const item = ItemLO.get(stack.code);
      return item?.type === Prop.EPropTypeSecondChip && item.color === ItemLO.get(code)?.color && stack.num >= missing;
    });
    if (universalShards) this.ask(UseProp_Bag_C2S, { code: universalShards.code, num: missing, id: code });
    return universalShards !== undefined;
  }

  private upgradeLeader(): boolean {
    const leader = summonerOf(this.player);
    if (this.canPay(Json.parse(SummonerUtils.getDestinyPath()[leader.destiny]?.costs))) {
      this.ask(SummonerProto.ActivateDestiny_Summoner_C2S, {});
      return true;
    }
    const { kind, cost } = SummonerUtils.getNextStep(leader, this.canPay);
    if (kind !== 'section' || !this.canPay(cost)) return false;
    this.ask(SummonerProto.UpSectionSummoner_Summoner_C2S, {});
    this.upgradeCount++;
    return true;
  }

  /** Returns the next level-up to pay for. It belongs to the hero, leader or equipment with the lowest level. */
  private findNextLevelUp() {
    const leader = summonerOf(this.player);
    const createLevelUp = (level: number, step: GrowthStep, raise: (level: number) => void) => {
      return { ...step, level, raise: () => raise(level + step.upLevel) };
    };
    const leaderLevelUp = createLevelUp(leader.level, SummonerUtils.getNextStep(leader, this.canPay), (level) =>
      this.ask(SummonerProto.UpGradeSummoner_Summoner_C2S, { level }),
    );
    return [
      // Treats the leader's level as lower than it is, so that the leader is upgraded before the heroes: the leader's
      // levels strengthen all of them. The difference is at most 30 levels, because high levels are expensive.
      { ...leaderLevelUp, level: Math.max(leader.level / 2, leader.level - 30) },
      ...formationOf(this.player).map((hero) =>
        createLevelUp(hero.level, this.getNextHeroStep(hero), (level) =>
          this.ask(HeroProto.HeroUpGrade_Hero_C2S, { uuid: hero.uuid, level }),
        ),
      ),
      ...(this.openGearKinds.includes('equipment')
        ? formationOf(this.player).map((hero) => planLevelUp(this, hero))
        : []),
    ]
      .filter(({ kind, isBlocked }) => kind === 'level' && !isBlocked)
      .sort((a, b) => a.level - b.level)[0];
  }

  private getNextHeroStep(hero: Hero): GrowthStep {
    const maxLevel = SummonerUtils.getMaxLevel(summonerOf(this.player).sectionLevel);
    const otherHeroes = formationOf(this.player).filter((each) => each !== hero);
    return HeroUtils.getNextStep(hero, maxLevel, this.canPay, HeroUtils.getUpgradableLevels(otherHeroes));
  }
}

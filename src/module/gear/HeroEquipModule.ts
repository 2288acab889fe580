import { sumTriples } from '#config/growth/costs';
import { HeroEquipUtils } from '#config/growth/gear/HeroEquipUtils';
import { GameDataOrder, onGameData } from '#core/game/gameData';
import { UnlockMgr } from '#core/unlock/UnlockMgr';
import { RefClass } from '#engine/base/ClassUtils';
import { singleton } from '#extension/base/singleton';
import type { Events } from '#extension/event/withEvents';
import { BaseModule } from '#extension/module/BaseModule';
import { MVCRegister } from '#extension/module/ModuleMgr';
import { EEntityType_Common_Enum as Entity, MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import type { Equip_GameDef_S2C as Equip } from '#proxy/GameDefProto';
import { findBoxWith } from '../bag/findBoxWith';
import { EntityDataLoader } from '../entity/EntityDataLoader';
import { registerStore } from '../entity/entityStores';
import { SummonerModule } from '../summoner/SummonerModule';
import { EquipProxy } from './EquipProxy';
import { GearChange, GearStore } from './GearStore';
import { HeroArtifactModule } from './HeroArtifactModule';
import { MagicalModule } from './MagicalModule';

export enum EHeroEquipEventType {
  EquipListUpdate,
}

/**
 * Number of levels that the player must be able to pay for each piece before the red dot shows. Food keeps coming in,
 * so with one level the dot would almost always be on.
 */
const MIN_PAYABLE_LEVELS = 3;

/**
 * The four pieces of equipment that every hero wears. To change a piece, store a new record. Existing records must not
 * be modified.
 */
@MVCRegister
@RefClass
export class HeroEquipModule extends BaseModule<Events<EHeroEquipEventType>> {
  static get Ins(): HeroEquipModule {
    return singleton(HeroEquipModule);
  }

  readonly store = new GearStore<Equip>(
    Entity.EEntityTypeEquip,
    (change) => {
      if (change === GearChange.Pieces) this.dispatchEvent(EHeroEquipEventType.EquipListUpdate);
    },
    (onEnd) => EquipProxy.Ins.GetEquipInfoRequest([], onEnd),
  );

  override onExitGame(): void {
    this.store.clear();
  }

  addEquipList(equips: readonly Equip[]): void {
    this.store.update(equips);
  }

  /** Equipment of a hero, in the order of its slots. */
  getEquips(heroUuid: string | undefined): readonly Equip[] {
    return [...this.store.piecesWornBy(heroUuid)].sort((a, b) => (a.code ?? 0) - (b.code ?? 0));
  }

  getEquipByUuid(uuid: string | undefined): Equip | undefined {
    return this.store.find(uuid);
  }

  /** Whether a hero can put on or upgrade any gear: toy, equipment or relic. */
  isHeroHaveEquipRed(heroUuid: string | undefined): boolean {
    return (
      this.haveArtifactEquip(heroUuid) ||
      this.isArtifactCanUpStar(heroUuid) ||
      this.isCanOneKeyUpLevel(heroUuid) ||
      this.haveMagicalEquip(heroUuid) ||
      MagicalModule.Ins.isHeroMagicalHaveRed(heroUuid)
    );
  }

  /** Whether the hero has no toy and the player has a free one. */
  haveArtifactEquip(heroUuid: string | undefined): boolean {
    const toys = HeroArtifactModule.Ins;
    return UnlockMgr.Ins.checkPass(Module.HeroArtifact).allow && !toys.getHeroArtifact(heroUuid) && toys.hasFreeToy();
  }

  /** Whether the hero has no relic and the player has a free one, possibly in an unopened box. */
  haveMagicalEquip(heroUuid: string | undefined): boolean {
    const magicals = MagicalModule.Ins;
    if (!UnlockMgr.Ins.checkPass(Module.Magical).allow || magicals.getHeroMagical(heroUuid)) return false;
    return magicals.isHaveNoHeroMagical() || findBoxWith(Entity.EEntityTypeMagical) !== undefined;
  }

  isArtifactCanUpStar(heroUuid: string | undefined): boolean {
    return HeroArtifactModule.Ins.isArtifactCanUpStar(HeroArtifactModule.Ins.getHeroArtifact(heroUuid));
  }

  /**
   * Whether the button 全部强化 (upgrade all) is worth using: all upgradable pieces can gain several levels, or one
   * piece can reach its next rank.
   */
  isCanOneKeyUpLevel(heroUuid: string | undefined): boolean {
    const canPay = (cost: Parameters<EntityDataLoader['checkEnough']>[0]) => EntityDataLoader.Ins.checkEnough(cost);
    const pieces = this.getEquips(heroUuid);
    const canReachNextSection = (piece: Equip) =>
      HeroEquipUtils.isUpSectionLevel(piece) &&
      canPay(HeroEquipUtils.getUpSectionCost(piece.code ?? 0, piece.sectionLevel ?? 0));
    if (pieces.some(canReachNextSection)) return true;
    const levelLimit = SummonerModule.Ins.maxHeroLevel;
    const upgradablePieces = pieces.filter(({ code = 0, level = 1, sectionLevel = 0 }) => {
      return level + MIN_PAYABLE_LEVELS <= Math.min(levelLimit, HeroEquipUtils.getMaxLevel(code, sectionLevel));
    });
    const prices = upgradablePieces.flatMap(({ code = 0, level = 1 }) =>
      Array.from({ length: MIN_PAYABLE_LEVELS }, (_, i) => HeroEquipUtils.getEquipLevelCfgCost(code, level + i + 1)),
    );
    return upgradablePieces.length > 0 && canPay(sumTriples(...prices));
  }
}

registerStore(Entity.EEntityTypeEquip, {
  add: (equips) => HeroEquipModule.Ins.store.addReward(equips),
  remove: (equips) => HeroEquipModule.Ins.store.subtractCost(equips),
});
onGameData(GameDataOrder.Equip, ({ equipInfo }) => HeroEquipModule.Ins.addEquipList(equipInfo?.equipList ?? []));

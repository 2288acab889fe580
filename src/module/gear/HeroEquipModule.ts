import { sumTriples } from '#config/growth/costs';
import { HeroEquipUtils } from '#config/growth/gear/HeroEquipUtils';
import { GameDataOrder, takeGameData } from '#core/game/gameData';
import { UnlockMgr } from '#core/unlock/UnlockMgr';
import { RefClass } from '#engine/base/ClassUtils';
import { singleton } from '#extension/base/singleton';
import type { Events } from '#extension/event/withEvents';
import { BaseModule } from '#extension/module/BaseModule';
import { MVCRegister } from '#extension/module/ModuleMgr';
import { EEntityType_Common_Enum as Entity, MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import type { Equip_GameDef_S2C as Equip } from '#proxy/GameDefProto';
import { boxOf } from '../bag/boxOf';
import { EntityDataLoader } from '../entity/EntityDataLoader';
import { keep } from '../entity/keepers';
import { SummonerModule } from '../summoner/SummonerModule';
import { EquipProxy } from './EquipProxy';
import { GearChange, GearStore } from './GearStore';
import { HeroArtifactModule } from './HeroArtifactModule';
import { MagicalModule } from './MagicalModule';

export enum EHeroEquipEventType {
  EquipListUpdate,
}

/** So many levels for each piece are worth a visit: food never stops coming. */
const WORTHWHILE_LEVELS = 3;

/** The four pieces that every hero wears. Records are replaced and never changed. */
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

  /** The pieces of a hero, by their places. */
  getEquips(heroUuid: string | undefined): readonly Equip[] {
    return [...this.store.wornBy(heroUuid)].sort((a, b) => (a.code ?? 0) - (b.code ?? 0));
  }

  getEquipByUuid(uuid: string | undefined): Equip | undefined {
    return this.store.find(uuid);
  }

  /** Something waits for that hero among all that it can wear. */
  isHeroHaveEquipRed(heroUuid: string | undefined): boolean {
    return (
      this.haveArtifactEquip(heroUuid) ||
      this.isArtifactCanUpStar(heroUuid) ||
      this.isCanOneKeyUpLevel(heroUuid) ||
      this.haveMagicalEquip(heroUuid) ||
      MagicalModule.Ins.isHeroMagicalHaveRed(heroUuid)
    );
  }

  /** The hero has no toy, and there is one to put on. */
  haveArtifactEquip(heroUuid: string | undefined): boolean {
    const toys = HeroArtifactModule.Ins;
    return UnlockMgr.Ins.checkPass(Module.HeroArtifact).allow && !toys.getHeroArtifact(heroUuid) && toys.hasFreeToy();
  }

  /** The same for 神器; it may still lie in its box. */
  haveMagicalEquip(heroUuid: string | undefined): boolean {
    const treasures = MagicalModule.Ins;
    if (!UnlockMgr.Ins.checkPass(Module.Magical).allow || treasures.getHeroMagical(heroUuid)) return false;
    return treasures.isHaveNoHeroMagical() || boxOf(Entity.EEntityTypeMagical) !== undefined;
  }

  isArtifactCanUpStar(heroUuid: string | undefined): boolean {
    return HeroArtifactModule.Ins.isArtifactCanUpStar(HeroArtifactModule.Ins.getHeroArtifact(heroUuid));
  }

  /** 全部强化 is worth a press, or a piece can go into its next section. */
  isCanOneKeyUpLevel(heroUuid: string | undefined): boolean {
    const canPay = (cost: Parameters<EntityDataLoader['checkEnough']>[0]) => EntityDataLoader.Ins.checkEnough(cost);
    const pieces = this.getEquips(heroUuid);
    const isRipe = (piece: Equip) =>
      HeroEquipUtils.isUpSectionLevel(piece) &&
      canPay(HeroEquipUtils.getUpSectionCost(piece.code ?? 0, piece.sectionLevel ?? 0));
    if (pieces.some(isRipe)) return true;
    const limit = SummonerModule.Ins.heroLimit;
    const open = pieces.filter(({ code = 0, level = 1, sectionLevel = 0 }) => {
      return level + WORTHWHILE_LEVELS <= Math.min(limit, HeroEquipUtils.getMaxLevel(code, sectionLevel));
    });
    const prices = open.flatMap(({ code = 0, level = 1 }) =>
      Array.from({ length: WORTHWHILE_LEVELS }, (_, i) => HeroEquipUtils.getEquipLevelCfgCost(code, level + i + 1)),
    );
    return open.length > 0 && canPay(sumTriples(...prices));
  }
}

keep(Entity.EEntityTypeEquip, {
  add: (equips) => HeroEquipModule.Ins.store.gain(equips),
  take: (equips) => HeroEquipModule.Ins.store.lose(equips),
});
takeGameData(GameDataOrder.Equip, ({ equipInfo }) => HeroEquipModule.Ins.addEquipList(equipInfo?.equipList ?? []));

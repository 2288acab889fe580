import { getRuneSlots, runeTypeOfSlot } from '#config/growth/gear/runes';
import { RuneLO, RuneUnlockLO } from '#config/tables/magical';
import { PopMgr } from '#core/tip/PopMgr';
import { fetchWhenUnlocked } from '#core/unlock/fetchWhenUnlocked';
import { UnlockMgr } from '#core/unlock/UnlockMgr';
import { RefClass } from '#engine/base/ClassUtils';
import { singleton } from '#extension/base/singleton';
import { type List, toList } from '#extension/collection/List';
import type { Events } from '#extension/event/withEvents';
import { BaseModule } from '#extension/module/BaseModule';
import { MVCRegister } from '#extension/module/ModuleMgr';
import {
  EEntityType_Common_Enum as Entity,
  MODULE_Common_Enum,
  UnlockType_Common_Enum as Unlock,
} from '#proxy/CommonProto';
import type { Rune_GameDef_S2C as Rune } from '#proxy/GameDefProto';
import { findBoxWith } from '../bag/findBoxWith';
import { registerStore } from '../entity/entityStores';
import { assignRuneSlots } from './assignRuneSlots';
import { GearHooks } from './GearHooks';
import { countPieces, GearChange, GearStore } from './GearStore';
import { RuneProxy } from './RuneProxy';

export enum RuneModuleEventType {
  RuneListUpdate,
  RunePutAndDown,
  RunePutDownEvent,
}

export const runeLevelOf = ({ code = 0 }: Rune): number => RuneLO.get(code)?.level ?? 0;

/** The player's runes. */
@MVCRegister
@RefClass
export class RuneModule extends BaseModule<Events<RuneModuleEventType>> {
  static get Ins(): RuneModule {
    return singleton(RuneModule);
  }

  readonly store = new GearStore<Rune>(
    Entity.EEntityTypeRune,
    (change) => this.onChange(change),
    (onEnd) => RuneProxy.Ins.GetRuneInfoRequest([], onEnd),
  );
  /** Highest level among the runes that no hero wears, for each type of rune. */
  private maxFreeLevels: Map<number, number> | null = null;

  get runeList(): readonly Rune[] {
    return this.store.all;
  }

  /** All levels that runes can have, in ascending order. A rune's colour depends on its level. */
  get runeColorArray(): number[] {
    return [...new Set(RuneLO.store.getValues().map(({ level }) => level))].sort((a, b) => a - b);
  }

  getAllRuneType(): List<number> {
    return toList([...new Set(RuneLO.store.getValues().map(({ type }) => type))].sort((a, b) => a - b));
  }

  override onEnterGame(): void {
    fetchWhenUnlocked(this, MODULE_Common_Enum.Rune, () => this.store.fetch());
  }

  override onExitGame(): void {
    this.store.clear();
    this.maxFreeLevels = null;
  }

  updateRunes(runes: readonly Rune[], isFullList = false): void {
    this.store.update(runes, isFullList);
  }

  getRuneByUuid(uuid: string | undefined): Rune | undefined {
    return this.store.find(uuid);
  }

  getHeroRunes(heroUuid: string | undefined): readonly Rune[] {
    return assignRuneSlots(this.store.piecesWornBy(heroUuid));
  }

  /** Whether a rune slot is unlocked. If not, `showTips` shows a message with the required stage. */
  isSlotOpen(pos: number, showTips = false): boolean {
    const { condition = Number.POSITIVE_INFINITY } = RuneUnlockLO.get(pos) ?? {};
    const isOpen = UnlockMgr.Ins.isMet(Unlock.HangUpSection, condition);
    if (!isOpen && showTips) PopMgr.Ins.showReason(`通关第${condition}关后开启`);
    return isOpen;
  }

  /** Stage that unlocks the next slots. */
  get nextSlotStage(): number {
    const slots = RuneUnlockLO.store.getValues().filter(({ pos }) => !this.isSlotOpen(pos));
    return Math.min(...slots.map(({ condition }) => condition));
  }

  /** Whether the player can take the rune apart: no hero or battle team uses it. */
  isUnused({ uuid = '', heroUuid }: Rune): boolean {
    return !heroUuid && !GearHooks.Ins.isInTeam(uuid);
  }

  /** Whether the player has a free rune of a higher level than `worn`, the rune in the slot. */
  hasBetterRune(pos: number, worn: Rune | undefined): boolean {
    return this.isSlotOpen(pos) && this.getMaxFreeLevel(runeTypeOfSlot(pos)) > (worn ? runeLevelOf(worn) : 0);
  }

  /**
   * Whether a slot can be improved: by a better free rune or, if it is empty, by opening a box of runes. `worn` is the
   * rune in the slot.
   */
  canImproveSlot(pos: number, worn: Rune | undefined): boolean {
    return (
      this.hasBetterRune(pos, worn) ||
      (!worn && this.isSlotOpen(pos) && findBoxWith(Entity.EEntityTypeRune) !== undefined)
    );
  }

  checkOneHeroHaveRuneCanUp(heroUuid: string | undefined): boolean {
    if (!this.runeList.length && !findBoxWith(Entity.EEntityTypeRune)) return false;
    return this.hasSlotWhere(heroUuid, (pos, worn) => this.canImproveSlot(pos, worn));
  }

  /** Whether any slot of the hero can get a better rune at once. */
  canWearBetterRune(heroUuid: string | undefined): boolean {
    return this.hasSlotWhere(heroUuid, (pos, worn) => this.hasBetterRune(pos, worn));
  }

  private hasSlotWhere(heroUuid: string | undefined, check: (pos: number, worn: Rune | undefined) => boolean): boolean {
    const runes = this.getHeroRunes(heroUuid);
    return getRuneSlots().some((slot) =>
      check(
        slot,
        runes.find(({ pos }) => pos === slot),
      ),
    );
  }

  private getMaxFreeLevel(type: number): number {
    if (!this.maxFreeLevels) {
      this.maxFreeLevels = new Map();
      for (const rune of this.runeList) {
        const row = RuneLO.get(rune.code ?? 0);
        if (row && !rune.heroUuid)
          this.maxFreeLevels.set(row.type, Math.max(row.level, this.maxFreeLevels.get(row.type) ?? 0));
      }
    }
    return this.maxFreeLevels.get(type) ?? 0;
  }

  private onChange(change: GearChange): void {
    this.maxFreeLevels = null;
    if (change === GearChange.Pieces) this.dispatchEvent(RuneModuleEventType.RuneListUpdate);
  }
}

registerStore(Entity.EEntityTypeRune, {
  count: (code) => countPieces(RuneModule.Ins.store.freePiecesOf(code)),
  changeEvent: () => [RuneModule.Ins, RuneModuleEventType.RuneListUpdate],
  find: (uuid, playerId) => (playerId ? undefined : RuneModule.Ins.getRuneByUuid(uuid)),
  all: () => RuneModule.Ins.runeList,
  add: (runes) => RuneModule.Ins.store.addReward(runes),
  remove: (runes) => RuneModule.Ins.store.subtractCost(runes),
});

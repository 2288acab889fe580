import { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import { getRuneSlots, type RuneType, runeTypeOfSlot, SLOTS_PER_COLOUR } from '#config/growth/gear/runes';
import { RuneLO } from '#config/tables/magical';
import { BasePanel } from '#core/view/BasePanel';
import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import type { Hero_GameDef_S2C as Hero, Rune_GameDef_S2C as Rune } from '#proxy/GameDefProto';
import { showBoxButton } from '../bag/showBoxButton';
import { gearOf, type HeroGear } from '../gear/gearOf';
import { RuneModule, RuneModuleEventType, runeLevelOf } from '../gear/RuneModule';
import { HeroModule } from '../hero/HeroModule';
import type { HeroRuneSlot } from './HeroRuneSlot';
import { appendAllLevels, initScreeningNode, openScreeningView } from './levelFilter';
import { RuneBaseItemComp } from './RuneBaseItemComp';
import { RUNE_STYLES } from './runeStyles';
import { showSuit } from './showSuit';
import { sortRunesForSlot } from './sortRunesForSlot';
import './RuneShowItemComp';

const SLOT_INDEXES = Array.from({ length: SLOTS_PER_COLOUR }, (_, i) => i);

/** Lets the player choose runes for a hero's slots, one slot after the other. */
@RefClass
export class RuneSelectView extends BasePanel<HeroRuneSlot> {
  override skinName = 'rune/prefabs/runeSelectView';
  protected heroSlot: HeroRuneSlot = { heroUuid: '', pos: 1 };
  /** Uuid of the rune that the slot held when it was selected. */
  private initialRuneUuid: string | undefined;
  /** Level of the listed runes; undefined for all. */
  private level: number | undefined;

  override initRunData(heroSlot: HeroRuneSlot): void {
    this.level = undefined;
    this.selectSlot(heroSlot.pos, heroSlot);
  }

  override addEvents(): void {
    this.onTap('btn_close', this.close);
    this.onTap('filterBtn', this.openScreeningView);
    showBoxButton(this, Entity.EEntityTypeRune);
    for (const i of SLOT_INDEXES) this.onTap(`slot${i}`, () => this.onSlotTap(this.firstSlotOfColour + i));
    this.listen(RuneModule.Ins, RuneModuleEventType.RuneListUpdate, () => this.runOnNextFrame(this.onRunesChanged));
  }

  override updateView(): void {
    const levels = RuneModule.Ins.runeColorArray;
    initScreeningNode(this, appendAllLevels(levels), levels.length, (index) => this.updateTapLevel(levels[index]));
    this.scrollUp();
    this.showRunes();
  }

  /** Node on which the gain of strength appears: the title, so that the slots and runes stay free for the next tap. */
  override get strengthChangeNode(): Node | null {
    return this.getElm('title_group');
  }

  protected get hero(): Hero | undefined {
    return HeroModule.Ins.getHero(this.heroSlot.heroUuid);
  }

  protected get gear(): HeroGear {
    return gearOf(this.heroSlot.heroUuid);
  }

  /** All runes of the player, with the heroes that wear them. */
  protected get runes(): readonly Rune[] {
    return RuneModule.Ins.runeList;
  }

  /** Whether red dots for better runes are hidden. */
  protected get hidesDots(): boolean {
    return false;
  }

  /** Selects the next slot when the current one has got a rune. Closes the panel if no other slot can be improved. */
  protected onRunesChanged(): void {
    const currentUuid = this.runeInSlot(this.heroSlot.pos)?.uuid;
    const isFilled = currentUuid !== undefined && currentUuid !== this.initialRuneUuid;
    const nextPos = isFilled ? this.nextSlot() : this.heroSlot.pos;
    if (isFilled) this.scrollUp();
    if (nextPos) this.selectSlot(nextPos);
    this.showRunes();
    if (!nextPos) this.close();
  }

  /** Type of runes that fit the selected slot. */
  private get _curIndex(): RuneType {
    return runeTypeOfSlot(this.heroSlot.pos);
  }

  private get firstSlotOfColour(): number {
    return this.heroSlot.pos - ((this.heroSlot.pos - 1) % SLOTS_PER_COLOUR);
  }

  private runeInSlot(pos: number): Rune | undefined {
    return this.gear.runes.find((rune) => rune.pos === pos);
  }

  private selectSlot(pos: number, heroSlot = this.heroSlot): void {
    this.heroSlot = { ...heroSlot, pos };
    this.initialRuneUuid = this.runeInSlot(pos)?.uuid;
  }

  /**
   * Returns the next slot that a free rune can fill or improve. Prefers slots of the current colour, and among slots of
   * the same colour the empty ones.
   */
  private nextSlot(): number | undefined {
    const freeRunes = this.runes.filter(({ heroUuid }) => !heroUuid);
    const canImproveSlot = (pos: number) => {
      const equippedRune = this.runeInSlot(pos);
      if (!RuneModule.Ins.isSlotOpen(pos) || (equippedRune && this.hidesDots)) return false;
      return freeRunes.some(
        (rune) => this.isListed(rune, pos) && (!equippedRune || runeLevelOf(rune) > runeLevelOf(equippedRune)),
      );
    };
    const priorityOf = (pos: number) =>
      (runeTypeOfSlot(pos) === this._curIndex ? 0 : 2) + (this.runeInSlot(pos) ? 1 : 0);
    const otherSlots = getRuneSlots().filter((pos) => pos !== this.heroSlot.pos && canImproveSlot(pos));
    return otherSlots.sort((a, b) => priorityOf(a) - priorityOf(b) || a - b)[0];
  }

  private showRunes(): void {
    const { heroSlot, firstSlotOfColour, hero, gear, hidesDots } = this;
    if (!hero) {
      this.close();
      return;
    }
    this.sprite('strap').source = RUNE_STYLES[this._curIndex].strap;
    for (const i of SLOT_INDEXES) {
      const pos = firstSlotOfColour + i;
      const slot = this.component(`slot${i}`, RuneBaseItemComp);
      slot.data = { runeData: this.runeInSlot(pos), pos, isMyself: true, hidesDots };
      slot.setChooseType(pos === heroSlot.pos ? 255 : 0);
    }
    showSuit(
      this,
      gear.runes.map(({ code = 0 }) => code),
      this._curIndex,
    );
    const listedRunes = this.runes.filter((rune) => this.isListed(rune));
    this.component('runeList', ScrollerListComponent).dataProvider = sortRunesForSlot(
      heroSlot,
      listedRunes,
      hero,
      gear,
    );
  }

  private isListed({ code = 0 }: Rune, pos = this.heroSlot.pos): boolean {
    const row = RuneLO.get(code);
    return row !== undefined && this.filterTypeFunc(row, pos) && this.filterLevelFunc(row);
  }

  private filterTypeFunc({ type }: RuneLO, pos: number): boolean {
    return type === runeTypeOfSlot(pos);
  }

  private filterLevelFunc({ level }: RuneLO): boolean {
    return this.level === undefined || level === this.level;
  }

  /** Scrolls to the top, where the most useful runes are. */
  private scrollUp(): void {
    this.component('runeList', ScrollerListComponent).scrollToIndex(0);
  }

  private openScreeningView(): void {
    openScreeningView(this);
  }

  private updateTapLevel(level: number | undefined): void {
    this.level = level;
    this.scrollUp();
    this.showRunes();
  }

  private onSlotTap(pos: number): void {
    if (!RuneModule.Ins.isSlotOpen(pos, true)) return;
    this.selectSlot(pos);
    this.showRunes();
  }
}

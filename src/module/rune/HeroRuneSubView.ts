import { ListView } from '#component/list/ListView';
import { CommonButtonComponent } from '#component/widget/CommonButtonComponent';
import { getRuneBonus, getRuneSlots, runeTypeOfSlot } from '#config/growth/gear/runes';
import { RuneLO } from '#config/tables/magical';
import { JumpMgr } from '#core/jump/JumpMgr';
import { PopMgr } from '#core/tip/PopMgr';
import { BaseView } from '#core/view/BaseView';
import { HERO_RUNE_LEVEL } from '#define/Hero';
import { RefClass } from '#engine/base/ClassUtils';
import { ResPathUtils } from '#extension/resource/ResPathUtils';
import { EEntityType_Common_Enum as Entity, MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import type { Rune_GameDef_S2C as Rune } from '#proxy/GameDefProto';
import { helpHandler } from '../common/help/helpHandler';
import { BattleFormationModule } from '../formation/teams/BattleFormationModule';
import { RuneModule, RuneModuleEventType } from '../gear/RuneModule';
import { RuneProxy } from '../gear/RuneProxy';
import { attributeSumOf } from '../growth/HeroRuneAttrDetailView';
import { showRedDot } from '../growth/showRedDot';
import { getShownGear, type HeroPageData } from '../hero/train/heroPages';
import type { HeroRuneSlot } from './HeroRuneSlot';
import { RuneBaseItemComp } from './RuneBaseItemComp';
import { attrsOfRune } from './runeAttrs';
import { showSuit } from './showSuit';

/** Page with a hero's runes, which look like studs on its collar. */
@RefClass
export class HeroRuneSubView extends BaseView<HeroPageData> {
  override readonly skinName = 'hero/prefabs/heroRuneSubView';
  private pageData: HeroPageData = { myHeroUuid: '' };
  private runes: readonly Rune[] = [];
  /** Selected slot, from 1; 0 for none. */
  private selectedPos = 0;
  private suitCode = 0;

  /** Whether the hero belongs to the player. */
  private get isMyself(): boolean {
    return !this.pageData.hero || this.pageData.teamId !== undefined;
  }

  override addEvents(): void {
    for (const pos of getRuneSlots()) this.onTap(`slot${pos}`, () => this.onSlotTap(pos));
    this.onTap('replaceBtn', this.fillSlot);
    this.onTap('takeOffBtn', this.takeOffAll);
    this.onTap('handBookBtn', () => JumpMgr.Ins.jumpTo('RuneHandBookView'));
    this.onTap('totalAttrBtn', () =>
      JumpMgr.Ins.jumpTo('HeroRuneAttrDetailView', attributeSumOf(getRuneBonus(this.codes).attributes)),
    );
    this.onTap('suitBtn', () =>
      JumpMgr.Ins.jumpTo('SkillDetailPanel', { code: this.suitCode, posInfo: this.node('suit_card').worldRect() }),
    );
    this.onTap('helpBtn', helpHandler({ moduleId: Module.Rune }));
    const { RuneListUpdate, RunePutAndDown, RunePutDownEvent } = RuneModuleEventType;
    for (const event of [RuneListUpdate, RunePutAndDown, RunePutDownEvent]) {
      this.listen(RuneModule.Ins, event, () => this.runOnNextFrame(this.showRunes));
    }
  }

  override updateView(page: HeroPageData): void {
    if (page.myHeroUuid !== this.pageData.myHeroUuid || page.teamId !== this.pageData.teamId) this.selectedPos = 0;
    this.pageData = page;
    this.showRunes();
  }

  private get codes(): number[] {
    return this.runes.map(({ code = 0 }) => code);
  }

  private runeInSlot(pos: number): Rune | undefined {
    return this.runes.find((rune) => rune.pos === pos);
  }

  private showRunes(): void {
    const { isMyself, pageData } = this;
    this.runes = getShownGear(pageData).runes;
    const hidesDots = pageData.teamId !== undefined;
    for (const pos of getRuneSlots()) {
      this.component(`slot${pos}`, RuneBaseItemComp).data = {
        runeData: this.runeInSlot(pos),
        pos,
        isMyself,
        hidesDots,
      };
    }
    const runeLevels = this.codes.map((code) => RuneLO.get(code)?.level ?? 0);
    this.label('totalLevel').string = `总等级：${runeLevels.reduce((sum, level) => sum + level, 0)}`;
    for (const name of ['replaceBtn', 'takeOffBtn']) this.node(name).active = isMyself;
    this.showSelectedSlot();
  }

  private showSelectedSlot(): void {
    const { selectedPos } = this;
    for (const pos of getRuneSlots())
      this.component(`slot${pos}`, RuneBaseItemComp).setChooseType(pos === selectedPos ? 255 : 0);
    const row = RuneLO.get(this.runeInSlot(selectedPos)?.code ?? 0);
    this.node('no_rune').active = !row;
    this.node('rune_info').active = Boolean(row);
    if (row) {
      this.sprite('chosenIcon').replace(ResPathUtils.getShuzhiPath(row.icon));
      this.label('chosenLevel').string = HERO_RUNE_LEVEL[row.level] ?? '';
      this.label('runeName').string = row.name;
      this.component('runeAttrs', ListView).dataProvider = attrsOfRune(row);
    }
    const suitPos = selectedPos || this.runes[0]?.pos || this.slotToFill;
    this.suitCode = showSuit(this, this.codes, runeTypeOfSlot(suitPos))?.id ?? 0;
    this.component('replaceBtn', CommonButtonComponent).string = this.runeInSlot(this.slotToFill) ? '替换' : '穿戴';
    const canImprove = this.pageData.teamId === undefined && this.canImproveSlot(this.slotToFill);
    showRedDot(this.node('replaceBtn'), canImprove);
  }

  private canImproveSlot(pos: number): boolean {
    return RuneModule.Ins.canImproveSlot(pos, this.runeInSlot(pos));
  }

  /**
   * Slot that the large button fills. If the player has selected none, it is a slot for which a better rune is
   * available, preferably an empty slot.
   */
  private get slotToFill(): number {
    const openSlots = getRuneSlots().filter((pos) => RuneModule.Ins.isSlotOpen(pos));
    const emptySlots = openSlots.filter((pos) => !this.runeInSlot(pos));
    const hasBetter = (pos: number) => RuneModule.Ins.hasBetterRune(pos, this.runeInSlot(pos));
    return (
      this.selectedPos ||
      (emptySlots.find(hasBetter) ?? openSlots.find(hasBetter) ?? emptySlots[0] ?? openSlots[0] ?? getRuneSlots()[0])
    );
  }

  private onSlotTap(pos: number): void {
    const isWorn = this.runeInSlot(pos) !== undefined;
    if (!isWorn && !this.isMyself) return;
    if (!isWorn || (pos === this.selectedPos && this.isMyself)) this.openRuneSelection(pos);
    if (!isWorn && !RuneModule.Ins.isSlotOpen(pos)) return;
    this.selectedPos = pos;
    this.showSelectedSlot();
  }

  private fillSlot(): void {
    this.openRuneSelection(this.slotToFill);
  }

  private openRuneSelection(pos: number): void {
    if (!RuneModule.Ins.isSlotOpen(pos, true)) return;
    const { myHeroUuid: heroUuid, teamId } = this.pageData;
    const heroSlot: HeroRuneSlot = { heroUuid, pos, teamId };
    JumpMgr.Ins.jumpTo(teamId === undefined ? 'RuneSelectView' : 'BattleFormationRuneSelectView', heroSlot);
  }

  private takeOffAll(): void {
    const { myHeroUuid: heroUuid, teamId } = this.pageData;
    if (!this.runes.length) PopMgr.Ins.showReason('还没有穿戴符文');
    else if (teamId === undefined) RuneProxy.Ins.PutDownAllRuneRequest({ heroUuid }, [], this.lockButton('takeOffBtn'));
    else {
      const allSlots = { teamId, heroUuid, type: Entity.EEntityTypeRune, pos: 0, uuid: '' };
      BattleFormationModule.Ins.changeGear(allSlots, this.lockButton('takeOffBtn'));
    }
  }
}

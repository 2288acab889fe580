import { BaseItemRenderComponent } from '#component/item/BaseItemRenderComponent';
import { runeTypeOfSlot } from '#config/growth/gear/runes';
import { RuneLO, RuneUnlockLO } from '#config/tables/magical';
import { HERO_RUNE_LEVEL } from '#define/Hero';
import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import type { Label } from '#engine/text/Label';
import { tween } from '#engine/tween/Tween';
import type { GameSprite } from '#extension/component/GameSprite';
import { GrayEffect } from '#extension/effect/GrayEffect';
import { ResPathUtils } from '#extension/resource/ResPathUtils';
import type { Rune_GameDef_S2C as Rune } from '#proxy/GameDefProto';
import { RuneModule } from '../gear/RuneModule';
import { showRedDot } from '../growth/showRedDot';
import { RUNE_STYLES } from './runeStyles';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    RuneBaseItemComp: RuneBaseItemComp;
  }
}

export interface RuneSlotData {
  readonly runeData?: Rune;
  readonly pos: number;
  /** Whether the hero belongs to the player. */
  readonly isMyself: boolean;
  /** Whether the red dot for better runes is hidden. */
  readonly hidesDots?: boolean;
}

/** Slot on the collar with its rune, or with a plus sign or lock. */
@RefClass
export class RuneBaseItemComp extends BaseItemRenderComponent<RuneSlotData | null> {
  emptyBtn: GameSprite | null = null;
  runeIcon: GameSprite | null = null;
  runeLevel: Label | null = null;
  addIcon: Node | null = null;
  lockIcon: Node | null = null;
  lockLabel: Label | null = null;
  choose: Node | null = null;
  private shownSlot: RuneSlotData | null = null;

  override dataChanged(): void {
    const { data, shownSlot } = this;
    if (!data) return;
    this.updateItem(data);
    if (shownSlot?.pos === data.pos && data.runeData && shownSlot.runeData?.code !== data.runeData.code)
      this.playDropIn();
    this.shownSlot = data;
  }

  setChooseType(opacity: number): void {
    if (this.choose) this.choose.opacity = opacity;
  }

  private updateItem(slot: RuneSlotData): void {
    const { runeData, pos } = slot;
    const row = RuneLO.get(runeData?.code ?? 0);
    showRedDot(this.node, false);
    this.setGray(false);
    this.emptyBtn!.node.active = !row;
    this.runeIcon!.node.active = Boolean(row);
    this.runeLevel!.node.active = Boolean(row);
    this.addIcon!.opacity = row ? 0 : 255;
    this.lockIcon!.opacity = 0;
    if (row) {
      this.runeIcon!.replace(ResPathUtils.getShuzhiPath(row.icon));
      this.runeLevel!.string = HERO_RUNE_LEVEL[row.level] ?? '';
      this.updateRedPoint(slot);
    } else {
      this.emptyBtn!.source = this.getEmptyIcon(pos);
      this.updateLockAndAddIcon(slot);
    }
  }

  private getEmptyIcon(pos: number): string {
    return RUNE_STYLES[runeTypeOfSlot(pos)].socket;
  }

  private updateLockAndAddIcon(slot: RuneSlotData): void {
    const { isMyself, pos } = slot;
    if (isMyself && RuneModule.Ins.isSlotOpen(pos)) {
      this.updateRedPoint(slot);
      return;
    }
    const { condition } = RuneUnlockLO.get(pos) ?? {};
    const isNextToOpen = isMyself && condition === RuneModule.Ins.nextSlotStage;
    this.lockIcon!.opacity = 255;
    // Hides the plus sign of a locked slot if the hero belongs to the player. On another player's hero, plus sign and
    // lock are both visible.
    if (isMyself) this.addIcon!.opacity = 0;
    this.lockLabel!.string = isNextToOpen ? `${condition}关` : '';
    this.setGray(!isNextToOpen);
  }

  private updateRedPoint({ isMyself, hidesDots, pos, runeData }: RuneSlotData): void {
    showRedDot(this.node, isMyself && !hidesDots && RuneModule.Ins.canImproveSlot(pos, runeData), 0.8);
  }

  private setGray(on: boolean): void {
    this.getComponent(GrayEffect)!.enabled = on;
  }

  /** Animates a new rune dropping into the slot. */
  private playDropIn(): void {
    const { node } = this.runeIcon!;
    node.scale = 1.9;
    tween(node).to(0.26, { scale: 1 }, { easing: 'outBack' }).start();
  }
}

import type { BaseItem } from '#component/item/BaseItem';
import { BaseItemRenderComponent } from '#component/item/BaseItemRenderComponent';
import { EntityActionType, type ItemLoader, itemLoaderOf } from '#component/item/entities';
import type { IEntityDataLoader } from '#config/schema/entities';
import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import type { Label } from '#engine/text/Label';
import { tween } from '#engine/tween/Tween';
import type { GameSpine } from '#extension/component/GameSpine';
import type { GameSprite } from '#extension/component/GameSprite';
import { ResPathUtils } from '#extension/resource/ResPathUtils';
import { nameColor } from '../nameColor';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    CommonRewardBaseItem: CommonRewardBaseItem;
  }
}

export interface RewardEntry {
  readonly entityLoader: IEntityDataLoader;
  /** Multiple of the normal amount. */
  readonly rate?: number;
  /** Whether the reward has yet to appear. */
  isHidden?: boolean;
  /** Whether the entrance effect has already played. */
  hasPlayedEffect?: boolean;
}

/** Number in the effect's file name, by quality. */
const EFFECT_NUMBER_BY_QUALITY: Readonly<Record<number, string>> = {
  2: '04',
  3: '03',
  4: '05',
  5: '02',
  6: '01',
  7: '06',
};

/** Cell of a reward, with light effects for better qualities. */
@RefClass
export class CommonRewardBaseItem extends BaseItemRenderComponent<RewardEntry | null> {
  base_item_node: BaseItem | null = null;
  /** Plays once when the reward appears. */
  eff01: GameSpine | null = null;
  /** Repeats while the reward is visible. */
  eff02: GameSpine | null = null;
  itemName: Label | null = null;
  conversionNode: Node | null = null;
  rateBg: GameSprite | null = null;
  rateLb: Label | null = null;
  isPlayEff = true;
  /** Seconds before the effects start. */
  effDelayDuration = 0;

  private effectTimer = 0;

  override onLoad(): void {
    if (this.base_item_node) this.base_item_node.actionType = EntityActionType.Brief;
  }

  override dataChanged(): void {
    const { data, base_item_node: cell, itemName } = this;
    const loader = itemLoaderOf(data?.entityLoader);
    this.node.opacity = data?.isHidden ? 0 : 255;
    if (cell) cell.loader = loader;
    if (itemName) showName(itemName, loader);
    this.updateRateBgNode();
    if (!data?.isHidden) this.playAni();
  }

  /** Shows a hidden reward with a short animation. */
  appear(): void {
    const { node, data } = this;
    if (!data?.isHidden) return;
    data.isHidden = false;
    this.dataChanged();
    node.scale = 0.3;
    tween(node).to(0.18, { scale: 1 }, { easing: 'outBack' }).start();
  }

  updateRateBgNode(): void {
    const { rateBg, rateLb, conversionNode } = this;
    if (!rateBg || !rateLb) return;
    const rate = this.data?.rate ?? 1;
    if (conversionNode) conversionNode.active = rate > 1;
    if (rate <= 1) return;
    const color = rate >= 3 ? 'lv' : rate >= 2 ? 'lan' : 'zi';
    rateBg.source = `touchGold/ui/common_img_zhekou${color}`;
    rateLb.string = multiplierText(rate);
  }

  playAni(): void {
    const { data, eff01, eff02 } = this;
    this.stopTimer(this.effectTimer);
    if (!this.isPlayEff || !eff01 || !eff02) return;
    const effectNumber = EFFECT_NUMBER_BY_QUALITY[data?.entityLoader.color ?? 0];
    // Removes the effects of the previous reward, because cells are reused.
    eff01.source = eff02.source = '';
    if (!effectNumber || !data) return;
    this.effectTimer = this.runLater(this.effDelayDuration, () => {
      if (!data.hasPlayedEffect) playEffect(eff01, `ui_wupinchuxian_${effectNumber}`, false);
      data.hasPlayedEffect = true;
      playEffect(eff02, `ui_wupinsaoguang_${effectNumber}`, true);
    });
  }
}

/** Text for a multiple of the normal amount, such as "2倍". */
export const multiplierText = (rate: number): string => `${Math.round(rate * 10) / 10}倍`;

function showName(label: Label, loader: ItemLoader | null): void {
  label.string = loader?.name ?? '';
  label.color = nameColor(loader?.color ?? 0);
}

function playEffect(spine: GameSpine, name: string, isLoop: boolean): void {
  spine.source = ResPathUtils.getNewUIEffectPath(name);
  spine.play(name, isLoop, true);
}

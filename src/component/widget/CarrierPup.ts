/*
 * Shows a pile of goods on a carrier that depends on the number in `chooser`. The number selects
 * an entry of `CARRIER_LOADS`; `showCarrier` sets the two pictures for it, and `showGoods`
 * arranges the pile. Enabling the component shows the carrier at once, and the entrance is only
 * played when a new number needs a different carrier.
 */
import { CARRIER_LOADS, createHeapItems } from '#define/CarrierLoads';
import { BaseItemType } from '#define/Quality';
import { RefClass } from '#engine/base/ClassUtils';
import { Node } from '#engine/scene/Node';
import { type Tween, tween } from '#engine/tween/Tween';
import { BaseComponent } from '#extension/component/BaseComponent';
import { GameSprite } from '#extension/component/GameSprite';
import { ResPathUtils } from '#extension/resource/ResPathUtils';
import type { ItemLoader } from '../item/entities';
import { type MultOptGroup, MultOptGroupTypes } from './MultOptGroup';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    CarrierPup: CarrierPup;
  }
}

const picturePath = (name: string): string => ResPathUtils.getCommonTexturePath(`errand/${name}`);

/** Picture for goods that have no icon. */
const DEFAULT_ICON = picturePath('goods');

/** Scale of the icons. They are enlarged, because they have a transparent margin. */
const ICON_SCALE = 1.3;

/** A pup that carries the amount of goods chosen in `chooser`. For larger amounts, a bigger carrier runs in instead. */
@RefClass
export class CarrierPup extends BaseComponent {
  chooser: MultOptGroup | null = null;
  backSprite: GameSprite | null = null;
  frontSprite: GameSprite | null = null;
  pile: Node | null = null;
  private icon = DEFAULT_ICON;
  /**
   * Index in `CARRIER_LOADS`, or -1 before the component is first enabled. Until then, setting
   * `goods` only stores the icon.
   */
  private carrierIndex = -1;
  private tweens: Tween[] = [];

  set goods(loader: ItemLoader | null | undefined) {
    this.icon = loader?.getItemRenderData(BaseItemType.Normal).icon || DEFAULT_ICON;
    this.showGoods();
  }

  override onEnable(): void {
    this.listen(this.chooser!, MultOptGroupTypes.NumberChanged, this.onNumberChanged);
    this.showCarrier(this.neededCarrierIndex);
  }

  override onDisable(): void {
    this.finishEntrance();
  }

  private get neededCarrierIndex(): number {
    // Takes the last load whose `from` is reached, so the list must be in ascending order. If
    // `from` were 1, 10 and 50, the number 12 would give index 1. Numbers below 1 count as 1; the
    // first load must start at 1 or lower, or the result could be -1.
    return CARRIER_LOADS.findLastIndex(({ from }) => from <= Math.max(1, this.chooser!.num));
  }

  private onNumberChanged(): void {
    const { neededCarrierIndex } = this;
    // Without this check, the entrance would be replayed for every new number, even if the carrier
    // stays the same.
    if (neededCarrierIndex === this.carrierIndex) return;
    this.showCarrier(neededCarrierIndex);
    this.playEntrance();
  }

  private showCarrier(carrierIndex: number): void {
    this.carrierIndex = carrierIndex;
    this.backSprite!.replace(picturePath(`behind${carrierIndex}`));
    this.frontSprite!.replace(picturePath(`before${carrierIndex}`));
    this.showGoods();
  }

  private showGoods(): void {
    const { pile, carrierIndex } = this;
    if (!pile || carrierIndex < 0) return;
    const pieces = createHeapItems(CARRIER_LOADS[carrierIndex]);
    // Nodes are reused and never removed. If the pile has 5 nodes and the new load has 3 pieces,
    // the loop below hides the last 2.
    while (pile.children.length < pieces.length) {
      const node = new Node('piece');
      node.addComponent(GameSprite, { sizeMode: 'custom' });
      pile.addChild(node);
    }
    for (const [i, node] of pile.children.entries()) {
      const piece = pieces[i];
      node.active = piece !== undefined;
      if (!piece) continue;
      // Pieces use the opposite sign for y and angle: a piece at (10, 20) with angle 15 is placed
      // at (10, -20) with angle -15.
      node.setPosition(piece.x, -piece.y);
      node.angle = -piece.angle;
      node.setSize(CARRIER_LOADS[carrierIndex].size * ICON_SCALE, CARRIER_LOADS[carrierIndex].size * ICON_SCALE);
      node.getComponent(GameSprite)!.replace(this.icon);
    }
  }

  private playEntrance(): void {
    // Stops tweens that are still running, which would otherwise compete with the new ones for the
    // same positions.
    this.finishEntrance();
    const { node, pile } = this;
    // The carrier arrives after 0.18 seconds. The pile starts to move after 0.1 and lands at 0.26,
    // so it settles 0.08 seconds after the carrier.
    node.x = -160;
    pile!.y = 90;
    this.tweens = [
      tween(node).to(0.18, { x: 0 }, { easing: 'outCubic' }).start(),
      tween(pile!).delay(0.1).to(0.16, { y: 0 }, { easing: 'inQuad' }).start(),
    ];
  }

  /** Ends the animation and moves the carrier and its load to their final positions. */
  private finishEntrance(): void {
    for (const motion of this.tweens) motion.stop();
    this.node.x = 0;
    this.pile!.y = 0;
  }
}

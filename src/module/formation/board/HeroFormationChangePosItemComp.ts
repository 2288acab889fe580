import type { UpgradedHero } from '#config/growth/HeroUtils';
import { RefClass } from '#engine/base/ClassUtils';
import { type Touch, TouchEvent } from '#engine/input/Touch';
import type { Node } from '#engine/scene/Node';
import { BaseComponent } from '#extension/component/BaseComponent';
import { BtnEventType, GameButton } from '#extension/component/GameButton';
import { HeroFormationViewHeroFormationItemComponent as Slot } from '../../common/hero/HeroFormationViewHeroFormationItemComponent';
import { HeroModule } from '../../hero/HeroModule';
import { DraggedHero } from './DraggedHero';
import { addHero, type HeroPositions, heroUuidAt, moveHero, removeHero } from './heroPositions';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    HeroFormationChangePosItemComp: HeroFormationChangePosItemComp;
  }
}

/**
 * Provides the formation that a board shows. After a request, the board keeps showing the old positions until
 * `getPositions` returns the new ones.
 */
export interface BoardOwner {
  getPositions(): HeroPositions;
  /**
   * Returns a hero as it fights in this formation. Without this function, the board shows the player's hero as it is.
   */
  getHeroInfoFunc?(uuid: string): UpgradedHero | undefined;
  /** Requests that a hero is added to the formation. */
  tryPutOnHero?(uuid: string): void;
  /** Requests that a hero is removed from the formation. */
  tryPutDownHero?(uuid: string): void;
  /** Requests that a dragged hero moves to the position `pos`. */
  onPutDownHero?(uuid: string, pos: number): void;
  /** Called when the player has changed the formation. Only for boards that store the positions themselves. */
  onPositionsChange?(positions: HeroPositions): void;
  /** Called when the player has held a finger on a hero. */
  onHeroLongPress?(uuid: string): void;
}

/** Height from which a newly added hero drops on the board. */
const DROP_HEIGHT = 50;

/** Board with the positions of a formation. A tap removes a hero, a drag moves it to another position. */
@RefClass
export class HeroFormationChangePosItemComp extends BaseComponent {
  posNodes: Node[] = [];
  /** Node that shows the hero being dragged. */
  moveModelNode: Node | null = null;
  /** Whether the board ignores touches and only shows the formation. */
  blockTouch = false;
  /**
   * Whether the board stores changes itself and shows them at once. Otherwise it requests each change from its owner.
   */
  useLocalData = true;

  private owner: BoardOwner | null = null;
  private _localUuid2BattlePosMap: HeroPositions = new Map();

  private get draggedHero(): DraggedHero | null {
    return this.moveModelNode?.getComponent(DraggedHero) ?? null;
  }

  private get slots(): Slot[] {
    return this.posNodes.map((node) => node.getComponent(Slot)!);
  }

  override onEnable(): void {
    if (this.blockTouch) return;
    this.listen(this.node, TouchEvent.Offer, this.onDragStart);
    this.listen(this.node, TouchEvent.Move, this.onMove);
    this.listen(this.node, TouchEvent.End, this.onDrop);
    this.listen(this.node, TouchEvent.Cancel, this.onCancel);
    for (const node of this.posNodes) this.listen(node.getComponent(GameButton)!, BtnEventType.OnTouchTap, this.onTap);
  }

  override onDisable(): void {
    this.draggedHero?.endDrag();
  }

  setData(owner: BoardOwner): void {
    this.owner = owner;
    for (const node of this.posNodes) {
      if (owner.onHeroLongPress) this.listen(node, TouchEvent.Hold, this.onHold);
      else this.unlisten(node, TouchEvent.Hold, this.onHold);
    }
    this._localUuid2BattlePosMap = new Map();
    this.updateModels();
  }

  /** Shows the owner's current positions. */
  updateModels(): void {
    if (this.owner) this.showPositions(new Map(this.owner.getPositions()));
  }

  setModelFlipX(flip: boolean): void {
    for (const slot of this.slots) {
      slot.flipX = flip;
      if (slot.hasHero()) slot.returnToNormal();
    }
  }

  /** Returns the hero's position, or 0 if the hero isn't on the board. */
  getCurPosByUuid(uuid: string): number {
    return this._localUuid2BattlePosMap.get(uuid) ?? 0;
  }

  /** Puts a hero on the board. If it is there already, removes it. */
  operateHero(uuid: string): void {
    const { owner, useLocalData, _localUuid2BattlePosMap: positions } = this;
    const isOnBoard = positions.has(uuid);
    if (useLocalData) this.changePositions(isOnBoard ? removeHero(positions, uuid) : addHero(positions, uuid));
    else if (isOnBoard) owner?.tryPutDownHero?.(uuid);
    else owner?.tryPutOnHero?.(uuid);
  }

  private changePositions(positions: HeroPositions | undefined): void {
    if (!positions) return;
    this.showPositions(positions);
    this.owner?.onPositionsChange?.(positions);
  }

  private showPositions(positions: HeroPositions): void {
    const { posNodes, slots, draggedHero, _localUuid2BattlePosMap: oldPositions } = this;
    this._localUuid2BattlePosMap = positions;
    // An update from the server doesn't end the dragging, unless it has removed the hero.
    if (draggedHero && !positions.has(draggedHero.uuid)) draggedHero.release();
    for (const [i, slot] of slots.entries()) {
      const uuid = heroUuidAt(positions, i + 1);
      slot.setData({ hero: uuid ? this.heroInfoOf(uuid) : undefined });
      if (!uuid) continue;
      const oldPos = oldPositions.get(uuid);
      if (uuid === draggedHero?.uuid) {
        if (draggedHero.isDragged) slot.hideModel();
        else draggedHero.moveToSlot(slot);
      } else if (!oldPos) {
        if (oldPositions.size > 0) slot.moveFrom(0, DROP_HEIGHT);
      } else if (oldPos !== i + 1) {
        const { x, y } = posNodes[oldPos - 1];
        slot.moveFrom(x - slot.node.x, y - slot.node.y);
      }
    }
    if (!draggedHero?.isDragged) draggedHero?.endDrag();
  }

  private heroInfoOf(uuid: string): UpgradedHero | undefined {
    return this.owner?.getHeroInfoFunc ? this.owner.getHeroInfoFunc(uuid) : HeroModule.Ins.getHero(uuid);
  }

  private heroUuidAtNode(slotNode: Node): string | undefined {
    return heroUuidAt(this._localUuid2BattlePosMap, this.posNodes.indexOf(slotNode) + 1);
  }

  private onTap(_event: BtnEventType, [{ node }]: [GameButton]): void {
    const uuid = this.heroUuidAtNode(node);
    if (uuid) this.operateHero(uuid);
  }

  private onHold({ target }: Touch): void {
    const uuid = this.heroUuidAtNode(target);
    if (uuid) this.owner?.onHeroLongPress?.(uuid);
  }

  /** Starts dragging the hero under a moving finger. */
  private onDragStart(touch: Touch): void {
    const uuid = this.heroUuidAtNode(touch.target);
    const { draggedHero } = this;
    if (!uuid || !draggedHero || draggedHero.uuid || !touch.isDrag || !touch.canBeTap) return;
    const slot = touch.target.getComponent(Slot)!;
    touch.capture(this.node);
    draggedHero.startDrag(uuid, slot, touch);
    slot.hideModel();
  }

  private onMove(touch: Touch): void {
    this.draggedHero?.onTouchMove(touch, this.posNodes);
  }

  private onDrop(touch: Touch): void {
    const { draggedHero, owner, _localUuid2BattlePosMap: positions } = this;
    if (!draggedHero?.release(touch)) return;
    const { uuid, targetPos } = draggedHero;
    if (!targetPos || targetPos === positions.get(uuid)) this.showPositions(positions);
    else if (this.useLocalData) this.changePositions(moveHero(positions, uuid, targetPos));
    // The hero floats above its new position until the owner has an answer.
    else owner?.onPutDownHero?.(uuid, targetPos);
  }

  private onCancel(touch: Touch): void {
    if (this.draggedHero?.release(touch)) this.showPositions(this._localUuid2BattlePosMap);
  }
}

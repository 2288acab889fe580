import type { ListView } from '#component/list/ListView';
import { MAX_SUMMONER_SKILLS } from '#config/growth/SummonerUtils';
import { JumpMgr } from '#core/jump/JumpMgr';
import { RefClass } from '#engine/base/ClassUtils';
import { type Touch, TouchEvent } from '#engine/input/Touch';
import type { Node } from '#engine/scene/Node';
import { tween } from '#engine/tween/Tween';
import { Dictionary } from '#extension/collection/Dictionary';
import { BaseComponent } from '#extension/component/BaseComponent';
import { SummonerModule, SummonerModuleEventType } from '../SummonerModule';
import { SummonerProxy } from '../SummonerProxy';
import { getPointForSkill } from './destinySkills';
import type { SkillSlot, SummonerSkillItem } from './SummonerSkillItem';
import './SummonerArrowItem';
import './SummonerSkillItem';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    SummonerSkillSetComponent: SummonerSkillSetComponent;
  }
}

/** Positions of the skill slots, in casting order, starting at 1. */
export const SLOT_POSITIONS: readonly number[] = Array.from({ length: MAX_SUMMONER_SKILLS }, (_, i) => i + 1);

/** Opacity of the slot whose skill is being dragged, 0 to 255. */
const DRAGGED_OPACITY = 100;

/** Emitted on the node when another slot is selected or the skills have changed. */
export const SKILL_SET_CHANGED = 'skill-set-changed';

/** The leader's battle skills in casting order. Dragging a skill changes the order. */
@RefClass
export class SummonerSkillSetComponent extends BaseComponent {
  skillList: ListView | null = null;
  arrowList: ListView | null = null;
  /** Copy of the dragged skill that follows the finger. */
  tempSkillItem: SummonerSkillItem | null = null;
  /**
   * Whether a tap selects the slot. Otherwise a tap opens the skill's details, or the panel for choosing skills if the
   * slot is free.
   */
  canSelect = false;

  private _curSelectPos = 0;
  private _touchStartMatchPos = 0;
  /** Touch that drags a skill. */
  private dragTouch: Touch | null = null;
  /**
   * Skills that the client has sent to the server and that the server hasn't confirmed yet. The keys are positions in
   * the casting order.
   */
  private pendingSkills: Dictionary<number, number> | null = null;

  /** Selected position, or 0 if none is selected. */
  get curSelectPos(): number {
    return this._curSelectPos;
  }

  override onLoad(): void {
    this.tempSkillItem!.node.active = false;
  }

  override onEnable(): void {
    this.listen(this.node, TouchEvent.Offer, this.onTouchOffer);
    this.listen(this.node, TouchEvent.Move, this._onTouchMove);
    this.listen(this.node, TouchEvent.End, this.onDrop);
    this.listen(this.node, TouchEvent.Cancel, this.onTouchCancel);
    this.listen(this.node, TouchEvent.Tap, this.onSlotTap);
    this.listen(SummonerModule.Ins, SummonerModuleEventType.SummonerInfoUpdate, () =>
      this.runOnNextFrame(this.refresh),
    );
    this.refresh();
  }

  override onDisable(): void {
    this.endDrag();
  }

  selectPos(pos: number): void {
    this._curSelectPos = pos;
    this.refresh();
  }

  resetSelectPos(): void {
    this.selectPos(0);
  }

  refresh(): void {
    const slots = SLOT_POSITIONS.map(
      (pos): SkillSlot => ({ pos, skillCode: this.getSkillAt(pos), isSelected: pos === this._curSelectPos }),
    );
    this.skillList!.dataProvider = slots;
    this.arrowList!.dataProvider = slots.slice(1).map(({ skillCode }) => Boolean(skillCode));
    this.node.emit(SKILL_SET_CHANGED);
  }

  /** Returns the skill's code at the position, or 0 if the slot is free. */
  getSkillAt(pos: number): number {
    return (this.pendingSkills ?? SummonerModule.Ins.battleSkillMap).getValue(pos) ?? 0;
  }

  /** Puts a skill into a slot. If the skill was in another slot, the two slots swap their skills. */
  putSkill(skillCode: number, pos: number): void {
    const from = SLOT_POSITIONS.find((each) => this.getSkillAt(each) === skillCode);
    this.sendChanges([
      [from, this.getSkillAt(pos)],
      [pos, skillCode],
    ]);
  }

  private sendChanges(changes: readonly (readonly [pos: number | undefined, skillCode: number])[]): void {
    const newSkills = new Dictionary<number, number>();
    for (const pos of SLOT_POSITIONS) newSkills.setValue(pos, this.getSkillAt(pos));
    for (const [pos, skillCode] of changes) if (pos) newSkills.setValue(pos, skillCode);
    this.pendingSkills = newSkills;
    this.refresh();
    SummonerProxy.Ins.ChangeDestinyFormationRequest({ battleSkills: newSkills }, [], () => {
      // Keeps the pending skills if a newer request is still waiting for its answer.
      if (this.pendingSkills !== newSkills) return;
      this.pendingSkills = null;
      if (this.isValid) this.refresh();
    });
  }

  /** Returns the position of the slot at a point on the screen, or 0 if there is none. */
  private getSlotAt(x: number, y: number): number {
    const foundPos = SLOT_POSITIONS.find((pos) => {
      const rect = this.getSlotNode(pos)?.worldRect();
      return rect && x >= rect.x && x <= rect.x + rect.width && y >= rect.y && y <= rect.y + rect.height;
    });
    return foundPos ?? 0;
  }

  private getSlotNode(pos: number): Node | undefined {
    return this.skillList!.getItemCompByIndex(pos - 1)?.node;
  }

  private onTouchOffer(touch: Touch): void {
    if (!touch.isDrag || this.dragTouch) return;
    const pos = this.getSlotAt(touch.startX, touch.startY);
    if (!this.getSkillAt(pos)) return;
    this._touchStartMatchPos = pos;
    this.dragTouch = touch;
    touch.capture(this.node);
    this.getSlotNode(pos)!.opacity = DRAGGED_OPACITY;
    this.tempSkillItem!.node.active = true;
    this.tempSkillItem!.setData({ pos, skillCode: this.getSkillAt(pos) });
    this._onTouchMove(touch);
  }

  private _onTouchMove(touch: Touch): void {
    if (touch !== this.dragTouch) return;
    const position = this.node.toLocal(touch.x, touch.y);
    this.tempSkillItem!.node.setPosition(position.x, position.y);
  }

  /** Swaps the skills of the two slots. Nothing changes if the skill is dropped outside the slots. */
  private onDrop(touch: Touch): void {
    if (touch !== this.dragTouch) return;
    const from = this._touchStartMatchPos;
    const to = this.getSlotAt(touch.x, touch.y);
    this.endDrag();
    if (!to || from === to) return;
    this.sendChanges([
      [from, this.getSkillAt(to)],
      [to, this.getSkillAt(from)],
    ]);
    for (const pos of [from, to]) this.animateSlot(pos);
  }

  private onTouchCancel(touch: Touch): void {
    if (touch === this.dragTouch) this.endDrag();
  }

  private endDrag(): void {
    this.dragTouch = null;
    const draggedSlot = this.getSlotNode(this._touchStartMatchPos);
    if (draggedSlot) draggedSlot.opacity = 255;
    this._touchStartMatchPos = 0;
    this.tempSkillItem!.node.active = false;
  }

  private animateSlot(pos: number): void {
    const node = this.getSlotNode(pos);
    if (!node) return;
    node.scale = 1.16;
    tween(node).to(0.16, { scale: 1 }, { easing: 'outBack' }).start();
  }

  private onSlotTap({ x, y }: Touch): void {
    const pos = this.getSlotAt(x, y);
    if (!pos) return;
    const point = getPointForSkill(this.getSkillAt(pos));
    if (this.canSelect) this.selectPos(pos);
    else if (point) JumpMgr.Ins.jumpTo('SummonerSkillDetailPanel', { code: point.code });
    else JumpMgr.Ins.jumpTo('SummonerBattleSkillSetPanel', { pos });
  }
}

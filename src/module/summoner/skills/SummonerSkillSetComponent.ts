import type { ListView } from '#component/list/ListView';
import { SUMMONER_SKILLS } from '#config/growth/SummonerUtils';
import { JumpMgr } from '#core/jump/JumpMgr';
import { RefClass } from '#engine/base/ClassUtils';
import { type Touch, TouchEvent } from '#engine/input/Touch';
import type { Node } from '#engine/scene/Node';
import { tween } from '#engine/tween/Tween';
import { Dictionary } from '#extension/collection/Dictionary';
import { BaseComponent } from '#extension/component/BaseComponent';
import { SummonerModule, SummonerModuleEventType } from '../SummonerModule';
import { SummonerProxy } from '../SummonerProxy';
import { lessonOf } from './lessons';
import type { SkillSlot, SummonerSkillItem } from './SummonerSkillItem';
import './SummonerArrowItem';
import './SummonerSkillItem';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    SummonerSkillSetComponent: SummonerSkillSetComponent;
  }
}

/** The slots, from the one that is cast first. */
export const POSITIONS: readonly number[] = Array.from({ length: SUMMONER_SKILLS }, (_, i) => i + 1);

/** The opacity of the slot whose skill is on its way. */
const LIFTED = 100;

/** Raised on the node when another slot is chosen, or something else is in one. */
export const SKILL_SET_CHANGED = 'skill-set-changed';

/** The skills of the player's leader in the order in which he casts them. A drag changes that order. */
@RefClass
export class SummonerSkillSetComponent extends BaseComponent {
  skillList: ListView | null = null;
  arrowList: ListView | null = null;
  /** Follows the finger during a drag. */
  tempSkillItem: SummonerSkillItem | null = null;
  /** A tap chooses a slot; otherwise it tells about the skill there, or leads to where one is chosen. */
  canSelect = false;

  private _curSelectPos = 0;
  private _touchStartMatchPos = 0;
  /** The finger that drags. */
  private carrier: Touch | null = null;
  /** What the player has asked for, until the server has answered. */
  private wish: Dictionary<number, number> | null = null;

  /** 0: none. */
  get curSelectPos(): number {
    return this._curSelectPos;
  }

  override onLoad(): void {
    this.tempSkillItem!.node.active = false;
  }

  override onEnable(): void {
    this.listen(this.node, TouchEvent.Offer, this.onOffer);
    this.listen(this.node, TouchEvent.Move, this._onTouchMove);
    this.listen(this.node, TouchEvent.End, this.drop);
    this.listen(this.node, TouchEvent.Cancel, this.onCancel);
    this.listen(this.node, TouchEvent.Tap, this.tap);
    this.listen(SummonerModule.Ins, SummonerModuleEventType.SummonerInfoUpdate, () => this.nextFrame(this.refresh));
    this.refresh();
  }

  override onDisable(): void {
    this.letGo();
  }

  selectPos(pos: number): void {
    this._curSelectPos = pos;
    this.refresh();
  }

  resetSelectPos(): void {
    this.selectPos(0);
  }

  refresh(): void {
    const slots = POSITIONS.map(
      (pos): SkillSlot => ({ pos, skillCode: this.skillAt(pos), isSelected: pos === this._curSelectPos }),
    );
    this.skillList!.dataProvider = slots;
    this.arrowList!.dataProvider = slots.slice(1).map(({ skillCode }) => Boolean(skillCode));
    this.node.emit(SKILL_SET_CHANGED);
  }

  /** 0: none. */
  skillAt(pos: number): number {
    return (this.wish ?? SummonerModule.Ins.battleSkillMap).getValue(pos) ?? 0;
  }

  /** Puts a skill into a slot; what was there takes the place that the skill had. */
  place(skillCode: number, pos: number): void {
    const from = POSITIONS.find((each) => this.skillAt(each) === skillCode);
    this.send([
      [from, this.skillAt(pos)],
      [pos, skillCode],
    ]);
  }

  private send(changes: readonly (readonly [pos: number | undefined, skillCode: number])[]): void {
    const wish = new Dictionary<number, number>();
    for (const pos of POSITIONS) wish.setValue(pos, this.skillAt(pos));
    for (const [pos, skillCode] of changes) if (pos) wish.setValue(pos, skillCode);
    this.wish = wish;
    this.refresh();
    SummonerProxy.Ins.ChangeDestinyFormationRequest({ battleSkills: wish }, [], () => {
      // A later wish still waits for its own answer.
      if (this.wish !== wish) return;
      this.wish = null;
      if (this.isValid) this.refresh();
    });
  }

  // Touches

  /** 0: none. */
  private slotAt(x: number, y: number): number {
    const found = POSITIONS.find((pos) => {
      const rect = this.nodeOf(pos)?.worldRect();
      return rect && x >= rect.x && x <= rect.x + rect.width && y >= rect.y && y <= rect.y + rect.height;
    });
    return found ?? 0;
  }

  private nodeOf(pos: number): Node | undefined {
    return this.skillList!.getItemCompByIndex(pos - 1)?.node;
  }

  private onOffer(touch: Touch): void {
    if (!touch.isDrag || this.carrier) return;
    const pos = this.slotAt(touch.startX, touch.startY);
    if (!this.skillAt(pos)) return;
    this._touchStartMatchPos = pos;
    this.carrier = touch;
    touch.capture(this.node);
    this.nodeOf(pos)!.opacity = LIFTED;
    this.tempSkillItem!.node.active = true;
    this.tempSkillItem!.setData({ pos, skillCode: this.skillAt(pos) });
    this._onTouchMove(touch);
  }

  private _onTouchMove(touch: Touch): void {
    if (touch !== this.carrier) return;
    const place = this.node.toLocal(touch.x, touch.y);
    this.tempSkillItem!.node.setPosition(place.x, place.y);
  }

  /** Beside the slots nothing changes. */
  private drop(touch: Touch): void {
    if (touch !== this.carrier) return;
    const from = this._touchStartMatchPos;
    const to = this.slotAt(touch.x, touch.y);
    this.letGo();
    if (!to || from === to) return;
    this.send([
      [from, this.skillAt(to)],
      [to, this.skillAt(from)],
    ]);
    for (const pos of [from, to]) this.pop(pos);
  }

  private onCancel(touch: Touch): void {
    if (touch === this.carrier) this.letGo();
  }

  private letGo(): void {
    this.carrier = null;
    const lifted = this.nodeOf(this._touchStartMatchPos);
    if (lifted) lifted.opacity = 255;
    this._touchStartMatchPos = 0;
    this.tempSkillItem!.node.active = false;
  }

  private pop(pos: number): void {
    const node = this.nodeOf(pos);
    if (!node) return;
    node.scale = 1.16;
    tween(node).to(0.16, { scale: 1 }, { easing: 'outBack' }).start();
  }

  private tap({ x, y }: Touch): void {
    const pos = this.slotAt(x, y);
    if (!pos) return;
    const point = lessonOf(this.skillAt(pos));
    if (this.canSelect) this.selectPos(pos);
    else if (point) JumpMgr.Ins.jumpTo('SummonerSkillDetailPanel', { code: point.code });
    else JumpMgr.Ins.jumpTo('SummonerBattleSkillSetPanel', { pos });
  }
}

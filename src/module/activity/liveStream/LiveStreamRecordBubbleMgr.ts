import { UIMgr } from '#core/manager/UIMgr';
import { Node } from '#engine/scene/Node';
import { tween } from '#engine/tween/Tween';
import { singleton } from '#extension/base/singleton';
import { List } from '#extension/collection/List';
import { EaseType, EaseUtils } from '#extension/effect/EaseUtils';
import { PoolMgr } from '#extension/pool/PoolMgr';
import { TimeMgr } from '#extension/time/TimeMgr';
import { UILayerType } from '#extension/view/layers';
import type { LiveRecord } from '#rules/activities/liveStream';
import { LiveStreamRecordBubble } from './LiveStreamRecordBubble';

/** News that is older than so many others isn't worth telling. */
const MOST_WAITING = 20;

/** Lets what others do rise through the phone of the live stream, one bubble after another. */
export class LiveStreamRecordBubbleMgr {
  static readonly FadeinTime = 0.25;
  static readonly FadeoutTime = 0.25;
  static readonly StayTime = 2;
  static readonly MoveTime = this.FadeinTime + this.StayTime + this.FadeoutTime;
  static readonly Interval = 0.14;

  static get Ins(): LiveStreamRecordBubbleMgr {
    return singleton(LiveStreamRecordBubbleMgr);
  }

  /** Holds all bubbles; its point is the lower left corner of the phone. */
  private readonly field = new Node('records');
  private readonly waiting = new List<LiveRecord>();
  private readonly shown = new Set<LiveStreamRecordBubble>();
  private phone: Node | null = null;
  private timer = 0;

  /** Bubbles rise in it from now on. */
  open(phone: Node): void {
    this.phone = phone;
  }

  show(records: readonly LiveRecord[]): void {
    if (!this.phone) return;
    for (const record of records) this.waiting.add(record);
    while (this.waiting.length > MOST_WAITING) this.waiting.shift();
    if (!this.timer) this.next();
  }

  /** Takes everything away, also what waits. */
  clear(): void {
    this.waiting.clear();
    TimeMgr.Ins.remove(this.timer);
    this.timer = 0;
    for (const bubble of this.shown) this.giveBack(bubble);
    this.field.removeFromParent();
  }

  /** The stream is over. */
  close(): void {
    this.clear();
    this.phone = null;
  }

  /** The timer runs once more after the last bubble: whatever comes then keeps its distance, too. */
  private next(): void {
    const record = this.waiting.shift();
    this.timer = record ? TimeMgr.Ins.callLater(LiveStreamRecordBubbleMgr.Interval, () => this.next()) : 0;
    if (record) this.release(record, this.phone!);
  }

  private release(record: LiveRecord, phone: Node): void {
    const { FadeinTime, StayTime, FadeoutTime, MoveTime } = LiveStreamRecordBubbleMgr;
    const bubble = PoolMgr.Ins.impl(LiveStreamRecordBubble);
    const { node } = bubble;
    this.shown.add(bubble);
    this.place(phone);
    this.field.addChild(node);
    node.setPosition(0, 0);
    node.opacity = 0;
    bubble.write(record);
    tween(node)
      .parallel(
        tween(node).to(MoveTime, { y: phone.height }, EaseUtils.GetEaseData(EaseType.Linear)),
        tween(node).to(FadeinTime, { opacity: 255 }).delay(StayTime).to(FadeoutTime, { opacity: 0 }),
      )
      .call(() => this.giveBack(bubble))
      .start();
  }

  /** One whose layer has gone is no use to anybody. */
  private giveBack(bubble: LiveStreamRecordBubble): void {
    this.shown.delete(bubble);
    if (bubble.node.isValid) PoolMgr.Ins.recover(bubble);
  }

  /** Right above the view with the phone: what opens over that lies over the bubbles, too. */
  private place(phone: Node): void {
    const { field } = this;
    const layer = UIMgr.Ins.getLayer(UILayerType.View);
    let view = phone;
    while (view.parent && view.parent !== layer) view = view.parent;
    const isBelow = field.parent === layer && field.siblingIndex < view.siblingIndex;
    layer.insertChild(field, view.siblingIndex + (isBelow ? 0 : 1));
    const corner = phone.toWorld(-phone.anchorX * phone.width, -phone.anchorY * phone.height);
    const { x, y } = layer.toLocal(corner.x, corner.y);
    field.setPosition(x + 30, y);
  }
}

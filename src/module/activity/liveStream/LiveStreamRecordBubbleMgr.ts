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

/** Maximum number of waiting records. Older ones are dropped. */
const MAX_WAITING_RECORDS = 20;

/** Shows purchases and gifts as bubbles that rise through the phone of the live stream, one after another. */
export class LiveStreamRecordBubbleMgr {
  static readonly FadeinTime = 0.25;
  static readonly FadeoutTime = 0.25;
  static readonly StayTime = 2;
  static readonly MoveTime = this.FadeinTime + this.StayTime + this.FadeoutTime;
  static readonly Interval = 0.14;

  static get Ins(): LiveStreamRecordBubbleMgr {
    return singleton(LiveStreamRecordBubbleMgr);
  }

  /** Parent of all bubbles. Its origin is the lower left corner of the phone. */
  private readonly container = new Node('records');
  private readonly waitingRecords = new List<LiveRecord>();
  private readonly shownBubbles = new Set<LiveStreamRecordBubble>();
  private phone: Node | null = null;
  private timer = 0;

  /** Sets the phone over which new bubbles appear. */
  open(phone: Node): void {
    this.phone = phone;
  }

  show(records: readonly LiveRecord[]): void {
    if (!this.phone) return;
    for (const record of records) this.waitingRecords.add(record);
    while (this.waitingRecords.length > MAX_WAITING_RECORDS) this.waitingRecords.shift();
    if (!this.timer) this.showNext();
  }

  /** Removes all bubbles and waiting records. */
  clear(): void {
    this.waitingRecords.clear();
    TimeMgr.Ins.remove(this.timer);
    this.timer = 0;
    for (const bubble of this.shownBubbles) this.recycle(bubble);
    this.container.removeFromParent();
  }

  /** Removes all bubbles and ignores further records until `open` is called. */
  close(): void {
    this.clear();
    this.phone = null;
  }

  /** Shows the next record. The timer also runs after the last record, so that a new one doesn't appear too soon. */
  private showNext(): void {
    const record = this.waitingRecords.shift();
    this.timer = record ? TimeMgr.Ins.callLater(LiveStreamRecordBubbleMgr.Interval, () => this.showNext()) : 0;
    if (record) this.launchBubble(record, this.phone!);
  }

  private launchBubble(record: LiveRecord, phone: Node): void {
    const { FadeinTime, StayTime, FadeoutTime, MoveTime } = LiveStreamRecordBubbleMgr;
    const bubble = PoolMgr.Ins.impl(LiveStreamRecordBubble);
    const { node } = bubble;
    this.shownBubbles.add(bubble);
    this.positionContainer(phone);
    this.container.addChild(node);
    node.setPosition(0, 0);
    node.opacity = 0;
    bubble.setRecord(record);
    tween(node)
      .parallel(
        tween(node).to(MoveTime, { y: phone.height }, EaseUtils.GetEaseData(EaseType.Linear)),
        tween(node).to(FadeinTime, { opacity: 255 }).delay(StayTime).to(FadeoutTime, { opacity: 0 }),
      )
      .call(() => this.recycle(bubble))
      .start();
  }

  /** Removes a bubble and keeps it for reuse, unless its layer was destroyed. */
  private recycle(bubble: LiveStreamRecordBubble): void {
    this.shownBubbles.delete(bubble);
    if (bubble.node.isValid) PoolMgr.Ins.recover(bubble);
  }

  /** Puts the bubbles directly above the view with the phone, and below views that open over it. */
  private positionContainer(phone: Node): void {
    const { container } = this;
    const layer = UIMgr.Ins.getLayer(UILayerType.View);
    let view = phone;
    while (view.parent && view.parent !== layer) view = view.parent;
    const isBelow = container.parent === layer && container.siblingIndex < view.siblingIndex;
    layer.insertChild(container, view.siblingIndex + (isBelow ? 0 : 1));
    const corner = phone.toWorld(-phone.anchorX * phone.width, -phone.anchorY * phone.height);
    const { x, y } = layer.toLocal(corner.x, corner.y);
    container.setPosition(x + 30, y);
  }
}

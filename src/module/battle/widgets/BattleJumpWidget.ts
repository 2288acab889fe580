import type { Prefab } from '#engine/layout/Prefab';
import type { Node } from '#engine/scene/Node';
import { NodeObjectFactory, type NodeObjectType } from '#extension/pool/NodeObjectFactory';
import { PoolMgr } from '#extension/pool/PoolMgr';
import type { Vec3 } from '#extension/pool/PosUtils';
import { BattleBaseWidget } from './BattleBaseWidget';
import { BattleDamageJumpData } from './BattleDamageJumpData';
import { FloatingMessage } from './FloatingMessage';
import type { MessageStyle } from './messageStyles';

/** Seconds after which a waiting message is dropped, because its cause is no longer visible. */
const MAX_WAITING_TIME = 0.4;

/** Shows rising messages over the units. Those of one unit follow each other, so that all can be read. */
export abstract class BattleJumpWidget extends BattleBaseWidget {
  msgPanel: Node | null = null;
  msgPrefab: Prefab | null = null;
  /** Seconds between two messages of a unit. */
  intervalTime = 0;
  /** Seconds for which a message is shown. */
  showtime = 0;
  /** Pixels by which a message moves up for the next one. */
  intervalHeight = 0;

  protected abstract readonly nodeType: NodeObjectType;
  private readonly queue: BattleDamageJumpData[] = [];
  private readonly visibleMessages: FloatingMessage[] = [];

  override onExit(): void {
    this.clear();
  }

  clear(): void {
    for (const message of this.queue) PoolMgr.Ins.recover(message);
    for (const message of this.visibleMessages) this.recycle(message);
    this.queue.length = this.visibleMessages.length = 0;
  }

  override update(dt: number): void {
    const seconds = dt * this.clock.rate;
    this.moveMessages(seconds);
    this.showQueued(seconds);
  }

  /**
   * Shows a message at once. If the previous message of the same unit has only just appeared, the new message is queued
   * instead.
   */
  protected addMessage(unit: unknown, text: string, style: MessageStyle, position: Vec3): void {
    const message = PoolMgr.Ins.impl(BattleDamageJumpData);
    message.init(text, style, position);
    message.unit = unit;
    if (this.canShowNext(unit)) this.showMessage(message);
    else this.queue.push(message);
  }

  protected findQueued(unit: unknown, style: MessageStyle): BattleDamageJumpData | undefined {
    for (const message of this.queue) if (message.unit === unit && message.style === style) return message;
    return undefined;
  }

  private moveMessages(seconds: number): void {
    const { visibleMessages, showtime } = this;
    let count = 0;
    for (const message of visibleMessages) {
      message.advance(seconds, showtime);
      if (message.age < showtime) visibleMessages[count++] = message;
      else this.recycle(message);
    }
    visibleMessages.length = count;
  }

  private showQueued(seconds: number): void {
    const { queue } = this;
    let count = 0;
    for (const message of queue) {
      message.waitingTime += seconds;
      if (this.canShowNext(message.unit)) this.showMessage(message);
      else if (message.waitingTime < MAX_WAITING_TIME) queue[count++] = message;
      else PoolMgr.Ins.recover(message);
    }
    queue.length = count;
  }

  private canShowNext(unit: unknown): boolean {
    for (const message of this.visibleMessages)
      if (message.unit === unit && message.age < this.intervalTime) return false;
    return true;
  }

  private showMessage(data: BattleDamageJumpData): void {
    // Messages with a word above the number need more height.
    const height = this.intervalHeight * (data.style.word ? 2.4 : 1);
    for (const message of this.visibleMessages) if (message.unit === data.unit) message.moveUp(height);
    const node = NodeObjectFactory.Ins.get(this.nodeType) ?? this.msgPrefab?.instantiate();
    const message = node?.getComponent(FloatingMessage);
    if (node && message) {
      this.msgPanel?.addChild(node);
      message.show(data);
      this.visibleMessages.push(message);
    }
    PoolMgr.Ins.recover(data);
  }

  private recycle({ node }: FloatingMessage): void {
    NodeObjectFactory.Ins.put(this.nodeType, node);
  }
}

import { RefClass } from '#engine/base/ClassUtils';
import type { IPoolInstance } from '#extension/pool/Pool';
import { PosUtils, Vec3 } from '#extension/pool/PosUtils';
import { type MessageStyle, PLAIN_HIT, STATUS_STYLES } from './messageStyles';

/** A number or word that waits to be shown above a unit. */
@RefClass
export class BattleDamageJumpData implements IPoolInstance {
  text = '';
  style: MessageStyle = STATUS_STYLES[PLAIN_HIT];
  readonly position = new Vec3();
  /** Identifies the unit. Messages of the same unit are shown one after another. */
  unit: unknown;
  /** Seconds since the message was queued. */
  waitingTime = 0;

  init(text: string, style: MessageStyle, position: Vec3): void {
    this.text = text;
    this.style = style;
    PosUtils.Ins.impl(position, this.position);
  }

  impl(): void {
    this.waitingTime = 0;
  }

  recover(): void {
    this.unit = undefined;
  }
}

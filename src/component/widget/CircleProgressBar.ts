import { RefClass } from '#engine/base/ClassUtils';
import type { Mask } from '#engine/mask/Mask';
import type { Label } from '#engine/text/Label';
import { BaseItemRenderComponent } from '../item/BaseItemRenderComponent';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    CircleProgressBar: CircleProgressBar;
  }
}

/** Direction in which the ring fills. Layouts store the numeric values. */
export enum TurnDirection {
  Clockwise = 0,
  Counterclockwise = 1,
}

export interface CircleProgress {
  readonly maxValue: number;
  readonly curValue: number;
}

/** Degrees between two corners of the polygon that masks the ring. */
const MASK_STEP_DEGREES = 6;

/** A ring that fills from `startAngle` to `endAngle`. A polygon mask shows the filled sector. */
@RefClass
export class CircleProgressBar extends BaseItemRenderComponent<CircleProgress | null> {
  mask: Mask | null = null;
  progressLb: Label | null = null;
  /** Angle at which the ring starts to fill, from 0 to 360 degrees. 0 is at the top. */
  startAngle = 0;
  endAngle = 360;
  radius = 100;
  clockwiseTurn = TurnDirection.Clockwise;
  /** Formats the text of the progress. */
  lbFun = (current: number, max: number): string => `${current}/${max}`;

  set curValue(curValue: number) {
    this.data = { maxValue: this.data?.maxValue ?? 1, curValue };
  }

  override dataChanged(): void {
    const { maxValue = 1, curValue = 0 } = this.data ?? {};
    const ratio = maxValue > 0 ? Math.min(1, Math.max(0, curValue / maxValue)) : 0;
    if (this.progressLb) this.progressLb.string = this.lbFun(curValue, maxValue);
    if (!this.mask) return;
    this.mask.type = 'polygon';
    this.mask.points = this.sectorPoints(ratio);
  }

  /** Returns the corners of the filled sector, beginning with its centre. */
  private sectorPoints(ratio: number): number[] {
    const { startAngle, endAngle, radius, clockwiseTurn } = this;
    const sweepAngle = (endAngle - startAngle) * ratio;
    const sign = clockwiseTurn === TurnDirection.Clockwise ? 1 : -1;
    const corners = Math.max(1, Math.ceil(Math.abs(sweepAngle) / MASK_STEP_DEGREES));
    const points = [0, 0];
    for (let i = 0; i <= corners; i++) {
      const angle = ((startAngle + (sweepAngle * i) / corners) * sign * Math.PI) / 180;
      points.push(Math.sin(angle) * radius, Math.cos(angle) * radius);
    }
    return points;
  }
}

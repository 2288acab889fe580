import { RefClass } from '#engine/base/ClassUtils';
import type { ProgressBar } from '#engine/form/ProgressBar';
import { BaseComponent } from '#extension/component/BaseComponent';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    UnequalProgressBar: UnequalProgressBar;
  }
}

/**
 * A progress bar that is divided into sections. All sections have the same length, even if their ranges of values
 * differ.
 */
@RefClass
export class UnequalProgressBar extends BaseComponent {
  progress: ProgressBar | null = null;
  private stageEnds: readonly number[] = [];
  private maximum = 0;
  private currentValue = 0;

  get sections(): readonly number[] {
    return this.stageEnds;
  }

  /** Values at which the sections end, in ascending order. */
  set sections(sections: readonly number[]) {
    this.stageEnds = sections;
    this.redraw();
  }

  get maxValue(): number {
    return this.maximum;
  }

  /** Maximum of the bar. Only used if there are no sections. */
  set maxValue(value: number) {
    this.maximum = value;
    this.redraw();
  }

  get curValue(): number {
    return this.currentValue;
  }

  set curValue(value: number) {
    this.currentValue = value;
    this.redraw();
  }

  private redraw(): void {
    const sections = this.stageEnds.length > 0 ? this.stageEnds : [this.maximum];
    if (this.progress) this.progress.progress = filledRatio(this.currentValue, sections);
  }
}

/** Returns the share of the bar that a value fills, from 0 to 1. */
export function filledRatio(value: number, sections: readonly number[]): number {
  const stage = sections.findIndex((end) => value < end);
  if (stage < 0) return 1;
  const start = sections[stage - 1] ?? 0;
  return (stage + Math.max(0, value - start) / (sections[stage] - start)) / sections.length;
}

import { RefClass } from '#engine/base/ClassUtils';
import { Label } from '#engine/text/Label';
import { BaseComponent } from '#extension/component/BaseComponent';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    Typewriter: Typewriter;
  }
}

const lettersPerSecond = 22;

/**
 * Splits a text into letters, each with the punctuation after it. If punctuation appeared later, it could move its
 * letter to the next line.
 */
const letterPattern = /[^，。！？…、：；）」”!?.,][，。！？…、：；）」”!?.,]*|[，。！？…、：；）」”!?.,]+/gsu;

/** Shows the text of its label letter by letter, placed so that the complete text is vertically centred. */
@RefClass
export class Typewriter extends BaseComponent {
  static override readonly requires = [Label];

  private steps: readonly string[] = [];
  private written = 0;
  private passed = 0;

  get isDone(): boolean {
    return this.written === this.steps.length;
  }

  write(text: string): void {
    const { node } = this;
    const label = this.getComponent(Label)!;
    label.string = text;
    node.y = node.height / 2;
    label.string = '';
    this.steps = text.match(letterPattern) ?? [];
    this.written = this.passed = 0;
  }

  finish(): void {
    this.type(this.steps.length);
  }

  override update(dt: number): void {
    if (this.isDone) return;
    this.passed += dt;
    this.type(Math.min(this.steps.length, Math.floor(this.passed * lettersPerSecond)));
  }

  private type(count: number): void {
    if (count === this.written) return;
    this.written = count;
    this.getComponent(Label)!.string = this.steps.slice(0, count).join('');
  }
}

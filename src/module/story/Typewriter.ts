import { RefClass } from '#engine/base/ClassUtils';
import { Label } from '#engine/text/Label';
import { BaseComponent } from '#extension/component/BaseComponent';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    Typewriter: Typewriter;
  }
}

const LETTERS_PER_SECOND = 22;

/**
 * Matches a letter together with the punctuation after it, so that both appear at the same time. Otherwise the
 * punctuation could move the letter to the next line.
 */
const LETTER_PATTERN = /[^，。！？…、：；）」”!?.,][，。！？…、：；）」”!?.,]*|[，。！？…、：；）」”!?.,]+/gsu;

/**
 * Shows the text of its label letter by letter. The first letters already have the position that they will have in the
 * complete, vertically centred text.
 */
@RefClass
export class Typewriter extends BaseComponent {
  static override readonly requires = [Label];

  private letters: readonly string[] = [];
  private shownLetters = 0;
  private elapsed = 0;

  get isDone(): boolean {
    return this.shownLetters === this.letters.length;
  }

  write(text: string): void {
    const { node } = this;
    const label = this.getComponent(Label)!;
    label.string = text;
    node.y = node.height / 2;
    label.string = '';
    this.letters = text.match(LETTER_PATTERN) ?? [];
    this.shownLetters = this.elapsed = 0;
  }

  finish(): void {
    this.showLetters(this.letters.length);
  }

  override update(dt: number): void {
    if (this.isDone) return;
    this.elapsed += dt;
    this.showLetters(Math.min(this.letters.length, Math.floor(this.elapsed * LETTERS_PER_SECOND)));
  }

  private showLetters(count: number): void {
    if (count === this.shownLetters) return;
    this.shownLetters = count;
    this.getComponent(Label)!.string = this.letters.slice(0, count).join('');
  }
}

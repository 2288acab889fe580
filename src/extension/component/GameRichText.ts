import { RefClass } from '#engine/base/ClassUtils';
import { RichText } from '#engine/text/RichText';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    GameRichText: GameRichText;
  }
}

/** Text with markup that reports the widths of its lines, for bubbles that fit around it. */
@RefClass
export class GameRichText extends RichText {
  get lineWidths(): number[] {
    this.positionLetters();
    const { lines, lineCount } = this.paragraph;
    return lines.slice(0, lineCount).map(({ width }) => width);
  }
}

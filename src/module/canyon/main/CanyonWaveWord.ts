import { RefClass } from '#engine/base/ClassUtils';
import { BaseComponent } from '#extension/component/BaseComponent';
import type { GameSprite } from '#extension/component/GameSprite';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    CanyonWaveWord: CanyonWaveWord;
  }
}

/** Distance between two characters in pixels. Neighbouring digits are closer together. */
const SIGN_STEP = 96;
const DIGIT_STEP = 74;
const TILT = 3;
const JUMP = 4;

const isDigit = (letter: string): boolean => letter >= '0' && letter <= '9';

/**
 * Large text of drawn characters, such as 第22波. Each character has several layers; the lower layers of all characters
 * lie below the upper ones.
 */
@RefClass
export class CanyonWaveWord extends BaseComponent {
  /** One sprite per character, for each layer. */
  sprites: GameSprite[] = [];
  layers = 1;
  private word = '';

  set string(word: string) {
    if (word === this.word) return;
    this.word = word;
    const letters = [...word];
    const steps = letters.map((letter, i): number => {
      if (i === 0) return 0;
      return isDigit(letter) && isDigit(letters[i - 1]) ? DIGIT_STEP : SIGN_STEP;
    });
    const width = steps.reduce((sum, step) => sum + step, 0);
    const room = this.sprites.length / this.layers;
    for (const [i, sprite] of this.sprites.entries()) {
      const [layer, place] = [Math.floor(i / room), i % room];
      const letter = letters[place] ?? '';
      sprite.source = letter && `canyon/ui/wave/${letter}${layer}`;
      const side = place % 2 ? 1 : -1;
      sprite.node.setPosition(
        steps.slice(0, place + 1).reduce((sum, step) => sum + step, -width / 2),
        side * JUMP,
      );
      sprite.node.angle = side * TILT;
    }
  }
}

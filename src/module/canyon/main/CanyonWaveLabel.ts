import { RefClass } from '#engine/base/ClassUtils';
import { BaseComponent } from '#extension/component/BaseComponent';
import type { GameSprite } from '#extension/component/GameSprite';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    CanyonWaveLabel: CanyonWaveLabel;
  }
}

/** Distance between two characters in pixels. */
const CHARACTER_DISTANCE = 96;
/** Distance between two neighbouring digits in pixels. They are closer together than other characters. */
const DIGIT_DISTANCE = 74;
const TILT_ANGLE = 3;
const Y_OFFSET = 4;

const isDigit = (letter: string): boolean => letter >= '0' && letter <= '9';

/**
 * Large text of drawn characters, such as 第22波. Each character has several layers; the lower layers of all characters
 * lie below the upper ones.
 */
@RefClass
export class CanyonWaveLabel extends BaseComponent {
  /** One sprite per character, for each layer. */
  sprites: GameSprite[] = [];
  layers = 1;
  private text = '';

  set string(text: string) {
    if (text === this.text) return;
    this.text = text;
    const letters = [...text];
    const distances = letters.map((letter, i): number => {
      if (i === 0) return 0;
      return isDigit(letter) && isDigit(letters[i - 1]) ? DIGIT_DISTANCE : CHARACTER_DISTANCE;
    });
    const width = distances.reduce((sum, distance) => sum + distance, 0);
    const characterCount = this.sprites.length / this.layers;
    for (const [i, sprite] of this.sprites.entries()) {
      const [layer, index] = [Math.floor(i / characterCount), i % characterCount];
      const letter = letters[index] ?? '';
      sprite.source = letter && `canyon/ui/wave/${letter}${layer}`;
      const side = index % 2 ? 1 : -1;
      sprite.node.setPosition(
        distances.slice(0, index + 1).reduce((sum, distance) => sum + distance, -width / 2),
        side * Y_OFFSET,
      );
      sprite.node.angle = side * TILT_ANGLE;
    }
  }
}

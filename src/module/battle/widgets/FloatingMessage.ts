import { RefClass } from '#engine/base/ClassUtils';
import { DESIGN_WIDTH } from '#engine/frame/designSize';
import type { Label } from '#engine/text/Label';
import { easing } from '#engine/tween/easing';
import { BaseComponent } from '#extension/component/BaseComponent';
import type { GameSprite } from '#extension/component/GameSprite';
import type { BattleDamageJumpData } from './BattleDamageJumpData';
import type { MessageStyle } from './messageStyles';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    FloatingMessage: FloatingMessage;
  }
}

const POP_TIME = 0.1;
const MAX_SCALE = 1.4;
const RISE_HEIGHT = 46;
const RISE_TIME = 0.6;
const FADE_TIME = 0.2;
/** Minimum distance from the edge of the screen, in pixels. */
const SCREEN_MARGIN = 8;
/** Speed at which a message moves up for the next one, in pixels per second. */
const LIFT_SPEED = 300;

/** A number or a word that pops up over a unit, rises and fades. */
@RefClass
export class FloatingMessage extends BaseComponent {
  value: Label | null = null;
  icon: GameSprite | null = null;
  /** Word above the text. */
  word: Label | null = null;

  unit: unknown;
  age = 0;
  private startY = 0;
  private targetLift = 0;
  private currentLift = 0;

  show({ text, style, position, unit }: BattleDamageJumpData): void {
    this.unit = unit;
    this.age = this.targetLift = this.currentLift = 0;
    this.startY = position.y;
    this.setText(text, style);
    const maxX = DESIGN_WIDTH / 2 - SCREEN_MARGIN - (this.value?.node.width ?? 0) / 2;
    this.node.x = Math.max(-maxX, Math.min(maxX, position.x));
    this.advance(0, Number.POSITIVE_INFINITY);
  }

  /** Moves up to make room for the next message. */
  moveUp(height: number): void {
    this.targetLift += height;
  }

  /** Advances the animation by `seconds`. The message is shown for `lifetime` seconds in all. */
  advance(seconds: number, lifetime: number): void {
    this.age += seconds;
    this.currentLift = Math.min(this.targetLift, this.currentLift + LIFT_SPEED * seconds);
    const { node, age } = this;
    node.y = this.startY + this.currentLift + RISE_HEIGHT * easing.outCubic(Math.min(1, age / RISE_TIME));
    node.scale = Math.max(1, MAX_SCALE - ((MAX_SCALE - 1) * age) / POP_TIME);
    node.opacity = (255 * (lifetime - age)) / FADE_TIME;
  }

  private setText(text: string, style: MessageStyle): void {
    const { value, icon, word } = this;
    if (!value) return;
    value.string = text;
    applyStyle(value, style);
    const leftX = -value.node.width / 2;
    if (word) {
      word.string = style.word ?? '';
      word.color = style.wordColor ?? style.color;
      word.outlineColor = style.outlineColor;
      word.node.setPosition(leftX + word.node.width / 2, (style.size + word.fontSize) / 2 + 3);
    }
    if (!icon) return;
    icon.replace(style.icon ?? '');
    icon.node.setPosition(leftX - 10, 2);
  }
}

function applyStyle(label: Label, { size, color, outline, outlineColor }: MessageStyle): void {
  label.fontSize = size;
  label.color = color;
  label.outlineWidth = outline;
  label.outlineColor = outlineColor;
}

/*
 * Gives a button its caption and a look chosen by colour. Setting `color` looks up a skin, takes
 * the picture path and outline colour from `getButtonStyle`, and passes the outline to
 * `setOutlineColor`. Subclasses can override that method to colour further texts, as
 * ColorCostBtnComponent does for its prices.
 */
import { BTN_COLOR } from '#define/Button';
import { RefClass } from '#engine/base/ClassUtils';
import type { Label } from '#engine/text/Label';
import { GameButton } from '#extension/component/GameButton';
import type { GameSprite } from '#extension/component/GameSprite';
import { ResPathUtils } from '#extension/resource/ResPathUtils';
import { addSpaceToCaption, type ButtonSkin, getButtonStyle } from '../kit/buttons';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    CommonButtonComponent: CommonButtonComponent;
  }
}

/**
 * Arguments for `getButtonStyle`: `SMALL_RED`, for example, becomes `getButtonStyle('red', true)`.
 * Colours without an entry here have no skin.
 */
const SKINS_BY_COLOR: Partial<Record<BTN_COLOR, [skin: ButtonSkin, isSmall?: boolean]>> = {
  [BTN_COLOR.GREEN]: ['green'],
  [BTN_COLOR.YELLOW]: ['yellow'],
  [BTN_COLOR.GRAY]: ['grey'],
  [BTN_COLOR.PURPLE]: ['purple'],
  [BTN_COLOR.BLUE]: ['blue'],
  [BTN_COLOR.RED]: ['red'],
  [BTN_COLOR.SMALL_BROWN]: ['brown', true],
  [BTN_COLOR.SMALL_GREY]: ['grey', true],
  [BTN_COLOR.SMALL_GREEN]: ['green', true],
  [BTN_COLOR.SMALL_RED]: ['red', true],
};

/** A button with a caption. Views can change its text, colour and icon. */
@RefClass
export class CommonButtonComponent extends GameButton {
  ColorBtn: GameSprite | null = null;
  label: Label | null = null;
  icon: GameSprite | null = null;

  private currentColor = BTN_COLOR.NONE;

  set string(caption: string) {
    if (this.label) this.label.string = addSpaceToCaption(caption);
  }

  /** Colour of the button. `NONE` keeps the look of the layout. */
  get color(): BTN_COLOR {
    return this.currentColor;
  }

  set color(color: BTN_COLOR) {
    this.currentColor = color;
    const skin = SKINS_BY_COLOR[color];
    // Without a skin, the button keeps its present look: changing from `RED` to `NONE` leaves it
    // red, although the getter then returns `NONE`.
    if (!skin) return;
    const { path, outline } = getButtonStyle(...skin);
    if (this.ColorBtn) this.ColorBtn.source = ResPathUtils.getCommonTexturePath(path);
    this.setOutlineColor(outline);
  }

  /** Sets the outline colour of the texts on the button. */
  protected setOutlineColor(color: number): void {
    if (this.label) this.label.outlineColor = color;
  }
}

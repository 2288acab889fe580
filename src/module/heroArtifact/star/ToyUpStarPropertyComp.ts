/*
 * Renders one attribute row of the star views. Data set on the row passes the null check in the
 * `data` setter, and `dataChanged` then copies it to the labels, arrow and background. Parts that
 * aren't bound are skipped.
 */
import { BaseItemRenderComponent } from '#component/item/BaseItemRenderComponent';
import { RefClass } from '#engine/base/ClassUtils';
import type { Label } from '#engine/text/Label';
import type { GameSprite } from '#extension/component/GameSprite';
import type { ToyAttribute } from '../toyAttributes';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    ToyUpStarPropertyComp: ToyUpStarPropertyComp;
  }
}

/** Row with an attribute of a toy, now and with the next star. */
@RefClass
export class ToyUpStarPropertyComp extends BaseItemRenderComponent<ToyAttribute | null> {
  lbName: Label | null = null;
  lbCurNum: Label | null = null;
  lbUpNum: Label | null = null;
  bgIcon: GameSprite | null = null;
  arrow: GameSprite | null = null;

  /**
   * The getter must be repeated: an accessor that defines only a setter would hide the inherited
   * getter, and reading `data` would give undefined.
   */
  override get data(): ToyAttribute | null {
    return super.data;
  }

  /** null leaves the row unchanged. */
  override set data(row: ToyAttribute | null) {
    if (row) super.data = row;
  }

  override dataChanged(): void {
    if (this.data) this.updateHorseInfo(this.data);
  }

  updateHorseInfo({ lbName, lbCurNUm, lbupNUm, unShowArrow, showBg }: ToyAttribute): void {
    if (this.lbName) this.lbName.string = `${lbName} :`;
    if (this.lbCurNum) this.lbCurNum.string = lbCurNUm;
    // Without a new value the label keeps its previous text.
    if (this.lbUpNum && lbupNUm) this.lbUpNum.string = lbupNUm;
    if (this.arrow) this.arrow.node.opacity = unShowArrow ? 0 : 255;
    // Switches off only the sprite. It sits on the row's root node, so deactivating the node would
    // hide the labels too.
    if (this.bgIcon) this.bgIcon.enabled = showBg === true;
  }
}

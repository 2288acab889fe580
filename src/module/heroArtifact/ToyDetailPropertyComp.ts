/*
 * Fills a row with the icon, name and value of one attribute, and skips any of these nodes that
 * the row lacks.
 */
import { BaseItemRenderComponent } from '#component/item/BaseItemRenderComponent';
import { RefClass } from '#engine/base/ClassUtils';
import type { Label } from '#engine/text/Label';
import type { GameSprite } from '#extension/component/GameSprite';
import type { ToyAttribute } from './toyAttributes';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    ToyDetailPropertyComp: ToyDetailPropertyComp;
  }
}

/** One row in the description of a toy. */
@RefClass
export class ToyDetailPropertyComp extends BaseItemRenderComponent<ToyAttribute | null> {
  icon: GameSprite | null = null;
  lbName: Label | null = null;
  lbCurNum: Label | null = null;

  override dataChanged(): void {
    // An empty entry leaves the previous content in place.
    if (!this.data) return;
    const { lbName, lbCurNUm, icon = '', lbColor } = this.data;
    this.icon?.replace(icon);
    this.write(this.lbName, lbName, lbColor);
    this.write(this.lbCurNum, lbCurNUm, lbColor);
  }

  /**
   * Turns a color such as "#ff8000" into the number 0xff8000. Without a color the label keeps the
   * one it has, even if an earlier entry set it.
   */
  private write(label: Label | null, text: string, color: string | undefined): void {
    if (!label) return;
    label.string = text;
    if (color) label.color = Number.parseInt(color.slice(1), 16);
  }
}

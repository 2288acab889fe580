/*
 * Fills named blocks of attributes and fits the panel to them. A subclass calls showAttributes for
 * each block, which sets the list, hides the block if nothing is left to show, and has the height
 * fitted after layout.
 */
import { ListView } from '#component/list/ListView';
import { toHeroAttrs } from '#component/widget/HeroAttrItemComponent';
import type { AttrList } from '#config/tables/attribute';
import { GeneralConfig } from '#core/utils/GeneralConfig';
import { BasePanel } from '#core/view/BasePanel';
import { ATTR_CONFIG } from '#define/Attribute';

/** Maximum height of the attribute list in pixels. Longer lists scroll. */
const MAX_LIST_HEIGHT = 700;

/** Lists attributes in blocks. Attributes with value 0 are left out. */
export abstract class AttributePanel<D> extends BasePanel<D> {
  override addEvents(): void {
    this.onTap('btn_close', this.close);
  }

  protected showAttributes(block: string, attrs: AttrList): void {
    // Types without an entry in ATTR_CONFIG are dropped too.
    const shown = attrs.filter(([type, value]) => ATTR_CONFIG[type] && GeneralConfig.getAttrValue(type, value) > 0);
    this.component(block, ListView).dataProvider = toHeroAttrs(shown);
    for (const name of [block, `${block}_heading`]) {
      const blockNode = this.getElm(name);
      if (blockNode) blockNode.active = shown.length > 0;
    }
    this.runAfterLayout(this.fitHeight);
  }

  /**
   * Needs the height that layout has given `blocks`: 900 is cut to 700, 300 stays, and 0 brings up
   * the `nothing` label.
   */
  private fitHeight(): void {
    const { height } = this.node('blocks');
    this.node('room').height = Math.min(MAX_LIST_HEIGHT, height);
    this.node('nothing').active = height === 0;
  }
}

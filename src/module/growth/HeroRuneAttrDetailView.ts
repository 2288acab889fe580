import type { AttrList } from '#config/tables/attribute';
import { GeneralConfig } from '#core/utils/GeneralConfig';
import { RefClass } from '#engine/base/ClassUtils';
import { AttributePanel } from './AttributePanel';

export interface AttributeSum {
  readonly attrs: AttrList;
}

export const attributeSumOf = (lists: readonly AttrList[]): AttributeSum => ({
  attrs: lists.reduce<AttrList>((sum, list) => GeneralConfig.AttrAddAttr(sum, list), []),
});

/** Shows the sum of several lists of attributes, such as those of all worn runes. */
@RefClass
export class HeroRuneAttrDetailView extends AttributePanel<AttributeSum> {
  override readonly skinName = 'hero/prefabs/heroRuneAttrDetailView';

  override updateView({ attrs }: AttributeSum): void {
    this.showAttributes('attrs', attrs);
  }
}

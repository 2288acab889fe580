/*
 * Extends the small panel with the contents of a box. The loader's code finds the row in the item
 * table, the row's type selects the sentence above the list, and its contents become entity
 * records.
 */
import { boxContentsOf } from '#config/itemRules';
import { type EntityRecord, toRecord } from '#config/schema/entities';
import { ItemLO } from '#config/tables/item';
import { RefClass } from '#engine/base/ClassUtils';
import { EPropType_Prop_Enum as Prop } from '#proxy/PropProto';
import type { BaseEntityDataLoader } from '../../entity/BaseEntityDataLoader';
import { ItemSimpleDetailView } from './ItemSimpleDetailView';

const OPENING_TEXTS: Readonly<Record<number, string>> = {
  [Prop.EPropTypeRandomBox]: '打开后随机获得一种',
  [Prop.EPropTypeSelectBox]: '打开后任选一种',
};

/** Adds the contents of a box to the panel. */
@RefClass
export class ItemSimpleDetailView_Box extends ItemSimpleDetailView {
  protected override listContents({ code }: BaseEntityDataLoader): readonly EntityRecord[] {
    const item = ItemLO.get(code);
    // An empty list hides the block that also holds `lb_rule`, so the label needs no text here.
    if (!item) return [];
    this.label('lb_rule').string = OPENING_TEXTS[item.type] ?? '打开后获得';
    return boxContentsOf(item).map(toRecord);
  }
}

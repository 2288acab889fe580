/*
 * Turns one bag stack into a loader and hands it to an `EntityBrief`, which displays it. The stack
 * first becomes an entry record, and that record selects the loader.
 */
import { BaseItemRenderComponent } from '#component/item/BaseItemRenderComponent';
import { RefClass } from '#engine/base/ClassUtils';
import { EntityDataLoader } from '../../entity/EntityDataLoader';
import { entryRecordOf } from '../BagItem';
import type { ItemVo } from '../ItemVo';
import type { EntityBrief } from './EntityBrief';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    ItemDetial: ItemDetial;
  }
}

/** Short description of a stack in the bag. */
@RefClass
export class ItemDetial extends BaseItemRenderComponent<ItemVo | null> {
  brief: EntityBrief | null = null;

  override dataChanged(): void {
    if (!this.data || !this.brief) return;
    const loader = EntityDataLoader.Ins.getDataLoader(entryRecordOf(this.data));
    // If no loader is found, the brief keeps the data it had before.
    if (loader) this.brief.data = loader;
  }
}

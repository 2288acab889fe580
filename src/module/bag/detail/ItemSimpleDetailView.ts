/*
 * Shows a compact description of one entity, beside the tapped cell if its rectangle is passed.
 * `initRunData` turns the record into the loader that `updateView` reads, so it has to run first.
 * Subclasses supply contents by overriding `listContents`; the base returns none, which hides the
 * contents block.
 */
import { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import type { EntityRecord } from '#config/schema/entities';
import { PopMgr } from '#core/tip/PopMgr';
import { BasePanel } from '#core/view/BasePanel';
import { Arrangement } from '#engine/arrange/Arrangement';
import { RefClass } from '#engine/base/ClassUtils';
import type { Rect } from '#engine/scene/BaseNode';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import type { BaseEntityDataLoader } from '../../entity/BaseEntityDataLoader';
import { EntityDataLoader } from '../../entity/EntityDataLoader';
import { addTestItems, canAddTestItems } from './addTestItems';
import './ContainedReward';
import { EntityBrief } from './EntityBrief';
import type { EntityDetails } from './ItemDetailView';

export interface SimpleDetails extends EntityDetails {
  /** Rectangle of the tapped cell in world space. */
  readonly pos?: Rect;
}

/**
 * The list is one row high for up to two entries and two rows high from the third on.
 */
const ONE_ROW_HEIGHT = 176;
const TWO_ROWS_HEIGHT = 330;

/** Small panel beside the tapped cell that describes an entity. */
@RefClass
export class ItemSimpleDetailView extends BasePanel<SimpleDetails> {
  override skinName = 'resources/prefabs/view/entites/detai/item_simple_detail_view';
  override useDefaultAnimation = false;
  override maskDuration = 0.1;
  override darkAlpha = 0.65;
  protected loader: BaseEntityDataLoader | undefined;

  override initRunData({ data }: SimpleDetails): void {
    this.loader = EntityDataLoader.Ins.getDataLoader(data);
  }

  override addEvents(): void {
    this.onTap('btn_left', this.callBackLeft);
    this.onTap('quickAddResBtn', () => this.loader && addTestItems(this.loader));
  }

  override updateView({ pos }: SimpleDetails): void {
    const { loader } = this;
    // Catches a missing loader as well as one whose entity is unknown. Returning here keeps the
    // code below from reading a loader that doesn't exist.
    if (!loader?.isKnown) {
      PopMgr.Ins.show('物品不存在');
      this.close();
      return;
    }
    this.component('brief', EntityBrief).data = loader;
    this.label('lb_desc').string = loader.desc;
    this.node('quickAddResBtn').active = canAddTestItems();
    // Comes before the placement because the contents change the height of the list.
    this.updateRewardPreView(this.listContents(loader));
    if (pos) this.placeBeside(pos, this.node('gp_main'));
  }

  callBackLeft(): void {
    this.closeView();
  }

  closeView(): void {
    this.close();
  }

  /** Lists the contents of the entity. */
  updateRewardPreView(entries: readonly EntityRecord[]): void {
    const list = this.component('gp_reward', ScrollerListComponent);
    this.node('contents').active = entries.length > 0;
    // The first entry decides the spacing of the whole list. With no entries, the comparison is
    // false and the spacing is 0.
    const isHeroes = entries[0]?.type === Entity.EEntityTypeHero;
    this.component('list_content', Arrangement).spacingY = isHeroes ? 20 : 0;
    list.node.height = entries.length > 2 ? TWO_ROWS_HEIGHT : ONE_ROW_HEIGHT;
    // The copy turns the read-only entries into an array that belongs to the list.
    list.dataProvider = [...entries];
  }

  protected listContents(_loader: BaseEntityDataLoader): readonly EntityRecord[] {
    return [];
  }
}

/*
 * Fills the preview panel with the goods from the activity's config. The first reward of each
 * entry is taken, equal items are merged, and the result is grouped by color into titled sections
 * for the list.
 */
import { ListView } from '#component/list/ListView';
import { sumTriples } from '#config/growth/costs';
import { toRecord } from '#config/schema/entities';
import { COLOR_CONFIG } from '#define/Quality';
import { RefClass } from '#engine/base/ClassUtils';
import type { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { EntityDataLoader } from '../../entity/EntityDataLoader';
import { groupByColor } from '../../toyMaker/prizes';
import '../../toyMaker/ToyMakerPreGroupComp';
import { ActivityBasePanel } from '../common/page/ActivityBasePanel';

/** Everything that the stream can sell, each item once. */
@RefClass
export class ActViewLiveStreamPreview extends ActivityBasePanel<Code.LiveRefreshShop> {
  override readonly skinName = 'activity/prefabs/views/ActViewLiveStreamPreview';

  override addEvents(): void {
    super.addEvents();
    this.onTap('btn_close', this.close);
  }

  override updateView(): void {
    // Without config the list stays empty.
    const goods = this.info?.config?.[0] ?? [];
    const prizes = sumTriples(goods.map(([, [entity]]) => entity)).flatMap((entity) => {
      const loader = EntityDataLoader.Ins.getDataLoader(toRecord(entity));
      // The empty array makes `flatMap` drop an entity that has no loader.
      return loader ? [{ loader }] : [];
    });
    // A color without an entry in `COLOR_CONFIG` gets the plain title without a quality name.
    const describe = (color: number) => ({ title: `${COLOR_CONFIG[color]?.qualityName ?? ''}商品` });
    this.component('groups', ListView).dataProvider = groupByColor(prizes, describe);
  }
}

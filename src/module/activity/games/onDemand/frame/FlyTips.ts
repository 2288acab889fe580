import { ListItemRenderComponent } from '#component/list/ListItemRenderComponent';
import { type EntityTriple, toRecord } from '#config/schema/entities';
import { NumberFormatUtils } from '#core/utils/NumberFormatUtils';
import { RefClass } from '#engine/base/ClassUtils';
import { judgePictureOf } from './gameScreen';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    FlyTips: FlyTips;
  }
}

export interface PrizeRowData {
  readonly points: number;
  readonly rewards: readonly EntityTriple[];
}

/** List row with a prize and the points needed for it. */
@RefClass
export class FlyTips extends ListItemRenderComponent<PrizeRowData> {
  judge() {
    return { source: judgePictureOf(this.index) };
  }

  points() {
    return { string: `${NumberFormatUtils.formatNumStyle1(this.data.points)}分` };
  }

  rewards() {
    return { dataProvider: this.data.rewards.map(toRecord) };
  }
}

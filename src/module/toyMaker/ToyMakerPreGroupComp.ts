import type { BoundValues } from '#component/list/binding';
import { ListItemRenderComponent } from '#component/list/ListItemRenderComponent';
import { RefClass } from '#engine/base/ClassUtils';
import { nameColor } from '../common/nameColor';
import type { PrizeGroup } from './prizes';
import './ToyMakerPreItemComp';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    ToyMakerPreGroupComp: ToyMakerPreGroupComp;
  }
}

/** List row with the prizes of one quality. */
@RefClass
export class ToyMakerPreGroupComp extends ListItemRenderComponent<PrizeGroup> {
  quality(): BoundValues {
    return { string: this.data.title, color: nameColor(this.data.color) };
  }

  chance(): BoundValues {
    return { string: this.data.chance ?? '' };
  }

  prizes(): BoundValues {
    return { dataProvider: this.data.prizes };
  }
}

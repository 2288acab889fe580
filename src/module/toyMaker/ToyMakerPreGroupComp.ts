import type { BoundValues } from '#component/list/binding';
import { ListItemRenderComponent } from '#component/list/ListItemRenderComponent';
import { TOY_QUALITY } from '#define/Quality';
import { RefClass } from '#engine/base/ClassUtils';
import { nameColor } from '../common/nameColor';
import { chanceOf, type ToyGroup } from './prizes';
import './ToyMakerPreItemComp';

declare module '#engine/layout/Parts' {
  interface Parts {
    ToyMakerPreGroupComp: ToyMakerPreGroupComp;
  }
}

/** The toys of a quality. */
@RefClass
export class ToyMakerPreGroupComp extends ListItemRenderComponent<ToyGroup> {
  quality(): BoundValues {
    const { color } = this.data;
    return { string: `${TOY_QUALITY[color] ?? ''}玩具`, color: nameColor(color) };
  }

  chance(): BoundValues {
    return { string: chanceOf(this.data.toys) };
  }

  toys(): BoundValues {
    return { dataProvider: this.data.toys };
  }
}

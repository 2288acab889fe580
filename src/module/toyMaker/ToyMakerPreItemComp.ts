import type { BoundValues } from '#component/list/binding';
import { ListItemRenderComponent } from '#component/list/ListItemRenderComponent';
import { RefClass } from '#engine/base/ClassUtils';
import type { Prize } from './prizes';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    ToyMakerPreItemComp: ToyMakerPreItemComp;
  }
}

/** Prize that a machine can give. */
@RefClass
export class ToyMakerPreItemComp extends ListItemRenderComponent<Pick<Prize, 'loader'>> {
  base_item(): BoundValues {
    return { data: this.data.loader };
  }

  itemName(): BoundValues {
    return { string: this.data.loader.name };
  }
}

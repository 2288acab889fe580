import { BaseItemRenderComponent } from '#component/item/BaseItemRenderComponent';
import { RefClass } from '#engine/base/ClassUtils';
import { EditBox } from '#engine/form/EditBox';
import type { GMCommandParasm } from './GMCommandItem';

declare module '#engine/layout/Parts' {
  interface Parts {
    GMInput: GMInput;
  }
}

/** An input of a command. One that is alone has the whole row. */
@RefClass
export class GMInput extends BaseItemRenderComponent<GMCommandParasm & { isAlone: boolean }> {
  /** So wide is it then. */
  widest = 0;

  get text(): string {
    return this.getComponent(EditBox)!.string;
  }

  override dataChanged(): void {
    const { tips_name, defaule, isAlone } = this.data;
    const box = this.getComponent(EditBox)!;
    box.placeholder = tips_name;
    box.string = defaule;
    if (!isAlone) return;
    box.label!.node.width += this.widest - this.node.width;
    this.node.width = this.widest;
  }
}

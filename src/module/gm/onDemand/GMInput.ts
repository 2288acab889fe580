import { BaseItemRenderComponent } from '#component/item/BaseItemRenderComponent';
import { RefClass } from '#engine/base/ClassUtils';
import { EditBox } from '#engine/form/EditBox';
import type { GMCommandParasm } from './GMCommandItem';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    GMInput: GMInput;
  }
}

/** An input of a command. All inputs of a row share its width. */
@RefClass
export class GMInput extends BaseItemRenderComponent<GMCommandParasm & { neighbours: number }> {
  /** Width of the whole row in pixels. */
  rowWidth = 0;
  /** Distance between two inputs in pixels. */
  gap = 0;

  get text(): string {
    return this.getComponent(EditBox)!.string;
  }

  override dataChanged(): void {
    const { tips_name, defaule, neighbours } = this.data;
    const box = this.getComponent(EditBox)!;
    box.placeholder = tips_name;
    box.string = defaule;
    const width = (this.rowWidth - this.gap * neighbours) / (neighbours + 1);
    box.label!.node.width += width - this.node.width;
    this.node.width = width;
  }
}

/*
 * Draws one action in the menu for a guild member and reports a touch on it. The entry carries its
 * own callback, so the row needs no link to the menu that created it.
 */
import { ListItemRenderComponent } from '#component/list/ListItemRenderComponent';
import { RefClass } from '#engine/base/ClassUtils';
import { EGuildOperationType_Guild_Enum as Operation } from '#proxy/GuildProto';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    OperationItem: OperationItem;
  }
}

export interface OperationEntry {
  readonly operation: Operation;
  readonly onChoose: (operation: Operation) => void;
}

/**
 * An operation without a text here would appear as a blank row, so a new menu action needs an
 * entry too.
 */
const OPERATION_TEXTS: Partial<Record<Operation, string>> = {
  [Operation.Transfer]: '转让盟主',
  [Operation.AppointVice]: '任命副盟主',
  [Operation.RelieveVice]: '解除副盟主',
  [Operation.AppointPresbyter]: '任命长老',
  [Operation.RelievePresbyter]: '解除长老',
  [Operation.TickOut]: '踢出联盟',
};

/** An action that a manager can apply to a member. */
@RefClass
export class OperationItem extends ListItemRenderComponent<OperationEntry> {
  text() {
    return { string: OPERATION_TEXTS[this.data.operation] ?? '' };
  }

  override onTouch(): void {
    this.data.onChoose(this.data.operation);
  }
}

import { ListItemRenderComponent } from '#component/list/ListItemRenderComponent';
import { formatDate } from '#core/time/timeTexts';
import { RefClass } from '#engine/base/ClassUtils';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    AccountItem: AccountItem;
  }
}

export interface AccountEntry {
  name: string;
  /** Whether the account signs in without a password. */
  canLoginDirectly: boolean;
}

/** Matches account names that the client has generated. They consist of the time in milliseconds. */
const GENERATED_NAME_PATTERN = /^\d{13}$/;

/** An account that has signed in on this device. */
@RefClass
export class AccountItem extends ListItemRenderComponent<AccountEntry> {
  lb_name() {
    const { name, canLoginDirectly } = this.data;
    const isGenerated = canLoginDirectly && GENERATED_NAME_PATTERN.test(name);
    return { string: isGenerated ? `本机账号 ${formatDate(Number(name) / 1000)}` : name };
  }

  lb_way() {
    return { string: this.data.canLoginDirectly ? '直接登录' : '需要密码' };
  }
}

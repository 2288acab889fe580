/*
 * Turns a privilege pair into two label texts: index 0 gives the words and index 1 the amount.
 */
import { ListItemRenderComponent } from '#component/list/ListItemRenderComponent';
import { RefClass } from '#engine/base/ClassUtils';
import type { Privilege } from './cards';

/**
 * Declares the class name as a key for the type checker; it has no effect at run time.
 */
declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    PrivilegeLine: PrivilegeLine;
  }
}

/** List row with one privilege of a card. */
@RefClass
export class PrivilegeLine extends ListItemRenderComponent<Privilege> {
  lb_words() {
    return { string: this.data[0] };
  }

  lb_amount() {
    return { string: this.data[1] };
  }
}

import { BaseView } from '#core/view/BaseView';
import { RefClass } from '#engine/base/ClassUtils';
import { closeWhenNotMember } from './closeWhenNotMember';

/** Base of the guild's full screens. They close when the player is no longer a member. */
@RefClass
export class GuildBaseView<D = unknown> extends BaseView<D> {
  override show(): void {
    closeWhenNotMember(this);
  }
}

import { BasePanel } from '#core/view/BasePanel';
import { RefClass } from '#engine/base/ClassUtils';
import { closeWhenNotMember } from './closeWhenNotMember';

/** Base of the guild's panels. They close when the player is no longer a member. */
@RefClass
export class GuildBasePanel<D = unknown> extends BasePanel<D> {
  override show(): void {
    closeWhenNotMember(this);
  }
}

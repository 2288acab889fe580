import { RefClass } from '#engine/base/ClassUtils';
import { FighterItem } from './FighterItem';

declare module '#engine/layout/Parts' {
  interface Parts {
    GuildWarMemberItem: GuildWarMemberItem;
  }
}

/** A member of a guild, the strongest first. */
@RefClass
export class GuildWarMemberItem extends FighterItem {}

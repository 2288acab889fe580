import { RefClass } from '#engine/base/ClassUtils';
import { FighterItem } from './FighterItem';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    GuildWarMemberItem: GuildWarMemberItem;
  }
}

/** A member of a guild, the strongest first. */
@RefClass
export class GuildWarMemberItem extends FighterItem {}

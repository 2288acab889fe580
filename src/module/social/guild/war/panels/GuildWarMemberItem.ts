import { RefClass } from '#engine/base/ClassUtils';
import { FighterItem } from './FighterItem';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    GuildWarMemberItem: GuildWarMemberItem;
  }
}

/** List row of a guild member. */
@RefClass
export class GuildWarMemberItem extends FighterItem {}

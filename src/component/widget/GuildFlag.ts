import { RefClass } from '#engine/base/ClassUtils';
import { ListItemRenderComponent } from '../list/ListItemRenderComponent';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    GuildFlag: GuildFlag;
  }
}

/** The names of its pictures, as guilds keep them. */
export interface Flag {
  /** The cloth. */
  readonly icon?: string;
  /** The emblem on it. */
  readonly avatar?: string;
}

const picture = (name: string): string => `guild/ui/guild/${name}`;

/** The flag of a guild. Whoever has never chosen one has the first. */
@RefClass
export class GuildFlag extends ListItemRenderComponent<Flag | undefined> {
  avatarBgImg() {
    return { source: picture(this.data?.icon || 'gonghui_img_tuan1') };
  }

  avatarIconImg() {
    return { source: picture(this.data?.avatar || 'gonghui_img_qizi1') };
  }
}

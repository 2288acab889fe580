import { RefClass } from '#engine/base/ClassUtils';
import { ListItemRenderComponent } from '../list/ListItemRenderComponent';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    GuildFlag: GuildFlag;
  }
}

/** Picture names of a guild's flag. */
export interface FlagPictures {
  /** Picture of the cloth. */
  readonly icon?: string;
  /** Picture of the emblem. */
  readonly avatar?: string;
}

const picturePath = (name: string): string => `guild/ui/guild/${name}`;

/** Flag of a guild. A guild that hasn't chosen one gets the first cloth and emblem. */
@RefClass
export class GuildFlag extends ListItemRenderComponent<FlagPictures | undefined> {
  avatarBgImg() {
    return { source: picturePath(this.data?.icon || 'gonghui_img_tuan1') };
  }

  avatarIconImg() {
    return { source: picturePath(this.data?.avatar || 'gonghui_img_qizi1') };
  }
}

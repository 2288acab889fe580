/*
 * Turns a flag part from the list's data into the path of its picture. The lookup accepts
 * backgrounds and emblems alike, so one page type serves both pagers.
 */
import { ListItemRenderComponent } from '#component/list/ListItemRenderComponent';
import { type FlagPart, getFlagPartPicture } from '#config/guild/flags';
import { RefClass } from '#engine/base/ClassUtils';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    FlagPartPage: FlagPartPage;
  }
}

/** A page that shows one flag background or one emblem. */
@RefClass
export class FlagPartPage extends ListItemRenderComponent<FlagPart> {
  part_picture() {
    return { source: `guild/ui/guild/${getFlagPartPicture(this.data)}` };
  }
}

/*
 * Draws one flag part with its name, lock and selection mark, and reports a tap to the rest of the
 * guild UI. A row carries either a background or an emblem, and that also decides which event is
 * sent through GuildModule. FlagTabsPanel answers the event by building new rows, whose isSelected
 * then sets the mark again.
 */
import { ListItemRenderComponent } from '#component/list/ListItemRenderComponent';
import type { GuildAvatarLO, GuildIconLO } from '#config/tables/guild';
import { RefClass } from '#engine/base/ClassUtils';
import { GuildModuleEventType as Event, GuildModule } from '../GuildModule';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    GuildAvatarSelectItem: GuildAvatarSelectItem;
  }
}

/** List entry for an emblem or a flag background. */
export interface GuildAvatarSelectItemVo {
  readonly guildAvatarCfg?: GuildAvatarLO;
  readonly guildIconCfg?: GuildIconLO;
  isSelected: boolean;
}

/**
 * Accepts undefined, because a row has only one of the two parts and the other sprite gets no
 * picture.
 */
const picturePath = (name: string | undefined): string => (name ? `guild/ui/guild/${name}` : '');

/** Cell for a flag part in the list of all parts. */
@RefClass
export class GuildAvatarSelectItem extends ListItemRenderComponent<GuildAvatarSelectItemVo> {
  /** Whether the cell is selected. False until the list has given data to the cell. */
  get select(): boolean {
    return this.data?.isSelected ?? false;
  }

  set select(isSelected: boolean) {
    const selectionMark = this.node?.find('select_img');
    if (!this.data || !selectionMark) return;
    // Written into the row itself, not just the mark, so the getter and a later redraw of the same
    // row agree.
    this.data.isSelected = isSelected;
    selectionMark.opacity = isSelected ? 255 : 0;
  }

  cur_avatar_bg() {
    return { source: picturePath(this.data.guildIconCfg?.icon) };
  }

  cur_avatar() {
    return { source: picturePath(this.data.guildAvatarCfg?.avatar) };
  }

  cur_guild_name() {
    return { string: this.data.guildIconCfg?.icon_name ?? this.data.guildAvatarCfg?.avatar_name ?? '' };
  }

  lock() {
    const part = this.data.guildIconCfg ?? this.data.guildAvatarCfg;
    return { active: !!part && !GuildModule.Ins.checkGuildAvatarUnlock(part).isUnlock };
  }

  override onUpdateComponentDone(): void {
    this.select = this.data.isSelected;
  }

  override onTouch(): void {
    // A second tap neither deselects the part nor sends another event.
    if (this.select) return;
    this.select = true;
    const event = this.data.guildAvatarCfg ? Event.SelectGuildAvatar : Event.SelectGuildAvatarBg;
    GuildModule.Ins.dispatchEvent(event, this.data);
  }
}

import { ListItemRenderComponent } from '#component/list/ListItemRenderComponent';
import { NumberFormatUtils } from '#core/utils/NumberFormatUtils';
import { RefClass } from '#engine/base/ClassUtils';
import type { GuildBaseInfo_GameDef_S2C } from '#proxy/GameDefProto';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    GuildWarHead: GuildWarHead;
  }
}

export interface WarGuild {
  /** Guild that is shown. Undefined until the guilds are matched, or if there is no opponent in the round. */
  readonly guild?: GuildBaseInfo_GameDef_S2C;
  /** Text that is shown if there is no guild. */
  readonly placeholder?: string;
}

const picturePath = (name: string | undefined): string => (name ? `guild/ui/guild/${name}` : '');

/** Flag and name of a guild in the league, or a question mark if there is no guild. */
@RefClass
export class GuildWarHead extends ListItemRenderComponent<WarGuild | undefined> {
  cloth() {
    return { source: picturePath(this.data?.guild && (this.data.guild.icon || 'gonghui_img_tuan1')) };
  }

  emblem() {
    return { source: picturePath(this.data?.guild && (this.data.guild.avatar || 'gonghui_img_qizi1')) };
  }

  unknown() {
    return { active: !this.data?.guild };
  }

  guildName() {
    return { string: this.data?.guild?.name ?? this.data?.placeholder ?? '' };
  }

  fightCap() {
    const { fightCap } = this.data?.guild ?? {};
    return { string: `战力：${fightCap ? NumberFormatUtils.formatNumStyle1(fightCap) : '？？？？'}` };
  }
}

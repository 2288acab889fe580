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
  /** Nothing before guilds are matched, and in a bye. */
  readonly guild?: GuildBaseInfo_GameDef_S2C;
  /** What stands there instead of its name. */
  readonly instead?: string;
}

const picture = (name: string | undefined): string => (name ? `guild/ui/guild/${name}` : '');

/** A guild that takes part in the league: its flag and its name, or a question mark where there is none. */
@RefClass
export class GuildWarHead extends ListItemRenderComponent<WarGuild | undefined> {
  cloth() {
    return { source: picture(this.data?.guild && (this.data.guild.icon || 'gonghui_img_tuan1')) };
  }

  emblem() {
    return { source: picture(this.data?.guild && (this.data.guild.avatar || 'gonghui_img_qizi1')) };
  }

  unknown() {
    return { active: !this.data?.guild };
  }

  guildName() {
    return { string: this.data?.guild?.name ?? this.data?.instead ?? '' };
  }

  fightCap() {
    const { fightCap } = this.data?.guild ?? {};
    return { string: `战力：${fightCap ? NumberFormatUtils.formatNumStyle1(fightCap) : '？？？？'}` };
  }
}

import { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import { GuildFlag } from '#component/widget/GuildFlag';
import { NumberFormatUtils } from '#core/utils/NumberFormatUtils';
import { RefClass } from '#engine/base/ClassUtils';
import type { GuildBaseInfo_GameDef_S2C } from '#proxy/GameDefProto';
import type { GetMembersR_GuildWar_S2C } from '#proxy/GuildWarProto';
import { GuildBasePanel } from '../../GuildBasePanel';
import { GuildWarProxy } from '../GuildWarProxy';

export interface GuildWarMemberViewVo {
  readonly guild: GuildBaseInfo_GameDef_S2C;
}

/** Panel with the members of one of the two guilds in a match. */
@RefClass
export class GuildWarMemberView extends GuildBasePanel<GuildWarMemberViewVo> {
  override readonly skinName = 'guild_war/prefabs/view/guild_war_member_view';

  override addEvents(): void {
    this.onTap('btn_close', this.close);
  }

  override updateView({ guild }: GuildWarMemberViewVo): void {
    const { id: guildId = 0 } = guild;
    this.showGuild(guild);
    this.component('member_list', ScrollerListComponent).dataProvider = [];
    GuildWarProxy.Ins.GetMembersRequest({ guildId }, [this.whileShown(this.showMembers)]);
  }

  private showMembers({ guild, members }: GetMembersR_GuildWar_S2C): void {
    if (guild) this.showGuild(guild);
    const strongest = [...(members ?? [])].sort((a, b) => (b.fightCap ?? 0) - (a.fightCap ?? 0));
    this.component('member_list', ScrollerListComponent).dataProvider = strongest.map((baseInfo, i) => ({
      order: i + 1,
      baseInfo,
    }));
  }

  private showGuild(guild: GuildBaseInfo_GameDef_S2C): void {
    this.component('flag_l', GuildFlag).data = guild;
    this.node('wenhao_img_l').active = false;
    this.label('guild_name_lb_l').string = guild.name ?? '';
    this.label('guild_server_lb').string = `等级：${guild.level ?? 1}　成员：${guild.num ?? 0}`;
    this.label('guild_fightcap_lb').string = `战力：${NumberFormatUtils.formatNumStyle1(guild.fightCap ?? 0)}`;
  }
}

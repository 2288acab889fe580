/*
 * Draws one member in the member list: head, position badge, name, power and last time online. Its
 * button doesn't act on the member itself. It dispatches an event through GuildModule, and
 * OperationMenu answers by opening beside the row.
 */
import { ListItemRenderComponent } from '#component/list/ListItemRenderComponent';
import { NumberFormatUtils } from '#core/utils/NumberFormatUtils';
import { RefClass } from '#engine/base/ClassUtils';
import { type GuildMember_Guild_S2C, EGuildPositionType_Guild_Enum as Position } from '#proxy/GuildProto';
import { PlayerModule } from '../../../player/PlayerModule';
import { GuildModuleEventType as Event, GuildModule } from '../GuildModule';
import { getLastOnlineLabel } from './getLastOnlineText';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    MemberItemComp: MemberItemComp;
  }
}

const POSITION_BADGES: Partial<Record<Position, string>> = {
  [Position.EGuildPositionTypePresident]: 'guild/ui/guild/gonghui_img_jb1',
  [Position.EGuildPositionTypeVicePresident]: 'guild/ui/guild/gonghui_img_jb2',
  [Position.EGuildPositionTypePresbyter]: 'guild/ui/guild/gonghui_img_jb3',
};

/** A row of the member list. */
@RefClass
export class MemberItemComp extends ListItemRenderComponent<GuildMember_Guild_S2C> {
  playerHeadNode() {
    return { data: { baseInfo: this.info } };
  }

  /**
   * Positions without an entry in POSITION_BADGES get an empty source, which also hides the image.
   */
  offcial_img() {
    const source = POSITION_BADGES[this.data.position ?? Position.EGuildPositionTypeNone] ?? '';
    return { source, active: source !== '' };
  }

  nameLb() {
    return { string: this.info.name ?? '' };
  }

  fightCapLb() {
    return { string: NumberFormatUtils.formatNumStyle1(this.info.fightCap ?? 0) };
  }

  playerStateLb() {
    return getLastOnlineLabel(this.info.offlineTime);
  }

  /**
   * Shown to players ranked above an ordinary member, but not on their own row. The menu still
   * checks which actions are allowed for this member.
   */
  openOperationBtn() {
    const isSelf = this.info.playerId === PlayerModule.Ins.playerInfo?.playerId;
    return { active: GuildModule.Ins.position > Position.EGuildPositionTypeOridinary && !isSelf };
  }

  /**
   * Passes the row itself, because the menu needs both its data and the place of its button.
   */
  operate(): void {
    GuildModule.Ins.dispatchEvent(Event.SelectGuildMemberOperateBtn, this);
  }

  /**
   * Falls back to an empty object, so the methods above can read fields of a member without
   * baseInfo.
   */
  private get info() {
    return this.data.baseInfo ?? {};
  }
}

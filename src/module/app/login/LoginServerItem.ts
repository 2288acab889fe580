import { ListItemRenderComponent } from '#component/list/ListItemRenderComponent';
import type { ServerRecord } from '#core/agent/servers';
import { getAvatarSource } from '#core/utils/getAvatarSource';
import { NumberFormatUtils } from '#core/utils/NumberFormatUtils';
import { RefClass } from '#engine/base/ClassUtils';
import { healthOf } from './serverHealth';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    LoginServerItem: LoginServerItem;
  }
}

export interface ServerEntry {
  info: ServerRecord;
  /** Whether the row also shows the name of the server list to which the server belongs. */
  showServer: boolean;
  isSelect: boolean;
}

const RECOMMENDED_STATUS = 3;

/** List row of a server, drawn as a kennel. It shows the server's state and the player's role on this server. */
@RefClass
export class LoginServerItem extends ListItemRenderComponent<ServerEntry> {
  bg() {
    return { source: this.data.isSelect ? 'player/ui/xf_img_xfk1' : 'player/ui/xf_img_xfk2' };
  }

  lb_server() {
    const { info, showServer } = this.data;
    return { string: `${showServer ? info.list_name : ''}${info.area}服` };
  }

  img_flag() {
    return { active: this.data.info.s_healthStatus === RECOMMENDED_STATUS };
  }

  img_state() {
    return { source: healthOf(this.data.info.s_healthStatus).icon };
  }

  lb_state() {
    const { text, color } = healthOf(this.data.info.s_healthStatus);
    return { string: text, color };
  }

  img_door() {
    return { source: healthOf(this.data.info.s_healthStatus).door ?? '' };
  }

  gp_role() {
    return { active: this.data.info.playerList !== undefined };
  }

  lb_role() {
    return { string: this.data.info.playerList?.name ?? '' };
  }

  lb_power() {
    return { string: `战力:${NumberFormatUtils.formatNumStyle1(this.data.info.playerList?.power ?? 0)}` };
  }

  img_head() {
    return { source: getAvatarSource(this.data.info.playerList?.head) };
  }
}

/*
 * Fills two lists from the server groups that `AgentMgr` holds, and writes the tapped server back
 * to it. Opening draws the groups already held, then requests them again; the success event
 * redraws both lists. Tapping a group rebuilds both lists too, while tapping a server stores it
 * and closes the panel.
 */
import { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import { AgentEventType } from '#core/agent/AgentEventType';
import { AgentMgr } from '#core/agent/AgentMgr';
import { OWN_SERVERS, type ServerGroup } from '#core/agent/servers';
import { BasePanel } from '#core/view/BasePanel';
import { RefClass } from '#engine/base/ClassUtils';
import type { AreaEntry } from './LoginAreaItem';
import type { ServerEntry } from './LoginServerItem';

/** Groups of servers on the left, those of the chosen group on the right. */
@RefClass
export class LoginServersPanel extends BasePanel {
  override skinName = 'login/prefabs/view/login/loginServersPanel';

  private get areas(): ScrollerListComponent {
    return this.part('list_area', ScrollerListComponent);
  }

  private get servers(): ScrollerListComponent {
    return this.part('scr_serverList', ScrollerListComponent);
  }

  override addEvents(): void {
    this.onRowTap('list_area', this.onAreaTap);
    this.onRowTap('scr_serverList', this.onServerTap);
    this.onTap('btn_close', this.close);
    this.listen(AgentMgr.Ins, AgentEventType.GetServerListSuccess, this.showGroups);
  }

  override updateView(): void {
    this.showGroups();
    AgentMgr.Ins.getServerList();
  }

  private showGroups(): void {
    const groups = AgentMgr.Ins._allServerData;
    // Skips empty groups: with 0, 0 and 5 servers, the third is shown. If every group is empty,
    // both lists stay as they are.
    const first = groups.find(({ list }) => list.length > 0);
    if (first) this.showGroup(first);
  }

  private showGroup(chosen: ServerGroup): void {
    const { _allServerData: groups, selectServer } = AgentMgr.Ins;
    this.areas.dataProvider = groups.map((group): AreaEntry => ({ group, isSelect: group === chosen }));
    // The second group counts as mixed by its position, so the order of the groups matters.
    // `chosen` is compared by identity and must come from this same array.
    const isMixed = chosen.name === OWN_SERVERS || chosen === groups[1];
    this.servers.dataProvider = chosen.list.map(
      (info): ServerEntry => ({ info, showServer: isMixed, isSelect: info.s_id === selectServer?.s_id }),
    );
  }

  private onAreaTap({ group }: AreaEntry): void {
    this.showGroup(group);
  }

  private onServerTap({ info }: ServerEntry): void {
    this.switchServer(info);
  }

  private switchServer(server: ServerEntry['info']): void {
    AgentMgr.Ins.selectServer = server;
    this.close();
  }
}

import { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import { AgentEventType } from '#core/agent/AgentEventType';
import { AgentMgr } from '#core/agent/AgentMgr';
import { OWN_SERVERS, type ServerGroup, type ServerRecord } from '#core/agent/servers';
import { BasePanel } from '#core/view/BasePanel';
import { RefClass } from '#engine/base/ClassUtils';
import type { AreaEntry } from './LoginAreaItem';
import type { ServerEntry } from './LoginServerItem';

/** Called with the server that the player has tapped. */
type ServerHandler = (server: ServerRecord) => void;

/**
 * Lists the groups of servers and the servers of the chosen group. A tap on a server switches to it, or calls the
 * callback with which the view was opened.
 */
@RefClass
export class LoginServersPanel extends BasePanel<ServerHandler | undefined> {
  override readonly skinName = 'login/prefabs/view/login/loginServersPanel';
  private onServerChosen: ServerHandler = this.switchServer;
  /**
   * Name of the group whose servers are listed. Group objects can't be compared, as each server list creates new ones.
   */
  private groupName = '';

  private get groupList(): ScrollerListComponent {
    return this.component('list_area', ScrollerListComponent);
  }

  private get serverList(): ScrollerListComponent {
    return this.component('scr_serverList', ScrollerListComponent);
  }

  override addEvents(): void {
    this.onRowTap('list_area', this.onGroupTap);
    this.onRowTap('scr_serverList', this.onServerTap);
    this.onTap('btn_close', this.close);
    this.listen(AgentMgr.Ins, AgentEventType.GetServerListSuccess, this.showGroups);
  }

  override initRunData(onServerChosen?: ServerHandler): void {
    this.onServerChosen = onServerChosen ?? this.switchServer;
    this.groupName = '';
  }

  override updateView(): void {
    this.showGroups();
    AgentMgr.Ins.getServerList();
  }

  private showGroups(): void {
    const groups = AgentMgr.Ins._allServerData;
    const group = groups.find(({ name }) => name === this.groupName) ?? groups.find(({ list }) => list.length > 0);
    if (group) this.showGroup(group);
  }

  private showGroup(chosen: ServerGroup): void {
    const { _allServerData: groups, selectServer } = AgentMgr.Ins;
    this.groupName = chosen.name;
    this.groupList.dataProvider = groups.map((group): AreaEntry => ({ group, isSelect: group === chosen }));
    const hasSeveralLists = chosen.name === OWN_SERVERS || chosen === groups[1];
    this.serverList.dataProvider = chosen.list.map(
      (info): ServerEntry => ({ info, showServer: hasSeveralLists, isSelect: info.s_id === selectServer?.s_id }),
    );
  }

  private onGroupTap({ group }: AreaEntry): void {
    this.showGroup(group);
  }

  private onServerTap({ info }: ServerEntry): void {
    this.close();
    this.onServerChosen(info);
  }

  private switchServer(server: ServerRecord): void {
    AgentMgr.Ins.selectServer = server;
  }
}

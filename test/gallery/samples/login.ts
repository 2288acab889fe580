/*
 * Prepares the login screens. The server list and login views are functions that write to
 * `AgentMgr` and `AgentConfig`, while the other entries are plain opening data.
 */
import { AgentConfig } from '#core/agent/AgentConfig';
import { AgentMgr } from '#core/agent/AgentMgr';
import { groupServers, type ServerRecord } from '#core/agent/servers';
import { NoticeContentType } from '#module/app/login/NoticeBoardPanel';
import type { Samples } from '../views';

/**
 * Without `playerList`, the server counts as one on which the player has no role.
 */
const createServer = (area: number, s_healthStatus: number, playerList?: ServerRecord['playerList']): ServerRecord => ({
  s_id: area,
  s_name: `狗狗大陆${area}服`,
  area,
  list_name: '狗狗大陆',
  s_Allnum: 4,
  s_healthStatus,
  EntryUrl: '',
  playerList,
});

export default {
  // Lists one server for each server state.
  LoginServersPanel: () => {
    const role = { name: '汪汪元帅', power: 1234567 };
    const servers = [createServer(4, 3), createServer(3, 2, role), createServer(2, 1), createServer(1, 4, role)];
    // Keeps only the group with the servers' own `list_name`, and drops any other groups that
    // `groupServers` returns.
    AgentMgr.Ins._allServerData = groupServers(servers).filter(({ name }) => name === '狗狗大陆');
    // Index 1 is the server of area 3, which has a role.
    AgentMgr.Ins.selectServer = servers[1];
  },
  LoginView: () => {
    // `list_name` comes after the spread so that the long name replaces the default one.
    AgentMgr.Ins.selectServer = { ...createServer(128, 2), list_name: '狗狗大陆的骨头平原' };
    // Merges into the existing config, so keys that are not listed keep their values.
    Object.assign(AgentConfig.Ins.checkConfig, {
      CloseAutoLogin: 1,
      publishInfo0: '出版单位：狗狗大陆数字出版社有限公司',
      publishInfo1: '著作权人：汪汪元帅网络科技有限公司',
      publishInfo2: '批准文号：国新出审[2026]1234号',
      publishInfo3: 'ISBN 978-7-000-00000-0',
    });
  },
  LoadingView: { load: (done: () => void) => done() },
  MaintainedTipsDialogView: { tipStr: '服务器正在维护，预计今晚八点开放，请稍后再来。', comfirmCB: () => {} },
  // With an error code, the panel asks the player whether to reconnect. Without one, it searches for a server.
  NetRecontentView: { errorCode: 1 },
  NoticeBoardPanel: { type: NoticeContentType.Age16 },
} satisfies Samples;

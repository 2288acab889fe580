import type { ServerRecord } from '#core/agent/servers';
import { SERVERS } from '#sandbox/common/servers';

enum ServerStatus {
  Full = 1,
  Smooth = 2,
  New = 3,
  Maintenance = 4,
}

const SERVER_STATUSES = [
  ServerStatus.Full,
  ServerStatus.Smooth,
  ServerStatus.Maintenance,
  ServerStatus.Smooth,
  ServerStatus.New,
];

type Role = ServerRecord['playerList'];

export const listServers = (findRole: (area: number) => Role): ServerRecord[] =>
  SERVERS.map(({ list, area, name }, i) => ({
    s_id: 1000 + area,
    s_name: name,
    area,
    list_name: list,
    s_healthStatus: SERVER_STATUSES[i],
    s_Allnum: SERVERS.filter((server) => server.list === list).length,
    EntryUrl: '.',
    playerList: findRole(area),
  }));

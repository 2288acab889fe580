import type { ServerRecord } from '#core/agent/servers';
import { SERVERS } from '#sandbox/common/servers';

enum Health {
  Full = 1,
  Smooth = 2,
  New = 3,
  Maintenance = 4,
}

const HEALTH = [Health.Full, Health.Smooth, Health.Maintenance, Health.Smooth, Health.New];

type Role = ServerRecord['playerList'];

export const listServers = (findRole: (area: number) => Role): ServerRecord[] =>
  SERVERS.map(({ list, area, name }, i) => ({
    s_id: 1000 + area,
    s_name: name,
    area,
    list_name: list,
    s_healthStatus: HEALTH[i],
    s_Allnum: SERVERS.filter((server) => server.list === list).length,
    EntryUrl: '.',
    playerList: findRole(area),
  }));

import type { ServerRecord } from '#core/agent/servers';

enum Health {
  Full = 1,
  Smooth = 2,
  New = 3,
  Maintenance = 4,
}

const lists: Record<string, [name: string, health: Health][]> = {
  荆棘谷: [
    ['老橡树', Health.Full],
    ['磨坊溪', Health.Smooth],
    ['石桥镇', Health.Maintenance],
  ],
  月牙湾: [
    ['灯塔岛', Health.Smooth],
    ['新港口', Health.New],
  ],
};

type Role = ServerRecord['playerList'];

/** All of them are the one game server, which keeps their players apart by the area. */
export function listServers(entryUrl: string, findRole: (area: number) => Role): ServerRecord[] {
  const servers: ServerRecord[] = [];
  for (const [list_name, members] of Object.entries(lists)) {
    for (const [s_name, s_healthStatus] of members) {
      const area = servers.length + 1;
      const server = { s_id: 1000 + area, s_name, area, list_name, s_Allnum: members.length, s_healthStatus };
      servers.push({ ...server, EntryUrl: entryUrl, playerList: findRole(area) });
    }
  }
  return servers;
}

import type { ServerRecord } from '#core/agent/servers';

enum Health {
  Full = 1,
  Smooth = 2,
  New = 3,
  Maintenance = 4,
}

const lists: Record<string, Health[]> = {
  荆棘谷: [Health.Full, Health.Smooth, Health.Maintenance],
  月牙湾: [Health.Smooth, Health.New],
};

type Role = ServerRecord['playerList'];

/** All of them are the one game server, which keeps their players apart by the area. */
export function listServers(entryUrl: string, findRole: (area: number) => Role): ServerRecord[] {
  const servers: ServerRecord[] = [];
  for (const [list_name, members] of Object.entries(lists)) {
    for (const s_healthStatus of members) {
      const area = servers.length + 1;
      const s_name = `${list_name}${area}服`;
      const server = { s_id: 1000 + area, s_name, area, list_name, s_Allnum: members.length, s_healthStatus };
      servers.push({ ...server, EntryUrl: entryUrl, playerList: findRole(area) });
    }
  }
  return servers;
}

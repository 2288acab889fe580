/** A game server, as the publisher lists it. */
export interface ServerRecord {
  s_id: string | number;
  s_name: string;
  /** The number that players know the server by. */
  area: string | number;
  /** Name of the list that contains the server. */
  list_name: string;
  s_Allnum: string | number;
  /** Status: 1 and 6 full, 2 smooth, 3 new, 4 under maintenance. */
  s_healthStatus: number;
  /** Base address of the login server and the game server. */
  EntryUrl: string;
  /** The player's role on this server, if there is one. */
  playerList?: { power?: number; head?: string; name: string };
}

export interface ServerGroup {
  name: string;
  index: number;
  list: ServerRecord[];
  allNum: number;
}

export const OWN_SERVERS = '我的区服';
export const NEW_SERVERS = '推荐区服';

export const isUnderMaintenance = ({ s_healthStatus }: ServerRecord): boolean => s_healthStatus === 4;

/** Returns undefined if the answer isn't a list. */
export function readServers(answer: unknown): ServerRecord[] | undefined {
  if (!Array.isArray(answer)) return undefined;
  const records: ServerRecord[] = answer.filter((record) => typeof record === 'object' && record !== null);
  return records.map((record) => ({ ...record, s_healthStatus: Number(record.s_healthStatus) }));
}

/**
 * Groups the servers. The servers on which the player has a role come first, then the new ones. The other groups
 * follow, latest first.
 */
export function groupServers(servers: readonly ServerRecord[]): ServerGroup[] {
  const groups = new Map<string, ServerGroup>();
  const addGroup = (name: string, index: number, allNum = 0) => groups.set(name, { name, index, list: [], allNum });
  addGroup(OWN_SERVERS, 0);
  addGroup(NEW_SERVERS, 0);
  let index = 1;
  for (const server of servers) {
    const { list_name, s_Allnum, s_healthStatus, playerList } = server;
    if (!groups.has(list_name)) addGroup(list_name, index++, Number(s_Allnum) || 0);
    groups.get(list_name)!.list.push(server);
    if (playerList) groups.get(OWN_SERVERS)!.list.push(server);
    if (s_healthStatus === 3) groups.get(NEW_SERVERS)!.list.push(server);
  }
  groups.get(NEW_SERVERS)!.index = index;
  const [own, ...others] = groups.values();
  return [own, ...others.sort((a, b) => b.index - a.index)];
}

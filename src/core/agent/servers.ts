/** A game server as the publisher lists it. */
export interface ServerRecord {
  s_id: string | number;
  s_name: string;
  /** The number that players know the server by. */
  area: string | number;
  /** The name of the list in which the server stands. */
  list_name: string;
  s_Allnum: string | number;
  /** 1 and 6 full, 2 smooth, 3 new, 4 under maintenance. */
  s_healthStatus: number;
  /** Where its login server and its game server are reached. */
  EntryUrl: string;
  /** The player's role there, if there is one. */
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

/** Nothing for an answer that is no list. */
export function readServers(answer: unknown): ServerRecord[] | undefined {
  if (!Array.isArray(answer)) return undefined;
  const records: ServerRecord[] = answer.filter((record) => typeof record === 'object' && record !== null);
  return records.map((record) => ({ ...record, s_healthStatus: Number(record.s_healthStatus) }));
}

/** The player's own servers, then the new ones, then the lists, the latest first. */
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

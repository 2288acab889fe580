import { ON_SHOW_DATA_TYPE } from '#define/Client';

const KIND_PARAM = 'from';
const FRIEND_PARAM = 'friendId';

/** Query of an invitation link: the purpose of the link and the player who sent it. */
export const createShareQuery = (kind: ON_SHOW_DATA_TYPE, friendId: number): string =>
  new URLSearchParams({ [KIND_PARAM]: String(kind), [FRIEND_PARAM]: String(friendId) }).toString();

/**
 * Reads the query of an invitation link from the page's URL and removes it there, so that a reload doesn't apply it
 * again.
 */
export function takeShareQuery(): { kind: ON_SHOW_DATA_TYPE; friendId: string } | undefined {
  if (!globalThis.history) return undefined;
  const address = new URL(location.href);
  const [kind, friendId] = [KIND_PARAM, FRIEND_PARAM].map((name) => address.searchParams.get(name));
  if (!friendId || !kind || !(kind in ON_SHOW_DATA_TYPE)) return undefined;
  for (const name of [KIND_PARAM, FRIEND_PARAM]) address.searchParams.delete(name);
  history.replaceState(history.state, '', address);
  return { kind: Number(kind), friendId };
}

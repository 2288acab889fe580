import { ON_SHOW_DATA_TYPE } from '#define/Client';

const KIND = 'from';
const FRIEND = 'friendId';

/** Query of an invitation link: the purpose of the link and the player who sent it. */
export const shareQuery = (kind: ON_SHOW_DATA_TYPE, friendId: number): string =>
  new URLSearchParams({ [KIND]: String(kind), [FRIEND]: String(friendId) }).toString();

/**
 * Reads the query of an invitation link from the page's URL and removes it there, so that a reload doesn't apply it
 * again.
 */
export function takeShareQuery(): { kind: ON_SHOW_DATA_TYPE; friendId: string } | undefined {
  if (!globalThis.history) return undefined;
  const address = new URL(location.href);
  const [kind, friendId] = [KIND, FRIEND].map((name) => address.searchParams.get(name));
  if (!friendId || !kind || !(kind in ON_SHOW_DATA_TYPE)) return undefined;
  for (const name of [KIND, FRIEND]) address.searchParams.delete(name);
  history.replaceState(history.state, '', address);
  return { kind: Number(kind), friendId };
}

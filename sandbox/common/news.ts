import type { Player } from '#sandbox/core/Player';
import type { Session } from '#sandbox/core/Session';

/** For a feature that tells each client only what it doesn't know yet. */
export function clientNews() {
  /** What each client knows, by a name for each thing. */
  const told = new WeakMap<Session, Map<string | number, string>>();
  return {
    /** The client is about to get everything. */
    beginAnew({ client }: Player): void {
      if (client) told.set(client, new Map());
    },

    /** Whether the client doesn't know it yet; from now on it does. One that hasn't got everything needs no news. */
    isNews({ client }: Player, name: string | number, text: string): boolean {
      const known = client && told.get(client);
      if (!known || known.get(name) === text) return false;
      known.set(name, text);
      return true;
    },
  };
}

import type { Player } from '#sandbox/core/Player';
import type { Session } from '#sandbox/core/Session';

/** Remembers what each client was sent, so that a feature can push only changes. */
export function sentState() {
  /** Last text sent to each client, by name. */
  const told = new WeakMap<Session, Map<string | number, string>>();
  return {
    /** Call this before the client is sent the full state. */
    beginAnew({ client }: Player): void {
      if (client) told.set(client, new Map());
    },

    /**
     * Whether the client doesn't have this text yet. Marks it as sent. Returns false if the client hasn't received the
     * full state.
     */
    isNews({ client }: Player, name: string | number, text: string): boolean {
      const known = client && told.get(client);
      if (!known || known.get(name) === text) return false;
      known.set(name, text);
      return true;
    },
  };
}

import type { Player } from '#sandbox/core/Player';
import type { Session } from '#sandbox/core/Session';

/** Remembers what each client was sent, so that a feature can push only changes. */
export function sentState() {
  /** Last text sent to each client, by name. */
  const sentTexts = new WeakMap<Session, Map<string | number, string>>();
  return {
    /** Call this before the client is sent the full state. */
    reset({ client }: Player): void {
      if (client) sentTexts.set(client, new Map());
    },

    /**
     * Whether the client doesn't have this text yet. Marks it as sent. Returns false if the client hasn't received the
     * full state.
     */
    recordIfChanged({ client }: Player, name: string | number, text: string): boolean {
      const clientTexts = client && sentTexts.get(client);
      if (!clientTexts || clientTexts.get(name) === text) return false;
      clientTexts.set(name, text);
      return true;
    },
  };
}

import type { Player } from '#sandbox/core/Player';
import type { Session } from '#sandbox/core/Session';

/** Creates a record of the texts that were sent to each client, so that a feature can push only changes. */
export function createSentState() {
  /** Last text that was sent to each client under each name. */
  const sentTexts = new WeakMap<Session, Map<string | number, string>>();
  return {
    /** Forgets which texts the client has. Has to be called before the full state is sent to the client. */
    reset({ client }: Player): void {
      if (client) sentTexts.set(client, new Map());
    },

    /**
     * Returns whether a text has to be sent to the client, and records it as sent. Returns false if the client already
     * has the text, or hasn't received the full state yet.
     */
    recordIfChanged({ client }: Player, name: string | number, text: string): boolean {
      const clientTexts = client && sentTexts.get(client);
      if (!clientTexts || clientTexts.get(name) === text) return false;
      clientTexts.set(name, text);
      return true;
    },
  };
}

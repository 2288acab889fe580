export interface LineEvents {
  onOpen(): void;
  onMessage(frame: Uint8Array): void;
  /** The line is of no use any more; no `onClose` need follow. */
  onError(type: string): void;
  onClose(code?: number, reason?: string): void;
}

/** A connection that carries frames. Its events come between two steps of the caller, never inside `open` or `send`. */
export interface Line {
  /** Who hears of the line; nothing once it has been given up. */
  events: LineEvents | null;
  send(frame: Uint8Array<ArrayBuffer>): void;
  close(): void;
}

/** Begins to connect; the line tells when it is open. */
export type OpenLine = (address: string) => Line;

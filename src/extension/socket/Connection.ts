/** The platform leaves the close codes from here on to the game. */
const firstOwnCode = 4000;

/** A server that ends a line for a reason closes it with the error's code in the close code. */
export const closeCodeOf = (errorCode = 0): number => (errorCode ? firstOwnCode + errorCode : 1000);

/** 0 when the server gave no reason. */
export const errorCodeOf = (closeCode = 0): number => Math.max(0, closeCode - firstOwnCode);

export interface LineEvents {
  onOpen(): void;
  onMessage(frame: Uint8Array): void;
  /** The line is of no use any more; no `onClose` need follow. */
  onError(type: string): void;
  onClose(code?: number, reason?: string): void;
}

/** A connection that carries frames. Its events come between two steps of the caller, never inside `open` or `send`. */
export interface Connection {
  /** Who hears of the line; nothing once it has been given up. */
  events: LineEvents | null;
  send(frame: Uint8Array<ArrayBuffer>): void;
  close(): void;
}

/** Begins to connect; the line tells when it is open. */
export type OpenConnection = (address: string) => Connection;

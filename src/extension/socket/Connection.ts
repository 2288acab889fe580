/** First close code that the WebSocket standard leaves to applications. */
const firstCustomCode = 4000;

/** Returns the close code for a connection that the server ends because of an error. */
export const closeCodeOf = (errorCode = 0): number => (errorCode ? firstCustomCode + errorCode : 1000);

/** Returns the error code that a close code contains; 0 if the server gave no reason. */
export const errorCodeOf = (closeCode = 0): number => Math.max(0, closeCode - firstCustomCode);

export interface ConnectionEvents {
  onOpen(): void;
  onMessage(frame: Uint8Array): void;
  /** The connection can't be used any more. `onClose` may or may not follow. */
  onError(type: string): void;
  onClose(code?: number, reason?: string): void;
}

/** A connection that transfers frames. Its events are raised asynchronously, never during `open` or `send`. */
export interface Connection {
  /** Object that handles the events of the connection; null when the connection is no longer used. */
  events: ConnectionEvents | null;
  send(frame: Uint8Array<ArrayBuffer>): void;
  close(): void;
}

/** Starts to connect. `onOpen` is called when the connection is open. */
export type OpenConnection = (address: string) => Connection;

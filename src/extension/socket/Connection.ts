/** Lowest WebSocket close code that applications can define themselves. */
const FIRST_CUSTOM_CODE = 4000;

/** Returns the close code for a connection that the server ends because of an error. */
export const closeCodeOf = (errorCode = 0): number => (errorCode ? FIRST_CUSTOM_CODE + errorCode : 1000);

/** Returns the error code that a close code contains; 0 if the server gave no reason. */
export const errorCodeOf = (closeCode = 0): number => Math.max(0, closeCode - FIRST_CUSTOM_CODE);

export interface ConnectionEvents {
  onOpen(): void;
  onMessage(frame: Uint8Array): void;
  /** Called when the connection has failed. `onClose` isn't always called afterwards. */
  onError(type: string): void;
  onClose(code?: number, reason?: string): void;
}

/**
 * A connection that sends and receives binary messages. Its events are raised asynchronously, never while the
 * connection is being created or during `send`.
 */
export interface Connection {
  /** Object that handles the events of the connection; null when the connection is no longer used. */
  events: ConnectionEvents | null;
  send(frame: Uint8Array<ArrayBuffer>): void;
  close(): void;
}

/** Starts to connect. `onOpen` is called when the connection is open. */
export type OpenConnection = (address: string) => Connection;

/*
 * Wraps a `WebSocket` for `SocketMgr`, forwarding its callbacks to whatever `events` holds at that
 * moment.
 */
import type { Connection, ConnectionEvents } from './Connection';

export class WebSocketConnection implements Connection {
  /**
   * Assigned right after `open` returns, which misses nothing because socket events fire
   * asynchronously. Null silences later events.
   */
  events: ConnectionEvents | null = null;
  private readonly socket: WebSocket;

  static open(address: string): WebSocketConnection {
    return new WebSocketConnection(address);
  }

  private constructor(address: string) {
    this.socket = new WebSocket(address);
    // By default binary data arrives as a `Blob`, which the check in `onmessage` would drop.
    this.socket.binaryType = 'arraybuffer';
    this.socket.onopen = () => this.events?.onOpen();
    this.socket.onerror = ({ type }) => this.events?.onError(type);
    this.socket.onclose = ({ code, reason }) => this.events?.onClose(code, reason);
    this.socket.onmessage = ({ data }) => {
      // Text messages are ignored; the protocol is binary.
      if (data instanceof ArrayBuffer) this.events?.onMessage(new Uint8Array(data));
    };
  }

  send(frame: Uint8Array<ArrayBuffer>): void {
    this.socket.send(frame);
  }

  close(): void {
    this.socket.close();
  }
}

import { type Connection, type ConnectionEvents, closeCodeOf } from '#extension/socket/Connection';
import type { Session } from '#sandbox/core/Session';
import type { GameServer } from './GameServer';

/**
 * Connects clients to a server in the same process. Nothing is transferred until `deliver` is called, so a test
 * controls when messages arrive.
 * Use `open` as the function with which `SocketMgr` opens its connections.
 */
export class LocalNetwork {
  /** While true, no messages are delivered. */
  isStalled = false;
  readonly lines = new Set<LocalConnection>();
  private waiting: (() => void)[] = [];

  constructor(readonly server: GameServer) {}

  open(_address: string): Connection {
    const connection = new LocalConnection(this);
    this.later(() => connection.connect());
    return connection;
  }

  /** Delivers all waiting messages and those that result from them. Runs the server's due jobs first. */
  deliver(): void {
    this.server.tick();
    while (!this.isStalled && this.waiting.length > 0) {
      const deliveries = this.waiting;
      this.waiting = [];
      for (const delivery of deliveries) delivery();
    }
  }

  /** Breaks all connections, like a network failure. */
  cut(): void {
    this.waiting = [];
    for (const connection of this.lines) connection.end(1006, 'cut');
  }

  later(delivery: () => void): void {
    this.waiting.push(delivery);
  }
}

class LocalConnection implements Connection {
  events: ConnectionEvents | null = null;
  private session: Session | null = null;

  constructor(private readonly network: LocalNetwork) {}

  connect(): void {
    const { network } = this;
    this.session = network.server.connect({
      send: (frame) => network.later(() => this.events?.onMessage(frame)),
      close: (reason) => network.later(() => this.end(closeCodeOf(reason), '')),
    });
    network.lines.add(this);
    this.events?.onOpen();
  }

  send(frame: Uint8Array<ArrayBuffer>): void {
    this.network.later(() => this.session?.receive(frame));
  }

  close(): void {
    this.network.later(() => this.end(1000, ''));
  }

  end(code: number, reason: string): void {
    if (!this.session) return;
    this.session.end();
    this.network.lines.delete(this);
    this.session = null;
    this.events?.onClose(code, reason);
    this.events = null;
  }
}

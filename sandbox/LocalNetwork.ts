import { type Connection, type ConnectionEvents, closeCodeOf } from '#extension/socket/Connection';
import type { Session } from '#sandbox/core/Session';
import type { GameServer } from './GameServer';

/**
 * Simulated network between clients and a server in the same process. Messages wait until a test calls `deliver`.
 * `SocketMgr` opens its connections with `open`.
 */
export class LocalNetwork {
  /** While true, no messages are delivered. */
  isStalled = false;
  readonly connections = new Set<LocalConnection>();
  private pendingDeliveries: (() => void)[] = [];

  constructor(readonly server: GameServer) {}

  open(_address: string): Connection {
    const connection = new LocalConnection(this);
    this.enqueue(() => connection.connect());
    return connection;
  }

  /** Delivers all waiting messages and those that result from them. Runs the server's due jobs first. */
  deliver(): void {
    this.server.tick();
    while (!this.isStalled && this.pendingDeliveries.length > 0) {
      const deliveries = this.pendingDeliveries;
      this.pendingDeliveries = [];
      for (const delivery of deliveries) delivery();
    }
  }

  /** Breaks all connections, like a network failure. */
  breakConnections(): void {
    this.pendingDeliveries = [];
    for (const connection of this.connections) connection.end(1006, 'cut');
  }

  enqueue(delivery: () => void): void {
    this.pendingDeliveries.push(delivery);
  }
}

class LocalConnection implements Connection {
  events: ConnectionEvents | null = null;
  private session: Session | null = null;

  constructor(private readonly network: LocalNetwork) {}

  connect(): void {
    const { network } = this;
    this.session = network.server.connect({
      send: (frame) => network.enqueue(() => this.events?.onMessage(frame)),
      close: (reason) => network.enqueue(() => this.end(closeCodeOf(reason), '')),
    });
    network.connections.add(this);
    this.events?.onOpen();
  }

  send(frame: Uint8Array<ArrayBuffer>): void {
    this.network.enqueue(() => this.session?.receive(frame));
  }

  close(): void {
    this.network.enqueue(() => this.end(1000, ''));
  }

  end(code: number, reason: string): void {
    if (!this.session) return;
    this.session.onClosed();
    this.network.connections.delete(this);
    this.session = null;
    this.events?.onClose(code, reason);
    this.events = null;
  }
}

import { type SignedFrame, sign } from '#extension/socket/Frame';
import { MakeTestOper_Test_C2S } from '#proxy/TestProto';
import { ErrorCode, Refusal } from './ErrorCode';
import { type Peer, Session } from './Session';
import type { Store } from './Store';
import { readTables } from './tables';
import { World } from './World';

export interface ServerOptions {
  store: Store;
  /** Milliseconds since the epoch. */
  clock?: () => number;
  /** The key that clients sign their requests with; '' when they don't. */
  signKey?: string;
  /** The password that each client of the build has; none is asked for without it. */
  clientPasswd?: string;
  /** Whether the publisher's account service gave the account this token; all are taken without it. */
  isToken?: (username: string, token: string) => boolean;
  allowTests?: boolean;
  log?: (line: string) => void;
}

/** Lets clients in, and passes their requests on to whatever features there are. */
export class Server {
  readonly world: World;
  readonly log: (line: string) => void;
  private readonly gaps = new Set<string>();

  constructor(private readonly options: ServerOptions) {
    readTables();
    this.log = options.log ?? console.log;
    this.world = new World(options.store, options.clock ?? Date.now, this.log);
  }

  connect(peer: Peer): Session {
    return new Session(this, peer);
  }

  /** To be called about once a second. A full disk doesn't end the server. */
  tick(): void {
    this.world.attempt('What is due', () => this.world.moments.tick());
    this.goOn();
  }

  /** To be called several times a second, for what is done bit by bit. */
  goOn(): void {
    this.world.attempt('What goes on', () => {
      this.world.turns.goOn();
      this.world.store.tidy();
    });
  }

  isAccount(username: string, token = '', clientPasswd = ''): boolean {
    const { options } = this;
    const isClient = options.clientPasswd === undefined || clientPasswd === options.clientPasswd;
    return isClient && (options.isToken?.(username, token) ?? true);
  }

  /** Lists each request that nobody handles once. */
  noteGap(name: string): void {
    if (this.gaps.has(name)) return;
    this.gaps.add(name);
    this.log(`Nobody handles ${name}: the answer is empty.`);
  }

  checkFrame(frame: SignedFrame): void {
    const { signKey, allowTests } = this.options;
    if (signKey && frame.signature !== sign(frame, signKey)) throw new Refusal(ErrorCode.DamagedRequest);
    if (frame.module === MakeTestOper_Test_C2S.module.id && !allowTests) throw new Refusal(ErrorCode.TestsOff);
  }
}

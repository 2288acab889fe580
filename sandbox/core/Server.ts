import { type SignedFrame, signatureOf } from '#extension/socket/Frame';
import { MakeTestOper_Test_C2S } from '#proxy/TestProto';
import { ErrorCode, RequestError } from './RequestError';
import { type Peer, Session } from './Session';
import type { Store } from './Store';
import { readTables } from './tables';
import { World } from './World';

export interface ServerOptions {
  store: Store;
  /** Returns the time in milliseconds since the epoch. */
  clock?: () => number;
  /** Key with which clients sign their requests, or '' if they don't sign them. */
  signKey?: string;
  /** Password that is built into the client. If it is missing, the server doesn't check passwords. */
  clientPasswd?: string;
  /** Checks a token with the publisher's account service. If this function is missing, all tokens are accepted. */
  isToken?: (username: string, token: string) => boolean;
  allowTests?: boolean;
  log?: (line: string) => void;
}

/** Accepts connections and passes requests to the features. */
export class Server {
  readonly world: World;
  readonly log: (line: string) => void;
  private readonly missingHandlers = new Set<string>();

  constructor(private readonly options: ServerOptions) {
    readTables();
    this.log = options.log ?? console.log;
    this.world = new World(options.store, options.clock ?? Date.now, this.log);
  }

  connect(peer: Peer): Session {
    return new Session(this, peer);
  }

  /** Runs due jobs. Call it about once a second. Errors, such as a full disk, are logged and don't stop the server. */
  tick(): void {
    this.world.runAndLogErrors('Running due jobs', () => this.world.jobs.tick());
    this.continueWork();
  }

  /** Continues work that is done in small steps. Call it several times a second. */
  continueWork(): void {
    this.world.runAndLogErrors('Background work', () => {
      this.world.playerQueue.runPending();
      this.world.store.tidy();
    });
  }

  isValidLogin(username: string, token = '', clientPasswd = ''): boolean {
    const { options } = this;
    const isClient = options.clientPasswd === undefined || clientPasswd === options.clientPasswd;
    return isClient && (options.isToken?.(username, token) ?? true);
  }

  /** Logs a request without a handler, once per name. */
  logMissingHandler(name: string): void {
    if (this.missingHandlers.has(name)) return;
    this.missingHandlers.add(name);
    this.log(`No handler for ${name}. The answer is empty.`);
  }

  checkFrame(frame: SignedFrame): void {
    const { signKey, allowTests } = this.options;
    if (signKey && frame.signature !== signatureOf(frame, signKey)) throw new RequestError(ErrorCode.DamagedRequest);
    if (frame.module === MakeTestOper_Test_C2S.module.id && !allowTests) throw new RequestError(ErrorCode.TestsOff);
  }
}

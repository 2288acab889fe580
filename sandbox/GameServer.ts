import { int32 } from '#extension/socket/Field';
import { type SignedFrame, sign } from '#extension/socket/Frame';
import { type MessageClass, type MessageOut, protoModule } from '#extension/socket/ProtoModule';
import { OnNewDayP_PlayerInfo_S2C } from '#proxy/PlayerInfoProto';
import { MakeTestOper_Test_C2S } from '#proxy/TestProto';
import { Accounts } from './Accounts';
import { dayOf } from './day';
import { ErrorCode, Refusal } from './ErrorCode';
import type { Request } from './Feature';
import { features } from './features/all';
import { Player } from './Player';
import { type Peer, Session } from './Session';
import type { Store } from './Store';
import { readTables } from './tables';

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

/** Stand for a request of a module that the server doesn't know, and its answer. */
const unknown = protoModule('Unknown', 0);
class Unknown extends unknown.message({}) {}
class UnknownR extends unknown.message({ err: int32(1) }) {}

/** The login server and the game server in one: it knows the players and answers their clients. */
export class GameServer {
  readonly accounts: Accounts;
  readonly log: (line: string) => void;
  private readonly clock: () => number;
  private readonly requests = new Map<string, Request>();
  private readonly gaps = new Set<string>();
  private readonly players = new Map<number, Player>();
  private readonly online = new Map<number, Session>();
  private day: number;

  constructor(
    private readonly options: ServerOptions,
    answered = features,
  ) {
    readTables();
    this.clock = options.clock ?? Date.now;
    this.log = options.log ?? console.log;
    this.accounts = new Accounts(options.store, this.now);
    this.day = dayOf(this.now);
    for (const request of answered.flat()) {
      const { module, command } = request.messageClass;
      this.requests.set(`${module.id}/${command}`, request);
    }
  }

  get nowMs(): number {
    return this.clock();
  }

  get now(): number {
    return Math.floor(this.clock() / 1000);
  }

  connect(peer: Peer): Session {
    return new Session(this, peer);
  }

  /** To be called about once a second. */
  tick(): void {
    const day = dayOf(this.now);
    if (day === this.day) return;
    this.day = day;
    for (const session of this.online.values()) session.push(OnNewDayP_PlayerInfo_S2C, {});
  }

  isAccount(username: string, token = '', clientPasswd = ''): boolean {
    const { options } = this;
    const isClient = options.clientPasswd === undefined || clientPasswd === options.clientPasswd;
    return isClient && (options.isToken?.(username, token) ?? true);
  }

  /** A player is one object, whichever connections ask for it, so that none saves what another has changed. */
  openPlayer(id: number): Player {
    let player = this.players.get(id);
    if (!player) {
      player = new Player(id, this.options.store, this.clock);
      this.players.set(id, player);
    }
    return player;
  }

  /** A player has one connection: an earlier one ends. */
  signIn(session: Session, playerId: number): Player {
    this.online.get(playerId)?.close(ErrorCode.SignedInElsewhere);
    this.online.set(playerId, session);
    return this.openPlayer(playerId);
  }

  /** Tells a player something, who has to be online to hear it. */
  push<C extends MessageClass>(playerId: number, messageClass: C, message: MessageOut<C>): void {
    this.online.get(playerId)?.push(messageClass, message);
  }

  signOut(session: Session): void {
    for (const [id, other] of this.online) if (other === session) this.online.delete(id);
  }

  /** Answers follow their requests, as a rule: that has to do for a request of an unknown module. */
  findRequest(module: number, command: number): Request {
    const name = `${module}/${command}`;
    const unknown = { name, messageClass: Unknown, answerClass: UnknownR, answerCommand: command + 1 };
    return this.requests.get(name) ?? unknown;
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

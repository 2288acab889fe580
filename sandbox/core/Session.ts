import { BufferUtils } from '#extension/socket/BufferUtils';
import { readSignedFrame, type SignedFrame, writeFrame } from '#extension/socket/Frame';
import type { MessageClass, MessageOut } from '#extension/socket/ProtoModule';
import { BinaryReader } from '#extension/stream/BinaryReader';
import { packQuickLZ } from '#extension/stream/packQuickLZ';
import type { Player } from './Player';
import { handleSignOut } from './playerEvents';
import { ErrorCode, RequestError } from './RequestError';
import { findRequest, type Request } from './requestHandlers';
import type { Server } from './Server';
import type { World } from './World';

/** Client end of a connection. The server sends its frames through it. */
export interface Peer {
  send(frame: Uint8Array<ArrayBuffer>): void;
  close(reason?: ErrorCode): void;
}

/** Payload length in bytes from which compression is worth its cost. */
const MIN_COMPRESSED_LENGTH = 1024;

/** A message that is sent without a request. */
class Push {
  /** Encoded message. It is created immediately, because the message may refer to state that changes later. */
  private readonly payload: Uint8Array<ArrayBuffer>;
  private builtFrame: Uint8Array<ArrayBuffer> | undefined;

  constructor(
    readonly messageClass: MessageClass,
    readonly message: object,
  ) {
    this.payload = BufferUtils.encode(messageClass, message);
  }

  /** Frame that contains the encoded message. It is created only when needed, and shared by all receivers. */
  get frame(): Uint8Array<ArrayBuffer> {
    const { module, command } = this.messageClass;
    this.builtFrame ??= createFrame(0, module.id, command, this.payload);
    return this.builtFrame;
  }
}

/** Connection to one client. Handles the client's requests, and sends answers and pushes. */
export class Session {
  private readonly reader = new BinaryReader();
  private signedInPlayer: Player | undefined;
  /** Pushes to the client whose request is running. They are held back until the answer to this request is ready. */
  private heldPushes: Push[] | undefined;

  constructor(
    readonly server: Server,
    private readonly peer: Peer,
  ) {}

  get world(): World {
    return this.server.world;
  }

  /** The player who has signed in on this connection. Throws a request error if there is none yet. */
  get player(): Player {
    if (!this.signedInPlayer) throw new RequestError(ErrorCode.NotLoggedIn);
    return this.signedInPlayer;
  }

  /**
   * Connects this session with a player. An earlier connection of the player is closed, and an earlier player of this
   * session is signed out.
   */
  signIn(player: Player): void {
    if (this.signedInPlayer !== player) this.signOut();
    if (player.client !== this) player.client?.peer.close(ErrorCode.SignedInElsewhere);
    player.client = this;
    this.signedInPlayer = player;
  }

  /** Called when the connection has been closed. */
  onClosed(): void {
    this.world.runAndLogErrors('Leaving', () => this.world.transact(() => this.signOut()));
  }

  /**
   * Handles a frame from the client. If it can't be read or answered, this connection is closed; others aren't
   * affected.
   */
  receive(bytes: Uint8Array): void {
    try {
      this.handleRequest(readSignedFrame(this.reader, bytes));
    } catch (error) {
      this.server.log(`Connection closed because of an invalid frame: ${error}`);
      this.peer.close();
    }
  }

  sendPush(push: Push): void {
    if (this.heldPushes) this.heldPushes.push(push);
    else this.peer.send(push.frame);
  }

  push<C extends MessageClass>(messageClass: C, message: MessageOut<C>): void {
    pushNow([this], messageClass, message);
  }

  private signOut(): void {
    const player = this.signedInPlayer;
    if (player?.client !== this) return;
    player.client = undefined;
    handleSignOut(player);
  }

  /**
   * Answers a request. Pushes to the sender are included in the answer if the answer's class declares all of their
   * fields. Other pushes are sent before the answer.
   */
  private handleRequest(frame: SignedFrame): void {
    const { sequence, module, command } = frame;
    const request = findRequest(module, command);
    const { answerCommand, answerClass } = request;
    const payload = this.createAnswer(frame, request);
    const pushes = this.heldPushes ?? [];
    this.heldPushes = undefined;
    const containedPushes = pushes.filter((push) => answerClass && isContainedIn(push, answerClass));
    for (const push of pushes) if (!containedPushes.includes(push)) this.peer.send(push.frame);
    if (answerCommand === undefined) return;
    const encodedPushes = containedPushes.map(({ message }) => BufferUtils.encode(answerClass!, message));
    this.peer.send(createFrame(sequence, module, answerCommand, joinParts([...encodedPushes, payload])));
  }

  private createAnswer(frame: SignedFrame, request: Request): Uint8Array<ArrayBuffer> {
    const encode = (answer: object) => BufferUtils.encode(request.answerClass ?? request.messageClass, answer);
    try {
      this.server.checkFrame(frame);
      if (!request.handle) this.server.logMissingHandler(request.name);
      const message = BufferUtils.decode(request.messageClass, frame.payload);
      return this.world.transact(() => {
        if (this.signedInPlayer) this.world.playerQueue.runFor(this.signedInPlayer);
        // Only pushes of the request itself are held back. Pushes of earlier jobs have already been sent.
        this.heldPushes = [];
        return encode(request.handle?.(this, message) ?? {});
      });
    } catch (error) {
      for (const { frame } of this.heldPushes?.splice(0) ?? []) this.peer.send(frame);
      if (error instanceof RequestError) return encode({ err: error.code });
      this.server.log(`${request.name} failed: ${error instanceof Error ? error.stack : error}`);
      return encode({ err: ErrorCode.ServerError });
    }
  }
}

/** Sends a message to several players immediately. It is encoded only once. */
export function pushNow<C extends MessageClass>(
  sessions: readonly Session[],
  messageClass: C,
  message: MessageOut<C>,
): void {
  const push = new Push(messageClass, message);
  for (const session of sessions) session.sendPush(push);
}

/** Whether a push can be included in an answer. The answer's class has to declare all fields of the push as `extra`. */
function isContainedIn({ messageClass }: Push, answerClass: MessageClass): boolean {
  const fields = Object.entries(messageClass.fields);
  const isDeclared = fields.every(([name, { record }]) => {
    const field = answerClass.fields[name];
    return field?.extra && field.record?.() === record?.();
  });
  return answerClass.module === messageClass.module && fields.length > 0 && isDeclared;
}

/**
 * Joins the encoded parts of one message. The reader joins the lists of all parts, and uses the last value of every
 * other field.
 */
function joinParts(parts: readonly Uint8Array[]): Uint8Array<ArrayBuffer> {
  const joined = new Uint8Array(parts.reduce((length, part) => length + part.length, 0));
  let offset = 0;
  for (const part of parts) {
    joined.set(part, offset);
    offset += part.length;
  }
  return joined;
}

function createFrame(sequence: number, module: number, command: number, payload: Uint8Array<ArrayBuffer>) {
  const compressed = payload.length >= MIN_COMPRESSED_LENGTH;
  return writeFrame({ sequence, module, command, compressed, payload: compressed ? packQuickLZ(payload) : payload });
}

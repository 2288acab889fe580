import { BufferUtils } from '#extension/socket/BufferUtils';
import { readSignedFrame, type SignedFrame, writeFrame } from '#extension/socket/Frame';
import type { MessageClass, MessageOut } from '#extension/socket/ProtoModule';
import { BinaryReader } from '#extension/stream/BinaryReader';
import { packQuickLZ } from '#extension/stream/packQuickLZ';
import { ErrorCode, Refusal } from './ErrorCode';
import { findRequest, type Request } from './Feature';
import type { Player } from './Player';
import type { Server } from './Server';
import { leave } from './visits';
import type { World } from './World';

/** The client's end of a connection, as the server sees it. */
export interface Peer {
  send(frame: Uint8Array<ArrayBuffer>): void;
  close(reason?: ErrorCode): void;
}

/** Below this, packing saves less than it costs. */
const PACKED_FROM = 1024;

/** One connection: takes requests, sends answers and pushes. */
export class Session {
  private readonly reader = new BinaryReader();
  private signedIn: Player | undefined;

  constructor(
    readonly server: Server,
    private readonly peer: Peer,
  ) {}

  get world(): World {
    return this.server.world;
  }

  /** A request that needs the player is refused before one has signed in. */
  get player(): Player {
    if (!this.signedIn) throw new Refusal(ErrorCode.NotLoggedIn);
    return this.signedIn;
  }

  /** A player has one connection, and a connection one player: earlier ones end. */
  signIn(player: Player): void {
    if (this.signedIn !== player) this.signOut();
    if (player.client !== this) player.client?.peer.close(ErrorCode.SignedInElsewhere);
    player.client = this;
    this.signedIn = player;
  }

  /** The connection is gone. */
  end(): void {
    this.world.attempt('Leaving', () => this.world.transact(() => this.signOut()));
  }

  /** Whatever comes: what can't be read or answered ends this connection, and no other. */
  receive(bytes: Uint8Array): void {
    try {
      this.take(readSignedFrame(this.reader, bytes));
    } catch (error) {
      this.server.log(`A frame ended its connection: ${error}`);
      this.peer.close();
    }
  }

  send(frame: Uint8Array<ArrayBuffer>): void {
    this.peer.send(frame);
  }

  push<C extends MessageClass>(messageClass: C, message: MessageOut<C>): void {
    push([this], messageClass, message);
  }

  private signOut(): void {
    const player = this.signedIn;
    if (player?.client !== this) return;
    player.client = undefined;
    leave(player);
  }

  private take(frame: SignedFrame): void {
    const { sequence, module, command } = frame;
    const request = findRequest(module, command);
    const payload = this.answer(frame, request);
    if (request.answerCommand !== undefined) this.send(frameOf(sequence, module, request.answerCommand, payload));
  }

  private answer(frame: SignedFrame, request: Request): Uint8Array<ArrayBuffer> {
    const encode = (answer: object) => BufferUtils.encode(request.answerClass ?? request.messageClass, answer);
    try {
      this.server.checkFrame(frame);
      if (!request.handle) this.server.noteGap(request.name);
      const message = BufferUtils.decode(request.messageClass, frame.payload);
      return this.world.transact(() => {
        if (this.signedIn) this.world.turns.take(this.signedIn);
        return encode(request.handle?.(this, message) ?? {});
      });
    } catch (error) {
      if (error instanceof Refusal) return encode({ err: error.code });
      this.server.log(`${request.name} failed: ${error instanceof Error ? error.stack : error}`);
      return encode({ err: ErrorCode.ServerError });
    }
  }
}

/** However many hear it, it is encoded once. */
export function push<C extends MessageClass>(
  sessions: readonly Session[],
  messageClass: C,
  message: MessageOut<C>,
): void {
  const { module, command } = messageClass;
  const frame = frameOf(0, module.id, command, BufferUtils.encode(messageClass, message));
  for (const session of sessions) session.send(frame);
}

function frameOf(sequence: number, module: number, command: number, payload: Uint8Array<ArrayBuffer>) {
  const compressed = payload.length >= PACKED_FROM;
  return writeFrame({ sequence, module, command, compressed, payload: compressed ? packQuickLZ(payload) : payload });
}

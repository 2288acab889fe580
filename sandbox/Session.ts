/*
 * Turns one connection's frames into requests and their results into frames. `receive` reads a
 * frame and lets the server find the request for its module and command; `answer` then checks,
 * decodes and runs it. A handler gets the session itself, and through the `player` setter it can
 * tie a player to the connection; from then on `answer` saves or restores that player. Answers and
 * pushes leave by the same `send`.
 */
import { BufferUtils } from '#extension/socket/BufferUtils';
import { readSignedFrame, type SignedFrame, writeFrame } from '#extension/socket/Frame';
import type { MessageClass, MessageOut } from '#extension/socket/ProtoModule';
import { BinaryReader } from '#extension/stream/BinaryReader';
import { packQuickLZ } from '#extension/stream/packQuickLZ';
import { ErrorCode, Refusal } from './ErrorCode';
import type { Request } from './Feature';
import type { GameServer } from './GameServer';
import type { Player } from './Player';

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
    readonly server: GameServer,
    private readonly peer: Peer,
  ) {}

  /** A request that needs the player is refused before one has signed in. */
  get player(): Player {
    if (!this.signedIn) throw new Refusal(ErrorCode.NotLoggedIn);
    return this.signedIn;
  }

  set player(player: Player) {
    this.signedIn = player;
  }

  receive(bytes: Uint8Array): void {
    let frame: SignedFrame;
    try {
      frame = readSignedFrame(this.reader, bytes);
    } catch (error) {
      // Without a readable frame there is no sequence number to answer to, so the connection ends
      // instead.
      this.server.log(`A damaged frame ended a connection: ${error}`);
      this.peer.close();
      return;
    }
    const { sequence, module, command } = frame;
    const request = this.server.findRequest(module, command);
    const payload = this.answer(frame, request);
    if (request.answerCommand !== undefined) this.send(sequence, module, request.answerCommand, payload);
  }

  push<C extends MessageClass>(messageClass: C, message: MessageOut<C>): void {
    const { module, command } = messageClass;
    // Sequence 0, because a push belongs to no request.
    this.send(0, module.id, command, BufferUtils.encode(messageClass, message));
  }

  close(reason: ErrorCode): void {
    this.peer.close(reason);
  }

  /** A request that fails leaves the player's state as it was. */
  private answer(frame: SignedFrame, request: Request): Uint8Array<ArrayBuffer> {
    const encode = (answer: object) => BufferUtils.encode(request.answerClass ?? request.messageClass, answer);
    try {
      // Inside the `try`, so that a frame refused here gets an answer with an error code, like a
      // refusal by the handler.
      this.server.checkFrame(frame);
      if (!request.handle) this.server.noteGap(request.name);
      const answer = request.handle?.(this, BufferUtils.decode(request.messageClass, frame.payload));
      // Encoded before saving: an answer that can't be encoded still lands in the `catch` while
      // the state can be taken back. News goes out after saving but before `receive` sends the
      // payload, so the client hears it ahead of the answer.
      const payload = encode(answer ?? {});
      this.signedIn?.save();
      this.signedIn?.sendNews(this);
      return payload;
    } catch (error) {
      this.signedIn?.restore();
      if (error instanceof Refusal) return encode({ err: error.code });
      this.server.log(`${request.name} failed: ${error instanceof Error ? error.stack : error}`);
      return encode({ err: ErrorCode.ServerError });
    }
  }

  private send(sequence: number, module: number, command: number, payload: Uint8Array<ArrayBuffer>): void {
    // A payload of 1023 bytes goes out as it is, one of 1024 is packed; the flag in the frame
    // tells which.
    const compressed = payload.length >= PACKED_FROM;
    this.peer.send(
      writeFrame({ sequence, module, command, compressed, payload: compressed ? packQuickLZ(payload) : payload }),
    );
  }
}

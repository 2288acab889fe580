import { BufferUtils } from '#extension/socket/BufferUtils';
import { type Frame, readFrame, writeSignedFrame } from '#extension/socket/Frame';
import type { MessageClass, MessageIn, MessageOut } from '#extension/socket/ProtoModule';
import { BinaryReader } from '#extension/stream/BinaryReader';
import { QuickLZ } from '#extension/stream/QuickLZ';
import type { Player } from '#sandbox/core/Player';
import { findRequest } from '#sandbox/core/requestHandlers';
import type { Session } from '#sandbox/core/Session';
import type { GameServer } from '#sandbox/GameServer';

/** A second player on the same server, who sends and receives messages without a client. */
export class ProtocolClient {
  private readonly session: Session;
  private readonly receivedFrames: Frame[] = [];
  private lastSequence = 0;

  constructor(
    server: GameServer,
    readonly player: Player,
  ) {
    this.session = server.connect({
      send: (bytes) => void this.receivedFrames.push(readFrame(new BinaryReader(), bytes)),
      close: () => {},
    });
    this.session.signIn(player);
  }

  /** Sends a request and returns its answer: `bob.ask(AddFriend_Friend_C2S, { friendId })`. */
  ask<C extends MessageClass>(request: C, message: MessageOut<C>): object | undefined {
    const { module, command } = request;
    const sequence = this.send(module.id, command, BufferUtils.encode(request, message));
    const { answerClass } = findRequest(module.id, command);
    const answer = this.receivedFrames.find((frame) => frame.sequence === sequence);
    return answerClass && answer && decodeFrame(answerClass, answer);
  }

  /** Sends any payload. Returns its sequence number, which the answer repeats. */
  send(module: number, command: number, payload: Uint8Array): number {
    const sequence = ++this.lastSequence;
    this.session.receive(writeSignedFrame({ sequence, module, command, compressed: false, payload }, ''));
    return sequence;
  }

  /** All pushes of one kind that the player has received, in their order. */
  receivedPushes<C extends MessageClass>(push: C): MessageIn<C>[] {
    const { module, command } = push;
    return this.receivedFrames
      .filter((frame) => frame.sequence === 0 && frame.module === module.id && frame.command === command)
      .map((frame) => decodeFrame(push, frame) as MessageIn<C>);
  }

  disconnect(): void {
    this.session.onClosed();
  }
}

const decodeFrame = (messageClass: MessageClass, { compressed, payload }: Frame): object =>
  BufferUtils.decode(messageClass, compressed ? QuickLZ.decompress(payload) : payload);

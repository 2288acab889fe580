import { concatBytes, utf8ToBytes } from '@noble/hashes/utils.js';
import { md5Hex } from '../base/md5Hex';
import type { BinaryReader } from '../stream/BinaryReader';
import { BinaryWriter } from '../stream/BinaryWriter';

/**
 * Content of one binary message. `sequence` is the number of a request, from 1. An answer has the number of its
 * request, and a push has 0.
 */
export interface Frame {
  readonly sequence: number;
  readonly module: number;
  readonly command: number;
  readonly compressed: boolean;
  readonly payload: Uint8Array;
}

export interface SignedFrame extends Frame {
  readonly signature: string;
}

const HEADER_SIZE = 20;

export function writeFrame(frame: Frame): Uint8Array<ArrayBuffer> {
  return writeHeader(frame, frame.payload.length).writeBytes(frame.payload).toBytes();
}

/**
 * Writes a request, with a signature before its payload. The signature is empty if the host has switched off signing.
 */
export function writeSignedFrame(frame: Frame, loginKey: string): Uint8Array<ArrayBuffer> {
  const signature = loginKey && signatureOf(frame, loginKey);
  return writeHeader(frame, 4 + signature.length + frame.payload.length)
    .writeString(signature)
    .writeBytes(frame.payload)
    .toBytes();
}

/** Throws if the bytes aren't a complete frame. */
export function readFrame(reader: BinaryReader, bytes: Uint8Array): Frame {
  const frame = readHeader(reader, bytes);
  return { ...frame, payload: reader.readBytes(bytes.length - reader.offset) };
}

export function readSignedFrame(reader: BinaryReader, bytes: Uint8Array): SignedFrame {
  const frame = readHeader(reader, bytes);
  const signature = reader.readString();
  return { ...frame, signature, payload: reader.readBytes(bytes.length - reader.offset) };
}

/**
 * Returns the signature of a request, which is an MD5 digest. It proves to the server that the request comes from the
 * game's client.
 */
export function signatureOf({ sequence, module, command, payload }: Frame, loginKey: string): string {
  return md5Hex(concatBytes(utf8ToBytes(`${sequence},${module},${command},`), payload, utf8ToBytes(loginKey)));
}

function writeHeader(frame: Frame, contentSize: number): BinaryWriter {
  return new BinaryWriter()
    .writeInt(HEADER_SIZE + contentSize)
    .writeInt(frame.sequence)
    .writeInt(frame.module)
    .writeInt(frame.command)
    .writeInt(frame.compressed ? 1 : 0);
}

function readHeader(reader: BinaryReader, bytes: Uint8Array) {
  const size = reader.init(bytes).readInt();
  if (size !== bytes.length)
    throw new RangeError(`The header gives a frame size of ${size} bytes, but the frame has ${bytes.length}.`);
  return {
    sequence: reader.readInt(),
    module: reader.readInt(),
    command: reader.readInt(),
    compressed: reader.readInt() !== 0,
  };
}

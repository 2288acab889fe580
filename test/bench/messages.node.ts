/*
 * Compares the speed of `BufferUtils` with that of protobufjs on a message with 200 heroes. Both
 * decode the same bytes, which `BufferUtils` encoded, so the schema below has to match the field
 * numbers and types of `GetHeroInfoR_Hero_S2C`. For encoding, each library gets the message that
 * it decoded itself. A row passes if `BufferUtils` takes no longer than protobufjs.
 */
import protobuf from 'protobufjs';
import { BufferUtils } from '#extension/socket/BufferUtils';
import { GetHeroInfoR_Hero_S2C } from '#proxy/HeroProto';
import { type BenchmarkRow, medianTimes, ratioRow } from './measure';

const HERO_COUNT = 200;

/** Declares the same message for protobufjs, to compare the speed. */
const { root } = protobuf.parse(`
  syntax = "proto3";
  message Hero {
    string uuid = 1; uint32 code = 2; uint32 level = 3; uint32 sectionLevel = 4; uint32 starLevel = 5;
    uint32 awakeLevel = 6; uint32 dermaCode = 7; uint64 fightCap = 8; uint32 pos = 9; map<uint32, uint64> attr = 10;
  }
  message GetHeroInfoR { int32 err = 1; repeated Hero heroList = 2; }
`);
const ProtobufjsType = root.lookupType('GetHeroInfoR');

/**
 * Mixes small and large values. `fightCap` doesn't fit into 32 bits, and the first two attributes
 * are far larger than the others: hero 0 has 3 * 7919 = 23,757 for attribute 1, but 5 * 13 = 65
 * for attribute 3.
 */
const heroList = Array.from({ length: HERO_COUNT }, (_, i) => ({
  uuid: `1000${i}-${'0123456789abcdef'.repeat(2)}`.slice(0, 32),
  code: 41_000_101 + i,
  level: 1 + (i % 200),
  sectionLevel: i % 10,
  starLevel: i % 15,
  awakeLevel: i % 3,
  dermaCode: i % 5 === 0 ? 20_001 : 0,
  fightCap: 12_345_678_901 + i * 7,
  pos: i < 5 ? i + 1 : 0,
  attr: Array.from({ length: 10 }, (_, k): [number, number] => [k + 1, (i + 1) * (k + 3) * (k < 2 ? 7919 : 13)]),
}));

export default function measureMessages(): BenchmarkRow[] {
  const bytes = BufferUtils.encode(GetHeroInfoR_Hero_S2C, { heroList });
  const message = BufferUtils.decode(GetHeroInfoR_Hero_S2C, bytes);
  const protobufjsMessage = ProtobufjsType.decode(bytes);
  const size = `${HERO_COUNT} heroes, ${(bytes.length / 1000).toFixed(1)} KB`;

  const time = medianTimes({
    decode: () => runRepeatedly(() => BufferUtils.decode(GetHeroInfoR_Hero_S2C, bytes)),
    otherDecode: () => runRepeatedly(() => ProtobufjsType.decode(bytes)),
    encode: () => runRepeatedly(() => BufferUtils.encode(GetHeroInfoR_Hero_S2C, message)),
    // In protobufjs, `encode` returns a writer, and `finish` creates the bytes. Both are needed
    // for a fair comparison.
    otherEncode: () => runRepeatedly(() => ProtobufjsType.encode(protobufjsMessage).finish()),
  });
  return [
    ratioRow(`Message decoding, ${size}`, time.decode, time.otherDecode, 1),
    ratioRow(`Message encoding, ${size}`, time.encode, time.otherEncode, 1),
  ];
}

/**
 * The repetitions make a run long enough to time. They cancel out in the ratio, but the
 * milliseconds in the rows are for 30 messages.
 */
function runRepeatedly(run: () => unknown): void {
  for (let i = 0; i < 30; i++) run();
}

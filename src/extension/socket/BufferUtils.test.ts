/*
 * Pins down the byte format of `BufferUtils` with hex text for each sample message. The
 * table-driven test goes both ways: it encodes a message, decodes the expected bytes, then encodes
 * the decoded result again. Separate tests feed in valid bytes that the encoder doesn't produce,
 * damaged bytes that must throw, and numbers that the encoder must reject.
 */
import { expect, test } from 'vitest';
import { Dictionary } from '../collection/Dictionary';
import { List } from '../collection/List';
import { BufferUtils } from './BufferUtils';
import { bool, int32, int64, json, map, record, repeated, string, uint32, uint64 } from './Field';
import { protoModule } from './ProtoModule';

const sampleModule = protoModule('Sample', 1);

enum Color {
  Red = 3,
}

/**
 * `SampleMessage` is declared after this class, so it must be named inside a function; a direct
 * reference here would throw while the module loads.
 */
class SampleRecord extends sampleModule.message({ id: uint32(1), whole: record(2, () => SampleMessage) }) {}
class SampleMessage extends sampleModule.message({
  err: int32(1),
  signed: int64(2),
  unsigned: uint64(3),
  flag: bool(4),
  text: string(5),
  part: record(7, () => SampleRecord),
  parts: repeated(record(8, () => SampleRecord)),
  numbers: repeated(uint32(9)),
  texts: repeated(string(10)),
  amounts: map(11, uint32, uint64),
  byName: map(12, string, (number) => record(number, () => SampleRecord)),
  color: int32<Color>(13),
  free: json<{ a: number }>(14),
  late: uint32(100),
}) {}

/**
 * A varint holds seven bits per byte. A negative number is extended to 64 bits, so -1 takes nine
 * ff bytes (63 bits) and a final 01.
 */
const repeatFfByte = (count: number) => 'ff '.repeat(count);
/**
 * Splitting a blank text gives one empty piece. Without the filter it would be parsed as NaN and
 * stored as a 0 byte, so the case without fields would fail.
 */
const bytesOf = (hex: string) => Uint8Array.from(hex.trim().split(/\s+/).filter(Boolean), (byte) => parseInt(byte, 16));
const hexOf = (bytes: Uint8Array) => [...bytes].map((byte) => byte.toString(16).padStart(2, '0')).join(' ');

/** Messages with their encoded bytes, which were written by hand from the published format. */
const cases: [what: string, message: Partial<SampleMessage>, hex: string][] = [
  ['nothing', {}, ''],
  ['-1 in ten bytes', { err: -1 }, `08 ${repeatFfByte(9)}01`],
  ['the lowest number of 32 bits', { err: -(2 ** 31) }, `08 80 80 80 80 f8 ${repeatFfByte(4)}01`],
  ['a negative number beyond 32 bits', { signed: -Number.MAX_SAFE_INTEGER }, '10 81 80 80 80 80 80 80 f0 ff 01'],
  ['a fight capacity', { unsigned: 12_345_678_901 }, '18 b5 b8 f0 fe 2d'],
  ['2^53 - 1', { unsigned: Number.MAX_SAFE_INTEGER }, `18 ${repeatFfByte(7)}0f`],
  ['zero, false and the empty text are present', { err: 0, flag: false, text: '' }, '08 00 20 00 2a 00'],
  ['text beyond ASCII', { text: '汉a' }, '2a 04 e6 b1 89 61'],
  ['an empty record is present', { part: {} }, '3a 00'],
  ['records that refer to each other', { part: { id: 1, whole: { err: 2 } } }, '3a 06 08 01 12 02 08 02'],
  ['a list of records', { parts: new List({ id: 1 }, {}, { id: 300 }) }, '42 02 08 01 42 00 42 03 08 ac 02'],
  ['zeros in a list of numbers are kept', { numbers: new List(5, 0, 300) }, '48 05 48 00 48 ac 02'],
  ['a list of texts', { texts: new List('a', '') }, '52 01 61 52 00'],
  [
    'a map in the order in which its keys were added',
    { amounts: createDictionary([3, 20], [1, 12_345_678_901]) },
    '5a 04 08 03 10 14 5a 08 08 01 10 b5 b8 f0 fe 2d',
  ],
  ['a map of records', { byName: createDictionary(['a', { id: 1 }]) }, '62 07 0a 01 61 12 02 08 01'],
  ['a member of an enumeration', { color: Color.Red }, '68 03'],
  ['JSON text', { free: { a: 1 } }, '72 07 7b 22 61 22 3a 31 7d'],
  ['a field number above 15', { late: 1 }, 'a0 06 01'],
];

function createDictionary<K extends string | number, V>(...entries: [K, V][]): Dictionary<K, V> {
  const result = new Dictionary<K, V>();
  for (const [key, value] of entries) result.add(key, value);
  return result;
}

test.each(cases)('encodes and decodes: %s', (_, message, hex) => {
  expect(hexOf(BufferUtils.encode(SampleMessage, message))).toBe(hex.trim());
  const decoded = BufferUtils.decode(SampleMessage, bytesOf(hex));
  expect(decoded).toBeInstanceOf(SampleMessage);
  // The own keys must match too: a zero that was sent has to be present, and a field that wasn't
  // sent must not appear, even as undefined.
  expect(Object.keys(decoded)).toEqual(Object.keys(message));
  expect(hexOf(BufferUtils.encode(SampleMessage, decoded))).toBe(hex.trim());
  expect(JSON.stringify(toPlainValue(decoded))).toBe(JSON.stringify(toPlainValue(message)));
});

/** Converts dictionaries into lists of entries, so that they can be compared. */
function toPlainValue(value: unknown): unknown {
  // Each entry is a pair of key and value, which the recursive call converts as an array.
  if (value instanceof Dictionary) return [...value].map(toPlainValue);
  if (Array.isArray(value)) return [...value].map(toPlainValue);
  if (typeof value !== 'object' || value === null) return value;
  return Object.fromEntries(Object.entries(value).map(([name, field]) => [name, toPlainValue(field)]));
}

test('decodes valid messages in forms that `BufferUtils` itself never writes', () => {
  const decode = (hex: string) => BufferUtils.decode(SampleMessage, bytesOf(hex));
  // 4a is 9 * 8 + 2, a packed block of four bytes: 5, 0 and ac 02, which is 44 + 2 * 128 = 300.
  // The single item after it, with key 48, joins the same list.
  expect([...decode('4a 04 05 00 ac 02 48 07').numbers!], 'packed numbers').toEqual([5, 0, 300, 7]);
  expect(decode('4a 00').numbers, 'a packed list without numbers').toBeUndefined();
  expect(decode('08 01 08 02').err, 'the last value of a field that occurs twice').toBe(2);
  // The skipped keys are 80 7d (field 2000, varint), f9 01 (field 31, eight bytes), fa 01 (field
  // 31, with a length) and fd 01 (field 31, four bytes). Reading `err` afterwards shows that each
  // skip ended at the right byte.
  expect(
    decode('80 7d 05 f9 01 01 02 03 04 05 06 07 08 fa 01 02 61 62 fd 01 01 02 03 04 08 01'),
    'unknown fields',
  ).toEqual(Object.assign(new SampleMessage(), { err: 1 }));
  expect([...decode('5a 02 10 05 5a 02 08 01').amounts!], 'entries without key or value').toEqual([
    [0, 5],
    [1, 0],
  ]);
});

// An unknown field is skipped, but a known number with another wire type is an error: 0a is field
// 1 with a length, while `err` is a varint with key 08.
test.each([
  ['a cut number', '08 ff'],
  ['a cut text', '2a 05 61'],
  ['a record that is longer than the message around it', '3a 02 12 04 08 01'],
  ['a number that continues after the end of its record', '3a 02 08 ff 01'],
  ['a number of eleven bytes', `08 ${repeatFfByte(10)}01`],
  ['a known field with another wire type', '0a 01 61'],
  ['field number 0', '00 01'],
  ['a group', 'f3 01'],
  ['damaged JSON', '72 01 7b'],
])('refuses to decode %s', (_, hex) => {
  expect(() => BufferUtils.decode(SampleMessage, bytesOf(hex))).toThrow();
});

// The limits themselves are valid: `err` ends at 2^31 - 1 and `unsigned` at 2^53 - 1.
test.each([{ err: 1.5 }, { err: 2 ** 31 }, { unsigned: -1 }, { unsigned: 2 ** 53 }, { late: Number.NaN }])(
  'refuses to encode numbers that would be decoded differently: %o',
  (message) => expect(() => BufferUtils.encode(SampleMessage, message)).toThrow(RangeError),
);

/*
 * Checks the byte format first and then the stored text built on it. The first two tests use
 * `BinaryWriter` and `BinaryReader` directly, with fixed bytes and with input that must be
 * refused. The others send values through `StreamMgr.Ins`, once intact and once damaged.
 */
import { afterEach, expect, test } from 'vitest';
import { RefClass } from '#engine/base/ClassUtils';
import { Log } from '#engine/base/Log';
import { Dictionary } from '../collection/Dictionary';
import { List } from '../collection/List';
import { BinaryReader } from './BinaryReader';
import { BinaryWriter } from './BinaryWriter';
import { StreamMgr } from './StreamMgr';
import { UserCacheVo } from './UserCacheVo';

afterEach(() => Log.setSink(null));

/**
 * Spaces must go first, since `Buffer.from` stops at the first character that isn't hexadecimal.
 */
const bytesOf = (hex: string) => Uint8Array.from(Buffer.from(hex.replaceAll(' ', ''), 'hex'));

test('writes and reads values in the byte format of servers and tables', () => {
  const writer = new BinaryWriter()
    .writeInt(-2)
    .writeLong(-1)
    .writeLong(12345678901)
    .writeLong(2 ** 53 - 1);
  writer.writeNumber(1.5).writeString('é中').writeString('');
  // 12345678901 is 2 * 2 ** 32 + 3755744309, hence 00000002 and dfdc1c35. The text 'é中' has two
  // characters but five bytes, and the length counts bytes.
  const bytes = bytesOf(
    'fffffffe ffffffffffffffff 00000002dfdc1c35 001fffffffffffff 3ff8000000000000 00000005 c3a9e4b8ad 00000000',
  );
  expect(writer.toBytes()).toEqual(bytes);

  // The reader also accepts a part of a larger buffer.
  const reader = new BinaryReader().init(Uint8Array.of(9, ...bytes, 9).subarray(1, -1));
  expect([reader.readInt(), reader.readLong(), reader.readLong(), reader.readLong()]).toEqual([
    -2,
    -1,
    12345678901,
    2 ** 53 - 1,
  ]);
  expect([reader.readNumber(), reader.readString(), reader.readString()]).toEqual([1.5, 'é中', '']);
  expect(reader.offset).toBe(bytes.length);
  expect(() => reader.readInt()).toThrow(RangeError);
});

test('refuses numbers that do not fit, and texts whose length exceeds the data', () => {
  for (const value of [2 ** 31, 1.5, Number.NaN]) expect(() => new BinaryWriter().writeInt(value)).toThrow(RangeError);
  expect(() => new BinaryWriter().writeLong(2 ** 53)).toThrow(RangeError);
  // As signed numbers, these lengths are 2147483647 and -1. Just one byte follows, so both must
  // fail in the reader's range check.
  for (const length of ['7fffffff', 'ffffffff']) {
    expect(() => new BinaryReader().init(bytesOf(`${length} 61`)).readString()).toThrow(RangeError);
  }
});

/**
 * Has to be registered: otherwise `StreamObjectParser` would store an empty class name, and a
 * plain object would come back.
 */
@RefClass
class TestSettings {
  volume = 0.5;
  users = new List<{ name: string }>();
  last: string | null = null;
}

test('a stored value keeps its types when it is read again', () => {
  const settings = new TestSettings();
  settings.users.add({ name: '小明' });
  const cache = new UserCacheVo();
  cache.values.add('settings', settings);
  cache.values.add('digests', new List('a', 'b'));
  cache.values.add('plain', [1, true, { x: -0.25 }, new Dictionary<number, string>()]);

  const restored = StreamMgr.Ins.fromText(StreamMgr.Ins.toText(cache)) as UserCacheVo;
  expect(restored).toBeInstanceOf(UserCacheVo);
  expect(restored).toStrictEqual(cache);
  expect(restored.values.getValue('settings')).toBeInstanceOf(TestSettings);
  expect(restored.values.getValue('digests')).toBeInstanceOf(List);
});

test('returns undefined for damaged text', () => {
  const warnings: unknown[] = [];
  Log.setSink((_, values) => warnings.push(values));
  const text = StreamMgr.Ins.toText({ name: 'abc', list: new List(1, 2) });
  // Base64 still accepts the first two texts, so the checksum must catch them. 'AAAA' gives three
  // bytes, too few for the four of the checksum, and the other two contain characters that `atob`
  // refuses.
  const damagedTexts = [text.slice(0, -8), `${text.slice(0, 40)}B${text.slice(41)}`, '{"a":1}', 'AAAA', '中'];
  expect(damagedTexts.map((each) => StreamMgr.Ins.fromText(each))).toEqual(damagedTexts.map(() => undefined));
  expect(warnings).toHaveLength(damagedTexts.length);
  expect(StreamMgr.Ins.fromText(null)).toBeUndefined();
});

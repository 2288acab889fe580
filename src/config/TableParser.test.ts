import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { Log } from '#engine/base/Log';
import { BinaryReader } from '#extension/stream/BinaryReader';
import { UpdateMgr } from '#extension/time/UpdateMgr';
import { tableRows, writeAsset } from './AssetWriter';
import { ConifgParserEventType } from './ConifgParserEventType';
import { Float, Int, json, jsonText, Long, listOf, Text } from './schema/Column';
import { Costs, Rewards } from './schema/entities';
import { Attr, Vector } from './schema/pairs';
import { listTable, type Table, table } from './schema/table';
import { TableParser } from './TableParser';

/** Creates new tables for each test, because a table can be filled only once. */
function makeTables() {
  class PetLO extends table(
    { key: 'id' },
    {
      id: Int,
      name: Text,
      power: Long,
      speed: Float,
      skills: listOf(Int),
      looks: listOf(listOf(Int)),
      waves: json<number[]>(),
      gifts: jsonText<number[][]>(),
      rewards: Rewards,
      costs: Costs,
      attrs: listOf(Attr),
      place: Vector,
    },
  ) {
    get title() {
      return `${this.name}!`;
    }
  }
  class LevelLO extends listTable({ level: Int, exp: Int }) {}
  return { PetLO, LevelLO };
}

const makePetRow = (id: number) => ({
  id,
  name: `小狗${id}`,
  power: 12345678901 + id,
  speed: id / 4,
  skills: id % 2 ? [id, 7] : [],
  looks: [[], [id]],
  waves: id % 3 ? [1, id] : undefined,
  gifts: [[3, 30000116, id]],
  rewards: id % 2 ? [[3, 30000116, id] as const] : [],
  costs: [[1, 2, id] as const],
  attrs: [[1, id] as const],
  place: [id, -id] as const,
});

const petColumns = Object.keys(makePetRow(1)) as (keyof ReturnType<typeof makePetRow>)[];

function makeAsset(tables: ReturnType<typeof makeTables>, count: number, version = 5) {
  const pets = Array.from({ length: count }, (_, id) => makePetRow(id));
  const rowsByTable = [tableRows(tables.PetLO, pets), tableRows(tables.LevelLO, [{ level: 1, exp: 10 }])];
  return writeAsset([tables.PetLO, tables.LevelLO], rowsByTable, version, '样例');
}

class TestParser extends TableParser {
  readonly receivedEvents: ConifgParserEventType[] = [];

  constructor(tables: Record<string, Table>) {
    super('test', Object.values(tables));
    const recordEvent = (type: ConifgParserEventType) => this.receivedEvents.push(type);
    for (const type of [0, 1, 2]) this.addListener(type, recordEvent);
  }
}

const readerOf = (bytes: Uint8Array) => new BinaryReader().init(bytes);
const { Start, ReadTabelError, Complete } = ConifgParserEventType;

const errors: string[] = [];
beforeEach(() => Log.setSink((_, values) => errors.push(values.join(' '))));
afterEach(() => {
  Log.setSink(null);
  errors.length = 0;
});

test('reads rows exactly as they were written', () => {
  const tables = makeTables();
  const { PetLO, LevelLO } = tables;
  const parser = new TestParser(tables);
  expect(PetLO.get(1)).toBeUndefined();
  expect(parser.writeBinaryDataImmediately(readerOf(makeAsset(tables, 3)))).toBe(true);
  expect(parser.receivedEvents).toEqual([Start, Complete]);
  expect([TestParser.version, TestParser.branch, TableParser.version]).toEqual([5, '样例', 0]);

  const first = PetLO.get(1);
  expect(first?.title).toBe('小狗1!');
  expect([first?.power, first?.speed, first?.gifts]).toEqual([12345678902, 0.25, '[[3,30000116,1]]']);
  expect(first?.skills?.getArray()).toEqual([1, 7]);
  expect(first?.looks?.getArray()).toEqual([undefined, [1]]);
  expect(first?.waves).toEqual([1, 1]);
  expect(first?.rewards?.triples).toEqual([[3, 30000116, 1]]);
  expect(first?.attrs?.get(0)).toEqual({ type: 1, value: 1 });
  expect(first?.place).toEqual({ x: 1, y: -1 });
  expect(first?.skills).toBe(first?.skills);
  expect(() => first?.skills?.add(1)).toThrow();

  const empty = PetLO.get(0);
  expect([empty?.skills, empty?.waves, empty?.rewards]).toEqual([undefined, undefined, undefined]);
  expect(LevelLO.get(0)?.exp).toBe(10);
  expect(() => LevelLO.store.add(LevelLO.store[0])).toThrow();
});

test('reads the same rows in slices as all at once, with any budget', () => {
  // Stops the clock. Otherwise, the parser could end a slice too early on a slow machine.
  const clockMock = vi.spyOn(performance, 'now').mockReturnValue(0);
  const fullTables = makeTables();
  new TestParser(fullTables).writeBinaryDataImmediately(readerOf(makeAsset(fullTables, 50)));
  for (const rowsPerFrame of [1, 7, 100]) {
    const slicedTables = makeTables();
    const budget = (rowsPerFrame - 1) * slicedTables.PetLO.weight + 1;
    const parser = new TestParser(slicedTables);
    let isDone = false;
    parser.writeBinaryData(readerOf(makeAsset(slicedTables, 50)), () => (isDone = true), budget, 1);
    expect(parser.receivedEvents).toEqual([Start]);
    let frames = 0;
    for (; !isDone && frames < 100; frames++) {
      expect(slicedTables.PetLO.store.length).toBe(Math.min(50, rowsPerFrame * frames));
      UpdateMgr.Ins.onLateUpdate(1 / 60);
    }
    expect(parser.receivedEvents).toEqual([Start, Complete]);
    expect(frames).toBe({ 1: 51, 7: 8, 100: 1 }[rowsPerFrame]);
    for (let id = 0; id < 50; id++) {
      for (const name of petColumns)
        expect(slicedTables.PetLO.get(id)?.[name]).toEqual(fullTables.PetLO.get(id)?.[name]);
    }
    expect(() => slicedTables.PetLO.store.clear()).toThrow();
  }
  clockMock.mockRestore();
});

test('logs one error that names the table if the asset is broken', () => {
  const { PetLO, LevelLO } = makeTables();
  const validAsset = makeAsset({ PetLO, LevelLO }, 2);
  const headerSize = 4 + 4 + 6;
  const withInt32At = (at: number, value: number) => {
    const bytes = validAsset.slice();
    new DataView(bytes.buffer).setInt32(at, value);
    return bytes;
  };
  const brokenJson = validAsset.slice();
  brokenJson[Buffer.from(validAsset).indexOf('[1,1]')] = 123;
  const cases: [string, Uint8Array, string][] = [
    ['a wrong length', withInt32At(headerSize, 99), 'PetLO'],
    ['a wrong row count', withInt32At(headerSize + 4, 3), 'PetLO'],
    ['a negative row count', withInt32At(headerSize + 4, -1), 'PetLO'],
    ['a cut asset', validAsset.slice(0, -3), 'LevelLO'],
    ['malformed JSON', brokenJson, 'PetLO'],
    ['an empty asset', new Uint8Array(), 'test'],
  ];
  for (const [fault, bytes, name] of cases) {
    for (const isSliced of [false, true]) {
      errors.length = 0;
      const parser = new TestParser(makeTables());
      if (isSliced) {
        parser.writeBinaryData(readerOf(bytes), () => expect.unreachable(fault));
        for (let i = 0; i < 3; i++) UpdateMgr.Ins.onLateUpdate(1 / 60);
      } else {
        expect(parser.writeBinaryDataImmediately(readerOf(bytes)), fault).toBe(false);
      }
      expect(errors, fault).toHaveLength(1);
      expect(errors[0], fault).toContain(`读取【${name}时发生错误，请检查配置！！】`);
      expect(parser.receivedEvents.at(-1), fault).toBe(ReadTabelError);
      expect(parser.listenerCount, fault).toBe(0);
    }
  }
});

test('keeps rows that were already read, and skips them in another parser', () => {
  const tables = makeTables();
  const bytes = makeAsset(tables, 3);
  new TestParser(tables).writeBinaryDataImmediately(readerOf(bytes));
  const first = tables.PetLO.get(1);
  expect(new TestParser(tables).writeBinaryDataImmediately(readerOf(bytes))).toBe(true);
  expect([tables.PetLO.get(1), tables.LevelLO.store.length, errors]).toEqual([first, 1, []]);
});

import { PerformanceObserver } from 'node:perf_hooks';
import { setTimeout as wait } from 'node:timers/promises';
import { writeAsset } from '#config/AssetWriter';
import { MAIN_TABLES } from '#config/assetTables';
import { listTable, type Table, table } from '#config/schema/table';
import { TableParser } from '#config/TableParser';
import { ItemLO } from '#config/tables/item';
import { TABLE_ROWS } from '#content/tables/index';
import { BinaryReader } from '#extension/stream/BinaryReader';
import { UpdateMgr } from '#extension/time/UpdateMgr';
import { limitRow, medianTimes, ratioRow } from './measure';

const MAIN_ROWS = TABLE_ROWS.filter(({ table }) => MAIN_TABLES.includes(table));

/** Returns an empty copy of a table. Each run needs its own copies, because a table can be filled only once. */
function copyTable({ key, columns }: Table, name: string): Table {
  const copy = key ? table({ key }, columns) : listTable(columns);
  return Object.defineProperty(copy, 'name', { value: name });
}

class BenchParser extends TableParser {
  constructor(tables: readonly Table[]) {
    super('bench', tables);
  }
}

export default async function measureTables() {
  return [measureMainTables(), await measureLongestFrame()];
}

/** Compares the time for reading the main tables with the time that `JSON.parse` needs for the same rows. */
function measureMainTables() {
  const bytes = writeAsset(MAIN_TABLES, MAIN_ROWS, 1, '');
  const text = JSON.stringify(MAIN_ROWS.map(({ table, rows }) => [table.name, rows]));
  let tables: Table[] = [];
  const { parser, json } = medianTimes({
    prepare: () => {
      tables = MAIN_TABLES.map((table) => copyTable(table, table.name));
    },
    parser: () => {
      const isRead = new BenchParser(tables).writeBinaryDataImmediately(new BinaryReader().init(bytes));
      if (!isRead) throw new Error('The tables could not be read.');
    },
    json: () => JSON.parse(text),
  });
  return ratioRow('time for reading the main tables without pauses, relative to JSON.parse', parser, json, 1);
}

/**
 * Measures the longest frame while 20 tables of 10,000 items are read. The best of several runs counts, because other
 * load on the machine only makes frames longer.
 */
async function measureLongestFrame() {
  const items = MAIN_ROWS.flatMap((each) => (each.table === ItemLO ? each.rows : []));
  const rows = Array.from({ length: 10_000 }, (_, id) => Object.assign({}, items[id % items.length], { id }));
  const createCopies = () => Array.from({ length: 20 }, (_, i) => copyTable(ItemLO, `ItemLO${i}`));
  const tables = createCopies();
  const bytes = writeAsset(
    tables,
    tables.map((table) => ({ table, rows })),
    1,
    '',
  );
  const limit = 10;
  let longestFrameTime = Number.POSITIVE_INFINITY;
  for (let run = 0; run < 40 && longestFrameTime > limit; run++) {
    longestFrameTime = Math.min(longestFrameTime, await readInSlices(createCopies(), bytes));
  }
  return limitRow('longest frame while 200,000 rows are read in slices', longestFrameTime, limit);
}

/**
 * Reads the tables in slices, one per frame. Returns the script time of the longest frame in milliseconds, without
 * garbage collection.
 */
async function readInSlices(tables: readonly Table[], bytes: Uint8Array): Promise<number> {
  const gcPauses: PerformanceEntry[] = [];
  const observer = new PerformanceObserver((list) => gcPauses.push(...list.getEntries()));
  observer.observe({ entryTypes: ['gc'] });
  let isDone = false;
  new BenchParser(tables).writeBinaryData(new BinaryReader().init(bytes), () => (isDone = true), 600_000);
  const frameTimes: [start: number, end: number][] = [];
  while (!isDone) {
    const start = performance.now();
    UpdateMgr.Ins.onLateUpdate(1 / 60);
    frameTimes.push([start, performance.now()]);
  }
  // Waits, because the observer reports garbage collections with a delay.
  await wait(10);
  observer.disconnect();
  return Math.max(
    ...frameTimes.map(([start, end]) =>
      gcPauses.reduce(
        (time, gcPause) => (gcPause.startTime >= start && gcPause.startTime < end ? time - gcPause.duration : time),
        end - start,
      ),
    ),
  );
}

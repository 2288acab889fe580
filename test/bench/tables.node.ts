import { writeAsset } from '#config/AssetWriter';
import { MAIN_TABLES } from '#config/assetTables';
import { listTable, type Table, table } from '#config/schema/table';
import { TableParser } from '#config/TableParser';
import { ItemLO } from '#config/tables/item';
import { MAIN_ROWS } from '#content/tables/index';
import { BinaryReader } from '#extension/stream/BinaryReader';
import { UpdateMgr } from '#extension/time/UpdateMgr';
import { limitRow, medians, ratioRow } from './measure';

/** Stores are filled once and for good, so each round gets tables of its own. */
function copyOf({ name, key, columns }: Table): Table {
  const copy = key ? table({ key }, columns) : listTable(columns);
  return Object.defineProperty(copy, 'name', { value: name });
}

class BenchParser extends TableParser {
  constructor(tables: readonly Table[]) {
    super('bench', tables);
  }
}

export default function tables() {
  return [asFastAsJson(), longestFrame()];
}

/** The whole main asset of the sample world, against the same rows as JSON. */
function asFastAsJson() {
  const bytes = writeAsset(MAIN_TABLES, MAIN_ROWS, 1, '');
  const text = JSON.stringify(MAIN_ROWS.map(({ table, rows }) => [table.name, rows]));
  const fresh = Array.from({ length: 46 }, () => MAIN_TABLES.map(copyOf));
  const { parser, json } = medians({
    parser: () => new BenchParser(fresh.pop() ?? []).writeBinaryDataImmediately(new BinaryReader().init(bytes)),
    json: () => JSON.parse(text),
  });
  return ratioRow('Main tables, read at once, to JSON.parse', parser, json, 1);
}

/** Whatever else runs on the machine only adds to a frame, so the best of several runs counts. */
function longestFrame() {
  const items = MAIN_ROWS.flatMap((each) => (each.table === ItemLO ? each.rows : []));
  const rows = Array.from({ length: 10_000 }, (_, id) => Object.assign({}, items[id % items.length], { id }));
  const copies = () => Array.from({ length: 20 }, (_, i) => copyOf({ ...ItemLO, name: `ItemLO${i}` }));
  const tables = copies();
  const bytes = writeAsset(
    tables,
    tables.map((table) => ({ table, rows })),
    1,
    '',
  );
  const runs = Array.from({ length: 9 }, () => {
    let isDone = false;
    new BenchParser(copies()).writeBinaryData(new BinaryReader().init(bytes), () => (isDone = true), 600_000);
    const frames: number[] = [];
    while (!isDone) {
      const start = performance.now();
      UpdateMgr.Ins.onLateUpdate(1 / 60);
      frames.push(performance.now() - start);
    }
    console.log(frames.length, Math.max(...frames));
    return Math.max(...frames);
  });
  return limitRow('200,000 rows of 20 tables read in slices, longest frame', Math.min(...runs), 10);
}

import { engine } from '#engine/frame/Engine';
import { Dictionary } from '#extension/collection/Dictionary';
import { Listener } from '#extension/event/Listener';
import type { Events } from '#extension/event/withEvents';
import { BinaryReader } from '#extension/stream/BinaryReader';
import { type ILateUpdate, UpdateMgr } from '#extension/time/UpdateMgr';
import { ConifgParserEventType } from './ConifgParserEventType';
import { ConfigParserOutVo } from './schema/ConfigParserOutVo';
import type { Table } from './schema/table';

/** Number of weight units to read before the clock is checked again. Weight units measure the cost of reading. */
const WEIGHT_PER_CLOCK_CHECK = 5000;
/**
 * Maximum time per frame spent on reading, in milliseconds. Reading stops after this time, even if the budget isn't
 * used up.
 */
const MAX_SLICE_MS = 8;

/** Reads the tables of one asset, at once or spread over several frames. Each parser can be used only once. */
export abstract class TableParser extends Listener<Events<ConifgParserEventType>> implements ILateUpdate {
  static version = 0;
  static branch = '';

  /** Tables still to read, in the order of their blocks. */
  private readonly _dic = new Dictionary<string, Table>();
  private readonly _out = new ConfigParserOutVo();
  private _buffer = new BinaryReader();
  /** Name of the asset or table being read, for log messages. */
  private _name: string;
  /** Offset in the asset at which the current table's block ends. */
  private _end = 0;
  /** Number of rows in the current block that haven't been read yet. */
  private _count = 0;

  private _doneHandler: (() => void) | undefined;
  /** Current budget per frame, in weight units. */
  private _speed = 0;
  /** Minimum of the budget per frame. */
  private _minSpeed = 0;
  /** Maximum of the budget per frame. */
  private _maxSpeed = 0;
  /** Frame time in seconds above which the reading budget is halved. */
  private _fms = 0;
  /** Frame time in seconds above which the reading budget drops to its minimum. */
  private _maxDeltaTime = 0;

  constructor(asset: string, tables: readonly Table[]) {
    super();
    this._name = asset;
    for (const table of tables) this._dic.add(table.name, table);
  }

  /** Reads all tables at once. Returns whether this succeeded. */
  writeBinaryDataImmediately(reader: BinaryReader): boolean {
    this._buffer = reader;
    this.dispatchEvent(ConifgParserEventType.Start);
    const isRead = this.runAndLogErrors(() => {
      this.readHeader();
      this.openBlock();
      while (this._dic.length) this.readRows(Number.MAX_SAFE_INTEGER);
    });
    if (isRead) this.complete();
    return isRead;
  }

  /**
   * Reads the tables over the next frames, then calls `doneHandler`. `budget` and `minBudget` are in weight units per
   * frame.
   */
  writeBinaryData(reader: BinaryReader, doneHandler: () => void, budget = 300000, minBudget = 30000): void {
    this._buffer = reader;
    this._doneHandler = doneHandler;
    this._speed = budget;
    this._maxSpeed = budget;
    this._minSpeed = minBudget;
    const framePeriod = 1 / (engine.frameRate || 60);
    this._fms = framePeriod * 1.2;
    this._maxDeltaTime = framePeriod * 5;
    const isOpen = this.runAndLogErrors(() => {
      this.readHeader();
      this.dispatchEvent(ConifgParserEventType.Start);
      this.openBlock();
    });
    if (isOpen) UpdateMgr.Ins.addLateUpdateHandler(this);
  }

  onLateUpdate(dt: number): void {
    const isRead = this.runAndLogErrors(() => {
      const deadline = performance.now() + MAX_SLICE_MS;
      let budget = this._speed;
      while (this._dic.length && budget > 0 && performance.now() < deadline) {
        budget -= this.readRows(Math.min(budget, WEIGHT_PER_CLOCK_CHECK));
      }
    });
    this.adaptSpeed(dt);
    if (isRead && !this._dic.length) this.complete();
  }

  private adaptSpeed(dt: number): void {
    if (dt > this._maxDeltaTime) this._speed = this._minSpeed;
    else if (dt > this._fms) this._speed = Math.max(this._minSpeed, this._speed / 2);
    else this._speed = Math.min(this._maxSpeed, this._speed * 2);
  }

  private readHeader(): void {
    const type = this.constructor as typeof TableParser;
    type.version = this._buffer.readInt();
    type.branch = this._buffer.readString();
  }

  /** Starts the next block. Skips tables that were already read in this process, for example by a server. */
  private openBlock(): void {
    for (; this._dic.length; this._dic.removeAt(0)) {
      this._name = this._dic.getKeyByIndex(0)!;
      this._end = this._buffer.offset + this._buffer.readInt();
      this._count = this._buffer.readInt();
      if (this._count < 0)
        throw new RangeError(`Invalid row count ${this._count}: the asset is damaged or was built for other tables`);
      if (!this._dic.getValueByIndex(0)!.isRead) return;
      this._buffer.offset = this._end;
    }
  }

  private readRows(budget: number): number {
    const { _buffer: reader, _out: out } = this;
    this._dic.getValueByIndex(0)!.parse(reader, budget, this._count, out);
    this._count -= out.doCount;
    if (this._count === 0) {
      if (reader.offset !== this._end) {
        throw new RangeError(
          `The block should end at byte ${this._end}, but its rows end at byte ${reader.offset}: the columns don't match the asset`,
        );
      }
      this._dic.removeAt(0);
      this.openBlock();
    }
    return out.doRow;
  }

  private runAndLogErrors(step: () => void): boolean {
    try {
      step();
      return true;
    } catch (error) {
      UpdateMgr.Ins.removeLateUpdateHandler(this);
      this.logError(`读取【${this._name}时发生错误，请检查配置！！】`, String(error));
      this.dispatchEvent(ConifgParserEventType.ReadTabelError);
      this.clearListeners();
      return false;
    }
  }

  private complete(): void {
    UpdateMgr.Ins.removeLateUpdateHandler(this);
    this.dispatchEvent(ConifgParserEventType.Complete);
    this._doneHandler?.();
    this.clearListeners();
  }
}

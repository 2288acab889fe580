import type { List } from '#extension/collection/List';
import { LogMgr } from '#extension/event/LogMgr';
import type { BattleResVo } from '#proxy/BattleDefProto';
import { ActionBtNodeParser } from './ActionBtNodeParser';
import type { BaseBtNodeParser } from './BaseBtNodeParser';
import type { Blackboard } from './Blackboard';

/** Node of a behaviour tree: its type and the fields of that type. */
export interface BtNodeVo {
  readonly kind: string;
}

type Parser = BaseBtNodeParser;
type ParserClass<D extends object> = new () => BaseBtNodeParser<D>;

interface NodeType {
  readonly parserClass: ParserClass<object>;
  readonly pool: Parser[];
}

const nodeTypes = new Map<string, NodeType>();

/**
 * Declares a type of node with its parser and the fields of its data. Returns the function that creates such nodes, for
 * example `wait({ Duration: 0.5 })`.
 */
export function defineNodeType<D extends object>(kind: string, parserClass: ParserClass<D>): (data: D) => BtNodeVo & D {
  if (nodeTypes.has(kind)) throw new Error(`Node type ${kind} is declared twice`);
  nodeTypes.set(kind, { parserClass: parserClass as ParserClass<object>, pool: [] });
  return (data) => ({ kind, ...data });
}

/** Returns a parser that runs a node: a pooled one or a new one. */
export function createParser(data: BtNodeVo, blackboard: Blackboard, results?: List<BattleResVo>): Parser {
  const { parserClass, pool } = nodeTypes.get(data.kind) ?? addUnknownType(data.kind);
  const parser = pool.pop() ?? new parserClass();
  parser.bind(data, blackboard, results, pool);
  return parser;
}

/**
 * Adds a node type that does nothing. Tree data can contain unknown types, because the data can be newer than the
 * client.
 */
function addUnknownType(name: string): NodeType {
  LogMgr.logError(`Unknown node type ${name}`);
  class DoNothingParser extends ActionBtNodeParser {
    protected override doActionOnce(): void {}
  }
  const kind = { parserClass: DoNothingParser, pool: [] };
  nodeTypes.set(name, kind);
  return kind;
}

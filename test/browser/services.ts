export { findTestCommand } from '#sandbox/common/registerTestCommand';
export { type EntityTriple, grant } from '#sandbox/common/trade';
export { MemoryStore } from '#sandbox/core/Store';
export type { LocalServiceOptions } from '#sandbox/publisher/LocalService';
export { releasePage } from '#tools/releasePage';
export { type ServedGame, type ServeOptions, serveGame } from '#tools/serveGame';

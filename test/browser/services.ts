export { findTestCommand } from '#sandbox/common/testCommand';
export { grant, type Triple } from '#sandbox/common/trade';
export { MemoryStore } from '#sandbox/core/Store';
export { LocalService, type LocalServiceOptions } from '#sandbox/publisher/LocalService';
export { attachSockets } from '#sandbox/sockets';

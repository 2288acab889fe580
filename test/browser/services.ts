export { LocalService, type LocalServiceOptions } from '#sandbox/publisher/LocalService';
export { MemoryStore } from '#sandbox/Store';
export { attachSockets } from '#sandbox/sockets';
export { findTestCommand } from '#sandbox/testCommand';
export { grant, type Triple } from '#sandbox/trade';

export { LocalService } from '#sandbox/publisher/LocalService';
export { MemoryStore } from '#sandbox/Store';
export { attachSockets } from '#sandbox/sockets';
export { grant, type Triple } from '#sandbox/trade';

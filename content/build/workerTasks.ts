// Functions that run in the build's worker processes. Arguments and results must be plain data.
export { drawParts } from '../characters/rig/atlas';
export { encodeMusic } from '../sounds/mp3';
export { drawDoubleSize, drawPng, drawSheet } from './sheet';

/** Returns the exports of a bundled module. */
export const load = async (file: string) => ({ ...(await import(file)) });

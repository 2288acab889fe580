// What the build's helpers do. They get plain data and give it.
export { drawParts } from '../characters/rig/atlas';
export { recordMusic } from '../sounds/mp3';
export { drawFine, drawPng, drawSheet } from './sheet';

/** What a bundled module exports. */
export const load = async (file: string) => ({ ...(await import(file)) });

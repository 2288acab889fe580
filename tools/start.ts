import { HeldWorld } from './HeldWorld';
import { playersPage } from './playersPage';
import { startGame } from './startGame';

const world = new HeldWorld();
await startGame(() => playersPage(world));
// With its fine pictures.
world.take();

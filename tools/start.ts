import { HeldWorld } from './HeldWorld';
import { playersPage } from './playersPage';
import { startGame } from './startGame';

const world = new HeldWorld();
await startGame(() => playersPage(world));
// Adds the high-resolution pictures, which are built after the start.
world.take();

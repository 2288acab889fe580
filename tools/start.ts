import { ContentSnapshot } from './ContentSnapshot';
import { releasePage } from './releasePage';
import { startGame } from './startGame';

const world = new ContentSnapshot();
await startGame(() => releasePage(world));
// Adds the high-resolution pictures, which are built after the start.
world.take();

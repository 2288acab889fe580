import { ContentSnapshot } from './ContentSnapshot';
import { releasePage } from './releasePage';
import { startGame } from './startGame';

const snapshot = new ContentSnapshot();
await startGame(() => releasePage(snapshot));
// Adds the high-resolution pictures, which are built after the start.
snapshot.refresh();

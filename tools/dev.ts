import { devPage } from './devPage';
import { startGame } from './startGame';

await startGame(devPage);

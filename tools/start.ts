import { playersPage } from './playersPage';
import { startGame } from './startGame';

await startGame(playersPage);

import { startGame } from './startGame';
import { workshopPage } from './workshopPage';

await startGame(workshopPage);

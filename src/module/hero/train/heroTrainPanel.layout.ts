/*
 * Builds the training panel from the shared hero window, adding the two arrows and leaving the
 * pages unshifted.
 */
import { layout } from '#component/kit';
import { heroArrows, heroWindow } from './heroWindowElements';

export default layout('hero/prefabs/heroTrainPanel', heroWindow(heroArrows()));

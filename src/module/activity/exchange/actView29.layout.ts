/*
 * Lays out the pumpkin shop with the shared stall builder.
 */
import { layout } from '#component/kit';
import { stallPage } from './stallPage';

export default layout('activity/prefabs/views/ActView29', stallPage('pumpkins'));

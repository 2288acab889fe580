/*
 * Lays out the market with the shared builder for exchange pages.
 */
import { layout } from '#component/kit';
import { exchangePage } from './exchangePage';

export default layout('activity/prefabs/views/ActView122', exchangePage('sweets'));

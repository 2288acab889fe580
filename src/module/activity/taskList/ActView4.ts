import { RefClass } from '#engine/base/ClassUtils';
import { ActCommonListView } from '../common/list/ActCommonListView';
import { listingTasks } from './listingTasks';

/** Rewards for the player’s levels. */
@RefClass
export class ActView4 extends listingTasks(ActCommonListView) {}

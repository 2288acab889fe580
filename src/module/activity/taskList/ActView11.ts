import { RefClass } from '#engine/base/ClassUtils';
import { ActCommonListView } from '../common/list/ActCommonListView';
import { listingTasks } from './listingTasks';

/** Rewards for collecting heroes. */
@RefClass
export class ActView11 extends listingTasks(ActCommonListView) {}

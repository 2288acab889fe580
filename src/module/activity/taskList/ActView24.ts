import { RefClass } from '#engine/base/ClassUtils';
import { ActCommonListView } from '../common/list/ActCommonListView';
import { listingTasks } from './listingTasks';

/** What is asked for on a reward. */
@RefClass
export class ActView24 extends listingTasks(ActCommonListView) {}

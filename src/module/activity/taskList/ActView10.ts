import { RefClass } from '#engine/base/ClassUtils';
import { ActCommonListView } from '../common/list/ActCommonListView';
import { listingTasks } from './listingTasks';

/** The tasks of a festival, and those of a month. */
@RefClass
export class ActView10 extends listingTasks(ActCommonListView) {}

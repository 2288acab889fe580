import { RefClass } from '#engine/base/ClassUtils';
import { ActCommonListView } from '../common/list/ActCommonListView';
import { listingTasks } from './listingTasks';

/** Tasks of the bounty list (悬赏任务). */
@RefClass
export class ActView24 extends listingTasks(ActCommonListView) {}

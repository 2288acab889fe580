import { RefClass } from '#engine/base/ClassUtils';
import { ActCommonListPanel } from '../common/list/ActCommonListPanel';
import { listingTasks } from './listingTasks';

/** The tasks of a day. */
@RefClass
export class ActView20 extends listingTasks(ActCommonListPanel) {}

import { RefClass } from '#engine/base/ClassUtils';
import { ActCommonListPanel } from '../common/list/ActCommonListPanel';
import { listingTasks } from './listingTasks';

/** The tasks of the night of fright. */
@RefClass
export class ActView7010 extends listingTasks(ActCommonListPanel) {}

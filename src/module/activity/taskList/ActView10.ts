import { RefClass } from '#engine/base/ClassUtils';
import { ActCommonListView } from '../common/list/ActCommonListView';
import { withTaskList } from './withTaskList';

/** List of tasks, used for the tasks of a festival and for those of a month. */
@RefClass
export class ActView10 extends withTaskList(ActCommonListView) {}

import { RefClass } from '#engine/base/ClassUtils';
import { ActCommonListView } from '../common/list/ActCommonListView';
import { withTaskList } from './withTaskList';

/** The tasks of a festival, and those of a month. */
@RefClass
export class ActView10 extends withTaskList(ActCommonListView) {}

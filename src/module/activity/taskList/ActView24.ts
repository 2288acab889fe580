import { RefClass } from '#engine/base/ClassUtils';
import { ActCommonListView } from '../common/list/ActCommonListView';
import { withTaskList } from './withTaskList';

/** Tasks of the bounty list. */
@RefClass
export class ActView24 extends withTaskList(ActCommonListView) {}

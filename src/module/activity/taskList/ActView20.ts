import { RefClass } from '#engine/base/ClassUtils';
import { ActCommonListPanel } from '../common/list/ActCommonListPanel';
import { withTaskList } from './withTaskList';

/** The tasks of a day. */
@RefClass
export class ActView20 extends withTaskList(ActCommonListPanel) {}

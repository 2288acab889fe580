import { RefClass } from '#engine/base/ClassUtils';
import { ActCommonListView } from '../common/list/ActCommonListView';
import { withTaskList } from './withTaskList';

/** Rewards for collecting heroes. */
@RefClass
export class ActView11 extends withTaskList(ActCommonListView) {}

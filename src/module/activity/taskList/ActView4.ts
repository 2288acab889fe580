import { RefClass } from '#engine/base/ClassUtils';
import { ActCommonListView } from '../common/list/ActCommonListView';
import { withTaskList } from './withTaskList';

/** Rewards for the player’s levels. */
@RefClass
export class ActView4 extends withTaskList(ActCommonListView) {}

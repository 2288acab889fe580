import { RefClass } from '#engine/base/ClassUtils';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { PassPanel } from './PassPanel';

/** Sells the other side of the pass that the campaign fills. */
@RefClass
export class ActView5Reward extends PassPanel<Code.HangUpSystemWarOrder> {
  override skinName = 'activity/prefabs/views/ActView5Reward';
  override code = Code.HangUpSystemWarOrder;
}

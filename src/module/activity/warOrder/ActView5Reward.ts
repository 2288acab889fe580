import { RefClass } from '#engine/base/ClassUtils';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { PassPanel } from './PassPanel';

/** Sells the paid rewards of the stage pass. */
@RefClass
export class ActView5Reward extends PassPanel<Code.HangUpSystemWarOrder> {
  override readonly skinName = 'activity/prefabs/views/ActView5Reward';
  override code = Code.HangUpSystemWarOrder;
}

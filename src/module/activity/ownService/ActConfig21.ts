import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { type ActConfig, RegisterActConfig } from '../common/ActivityConfig';
import { hasNamedRecharge } from '../offer/offers';

@RegisterActConfig(Code.UserNameRecharge)
export class ActConfig21 implements ActConfig<Code.UserNameRecharge> {
  readonly view = 'ActView21';
  /** The red dot shows while the reward can be claimed. */
  readonly moduleInfo = { noticeFunc: hasNamedRecharge };
}

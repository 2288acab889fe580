import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { type ActConfig, RegisterActConfig } from '../common/ActivityConfig';
import { hasNamedRecharge } from '../offer/offers';

@RegisterActConfig(Code.UserNameRecharge)
export class ActConfig21 implements ActConfig<Code.UserNameRecharge> {
  readonly view = 'ActView21';
  /** Its button stands at home while the reward waits. */
  readonly moduleInfo = { noticeFunc: hasNamedRecharge };
}

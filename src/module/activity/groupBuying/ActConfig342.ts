import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { type ActConfig, RegisterActConfig } from '../common/ActivityConfig';

@RegisterActConfig(Code.GroupBuying)
export class ActConfig342 implements ActConfig<Code.GroupBuying> {
  readonly view = 'ActView342';
  readonly defaultData = { targeted: {} };
}

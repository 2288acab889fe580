import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { type ActConfig, RegisterActConfig } from '../common/ActivityConfig';

@RegisterActConfig(Code.GroupBuying)
export class ActConfig342 implements ActConfig {
  readonly view = 'ActView342';
}

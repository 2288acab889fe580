import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { type ActConfig, RegisterActConfig } from '../common/ActivityConfig';

@RegisterActConfig(Code.Replacement)
export class ActConfig338 implements ActConfig<Code.Replacement> {
  readonly view = 'ActView338';
}

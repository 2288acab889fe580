import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { type ActConfig, RegisterActConfig } from '../common/ActivityConfig';

@RegisterActConfig(Code.VipPrivilege)
export class ActConfig94 implements ActConfig<Code.VipPrivilege> {
  readonly view = 'ActView94';
}

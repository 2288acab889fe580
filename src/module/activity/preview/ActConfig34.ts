/*
 * Registers ActView34 as the page of the preview activity, with no notice check.
 */
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { type ActConfig, RegisterActConfig } from '../common/ActivityConfig';

@RegisterActConfig(Code.ActivityPreview)
export class ActConfig34 implements ActConfig {
  readonly view = 'ActView34';
}

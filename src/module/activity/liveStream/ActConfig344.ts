/*
 * Registers `ActViewLiveStream` as the name of the view for the `LiveRefreshShop` activity.
 */
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { type ActConfig, RegisterActConfig } from '../common/ActivityConfig';

@RegisterActConfig(Code.LiveRefreshShop)
export class ActConfig344 implements ActConfig {
  readonly view = 'ActViewLiveStream';
}

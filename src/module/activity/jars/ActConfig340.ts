import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { EntityDataLoader } from '../../entity/EntityDataLoader';
import { type ActConfig, RegisterActConfig } from '../common/ActivityConfig';
import { ActivityModule } from '../common/ActivityModule';
import { hitCostOf } from './floors';

/** Whether the player has a hammer to break a jar. */
function check340Notice(): boolean {
  const content = ActivityModule.Ins.getContent(Code.NanGuaDeng);
  return content !== undefined && EntityDataLoader.Ins.checkEnough([hitCostOf(content)]);
}

@RegisterActConfig(Code.NanGuaDeng)
export class ActConfig340 implements ActConfig<Code.NanGuaDeng> {
  readonly view = 'ActView340';
  readonly defaultData = { layerNum: 1, poollayerK: 1, bigReward: { code: 0, targeted: 0 } } as const;
  readonly moduleInfo = { noticeFunc: check340Notice };
}

import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { EntityDataLoader } from '../../entity/EntityDataLoader';
import { type ActConfig, RegisterActConfig } from '../common/ActivityConfig';
import { ActivityModule } from '../common/ActivityModule';

/** There is a hammer. */
function check340Notice(): boolean {
  const cost = ActivityModule.Ins.getContent(Code.NanGuaDeng)?.[6];
  return cost !== undefined && EntityDataLoader.Ins.checkEnough(cost);
}

@RegisterActConfig(Code.NanGuaDeng)
export class ActConfig340 implements ActConfig<Code.NanGuaDeng> {
  readonly view = 'ActView340';
  readonly moduleInfo = { noticeFunc: check340Notice };
}

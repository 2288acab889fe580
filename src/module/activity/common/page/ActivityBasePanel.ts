import { BasePanel } from '#core/view/BasePanel';
import { RefClass } from '#engine/base/ClassUtils';
import type { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import type { ActivityInfo, ContentOf, DataOf } from '#rules/activities/types';
import { ActivityModule } from '../ActivityModule';
import { type ActivityViewData, withActivity } from './withActivity';

/** Panel of an activity, which opens above all other views. */
@RefClass
export class ActivityBasePanel<C extends Code = Code> extends withActivity(BasePanel<ActivityViewData>) {
  get info(): ActivityInfo<C> | undefined {
    return ActivityModule.Ins.getInfo(this.code) as ActivityInfo<C> | undefined;
  }

  get content(): ContentOf<C> | undefined {
    return ActivityModule.Ins.getContent(this.code) as ContentOf<C> | undefined;
  }

  get data(): DataOf<C> | undefined {
    return ActivityModule.Ins.getData(this.code) as DataOf<C> | undefined;
  }
}

import { ListItemRenderComponent } from '#component/list/ListItemRenderComponent';
import { toRecord } from '#config/schema/entities';
import { BTN_COLOR } from '#define/Button';
import { REWARD_STATUS } from '#define/Reward';
import { RefClass } from '#engine/base/ClassUtils';
import { ResPathUtils } from '#extension/resource/ResPathUtils';
import type { ActivityRow } from '../common/list/ActivityRow';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    CommunityWelfareGameTaskItem: CommunityWelfareGameTaskItem;
  }
}

const { AVAILABLE, RECEIVED } = REWARD_STATUS;

/** List row with a task of the community or of live streaming. */
@RefClass
export class CommunityWelfareGameTaskItem extends ListItemRenderComponent<ActivityRow> {
  img_bg() {
    return { source: ResPathUtils.getCommonTexturePath(`panel/card${this.data.status === RECEIVED ? '_read' : ''}`) };
  }

  lb_title() {
    return { string: this.data.title };
  }

  lb_progress() {
    const { key, max } = this.data;
    return { string: `${Math.min(key, max)}/${max}` };
  }

  pb() {
    return { curValue: this.data.key, maxValue: this.data.max };
  }

  list_reawrds() {
    return { dataProvider: this.data.rewards.map(toRecord) };
  }

  btn_ope() {
    const isDone = this.data.status === AVAILABLE;
    const look = isDone ? { string: '领 取', color: BTN_COLOR.YELLOW } : { string: '未完成', color: BTN_COLOR.GRAY };
    return { active: this.data.status !== RECEIVED, ...look };
  }

  img_got() {
    return { active: this.data.status === RECEIVED };
  }

  dot() {
    return { active: this.data.status === AVAILABLE };
  }

  tap(): void {
    this.data.btnFunc?.(this.data);
  }
}

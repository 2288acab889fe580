import { ListView } from '#component/list/ListView';
import { toRecord } from '#config/schema/entities';
import { UIMgr } from '#core/manager/UIMgr';
import { RefClass } from '#engine/base/ClassUtils';
import { UILayerType } from '#extension/view/layers';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { ActivityBasePanel } from '../common/page/ActivityBasePanel';

/** Offers personal customer service to players who have paid much, without asking for a name or phone number. */
@RefClass
export class ActView21 extends ActivityBasePanel<Code.UserNameRecharge> {
  override readonly skinName = 'activity/prefabs/views/ActView21';
  override code = Code.UserNameRecharge;

  override addEvents(): void {
    super.addEvents();
    this.onTap('btn_close', this.close);
    this.onTap('buyBtn', () => this.claim({}, 'buyBtn'));
  }

  override updateView(): void {
    this.node('buy_dot').active = true;
    this.component('rewardList', ListView).dataProvider = (this.info?.config ?? []).map(toRecord);
  }

  /** The message of thanks opens below the reward view. */
  override commonRewardHandle(): void {
    UIMgr.Ins.openByName('ActView21Kefu', UILayerType.View, { activityCode: this.code });
    this.close();
  }
}

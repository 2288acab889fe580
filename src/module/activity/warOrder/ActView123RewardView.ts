import { RefClass } from '#engine/base/ClassUtils';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { ActivityModule } from '../common/ActivityModule';
import type { ActivityViewData } from '../common/page/withActivity';
import { PassPanel } from './PassPanel';

interface PassPurchaseData extends ActivityViewData {
  /** Caption of the button that opens the pass's page. Without it the button is hidden. */
  readonly goText?: string;
}

/** Sells the paid rewards of the daily task pass. */
@RefClass
export class ActView123RewardView extends PassPanel<Code.ExperienceWarOrder> {
  override readonly skinName = 'activity/prefabs/views/ActView123RewardView';
  override code = Code.ExperienceWarOrder;

  override addEvents(): void {
    super.addEvents();
    this.onTap('btn_go', () => {
      this.close();
      ActivityModule.Ins.openViewByCode(this.code);
    });
  }

  override updateView({ goText = '' }: Partial<PassPurchaseData> = {}): void {
    super.updateView();
    this.label('useLb_1').string = `${this.data?.level ?? 0}级`;
    this.node('btn_go').active = goText !== '';
    this.label('go_text').string = goText;
  }
}

import { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import { PopMgr } from '#core/tip/PopMgr';
import { BasePanel } from '#core/view/BasePanel';
import { RefClass } from '#engine/base/ClassUtils';
import type { RollbackMagicalPreviewR_Magical_S2C } from '#proxy/MagicalProto';
import { EntityDataLoader } from '../entity/EntityDataLoader';
import { MagicalProxy } from '../gear/MagicalProxy';
import { Trainee } from './Trainee';
import { rowOf } from './treasure';
import './MagicalRebornPanelItem';

/** Makes a 神器 as it came, and gives back what it has eaten. */
@RefClass
export class MagicalRebornPanel extends BasePanel<Trainee> {
  override skinName = 'magical/prefabs/magicalRebornView';
  private trainee = new Trainee('');

  override addEvents(): void {
    this.onTap('btn_close', this.close);
    this.onTap('btn_cancel', this.close);
    this.onTap('btn_confirm', this.reset);
  }

  override updateView(trainee: Trainee): void {
    this.trainee = trainee;
    const { icon } = (trainee.magical && rowOf(trainee.magical)) ?? {};
    this.sprite('baby').replace(icon ? `magical/ui/baby/${icon}` : '');
    this.showReturned();
    MagicalProxy.Ins.RollbackMagicalPreviewRequest({ uuid: trainee.magical?.uuid }, [
      this.whileShown((answer: RollbackMagicalPreviewR_Magical_S2C) => this.showReturned(answer)),
    ]);
  }

  private get list(): ScrollerListComponent {
    return this.part('rewards', ScrollerListComponent);
  }

  private showReturned({ rewardPreview }: Partial<RollbackMagicalPreviewR_Magical_S2C> = {}): void {
    this.list.dataProvider = [...EntityDataLoader.Ins.getRewardList(rewardPreview?.rewards ?? []).entites];
  }

  private reset(): void {
    if (this.list.dataProvider.length === 0) {
      PopMgr.Ins.refuse('它还没吃过东西，不用重生');
      return;
    }
    const release = this.hold('btn_confirm');
    MagicalProxy.Ins.RollbackMagicalRequest(
      { uuid: this.trainee.magical?.uuid },
      [this.whileShown(this.close)],
      release,
    );
  }
}

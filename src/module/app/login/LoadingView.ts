import { BaseView } from '#core/view/BaseView';
import { withLoadingBar } from '#core/view/withLoadingBar';
import { RefClass } from '#engine/base/ClassUtils';
import { TouchEvent } from '#engine/input/Touch';

interface LoadingData {
  /** Starts loading. Calls `done` when everything has loaded. */
  load: (done: () => void) => void;
}

/**
 * Covers the screen while something loads. The duration is unknown, so the bar approaches its end without reaching it.
 */
@RefClass
export class LoadingView extends withLoadingBar(BaseView<LoadingData>) {
  override readonly skinName = 'login/prefabs/view/login/loadingView';
  override ignoreWidgetTopAdjust = true;
  override ignoreWidgetBottomAdjust = true;
  protected readonly tips = [
    '狗将们正在系紧披风',
    '离线时队伍也会继续探险',
    '点击战场可以为狗将助攻',
    '首领最怕一拥而上',
    '骨头要藏好，小心盗猫女王',
  ];

  /** A tap closes the view, so that the player needn't wait. */
  override addEvents(): void {
    this.listen(this.root!, TouchEvent.Tap, this.close);
  }

  override updateView({ load }: LoadingData): void {
    this.startProgress();
    load(() => {
      this.progress = 1;
    });
  }

  protected onLoaded(): void {
    this.close();
  }
}

import { AgentConfig } from '#core/agent/AgentConfig';
import { GameMgr } from '#core/game/GameMgr';
import { BaseView } from '#core/view/BaseView';
import { RefClass } from '#engine/base/ClassUtils';
import { ProgressBar } from '#engine/form/ProgressBar';

const BYTES_PER_MEGABYTE = 2 ** 20;

/** Downloads newer resources into the native package. */
@RefClass
export class HotUpdateView extends BaseView {
  override readonly skinName = 'login/prefabs/view/login/hotUpdateView';
  override ignoreWidgetTopAdjust = true;
  override ignoreWidgetBottomAdjust = true;

  override addEvents(): void {
    this.onTap('btn_retry', this.download);
  }

  override updateView(): void {
    const { version } = globalThis.nativeUpdater ?? {};
    this.label('lb_version').string = version ? `当前版本：${version}` : '';
    this.download();
  }

  private download(): void {
    this.node('btn_retry').active = false;
    this.label('lb_state').string = '检测更新中. . .';
    this.showProgress(0, 0);
    globalThis.nativeUpdater?.download(
      AgentConfig.Ins.resourceVer,
      (loaded, total) => this.showProgress(loaded, total),
      (error) => (error ? this.showError(error) : GameMgr.Ins.restart()),
    );
  }

  private showProgress(loaded: number, total: number): void {
    const ratio = total > 0 ? loaded / total : 0;
    this.component('bar', ProgressBar).progress = ratio;
    this.label('lb_percent').string = `${Math.floor(ratio * 100)}%`;
    const toMegabytes = (bytes: number) => (bytes / BYTES_PER_MEGABYTE).toFixed(2);
    this.label('lb_size').string = total > 0 ? `(${toMegabytes(loaded)}/${toMegabytes(total)}M)` : '';
    if (total > 0) this.label('lb_state').string = '正在更新. . .';
  }

  private showError(error: string): void {
    this.logError('The hot update failed:', error);
    this.label('lb_state').string = '更新失败，请检查网络';
    this.node('btn_retry').active = true;
  }
}

import { GameMgr } from '#core/game/GameMgr';
import { UIMgr } from '#core/manager/UIMgr';
import { RefClass } from '#engine/base/ClassUtils';
import { singleton } from '#extension/base/singleton';
import { UILayerType } from '#extension/view/layers';
import { MaintainedTipsDialogView } from '../login/MaintainedTipsDialogView';
import { HotUpdateView } from './HotUpdateView';

/**
 * Checks and updates the version of the native app package. Web pages and mini games have no such package, so they are
 * always up to date.
 */
@RefClass
export class HotUpdateMgr {
  static get Ins(): HotUpdateMgr {
    return singleton(HotUpdateMgr);
  }

  get curJsVer(): string {
    return globalThis.nativeUpdater?.jsVersion ?? '';
  }

  checkUpdate(resourceVer: string): boolean {
    const { nativeUpdater } = globalThis;
    return nativeUpdater !== undefined && resourceVer !== '' && nativeUpdater.version !== resourceVer;
  }

  /**
   * Starts an update if there is a newer version, and returns whether there is one. After the update, the client
   * restarts with the new resources.
   */
  start(resourceVer: string): boolean {
    if (!this.checkUpdate(resourceVer)) return false;
    const update = () => UIMgr.Ins.open(HotUpdateView, UILayerType.View);
    if (globalThis.nativeUpdater?.isOnMobileData) {
      UIMgr.Ins.open(MaintainedTipsDialogView, UILayerType.View, {
        tipStr: '非wifi网络，确定下载吗？',
        comfirmCB: update,
        cancelCB: () => GameMgr.Ins.restart(),
      });
    } else {
      update();
    }
    return true;
  }
}

import { GameMgr } from '#core/game/GameMgr';
import { BasePanel } from '#core/view/BasePanel';
import { RefClass } from '#engine/base/ClassUtils';

/** Blocks a client whose version is too old. */
@RefClass
export class ForceUpdateView extends BasePanel {
  override readonly skinName = 'resources/prefabs/view/net/forceUpdatePanel';
  override isClickMaskerToClose = false;

  override addEvents(): void {
    this.onTap('btn_restart', () => GameMgr.Ins.restart());
  }
}

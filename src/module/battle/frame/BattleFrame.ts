/*
 * Connects the buttons, HUD and loading scene to one fight scene at a time. `updateView` picks the
 * scene by type of fight, the buttons change it, and `showButtons` writes its state back to the
 * screen. The scene comes from `BattleMgr` and outlives this view, so closing or switching only
 * detaches it.
 */
import { BaseView } from '#core/view/BaseView';
import { RefClass } from '#engine/base/ClassUtils';
import { Label } from '#engine/text/Label';
import type { EBattleType_Battle_Enum } from '#proxy/BattleProto';
import { BATTLE_MAX_SPEED_RATE } from '#rules/battle/BattleClientDef';
import type { BattleMain } from '../BattleMain';
import { BattleMgr, BattleMgrEventType } from '../BattleMgr';
import { BattleModule } from '../BattleModule';
import { BattleLoading } from '../loading/BattleLoading';
import { BattleHUD } from '../scene/BattleHUD';
import { BattleWidget1 } from '../widgets/BattleWidget1';

/** Screen for fights whose features have no screen of their own. Opened with the type of the fights. */
@RefClass
export class BattleFrame extends BaseView<EBattleType_Battle_Enum> {
  override skinName = 'battle/prefabs/view/battle_view';
  override isOpaque = true;
  override ignoreWidgetTopAdjust = true;
  override ignoreWidgetBottomAdjust = true;
  private scene: BattleMain | null = null;
  private readonly loading = new BattleLoading();

  override init(...args: Parameters<BaseView['init']>): void {
    super.init(...args);
    // The HUD needs the loading scene before `updateView` passes the HUD to a fight.
    this.component('battle_scene', BattleHUD).loadingView = this.loading;
  }

  override addEvents(): void {
    // A new fight may start in the same scene while the screen stays open, so the labels are
    // refreshed.
    this.listen(BattleMgr.Ins, BattleMgrEventType.BattleStart, this.showButtons);
    this.onTap('btn_pause', this.pause);
    this.onTap('btn_speed', this.changeSpeed);
    this.onTap('btn_skip', () => this.scene?.skip());
    this.onTap('btn_exit', () => this.scene?.leaveFight());
  }

  override updateView(type: EBattleType_Battle_Enum): void {
    const scene = BattleMgr.Ins.sceneOf(type);
    // Must run before `this.scene` changes, as `detachFight` works on the old scene. Reopening for
    // the same scene leaves its loading scene alone.
    if (scene !== this.scene) {
      this.detachFight();
      this.loading.init(this.node('loading'));
    }
    this.scene = scene;
    scene.speed = BattleModule.Ins.speed;
    scene.setScreen(this.component('battle_scene', BattleHUD));
    this.showButtons();
  }

  override onClose(): void {
    this.detachFight();
  }

  /**
   * Detaches the fight, which continues unseen. Hides the loading scene, so that it doesn't show up for the next fight.
   */
  private detachFight(): void {
    this.scene?.setScreen(null);
    this.scene = null;
    this.loading.hide();
    this.loading.dispose();
  }

  private pause(): void {
    if (!this.scene) return;
    this.scene.isPaused = !this.scene.isPaused;
    this.showButtons();
  }

  private changeSpeed(): void {
    if (!this.scene) return;
    // Switches between 1 and the maximum. The module keeps the choice, which `updateView` applies
    // to the next scene.
    this.scene.speed = BattleModule.Ins.speed = BattleModule.Ins.speed > 1 ? 1 : BATTLE_MAX_SPEED_RATE;
    this.showButtons();
  }

  private showButtons(): void {
    if (!this.scene) return;
    this.component('round_board', BattleWidget1).showSpeed(this.scene.speed);
    // Names what the next tap does, not the current state.
    this.node('btn_pause').find('text')!.getComponent(Label)!.string = this.scene.isPaused ? '继续' : '暂停';
  }
}

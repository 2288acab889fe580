import { BasePanel } from '#core/view/BasePanel';
import { AudioConfig } from '#define/AudioConfig';
import { RefClass } from '#engine/base/ClassUtils';
import { TouchEvent } from '#engine/input/Touch';
import { clone } from '#engine/scene/clone';
import type { Node } from '#engine/scene/Node';
import { ScrollView } from '#engine/scroll/ScrollView';
import { tween } from '#engine/tween/Tween';
import { AudioMgr } from '#extension/audio/AudioMgr';
import { GameSprite } from '#extension/component/GameSprite';
import { ResPathUtils } from '#extension/resource/ResPathUtils';
import { CommonModule } from '../CommonModule';
import './SlideOffScreen';

const ItemWidth = 190;
const Gap = 32;
const ShowItemScale = 1;
/** Seconds between the appearance of one icon and the next. */
const ICON_INTERVAL = 0.2;
/** Seconds until an icon has its full size. */
const ICON_GROW_TIME = 0.3;

/** Announces the features that the player has unlocked. */
@RefClass
export class ModuleOpenView extends BasePanel<{ viewName: string } | undefined> {
  override readonly skinName = 'resources/prefabs/view/common/moduleOpenView';
  override readonly isCelebration = true;
  override openSound = AudioConfig.Unlock;
  /** Screen whose features are announced. */
  private _viewName = '';
  private _gpFlys: Node[] = [];
  private featureNames: string[] = [];
  private isReady = false;

  override addEvents(): void {
    // Only taps close the view, because a drag scrolls the icons.
    this.listen(this.node('sl_content'), TouchEvent.Tap, this.close);
  }

  /** Features that are unlocked while the view is open are added to it. */
  override updateView(data?: { viewName: string }): void {
    if (data) this._viewName = data.viewName;
    if (this.isReady) this.addNewFeatures();
  }

  override onOpenAnimationCompleted(): void {
    this.isReady = true;
    this.addNewFeatures();
    if (!this.featureNames.length) this.close();
  }

  override onClose(): void {
    for (const icon of this._gpFlys) icon.destroy();
    this._gpFlys = [];
    this.featureNames = [];
    this.label('lb_desc').string = '';
    this.isReady = false;
    this._viewName = '';
  }

  getGpFly(picture: string, x: number, y: number): Node {
    const item = clone(this.node('gp_fly'));
    item.active = true;
    item.setPosition(x, y);
    item.children[1].getComponent(GameSprite)!.source = ResPathUtils.getShuzhiPath(picture);
    return item;
  }

  private addNewFeatures(): void {
    const rows = CommonModule.Ins.getNextModuleIds(this._viewName) ?? [];
    const icons = this.node('gp_center');
    rows.forEach(({ id, pic, name }, index) => {
      const icon = this.getGpFly(pic, ItemWidth / 2 + this.featureNames.length * (Gap + ItemWidth), 0);
      this._gpFlys.push(icon);
      this.featureNames.push(name);
      icons.addChild(icon);
      this.animateIcon(icon, index * ICON_INTERVAL);
      CommonModule.Ins.addHasShowModule(id);
    });
    const count = this.featureNames.length;
    const isLong = count > 2;
    icons.width = count * (ItemWidth + Gap) - Gap;
    this.component('sl_content', ScrollView).horizontal = isLong;
    if (!isLong) icons.x = -icons.width / 2;
    this.label('lb_desc').string = this.featureNames.join('、');
  }

  private animateIcon(icon: Node, delay: number): void {
    icon.scale = 0;
    tween(icon)
      .delay(delay)
      .call(() => AudioMgr.Ins.playSound(AudioConfig.Open))
      .to(ICON_GROW_TIME, { scale: ShowItemScale }, { easing: 'outBack' })
      .start();
  }
}

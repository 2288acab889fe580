/*
 * Shows a panel with one icon for each newly opened feature of a screen. `updateView` stores the
 * screen's name, and the rows are fetched only when the opening animation has ended; without rows
 * the panel closes itself. Each icon is reported as shown when it is added.
 */
import type { ModuleOpenLO } from '#config/tables/module';
import { BasePanel } from '#core/view/BasePanel';
import { AudioConfig } from '#define/AudioConfig';
import { RefClass } from '#engine/base/ClassUtils';
import { clone } from '#engine/scene/clone';
import type { Node } from '#engine/scene/Node';
import { ScrollView } from '#engine/scroll/ScrollView';
import { tween } from '#engine/tween/Tween';
import { AudioMgr } from '#extension/audio/AudioMgr';
import { GameSprite } from '#extension/component/GameSprite';
import { ResPathUtils } from '#extension/resource/ResPathUtils';
import { CommonModule } from '../CommonModule';

const ItemWidth = 190;
const Gap = 32;
const ShowItemScale = 1;
/** Seconds from one icon to the next, and until it has its size. */
const pace = 0.2;
const popTime = 0.3;

/** Announces the features that the player's progress has opened. */
@RefClass
export class ModuleOpenView extends BasePanel<{ viewName: string } | undefined> {
  override skinName = 'resources/prefabs/view/common/moduleOpenView';
  /** The screen whose features are announced. */
  private _viewName = '';
  /**
   * Copies made for the current announcement; `clear` destroys them, so that none is left for the
   * next one.
   */
  private _gpFlys: Node[] = [];

  /**
   * Without data the previous screen's name stays in use.
   */
  override updateView(data?: { viewName: string }): void {
    if (data) this._viewName = data.viewName;
    this.clear();
  }

  override onOpenAnimationCompleted(): void {
    const rows = CommonModule.Ins.getNextModuleIds(this._viewName);
    if (rows?.length) this.announce(rows);
    else this.close();
  }

  override onClose(): void {
    this.clear();
    this._viewName = '';
  }

  /**
   * Copies the template node. Its second child must have a `GameSprite`, which gets the picture.
   */
  getGpFly(picture: string, x: number, y: number): Node {
    const item = clone(this.getElm('gp_fly')!);
    item.active = true;
    item.setPosition(x, y);
    item.children[1].getComponent(GameSprite)!.source = ResPathUtils.getShuzhiPath(picture);
    return item;
  }

  private announce(rows: readonly ModuleOpenLO[]): void {
    const count = rows.length;
    const icons = this.getElm('gp_center')!;
    // There is no gap after the last icon: three take 3 × 222 - 32 = 634, with middles at 95, 317
    // and 539.
    icons.width = count * (ItemWidth + Gap) - Gap;
    this.label('lb_desc').string = rows.map(({ name }) => name).join('、');
    const isLong = count > 2;
    this.part('sl_content', ScrollView).horizontal = isLong;
    // One or two icons don't scroll and are centred instead: two are 412 wide and start at -206.
    if (!isLong) icons.x = -icons.width / 2;
    rows.forEach(({ id, pic }, k) => {
      const icon = this.getGpFly(pic, ItemWidth / 2 + k * (Gap + ItemWidth), 0);
      this._gpFlys.push(icon);
      icons.addChild(icon);
      this.popIn(icon, k * pace);
      CommonModule.Ins.addHasShowModule(id);
    });
  }

  private popIn(icon: Node, delay: number): void {
    // The scale is zero before the delay starts, so an icon stays invisible until its turn.
    icon.scale = 0;
    tween(icon)
      .delay(delay)
      .call(() => AudioMgr.Ins.playSound(AudioConfig.Open))
      .to(popTime, { scale: ShowItemScale }, { easing: 'outBack' })
      .start();
  }

  private clear(): void {
    for (const icon of this._gpFlys) icon.destroy();
    this._gpFlys = [];
    this.label('lb_desc').string = '';
  }
}

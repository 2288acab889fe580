import { BaseView } from '#core/view/BaseView';
import { RefClass } from '#engine/base/ClassUtils';
import { BattleDebug } from './BattleDebug';

/**
 * Test page for a single skill. Example of its address:
 * `gallery.html?view=BattleDebugView&hero=41000101&skill=2001&enemies=3&speed=0.2`
 */
@RefClass
export class BattleDebugView extends BaseView<URLSearchParams> {
  override readonly skinName = 'gallery/prefabs/battleDebugView';

  override updateView(address: URLSearchParams): void {
    this.component('bench', BattleDebug).open(address);
  }
}

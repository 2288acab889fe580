/*
 * Passes the page's address on to the `bench` component, which reads its inputs from it and runs
 * the fights; the view does nothing else itself.
 */
import { BaseView } from '#core/view/BaseView';
import { RefClass } from '#engine/base/ClassUtils';
import { BattleAIDebug } from './BattleAIDebug';

/**
 * Test page for whole fights. Example of its address:
 * `gallery.html?view=BattleAIDebugView&heroes=41000101,41000201&pass=9&speed=2`
 */
@RefClass
export class BattleAIDebugView extends BaseView<URLSearchParams> {
  override readonly skinName = 'gallery/prefabs/battleAIDebugView';

  override updateView(address: URLSearchParams): void {
    this.component('bench', BattleAIDebug).open(address);
  }
}

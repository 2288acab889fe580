import { BaseView } from '#core/view/BaseView';
import { RefClass } from '#engine/base/ClassUtils';

/** Example of a view that few players open. It is loaded on demand. */
@RefClass
export class BoardGameView extends BaseView {
  override readonly skinName = 'gallery/prefabs/boardGameView';
}

import { BaseView } from '#core/view/BaseView';
import { RefClass } from '#engine/base/ClassUtils';

/** Stands for a game that few players open: it loads when one of them does. */
@RefClass
export class BoardGameView extends BaseView {
  override skinName = 'gallery/prefabs/boardGameView';
}

import { RefClass } from '#engine/base/ClassUtils';
import { ResPathUtils } from '#extension/resource/ResPathUtils';
import { PopMsgView } from './PopMsgView';

/** What the player has just got, apart from other messages. */
@RefClass
export class PopRewardMsgView extends PopMsgView {
  override skinName = ResPathUtils.getPrefabPath('view/common/popRewardMsgView');
  /** Above the big word of a reward view, and far from its buttons. */
  protected override usualY = 450;
}

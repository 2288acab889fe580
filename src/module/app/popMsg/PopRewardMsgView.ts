import { RefClass } from '#engine/base/ClassUtils';
import { ResPathUtils } from '#extension/resource/ResPathUtils';
import { PopMsgView } from './PopMsgView';

/** Shows rewards that the player has just received, apart from other messages. */
@RefClass
export class PopRewardMsgView extends PopMsgView {
  override skinName = ResPathUtils.getPrefabPath('view/common/popRewardMsgView');
  /** Height at which messages appear: above the title of a reward view, and far from its buttons. */
  protected override defaultY = 450;
}

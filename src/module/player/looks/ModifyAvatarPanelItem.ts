import { RefClass } from '#engine/base/ClassUtils';
import { SelectFilterItemDataComponent } from '../../bag/SelectFilterItemDataComponent';
import { PlayerModule } from '../PlayerModule';
import { AvatarTabType, type CandidateEntry } from './avatarCandidates';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    ModifyAvatarPanelItem: ModifyAvatarPanelItem;
  }
}

/** Cell with a portrait or frame that the player can choose. */
@RefClass
export class ModifyAvatarPanelItem extends SelectFilterItemDataComponent<CandidateEntry> {
  /** Shows a portrait, or a frame around the player's own portrait. */
  playerHead() {
    const { avatar, frame, subType } = this.data.vo.baseInfo;
    const ownAvatar = PlayerModule.Ins.playerInfo?.avatar;
    return { data: { baseInfo: subType === AvatarTabType.Frame ? { avatar: ownAvatar, frame } : { avatar } } };
  }

  img_lock() {
    return { active: !this.data.vo.baseInfo.isGet };
  }

  img_use() {
    return { source: this.data.iconSource };
  }
}

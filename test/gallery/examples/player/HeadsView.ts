/*
 * Fills a page of portrait widgets with fixed players and one hero. `updateView` finds each widget
 * by its node name and sets its `data`, whose shape depends on the widget.
 */
import { BaseView } from '#core/view/BaseView';
import { RefClass } from '#engine/base/ClassUtils';
import { PlayerHead } from '#module/player/head/PlayerHead';
import { PlayerHeadDataComponent } from '#module/player/head/PlayerHeadDataComponent';
import { PlayerPanelRankItem } from '#module/player/head/PlayerPanelRankItem';
import { PlayerVSAvatar } from '#module/player/head/PlayerVSAvatar';
import { EEntityType_Common_Enum } from '#proxy/CommonProto';

/**
 * Has the same fields as the rival, so the two sides of the versus display differ only in their
 * values.
 */
const OWN_PLAYER = {
  playerId: 1,
  name: '闪电般的小奶狗',
  level: 128,
  fightCap: 1_286_000,
  avatar: 'avatar/summoner_marshal',
};
const RIVAL_PLAYER = { playerId: 2, name: '奔跑的柯基', level: 68, fightCap: 86_400, avatar: 'shuzhi/dragon' };

/** Portraits of players and heroes. */
@RefClass
export class HeadsView extends BaseView {
  override readonly skinName = 'gallery/prefabs/headsView';

  override updateView(): void {
    this.component('head', PlayerHeadDataComponent).data = { baseInfo: OWN_PLAYER };
    // Only an id is given here, with no name, level or avatar, to show the portrait of a player
    // about whom nothing else is known.
    this.component('stranger', PlayerHeadDataComponent).data = { baseInfo: { playerId: 3 } };
    this.component('hero', PlayerHead).data = {
      type: EEntityType_Common_Enum.EEntityTypeHero,
      code: 41003201,
      originData: { level: 68 },
    };
    // The versus avatars take the player directly, not wrapped in `baseInfo` as above.
    this.component('node_left', PlayerVSAvatar).data = OWN_PLAYER;
    this.component('node_right', PlayerVSAvatar).data = RIVAL_PLAYER;
    this.component('ranks', PlayerPanelRankItem).data = [1, 12, 3, 2];
  }
}

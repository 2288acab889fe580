/*
 * Connects the guild war screen to a `GuildWarBattleMgr`. Opening empties the layout's layers,
 * then `updateView` shows the map status and lets the manager fill the layers again. Phase changes
 * come back as events from `GuildWarModule`, and closing disposes of the manager together with its
 * timer.
 */
import { UIMgr } from '#core/manager/UIMgr';
import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import { UILayerType } from '#extension/view/layers';
import { GuildWarStatus_Guild_Enum as Status } from '#proxy/GuildProto';
import { GuildBaseView } from '../../GuildBaseView';
import { GuildWarEventType } from '../GuildWarEventType';
import { GuildWarModule } from '../GuildWarModule';
import { WarMapStatus } from '../map/WarMapStatus';
import { GuildWarBattleMgr } from './GuildWarBattleMgr';

/** Alternative to `GuildWarMainView` in which each soldier has its own state machine. No button opens it. */
@RefClass
export class GuildWarMain2View extends GuildBaseView {
  override readonly skinName = 'guild_war/prefabs/view/guild_war_main_view';
  override isOpaque = true;
  override ignoreWidgetTopAdjust = true;
  override ignoreWidgetBottomAdjust = true;
  private readonly battle = new GuildWarBattleMgr();

  /** Removes the layout's soldiers and towers, because `GuildWarBattleMgr` creates its own. */
  override init(root: Node): void {
    super.init(root);
    for (const layer of [this.soldiers, this.towers]) layer.destroyAllChildren();
  }

  get soldiers(): Node {
    return this.node('model_layer');
  }

  get towers(): Node {
    return this.node('tower_layer');
  }

  override addEvents(): void {
    this.onTap('back_btn', this.close);
    // The event carries the old and the new phase, and just the new one counts here. The manager
    // sends no event for the phase it finds at `init`, so opening the map in mid-battle doesn't
    // bring up the banner this way.
    this.listen(GuildWarModule.Ins, GuildWarEventType.GuildWarStatusUpdate, (_, [, phase]) => {
      if (phase === Status.Battle) UIMgr.Ins.openByName('GuildWarBattleStartView', UILayerType.View);
    });
  }

  override updateView(): void {
    new WarMapStatus(this).show();
    // The view itself serves as `EntityLayers` through its `towers` and `soldiers` getters.
    this.battle.init(this);
  }

  override onClose(): void {
    this.battle.dispose();
  }
}

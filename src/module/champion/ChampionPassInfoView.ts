import { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import { toRecord } from '#config/schema/entities';
import type { ChampionLO } from '#config/tables/challenge';
import { BasePanel } from '#core/view/BasePanel';
import { RefClass } from '#engine/base/ClassUtils';
import { Json } from '#extension/collection/Json';
import type { GetPassRecordsR_Champion_S2C } from '#proxy/ChampionProto';
import './ChampionPassInfoItemComp';
import { ChampionProxy } from './ChampionProxy';

/** Shows a floor: its rewards, and the three players who passed it with the lowest strength. */
@RefClass
export class ChampionPassInfoView extends BasePanel<ChampionLO> {
  override readonly skinName = 'champion/prefabs/championPassInfoView';

  override addEvents(): void {
    this.onTap('close_btn', this.close);
  }

  override updateView({ id, name, passReward }: ChampionLO): void {
    this.label('floor_lb').string = name;
    this.component('reward_list', ScrollerListComponent).dataProvider = (Json.parse(passReward) ?? []).map(toRecord);
    // Removes the players of the previous floor from the list.
    this.component('info_list', ScrollerListComponent).dataProvider = [];
    const showRecords = this.whileShown(({ records }: GetPassRecordsR_Champion_S2C) => {
      this.component('info_list', ScrollerListComponent).dataProvider = [...(records ?? [])];
    });
    ChampionProxy.Ins.GetPassRecordsRequest({ id }, [showRecords]);
  }
}

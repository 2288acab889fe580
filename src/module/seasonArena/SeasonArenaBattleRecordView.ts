import { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import { BasePanel } from '#core/view/BasePanel';
import { RefClass } from '#engine/base/ClassUtils';
import type { GetBattleRecordsR_SeasonArena_S2C } from '#proxy/SeasonArenaProto';
import './SeasonArenaBattleRecordItem';
import { SeasonArenaModule } from './SeasonArenaModule';
import { SeasonArenaProxy } from './SeasonArenaProxy';
import { SeasonArenaType } from './SeasonArenaType';

/** The player's latest fights in the arena, as attacker or defender. */
@RefClass
export class SeasonArenaBattleRecordView extends BasePanel {
  override readonly skinName = 'season_arena/prefabs/view/season_arena_battle_record_view';

  override addEvents(): void {
    this.onTap('btn_close', this.close);
    // The player may be attacked while the view is open.
    this.listen(SeasonArenaModule.Ins, SeasonArenaType.InfoUpdate, () => {
      if (SeasonArenaModule.Ins.info?.news) this.fetch();
    });
  }

  override updateView(): void {
    this.node('records').active = false;
    this.fetch();
  }

  private fetch(): void {
    SeasonArenaProxy.Ins.GetBattleRecordsRequest([this.whileShown(this.showRecords)]);
  }

  private showRecords({ records }: GetBattleRecordsR_SeasonArena_S2C): void {
    this.node('records').active = true;
    this.component('records', ScrollerListComponent).dataProvider = [...(records ?? [])];
    SeasonArenaModule.Ins.markRecordsSeen();
  }
}

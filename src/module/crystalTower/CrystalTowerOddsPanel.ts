import { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import type { CrystalTowerLO } from '#config/tables/challenge';
import { BasePanel } from '#core/view/BasePanel';
import { RefClass } from '#engine/base/ClassUtils';
import { BagModule, BagModuleEventType } from '../bag/BagModule';
import './CrystalTowerListItem';
import type { CrystalPrize, CrystalTowerListItemVo } from './CrystalTowerListItem';
import { CrystalTowerModule } from './CrystalTowerModule';

/** Lists the possible contents of each kind of crystal, with the probabilities that the server uses. */
@RefClass
export class CrystalTowerOddsPanel extends BasePanel {
  override readonly skinName = 'crystalTower/prefabs/view/crystal_tower_odds_panel';

  override addEvents(): void {
    this.onTap('btn_close', this.close);
    this.listen(BagModule.Ins, BagModuleEventType.Update, () => this.runOnNextFrame(this.updateView));
  }

  override updateView(): void {
    const entries = CrystalTowerModule.Ins.kinds.map((kind): CrystalTowerListItemVo => {
      const rewardCallback = CrystalTowerModule.Ins.open.bind(CrystalTowerModule.Ins);
      return { kind, prizes: prizesOf(kind), rewardCallback };
    });
    this.component('crystal_list', ScrollerListComponent).dataProvider = entries;
  }
}

function prizesOf({ prizes = [] }: CrystalTowerLO): CrystalPrize[] {
  const total = prizes.reduce((sum, [, weight]) => sum + weight, 0);
  return prizes.map(([[type, code, num], weight]) => ({ entity: { type, code, num }, chance: weight / total }));
}

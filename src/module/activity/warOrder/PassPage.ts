import { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import { UIMgr } from '#core/manager/UIMgr';
import { RefClass } from '#engine/base/ClassUtils';
import { UILayerType } from '#extension/view/layers';
import { hasClaim, type PassCode, sidesOf } from '#rules/activities/passes';
import { showRulesAt } from '../../common/help/showRulesAt';
import { takesMoney } from '../../common/offer/takesMoney';
import { ActivityBaseView } from '../common/page/ActivityBaseView';
import './ActView123Comp';
import type { PassRow } from './ActView123Comp';
import { passOf } from './passes';

/** What the pages of all passes have in common: the levels, and the way to the other side. */
@RefClass
export abstract class PassPage<C extends PassCode> extends ActivityBaseView<C> {
  override isOpaque = true;
  protected abstract readonly rules: readonly string[];
  /** The name of what leads to the other side. */
  protected readonly buyButton: string = 'btn_buy';
  private isScrolled = false;

  override initRunData(...wish: Parameters<ActivityBaseView<C>['initRunData']>): void {
    super.initRunData(...wish);
    this.isScrolled = false;
  }

  override addEvents(): void {
    super.addEvents();
    this.onTap('btn_close', this.close);
    this.onTap('btn_help', () => showRulesAt(this.getElm('btn_help')!, { content: [...this.rules] }));
    this.onTap(this.buyButton, this._onBtnActivateTap);
  }

  override updateView(): void {
    this.decorateTimer(this.label('lb_time'));
    const rows = this.rows();
    const list = this.part('list_rewards', ScrollerListComponent);
    list.dataProvider = rows;
    const hasPaidSide = rows.some((row) => row.hasPaidSide);
    this.getElm('paid_head')!.active = hasPaidSide;
    this.getElm(this.buyButton)!.active = hasPaidSide;
    if (!this.isScrolled) list.scrollToIndex(findPlace(rows));
    this.isScrolled = true;
  }

  /** Opens what sells the other side. */
  abstract _onBtnActivateTap(): void;

  protected openPanel(panel: Parameters<UIMgr['open']>[0]): void {
    UIMgr.Ins.open(panel, UILayerType.View, { activityCode: this.code });
  }

  protected rows(): PassRow[] {
    const pass = passOf(this.code as C);
    if (!pass) return [];
    const { levels, state } = pass;
    const next = levels.find(([level]) => level > state.level)?.[0];
    const hasPaidSide = takesMoney() || state.isPurchase;
    return levels.map((row) => {
      const [id, free, paid] = row;
      const [freeStatus, status] = sidesOf(row, state);
      const ext = { status: freeStatus, rewards: free, isPurchase: state.isPurchase };
      return {
        ...{ id, status, rewards: paid, ext, hasPaidSide, isNext: id === next },
        take: () => hasClaim([row], state) && this.claim({ level: id }),
      };
    });
  }
}

/** Begins with what waits for a tap, else a level before the next one. */
function findPlace(rows: readonly PassRow[]): number {
  const next = rows.findIndex(({ isNext }) => isNext);
  return Math.max(0, (next < 0 ? rows.length : next) - 2);
}

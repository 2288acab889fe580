import { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import { UIMgr } from '#core/manager/UIMgr';
import { AudioConfig } from '#define/AudioConfig';
import { REWARD_STATUS } from '#define/Reward';
import { RefClass } from '#engine/base/ClassUtils';
import { AudioMgr } from '#extension/audio/AudioMgr';
import { UILayerType } from '#extension/view/layers';
import { hasClaim, type PassCode, sidesOf } from '#rules/activities/passes';
import { toRules } from '../../common/help/toRules';
import { takesMoney } from '../../common/offer/takesMoney';
import { ActivityBaseView } from '../common/page/ActivityBaseView';
import type { ActivityWish } from '../common/page/showingActivity';
import './ActView123Comp';
import type { PassRow } from './ActView123Comp';
import { passOf } from './passes';

/** Seconds in which a panel that has closed is gone, from one lock to the next, and until the last one has burst. */
const [UNCOVERED, NEXT_LOCK, LOCK_BURST] = [0.3, 0.12, 0.8];

export interface PassWish extends ActivityWish {
  /** The other side was bought just now: the player sees it open. */
  readonly isFreed?: boolean;
}

/** What the pages of all passes have in common: the levels, and the way to the other side. */
@RefClass
export abstract class PassPage<C extends PassCode> extends ActivityBaseView<C> {
  override isOpaque = true;
  protected abstract readonly rules: readonly string[];
  /** The name of what leads to the other side. */
  protected readonly buyButton: string = 'btn_buy';
  private isScrolled = false;
  /** The levels as they are shown. */
  private shown = '';
  /** Locks are to be seen on the other side. */
  private isLocked = false;

  override initRunData(wish: PassWish | undefined): void {
    super.initRunData(wish);
    this.isScrolled = false;
    this.shown = '';
    this.isLocked = wish?.isFreed ?? false;
  }

  override addEvents(): void {
    super.addEvents();
    this.onTap('btn_close', this.close);
    this.onTap('btn_help', toRules({ content: this.rules }));
    this.onTap(this.buyButton, this._onBtnActivateTap);
  }

  override updateView(): void {
    this.decorateTimer(this.label('lb_time'));
    const rows = this.rows();
    const list = this.component('list_rewards', ScrollerListComponent);
    const wasLocked = this.isLocked;
    this.isLocked = rows.some(({ ext }) => !ext.isPurchase);
    const face = JSON.stringify(rows);
    if (wasLocked && !this.isLocked) {
      if (!this.shown) list.dataProvider = rows.map(lock);
      this.free(rows);
    } else if (face !== this.shown) {
      // Much of what brings a player on changes no level.
      this.shown = face;
      list.dataProvider = rows;
    }
    this.getElm('paid_head')!.active = this.hasPaidSide;
    this.getElm(this.buyButton)!.active = this.hasPaidSide;
    if (!this.isScrolled) list.scrollToIndex(findPlace(rows));
    this.isScrolled = true;
  }

  /** Opens what sells the other side. */
  abstract _onBtnActivateTap(): void;

  protected openPanel(panel: Parameters<UIMgr['open']>[0]): void {
    UIMgr.Ins.open(panel, UILayerType.View, { activityCode: this.code });
  }

  /** The locks that are in sight burst from top to bottom, once nothing covers them. Until then the levels stay as they were. */
  private free(rows: readonly PassRow[]): void {
    const goOn = this.pause();
    const list = this.component('list_rewards', ScrollerListComponent);
    const start = this.every(UNCOVERED, () => {
      const { beginShowIndex: first, endShowIndex: last } = list;
      // A slow device may still have to draw the first level.
      if (first < 0 || UIMgr.Ins.getTopView(UILayerType.View) !== this) return;
      this.stopTimer(start);
      AudioMgr.Ins.playSound(AudioConfig.Unlock);
      for (let i = first; i <= last; i++)
        this.later((i - first) * NEXT_LOCK, () => list.updateItem(i, { ...rows[i], isFreed: true }));
      this.later((last - first) * NEXT_LOCK + LOCK_BURST, () => {
        goOn();
        this.updateView();
      });
    });
  }

  /** Where nothing may be sold, only buyers see the other side. */
  protected get hasPaidSide(): boolean {
    const pass = passOf(this.code as C);
    return pass !== undefined && (takesMoney() || pass.state.isPurchase);
  }

  protected rows(): PassRow[] {
    const pass = passOf(this.code as C);
    if (!pass) return [];
    const { levels, state } = pass;
    const next = levels.find(([level]) => level > state.level)?.[0];
    const { hasPaidSide } = this;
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

/** A level as it was before the other side was bought. */
const lock = (row: PassRow): PassRow => ({
  ...row,
  status: REWARD_STATUS.UNAVAILABLE,
  ext: { ...row.ext, isPurchase: false },
});

/** Begins with what waits for a tap, else a level before the next one. */
function findPlace(rows: readonly PassRow[]): number {
  const next = rows.findIndex(({ isNext }) => isNext);
  return Math.max(0, (next < 0 ? rows.length : next) - 2);
}

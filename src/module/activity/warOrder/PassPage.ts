import { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import { UIMgr } from '#core/manager/UIMgr';
import { AudioConfig } from '#define/AudioConfig';
import { REWARD_STATUS } from '#define/Reward';
import { RefClass } from '#engine/base/ClassUtils';
import { AudioMgr } from '#extension/audio/AudioMgr';
import { UILayerType } from '#extension/view/layers';
import { getRewardStatuses, hasClaimableReward, type PassCode } from '#rules/activities/passes';
import { helpHandler } from '../../common/help/helpHandler';
import { isPaymentAllowed } from '../../common/offer/isPaymentAllowed';
import { ActivityBaseView } from '../common/page/ActivityBaseView';
import type { ActivityViewData } from '../common/page/withActivity';
import './ActView123Comp';
import type { PassRow } from './ActView123Comp';
import { passOf } from './passes';

/**
 * Seconds between two checks whether another view covers the page, seconds between two bursting locks, and seconds that
 * a burst takes.
 */
const [COVER_CHECK_INTERVAL, LOCK_INTERVAL, LOCK_BURST_TIME] = [0.3, 0.12, 0.8];

export interface PassViewData extends ActivityViewData {
  /** Whether the paid rewards were bought just now, so that their locks burst when the page opens. */
  readonly isJustBought?: boolean;
}

/** Base class of all pass pages, with the list of levels and the button to buy the paid rewards. */
@RefClass
export abstract class PassPage<C extends PassCode> extends ActivityBaseView<C> {
  override isOpaque = true;
  protected abstract readonly helpLines: readonly string[];
  /** Name of the button that opens the panel selling the paid rewards. */
  protected readonly buyButtonName: string = 'btn_buy';
  private isScrolled = false;
  /** The rows of the list as JSON, to skip updates that change nothing. */
  private shownRowsJson = '';
  /** Whether the paid rewards are shown as locked. */
  private isLocked = false;

  override initRunData(viewData: PassViewData | undefined): void {
    super.initRunData(viewData);
    this.isScrolled = false;
    this.shownRowsJson = '';
    this.isLocked = viewData?.isJustBought ?? false;
  }

  override addEvents(): void {
    super.addEvents();
    this.onTap('btn_close', this.close);
    this.onTap('btn_help', helpHandler({ content: this.helpLines }));
    this.onTap(this.buyButtonName, this._onBtnActivateTap);
  }

  override updateView(): void {
    this.decorateTimer(this.label('lb_time'));
    const rows = this.createRows();
    const list = this.component('list_rewards', ScrollerListComponent);
    const wasLocked = this.isLocked;
    this.isLocked = rows.some(({ ext }) => !ext.isPurchase);
    const rowsJson = JSON.stringify(rows);
    if (wasLocked && !this.isLocked) {
      if (!this.shownRowsJson) list.dataProvider = rows.map(withLockedPaidSide);
      this.burstLocks(rows);
    } else if (rowsJson !== this.shownRowsJson) {
      // Most progress changes no level, so the list is only updated if a row differs.
      this.shownRowsJson = rowsJson;
      list.dataProvider = rows;
    }
    this.node('paid_head').active = this.hasPaidSide;
    this.node(this.buyButtonName).active = this.hasPaidSide;
    if (!this.isScrolled) list.scrollToIndex(findFirstVisibleRow(rows));
    this.isScrolled = true;
  }

  /** Opens the panel that sells the paid rewards. */
  abstract _onBtnActivateTap(): void;

  protected openPanel(panel: Parameters<UIMgr['open']>[0]): void {
    UIMgr.Ins.open(panel, UILayerType.View, { activityCode: this.code });
  }

  /**
   * Waits until no other view covers the page, then bursts the visible locks from top to bottom. The levels are updated
   * after that.
   */
  private burstLocks(rows: readonly PassRow[]): void {
    const endBusy = this.startBusy();
    const list = this.component('list_rewards', ScrollerListComponent);
    const checkTimer = this.runEvery(COVER_CHECK_INTERVAL, () => {
      const { beginShowIndex: first, endShowIndex: last } = list;
      // Waits if the first level hasn't been drawn yet, which happens on slow devices, or if another view covers the
      // page.
      if (first < 0 || UIMgr.Ins.getTopView(UILayerType.View) !== this) return;
      this.stopTimer(checkTimer);
      AudioMgr.Ins.playSound(AudioConfig.Unlock);
      for (let i = first; i <= last; i++)
        this.runLater((i - first) * LOCK_INTERVAL, () => list.updateItem(i, { ...rows[i], isUnlocking: true }));
      this.runLater((last - first) * LOCK_INTERVAL + LOCK_BURST_TIME, () => {
        endBusy();
        this.updateView();
      });
    });
  }

  /**
   * Whether the paid rewards are shown. Where payments are disabled, only players who have bought the pass see them.
   */
  protected get hasPaidSide(): boolean {
    const pass = passOf(this.code as C);
    return pass !== undefined && (isPaymentAllowed() || pass.state.isPurchase);
  }

  protected createRows(): PassRow[] {
    const pass = passOf(this.code as C);
    if (!pass) return [];
    const { levels, state } = pass;
    const next = levels.find(([level]) => level > state.level)?.[0];
    const { hasPaidSide } = this;
    return levels.map((row) => {
      const [id, free, paid] = row;
      const [freeStatus, status] = getRewardStatuses(row, state);
      const ext = { status: freeStatus, rewards: free, isPurchase: state.isPurchase };
      return {
        id,
        status,
        rewards: paid,
        ext,
        hasPaidSide,
        isNext: id === next,
        claim: () => hasClaimableReward([row], state) && this.claim({ level: id }),
      };
    });
  }
}

/** Returns the level as it was before the paid rewards were bought. */
const withLockedPaidSide = (row: PassRow): PassRow => ({
  ...row,
  status: REWARD_STATUS.UNAVAILABLE,
  ext: { ...row.ext, isPurchase: false },
});

/** Returns the index of the first visible row: two rows before the next level. */
function findFirstVisibleRow(rows: readonly PassRow[]): number {
  const next = rows.findIndex(({ isNext }) => isNext);
  return Math.max(0, (next < 0 ? rows.length : next) - 2);
}

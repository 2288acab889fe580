/*
 * Draws one resource cell: the icon, the owned amount and, if wanted, a button that leads to more
 * of the resource. `dataChanged` drops what the previous resource registered, draws the new one
 * and subscribes to its amount; later changes run through `updateAmount` to `showAmount`.
 * `displayed.amount` holds what the label shows, so that a change can be told apart as a gain or a
 * loss. Subscriptions last only while the cell is enabled: `onDisable` ends them and `onEnable`
 * sets them up again.
 */
import { BaseItemRenderComponent } from '#component/item/BaseItemRenderComponent';
import { EntityActionType } from '#component/item/entities';
import { NoticeMgr } from '#core/notice/NoticeMgr';
import { NumberFormatUtils } from '#core/utils/NumberFormatUtils';
import { RichTextUtils } from '#core/utils/RichTextUtils';
import { AudioConfig } from '#define/AudioConfig';
import { RefClass } from '#engine/base/ClassUtils';
import { isShown } from '#engine/input/hitTest';
import type { RichText } from '#engine/text/RichText';
import { type Tween, tween } from '#engine/tween/Tween';
import { AudioMgr } from '#extension/audio/AudioMgr';
import { BtnEventType, type GameButton } from '#extension/component/GameButton';
import type { GameSprite } from '#extension/component/GameSprite';
import { EntityDataLoader } from '../../entity/EntityDataLoader';
import { watchAmount } from '../../entity/entityStores';
import { ownedAmount } from '../../entity/ownedAmount';
import { findResourceSource, openResourceSource, type ResourceSource, SOURCE_NOTICES } from './ResourceBarConfig';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    ResourseBarItemComponent: ResourseBarItemComponent;
  }
}

export interface ResourceItem {
  readonly type: number;
  readonly code: number;
  /** Needed amount. */
  readonly num?: number;
  /** Whether to show a button for getting more, if there is a place to get it. */
  readonly hasWay?: boolean;
  /** Called on a tap. Without it, a tap shows the details of the entity. */
  readonly clickFunc?: () => void;
}

/** Seconds that it takes to count up a gain. */
const COUNT_UP_DURATION = 0.6;

/** Shows how much the player has of one resource. */
@RefClass
export class ResourseBarItemComponent extends BaseItemRenderComponent<ResourceItem | null> {
  spriteIcon: GameSprite | null = null;
  labelNum: RichText | null = null;
  buttonAdd: GameButton | null = null;
  notEnoughColor = 0xff8a7a;

  /** The displayed amount, which changes while a gain is counted up. */
  private readonly displayed = { amount: 0 };
  private countTween: Tween | null = null;
  private removeAmountListener = () => {};
  private removeRedDot = () => {};

  setData(item: ResourceItem): void {
    this.data = item;
  }

  override onLoad(): void {
    this.touchEnable = true;
  }

  override onEnable(): void {
    if (this.buttonAdd) this.listen(this.buttonAdd, BtnEventType.OnTouchTap, this.openSource);
    // `dataChanged` does nothing visible while the cell is disabled, so data that arrived in the
    // meantime is drawn here.
    if (this.data) this.dataChanged();
  }

  override onDisable(): void {
    this.stopUpdates();
  }

  override dataChanged(): void {
    // Comes before the early return, so that a cell without data also lets go of its old resource,
    // and before the new listener is stored, which overwrites the only means of removing the old
    // one.
    this.stopUpdates();
    const { data, spriteIcon, buttonAdd } = this;
    if (!data || !this.enabledInHierarchy) return;
    const { type, code, hasWay } = data;
    if (spriteIcon) spriteIcon.source = EntityDataLoader.Ins.getDataLoaderByTypeCode(type, code)?.icon ?? '';
    const source = hasWay ? findResourceSource(type, code) : undefined;
    if (buttonAdd) buttonAdd.node.active = source !== undefined;
    if (source) this.showRedDot(source);
    this.removeAmountListener = watchAmount(type, code, () => this.updateAmount());
    // Sets the amount without counting up, because the displayed value may belong to another
    // resource.
    this.showAmount(this.owned);
  }

  override onTouch(): void {
    const { type = 0, code = 0, clickFunc } = this.data ?? {};
    if (clickFunc) clickFunc();
    else
      EntityDataLoader.Ins.getDataLoaderByTypeCode(type, code)?.showDetails(
        EntityActionType.Detial,
        this.node.worldRect(),
      );
  }

  private get owned(): number {
    const { type = 0, code = 0 } = this.data ?? {};
    return ownedAmount([type, code]);
  }

  /** Removes the listener and the red dot of the previous resource, and stops counting up its amount. */
  private stopUpdates(): void {
    this.removeAmountListener();
    this.removeRedDot();
    this.countTween?.stop();
  }

  private showRedDot(source: ResourceSource): void {
    const notice = SOURCE_NOTICES.get(source);
    const node = this.buttonAdd?.node;
    // Sources without an entry in `SOURCE_NOTICES` get no red dot.
    if (!notice || !node) return;
    this.removeRedDot = NoticeMgr.Ins.addNoticeListener(notice, node, { x: 26, y: 26, scale: 1.7 });
  }

  /** Updates the amount. A gain is counted up if the cell is visible. */
  private updateAmount(): void {
    const { owned, displayed } = this;
    this.countTween?.stop();
    // Compares with the label, not with the previous owned amount. If a count from 100 to 150 has
    // reached 130, a drop to 120 appears at once, while a drop to 140 still counts up from 130.
    if (owned <= displayed.amount || !isShown(this.node)) {
      this.showAmount(owned);
      return;
    }
    AudioMgr.Ins.playSound(AudioConfig.Coin);
    this.countTween = tween(displayed)
      .to(
        COUNT_UP_DURATION,
        { amount: owned },
        { easing: 'outQuad', onUpdate: ({ amount }) => this.showAmount(amount) },
      )
      .ownedBy(this)
      .start();
  }

  private showAmount(amount: number): void {
    // Also runs on each step of the count, so an interrupted count leaves the amount reached as
    // the start of the next one.
    this.displayed.amount = amount;
    if (this.labelNum) this.labelNum.string = this.formatAmount(amount);
  }

  protected formatAmount(amount: number): string {
    // A missing or zero `num` means that nothing is needed: the amount stands alone and
    // uncoloured. With 5 needed, 3 owned is coloured and 5 is not; the needed part keeps its
    // normal colour.
    const { num = 0 } = this.data ?? {};
    const text = this.colorAmount(amount, amount < num);
    return num > 0 ? `${text}/${NumberFormatUtils.formatNumStyle1(num)}` : text;
  }

  protected colorAmount(num: number, isTooLow: boolean): string {
    const text = NumberFormatUtils.formatNumStyle1(num);
    return isTooLow ? RichTextUtils.getColored(text, this.notEnoughColor) : text;
  }

  private openSource(): void {
    // Looks the source up again at the tap, since entries can be added or removed after the cell
    // was drawn.
    const source = this.data && findResourceSource(this.data.type, this.data.code);
    if (source) openResourceSource(source);
  }
}

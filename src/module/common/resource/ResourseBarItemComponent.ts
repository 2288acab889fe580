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
import { watchAmount } from '../../entity/keepers';
import { ownedOf } from '../../entity/ownedOf';
import { findWay, goThere, type ResourceWay, WAY_NOTICES } from './ResourceBarConfig';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    ResourseBarItemComponent: ResourseBarItemComponent;
  }
}

export interface ResourceItem {
  readonly type: number;
  readonly code: number;
  /** How many are needed. */
  readonly num?: number;
  /** Offers the way to more, where there is one. */
  readonly hasWay?: boolean;
  /** What a tap does; without it the entity shows its details. */
  readonly clickFunc?: () => void;
}

/** Seconds in which gains are added up. */
const countTime = 0.6;

/** How much the player has of one thing. */
@RefClass
export class ResourseBarItemComponent extends BaseItemRenderComponent<ResourceItem | null> {
  spriteIcon: GameSprite | null = null;
  labelNum: RichText | null = null;
  buttonAdd: GameButton | null = null;
  notEnoughColor = 0xff8a7a;

  /** The amount that can be read at this moment. */
  private readonly shown = { amount: 0 };
  private counting: Tween | null = null;
  private stopWatching = () => {};
  private hideNotice = () => {};

  setData(item: ResourceItem): void {
    this.data = item;
  }

  override onLoad(): void {
    this.touchEnable = true;
  }

  override onEnable(): void {
    if (this.buttonAdd) this.listen(this.buttonAdd, BtnEventType.OnTouchTap, this.getMore);
    if (this.data) this.dataChanged();
  }

  override onDisable(): void {
    this.leave();
  }

  override dataChanged(): void {
    this.leave();
    const { data, spriteIcon, buttonAdd } = this;
    if (!data || !this.enabledInHierarchy) return;
    const { type, code, hasWay } = data;
    if (spriteIcon) spriteIcon.source = EntityDataLoader.Ins.getDataLoaderByTypeCode(type, code)?.icon ?? '';
    const way = hasWay ? findWay(type, code) : undefined;
    if (buttonAdd) buttonAdd.node.active = way !== undefined;
    if (way) this.showNotice(way);
    this.stopWatching = watchAmount(type, code, () => this.follow());
    this.show(this.owned);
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
    return ownedOf([type, code]);
  }

  /** What it showed so far no longer matters. */
  private leave(): void {
    this.stopWatching();
    this.hideNotice();
    this.counting?.stop();
  }

  private showNotice(way: ResourceWay): void {
    const notice = WAY_NOTICES.get(way);
    const node = this.buttonAdd?.node;
    if (!notice || !node) return;
    this.hideNotice = NoticeMgr.Ins.addNoticeListener(notice, node, { x: 26, y: 26, scale: 1.7 });
  }

  /** Gains are counted before the player's eyes. */
  private follow(): void {
    const { owned, shown } = this;
    this.counting?.stop();
    if (owned <= shown.amount || !isShown(this.node)) {
      this.show(owned);
      return;
    }
    AudioMgr.Ins.playSound(AudioConfig.Coin);
    this.counting = tween(shown)
      .to(countTime, { amount: owned }, { easing: 'outQuad', onUpdate: ({ amount }) => this.show(amount) })
      .ownedBy(this)
      .start();
  }

  private show(amount: number): void {
    this.shown.amount = amount;
    if (this.labelNum) this.labelNum.string = this.textFor(amount);
  }

  protected textFor(amount: number): string {
    const { num = 0 } = this.data ?? {};
    const text = this.colored(amount, amount < num);
    return num > 0 ? `${text}/${NumberFormatUtils.formatNumStyle1(num)}` : text;
  }

  protected colored(num: number, isShort: boolean): string {
    const text = NumberFormatUtils.formatNumStyle1(num);
    return isShort ? RichTextUtils.getColored(text, this.notEnoughColor) : text;
  }

  private getMore(): void {
    const way = this.data && findWay(this.data.type, this.data.code);
    if (way) goThere(way);
  }
}

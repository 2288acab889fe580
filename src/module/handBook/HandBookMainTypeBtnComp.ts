/*
 * Draws one category button of the handbook and keeps its red dot registered with `NoticeMgr`.
 * Each change of data picks the pictures and the text colour from `isChooseType`, then swaps the
 * red dot's registration only if the notice type differs from the one in `shownNoticeType`. That
 * field is the record of what is registered, so adding and removing must both keep it up to date.
 */
import { BaseItemRenderComponent } from '#component/item/BaseItemRenderComponent';
import { NoticeMgr } from '#core/notice/NoticeMgr';
import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import type { Label } from '#engine/text/Label';
import type { GameSprite } from '#extension/component/GameSprite';
import type { HandBookType } from './categories';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    HandBookMainTypeBtnComp: HandBookMainTypeBtnComp;
  }
}

/** A category and the look of its button. */
export interface HandBookTypeEntry {
  readonly text: string;
  readonly bg: string;
  readonly icon: string;
  readonly bg_choose: string;
  readonly iconChoose: string;
  /**
   * Not readonly, because the view flips it on the same entry object and then asks the list to
   * update that item.
   */
  isChooseType: boolean;
  readonly noticeType?: number;
  readonly handBookType: HandBookType;
}

const CHOSEN_COLOR = 0xffaa46;
const UNCHOSEN_COLOR = 0x7db7bd;

@RefClass
export class HandBookMainTypeBtnComp extends BaseItemRenderComponent<HandBookTypeEntry> {
  bg: GameSprite | null = null;
  icon: GameSprite | null = null;
  text: Label | null = null;
  /** Parent of the red dot. */
  noticeParent: Node | null = null;
  /**
   * Notice type that is registered at the moment; 0 means none.
   */
  private shownNoticeType = 0;

  override dataChanged(): void {
    const { text, bg, icon, bg_choose, iconChoose, isChooseType, noticeType = 0 } = this.data;
    this.bg!.source = isChooseType ? bg_choose : bg;
    this.icon!.source = isChooseType ? iconChoose : icon;
    this.text!.string = text;
    this.text!.color = isChooseType ? CHOSEN_COLOR : UNCHOSEN_COLOR;
    if (noticeType === this.shownNoticeType) return;
    // Has to run before the field is overwritten, because it unregisters the type stored there.
    // Going from type 5 to 0 removes 5 and adds nothing.
    this.removeNotice();
    this.shownNoticeType = noticeType;
    if (noticeType) NoticeMgr.Ins.addNoticeListener(noticeType, this.noticeParent!, { x: 60, y: 30 });
  }

  override onDisable(): void {
    this.removeNotice();
  }

  private removeNotice(): void {
    if (this.shownNoticeType) NoticeMgr.Ins.removeNoticeListener(this.shownNoticeType, this.noticeParent!);
    // With 0 here, a second call does nothing, and the next `dataChanged` with a notice type
    // registers it again.
    this.shownNoticeType = 0;
  }
}

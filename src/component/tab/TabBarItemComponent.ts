/*
 * Draws one tab from its `TabEntry` and reports taps on it. Assigning the entry, or calling
 * `updateWhenDataChanged` after the entry was modified in place, redraws icon, text, pictures and
 * spine according to `isSelected`. A tap changes nothing here: it hands the entry to `onTap`, and
 * the owner of that callback decides about the selection. The red dot and the bobbing icon last
 * beyond a single redraw, so `detach` has to end both.
 */
import { NoticeMgr } from '#core/notice/NoticeMgr';
import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import type { Label } from '#engine/text/Label';
import { type Tween, tween } from '#engine/tween/Tween';
import { BaseComponent } from '#extension/component/BaseComponent';
import { BtnEventType, GameButton } from '#extension/component/GameButton';
import type { GameSpine } from '#extension/component/GameSpine';
import type { GameSprite } from '#extension/component/GameSprite';
import type { TabEntry } from './TabEntry';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    TabBarItemComponent: TabBarItemComponent;
  }
}

/** Parses a hex colour, with or without "0x". */
const parseColor = (text: string): number => Number.parseInt(text, 16);

const BOB_HEIGHT = 15;
/**
 * Seconds for one direction, so a full cycle up and down takes 1 second.
 */
const BOB_TIME = 0.5;

/** One tab of a tab bar, drawn as selected or not. */
@RefClass
export class TabBarItemComponent extends BaseComponent {
  /**
   * `attach` asserts with `!` that the node has a GameButton, so it relies on this requirement.
   */
  static override readonly requires = [GameButton];

  iconSprite: GameSprite | null = null;
  textLabel: Label | null = null;
  textColorSelected = '0xffffff';
  textColorNormal = '0xffffff';
  textOutlineColorSelected = '';
  textOutlineColorNormal = '';
  backgroundSprite: GameSprite | null = null;
  foregroundSprite: GameSprite | null = null;
  /** Parent node of the red dot. */
  noticeParent: Node | null = null;
  spine: GameSpine | null = null;
  /**
   * If false, a tap on the tab that is already selected isn't reported.
   */
  touchEnableWhenSelected = true;
  /** Called when the tab is tapped. */
  onTap: ((entry: TabEntry) => void) | null = null;

  private entry: TabEntry | null = null;
  private bobTween: Tween | null = null;
  /**
   * Resting height of the icon, recorded when the bobbing starts. It is only meaningful while
   * `bobTween` is set.
   */
  private normalIconY = 0;

  get data(): TabEntry | null {
    return this.entry;
  }

  set data(entry: TabEntry | null) {
    this.setData(entry);
  }

  setData(entry: TabEntry | null): void {
    // This has to happen before `entry` is replaced, because `removeNotice` reads the type of the
    // dot from the old entry. If both entries have the same type, the listener stays and
    // `showNotice` passes on the new parameters.
    if (this.entry?.notice !== entry?.notice) this.removeNotice();
    this.entry = entry;
    this.showNotice();
    this.updateWhenDataChanged();
  }

  updateWhenDataChanged(): void {
    const { entry } = this;
    if (!entry) return;
    const isSelected = !!entry.isSelected;
    this.drawIcon(entry, isSelected);
    this.drawText(entry, isSelected);
    this.drawPictures(entry, isSelected);
    this.drawSpine(entry, isSelected);
    if (entry.needFlowEffect) this.bobIcon(isSelected);
  }

  protected override attach(): void {
    this.listen(this.getComponent(GameButton)!, BtnEventType.OnTouchTap, this.onButtonTap);
    // An entry that was set while the tab wasn't enabled in the hierarchy got neither a red dot
    // nor a bobbing icon, because `showNotice` and `bobIcon` return early then. Both get another
    // chance here.
    this.showNotice();
    this.updateWhenDataChanged();
  }

  protected override detach(): void {
    super.detach();
    this.removeNotice();
    this.bobIcon(false);
  }

  private onButtonTap(): void {
    const { entry } = this;
    if (entry && (this.touchEnableWhenSelected || !entry.isSelected)) this.onTap?.(entry);
  }

  private showNotice(): void {
    const { entry, noticeParent } = this;
    if (!entry?.notice || !noticeParent || !this.enabledInHierarchy) return;
    NoticeMgr.Ins.addNoticeListener(entry.notice, noticeParent, entry.noticeParams);
  }

  private removeNotice(): void {
    const { entry, noticeParent } = this;
    if (entry?.notice && noticeParent) NoticeMgr.Ins.removeNoticeListener(entry.notice, noticeParent);
  }

  private drawIcon({ icon, iconSelect }: TabEntry, isSelected: boolean): void {
    if (!this.iconSprite) return;
    // A selected tab without `iconSelect` falls back to `icon`. With `icon` 'a' and `iconSelect`
    // 'b', the result is 'b' if selected and 'a' if not. With neither, the node is hidden and the
    // sprite keeps its last source.
    const source = (isSelected && iconSelect) || icon || '';
    this.iconSprite.node.active = source !== '';
    if (source) this.iconSprite.source = source;
  }

  private drawText({ text, textSize, fontFixedColor }: TabEntry, isSelected: boolean): void {
    const { textLabel: label } = this;
    if (!label) return;
    label.node.active = !!text;
    if (!text) return;
    label.string = text;
    // A missing size, or 0, keeps the size that the label has now, which may come from an earlier
    // entry.
    if (textSize) label.fontSize = textSize;
    const color = fontFixedColor || (isSelected ? this.textColorSelected : this.textColorNormal);
    if (color) label.color = parseColor(color);
    const outline = isSelected ? this.textOutlineColorSelected : this.textOutlineColorNormal;
    if (outline && label.outlineWidth > 0) label.outlineColor = parseColor(outline);
  }

  /** Sets the pictures of the tab. An empty path removes the picture; a missing one leaves it unchanged. */
  private drawPictures({ background, backgroundSelected, foreground }: TabEntry, isSelected: boolean): void {
    const { backgroundSprite, foregroundSprite } = this;
    // Unlike the icon, the background has no fallback: if a selected tab has no
    // `backgroundSelected`, the picture that was drawn last stays.
    const source = isSelected ? backgroundSelected : background;
    if (backgroundSprite && source !== undefined) backgroundSprite.source = source;
    if (!foregroundSprite) return;
    if (foreground) foregroundSprite.source = foreground;
    foregroundSprite.node.active = isSelected;
  }

  private drawSpine({ spineInfo }: TabEntry, isSelected: boolean): void {
    const { spine } = this;
    if (!spine) return;
    spine.node.active = isSelected && !!spineInfo;
    if (!isSelected || !spineInfo) return;
    spine.source = spineInfo.path;
    spine.play(spineInfo.action, spineInfo.isLoop);
  }

  private bobIcon(on: boolean): void {
    const icon = this.iconSprite?.node;
    // A call that wouldn't change the state must do nothing. If the icon rests at 20, it moves
    // between 20 and 35; a second start at 30 would record 30 as the resting height. Likewise,
    // stopping before the first start would move the icon to the initial `normalIconY` of 0.
    if (!icon || on === !!this.bobTween || (on && !this.enabledInHierarchy)) return;
    if (on) {
      this.normalIconY = icon.y;
      this.bobTween = tween(icon)
        .to(BOB_TIME, { y: icon.y + BOB_HEIGHT }, { easing: 'inOutSine' })
        .to(BOB_TIME, { y: icon.y }, { easing: 'inOutSine' })
        .repeatForever()
        .start();
    } else {
      this.bobTween?.stop();
      this.bobTween = null;
      // The tween can be stopped at any height, so the icon is put back explicitly.
      icon.y = this.normalIconY;
    }
  }
}

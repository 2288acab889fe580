import { TEXT_COLORS } from '#component/kit';
import { TimerComponent } from '#component/widget/TimerComponent';
import { NoticeMgr } from '#core/notice/NoticeMgr';
import { DAY } from '#define/Time';
import { RefClass } from '#engine/base/ClassUtils';
import { Prefab } from '#engine/layout/Prefab';
import { Node } from '#engine/scene/Node';
import { Label } from '#engine/text/Label';
import { type AssetSlot, assetSourceOf, preloadAsset } from '#extension/component/AssetSlot';
import { BtnEventType, GameButton } from '#extension/component/GameButton';
import { GameSprite } from '#extension/component/GameSprite';
import type { HomeButton } from '../../common/HomeButton';
import { HangUpModule, HangUpModuleEventType } from '../HangUpModule';
import { MainBtnConfig } from './MainBtnConfig';

const HEIGHT = 100;
const HEIGHT_WITH_TIME = 130;
/** Position of the red dot on the edge of the round picture. */
const RED_DOT_POSITION = { x: 27, y: 26 };

/** A hub button on the home screen. */
@RefClass
export class MainToolsButton {
  readonly root = new Node();
  /** Whether the button lies on a light panel, and not over the fight. */
  isOnLightPanel = false;
  private entry: HomeButton | null = null;
  private content: Node | null = null;
  private prefabSlot: AssetSlot | null = null;

  constructor() {
    this.root.setSize(HEIGHT, HEIGHT);
  }

  get data(): HomeButton | null {
    return this.entry;
  }

  /**
   * Configuration of the button. Setting it for the first time creates the content; later only the content is updated.
   */
  set data(entry: HomeButton) {
    const isNew = !this.entry;
    this.entry = entry;
    if (isNew) this.loadContent(entry);
    else this.updateIcon();
  }

  get rootHeight(): number {
    return this.root.height;
  }

  updateIcon(): void {
    const secondsLeft = this.entry ? MainBtnConfig.getSecondsLeft(this.entry) : 0;
    this.root.height = secondsLeft > 0 ? HEIGHT_WITH_TIME : HEIGHT;
    const timer = this.content?.find('timer')?.getComponent(TimerComponent);
    if (!timer) return;
    timer.node.active = secondsLeft > 0;
    // Shows times below one day in digits, because hours and minutes in words would be wider than the button.
    if (secondsLeft > 0) timer.setLeftTime(secondsLeft, this.onTimeOut, this, secondsLeft < DAY ? 1 : 2);
  }

  destroy(): void {
    this.prefabSlot?.clear();
    const notice = this.content?.find('notice');
    if (notice && this.entry?.noticeType) NoticeMgr.Ins.removeNoticeListener(this.entry.noticeType, notice);
    this.root.removeFromParent();
    this.root.destroy();
  }

  private loadContent(entry: HomeButton): void {
    this.updateIcon();
    const path = MainBtnConfig.BTN_PREFAB_BY_TYPE[entry.buttonType];
    this.prefabSlot = preloadAsset(assetSourceOf(Prefab), path, (layout) =>
      this.setContent(layout.instantiate(), entry),
    );
  }

  private setContent(content: Node, { icon, label = '', noticeType, clickFunc }: HomeButton): void {
    this.content = content;
    this.root.addChild(content);
    content.find('icon')!.getComponent(GameSprite)!.source = icon;
    const caption = content.find('caption')!.getComponent(Label)!;
    caption.string = label;
    caption.node.active = label !== '';
    if (this.isOnLightPanel) Object.assign(caption, { color: TEXT_COLORS.text, outlineWidth: 0 });
    content.getComponent(GameButton)!.addListener(BtnEventType.OnTouchTap, clickFunc);
    if (noticeType) NoticeMgr.Ins.addNoticeListener(noticeType, content.find('notice')!, RED_DOT_POSITION);
    this.updateIcon();
  }

  /** Updates all buttons, because this one may have to disappear. */
  private onTimeOut(): void {
    HangUpModule.Ins.dispatchEvent(HangUpModuleEventType.UpdateBtns);
  }
}

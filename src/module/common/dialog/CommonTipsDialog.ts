import { CommonButtonComponent } from '#component/widget/CommonButtonComponent';
import type { EntityTriple } from '#config/schema/entities';
import { UserCacheMgr } from '#core/cache/UserCacheMgr';
import { TimerManager } from '#core/time/TimerManager';
import { formatDate } from '#core/time/timeTexts';
import { BasePanel } from '#core/view/BasePanel';
import { BTN_COLOR } from '#define/Button';
import { Arrangement } from '#engine/arrange/Arrangement';
import { RefClass } from '#engine/base/ClassUtils';
import { Toggle } from '#engine/form/Toggle';
import { ScrollView } from '#engine/scroll/ScrollView';
import { RichText } from '#engine/text/RichText';
import type { JsonText } from '#extension/collection/Json';
import { getCostQuestion } from './getCostQuestion';

interface BtnStyle {
  readonly text: string;
  readonly color: BTN_COLOR;
}

/** 1 for yes, 0 for no. */
export interface TipsAnswer {
  readonly type: 0 | 1;
}

/** Options of the dialog. Its texts are markup, so names of players in them must be escaped. */
export interface CommonTips {
  readonly commonTips?: string;
  readonly commonTips2?: string;
  /** Price that the dialog shows. Without `commonTips`, the dialog asks whether to pay this price. */
  readonly cost?: readonly EntityTriple[] | JsonText<readonly EntityTriple[]>;
  /** Text after the price. */
  readonly costTips?: string;
  /** Text before the price. */
  readonly customTips?: string;
  readonly reset?: boolean;
  /** Whether the dialog offers not to ask the question again today. */
  readonly cb?: boolean;
  /** Id of the question, needed to remember that the player doesn't want to be asked again. */
  readonly source?: string;
  /** Called once with the player's answer. If the dialog closes without an answer, the answer is no. */
  readonly clickCB?: (answer: TipsAnswer) => void;
  /** Whether the dialog can only be closed with its buttons. */
  readonly clickBtnClose?: boolean;
  readonly btnStyle?: { readonly confirm?: BtnStyle; readonly cancel?: BtnStyle };
  readonly noOKBtn?: boolean;
  readonly noCancelBtn?: boolean;
}

const MAX_TEXT_HEIGHT = 500;

/** Asks the player a yes-or-no question. */
@RefClass
export class CommonTipsDialog extends BasePanel<CommonTips> {
  static readonly STORAGE_PREFIX = 'CommonTipsDialog';
  static readonly BTN_STYLE = {
    CONFIRM: { text: '确定', color: BTN_COLOR.YELLOW },
    CANCEL: { text: '取消', color: BTN_COLOR.PURPLE },
    GOTO: { text: '前往', color: BTN_COLOR.YELLOW },
    RECHARGE: { text: '充值', color: BTN_COLOR.YELLOW },
  } satisfies Record<string, BtnStyle>;

  override readonly skinName = 'resources/prefabs/view/common/CommonTipsDialogSkin';
  private params: CommonTips = {};
  private clickCB: CommonTips['clickCB'];

  /**
   * Prepares the dialog for a new question. If the previous question is still open, that question is answered with no.
   */
  override initRunData(params: CommonTips): void {
    this.answerNo();
    this.params = params;
    this.clickCB = params.clickCB;
    this.isClickMaskerToClose = !params.clickBtnClose;
    this.useDefaultAnimation = !this.isAnsweredForToday;
  }

  override addEvents(): void {
    this.onTap('btn_confirm', () => this.onClick(1));
    this.onTap('btn_cancle', () => this.onClick(0));
  }

  override updateView({ commonTips, commonTips2, cb = false, btnStyle, noOKBtn, noCancelBtn }: CommonTips): void {
    if (this.isAnsweredForToday) {
      this.onClick(1);
      return;
    }
    this.showTexts(commonTips ?? getCostQuestion(this.params), commonTips2);
    this.node('gp_cb').active = cb;
    this.rememberToggle.isChecked = false;
    const { CONFIRM, CANCEL } = CommonTipsDialog.BTN_STYLE;
    this.showButton('btn_confirm', btnStyle?.confirm ?? CONFIRM, !noOKBtn);
    this.showButton('btn_cancle', btnStyle?.cancel ?? CANCEL, !noCancelBtn);
  }

  override onClose(): void {
    this.answerNo();
  }

  private get rememberToggle(): Toggle {
    return this.component('cb_tips', Toggle);
  }

  private get storageKey(): string {
    return `${CommonTipsDialog.STORAGE_PREFIX}_${this.params.source}`;
  }

  /** Whether the player has said yes today and doesn't want to be asked again. */
  private get isAnsweredForToday(): boolean {
    const { cb, source } = this.params;
    return Boolean(cb && source) && UserCacheMgr.Ins.getData(this.storageKey) === getTodayText();
  }

  private onClick(type: TipsAnswer['type']): void {
    const { cb, source } = this.params;
    if (type === 1 && cb && source && this.rememberToggle.isChecked) {
      UserCacheMgr.Ins.saveBaseTypeData(this.storageKey, getTodayText());
    }
    const { clickCB } = this;
    this.clickCB = undefined;
    // Closes the dialog first, because the callback may open it again.
    this.close();
    clickCB?.({ type });
  }

  private answerNo(): void {
    const { clickCB } = this;
    this.clickCB = undefined;
    clickCB?.({ type: 0 });
  }

  /** Short texts are centred, long ones scroll. */
  private showTexts(first: string, second = ''): void {
    this.component('lbWithImage', RichText).string = first;
    const secondText = this.component('lb_tips_2', RichText);
    secondText.string = second;
    secondText.node.active = second !== '';
    const texts = this.component('texts', Arrangement);
    texts.updateLayout();
    this.node('scroll').height = Math.min(texts.node.height, MAX_TEXT_HEIGHT);
    this.component('scroll', ScrollView).scrollToTop();
  }

  private showButton(name: string, { text, color }: BtnStyle, isVisible: boolean): void {
    const button = this.component(name, CommonButtonComponent);
    button.node.active = isVisible;
    button.string = text;
    button.color = color;
  }
}

const getTodayText = (): string => formatDate(TimerManager.Ins.getServerTime());

import { ListView } from '#component/list/ListView';
import { GameHttp } from '#core/agent/GameHttp';
import { HostType } from '#core/agent/HostType';
import { parseJsonAnswer } from '#core/agent/parseJsonAnswer';
import { PopMgr } from '#core/tip/PopMgr';
import { BasePanel } from '#core/view/BasePanel';
import { JsonAsset } from '#engine/assets/basicAssets';
import { NetworkError } from '#engine/assets/download';
import { RefClass } from '#engine/base/ClassUtils';
import { ScrollView } from '#engine/scroll/ScrollView';
import { toParams } from '#extension/http/HttpMgr';
import { ResourceManager } from '#extension/resource/ResourceManager';
import { acceptAgreement, DEFAULT_AGREEMENT, getAgreementName, hasAgreed } from './agreement';
import { chunkLines } from './chunkLines';

export enum NoticeContentType {
  Notice,
  UserProto,
  UserAndPrivacy,
  PrivacyProto,
  Age16,
}

interface NoticeBoardData {
  type: NoticeContentType;
  /** Whether the privacy policy follows once the player has accepted the user agreement. */
  autoShowPrivacy?: boolean;
}

interface NoticeContent {
  title: string;
  /**
   * Keys of the texts to show from the agreement's file, one below the other. Empty for the notice, because the service
   * sends its text.
   */
  keys: readonly string[];
  isAgreement: boolean;
}

const NOTICE_CONTENTS: Readonly<Record<NoticeContentType, NoticeContent>> = {
  [NoticeContentType.Notice]: { title: '公告', keys: [], isAgreement: false },
  [NoticeContentType.UserProto]: { title: '用户协议', keys: ['user'], isAgreement: true },
  [NoticeContentType.UserAndPrivacy]: { title: '用户协议与隐私政策', keys: ['user', 'privacy'], isAgreement: true },
  [NoticeContentType.PrivacyProto]: { title: '隐私政策', keys: ['privacy'], isAgreement: true },
  [NoticeContentType.Age16]: { title: '适龄提示', keys: ['age16'], isAgreement: false },
};

/** Space between the paper's edge and the text. */
const TEXT_MARGIN = 18;

/** Shows the service's notice, the age rating, or agreements that the player has to accept. */
@RefClass
export class NoticeBoardPanel extends BasePanel<NoticeBoardData> {
  override readonly skinName = 'login/prefabs/view/login/notice_board';
  private data: NoticeBoardData = { type: NoticeContentType.Notice };
  /** Whether the player has to accept or reject the text. False for agreements that were accepted before. */
  private needsConsent = false;
  private isTextLoaded = false;

  override initRunData(data: NoticeBoardData): void {
    this.data = data;
    const { title } = NOTICE_CONTENTS[data.type];
    this.needsConsent = NOTICE_CONTENTS[data.type].isAgreement && !hasAgreed();
    this.label('lb_title').string = title;
    this.isClickMaskerToClose = !this.needsConsent;
    const height = this.needsConsent ? 450 : 550;
    this.component('ScrollListView', ScrollView).node.height = height;
    this.node('paper').height = height + 2 * TEXT_MARGIN;
    this.showConsentButtons(false);
    this.node('btn_close').active = !this.needsConsent;
    this.isTextLoaded = false;
    this.update('');
    if (data.type === NoticeContentType.Notice) this.requestNotice();
    else this.loadTexts();
  }

  override addEvents(): void {
    this.onTap('btn_close', this.close);
    this.onTap('btn_sure', this.accept);
    this.onTap('btn_reject', this.reject);
  }

  /** Shows a text. Long texts are split into rows of ten lines each. */
  update(text: string): void {
    const scroll = this.component('ScrollListView', ScrollView);
    scroll.stopAutoScroll();
    scroll.scrollToTop();
    this.component('list', ListView).dataProvider = chunkLines(text).map((lines) => ({ vo: '', text: lines }));
  }

  private requestNotice(): void {
    const { data } = this;
    const params = toParams({ action: 'game_notice', game_notice: 0, language: 'cn' });
    GameHttp.get(HostType.Center, params, (_, text) => {
      const answer = parseJsonAnswer<{ status: number; notice: string }>(text);
      if (this.data === data) this.update((answer?.status === 1 && answer.notice) || '暂无公告');
    });
  }

  private loadTexts(name = this.data.type === NoticeContentType.Age16 ? 'age16' : getAgreementName()): void {
    const { data } = this;
    const id = ResourceManager.sInstance.load(`userProto/${name}.json`, JsonAsset, (error, asset) => {
      if (this.data !== data) return;
      // Uses the default agreement if there is no file for the one that the host platform names.
      if (error && !(error instanceof NetworkError) && name !== DEFAULT_AGREEMENT) {
        this.loadTexts(DEFAULT_AGREEMENT);
        return;
      }
      this.isTextLoaded = !error;
      this.showConsentButtons(this.needsConsent);
      const texts = (asset?.json ?? {}) as Record<string, string | undefined>;
      const text = NOTICE_CONTENTS[data.type].keys.map((key) => texts[key] ?? '').join('\n\n');
      this.update(error ? '内容加载失败，请点击“同意”重试。' : text);
    });
    this.addCleanup(() => ResourceManager.sInstance.stopLoad(id));
  }

  /** Shows or hides the buttons to accept and reject. They are hidden until the text has loaded. */
  private showConsentButtons(isShown: boolean): void {
    for (const name of ['btn_sure', 'btn_reject']) this.node(name).active = isShown;
  }

  private accept(): void {
    if (!this.isTextLoaded) {
      this.loadTexts();
      return;
    }
    if (this.data.type === NoticeContentType.UserProto && this.data.autoShowPrivacy) {
      this.initRunData({ type: NoticeContentType.PrivacyProto });
      return;
    }
    acceptAgreement();
    this.close();
  }

  private reject(): void {
    PopMgr.Ins.showReason('同意后才能进入游戏');
  }
}

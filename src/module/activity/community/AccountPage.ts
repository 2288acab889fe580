import { SDKMgr } from '#core/sdk/SDKMgr';
import { PopMgr } from '#core/tip/PopMgr';
import { CommunityWelfarePage } from './CommunityWelfarePage';
import { showAdvertisedRewards } from './showAdvertisedRewards';

/** Page that explains how to follow one of the game's accounts on the host platform, and shows the rewards for it. */
export abstract class AccountPage extends CommunityWelfarePage {
  protected abstract readonly account: string;
  protected abstract readonly rewards: 'CommunityAccountRewards' | 'CommunityVideoRewards';

  override addEvents(): void {
    super.addEvents();
    this.onTap('btn_copy', this.copyName);
  }

  override updateView(): void {
    showAdvertisedRewards(this, this.rewards);
  }

  private copyName(): void {
    SDKMgr.Ins.sdk.copyToClipBoard(this.account, (isCopied) =>
      PopMgr.Ins.show(isCopied ? '名称已复制，去搜索并关注吧！' : '复制失败，请手动搜索'),
    );
  }
}

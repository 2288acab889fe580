import { TimerManager } from '#core/time/TimerManager';
import { toList } from '#extension/collection/List';
import { HangUpModule } from '#module/hangUp/HangUpModule';
import { stubModule } from '../../harness/stubModule';
import type { Samples } from '../views';

const rewardItem = (code: number, num: number) => ({ type: 3, code: 30000000 + code, num });

/** Fills the pot, as if the player had been away for `seconds`. */
function fillPot(seconds = 7 * 3600 + 42 * 60 + 18) {
  HangUpModule.Ins.updateInfo({
    hangUpRewards: toList([
      { type: 1, code: 2, num: 3_860_000 },
      { type: 1, code: 1, num: 186 },
      rewardItem(101, 128_000),
      rewardItem(102, 2460),
      rewardItem(104, 2),
      rewardItem(107, 320),
      rewardItem(110, 24),
      rewardItem(116, 6),
      rewardItem(118, 3720),
      rewardItem(166, 3),
      rewardItem(167, 12),
    ]),
    hangUpLGDt: TimerManager.Ins.getServerTime() - seconds,
    hangUpLimit: 8 * 3600,
    hangUpInviteList: toList([]),
  });
}

/**
 * Sets up the offer that raises the pot's limit. Its first step is for sale, or everything is sold out with `?sold=1`.
 */
function setUpTimeOffer(urlParams: URLSearchParams): void {
  fillPot();
  stubModule('ActivityModule', {
    getInfo: () => ({ endDt: TimerManager.Ins.getServerTime() + 3 * 86400 + 7200, content: '[[1,101,0,7200]]' }),
    getData: () => ({ targeted: urlParams.has('sold') ? [[1]] : [] }),
  });
  stubModule('RechargeModule', { getGoodInfo: () => ({ price_show: '12' }) });
}

const INVITED_FRIENDS = [
  { playerId: 7, name: '奔跑的<b>柯基</b>', avatar: 'avatar/summoner_wizard' },
  { playerId: 8, name: '名字特别特别长的斗牛犬', avatar: 'https://evil.example/a.png' },
];

/** Sets up two friends who have accepted the player's invitation. */
function setUpInvitedFriends(): void {
  fillPot();
  HangUpModule.Ins.updateInfo({ ...HangUpModule.Ins.hangupInfo, hangUpInviteList: toList(INVITED_FRIENDS) });
}

export default {
  HangupOfflineRewardView: setUpTimeOffer,
  HangupBuyOfflineTimeView: setUpTimeOffer,
  HangupOfflineAddFriendView: setUpInvitedFriends,
  /** `?stage=50` shows the rewards of later bosses. */
  HangupRewardPreviewView: (urlParams?: URLSearchParams) =>
    HangUpModule.Ins.updateChallengeInfo({ sectionId: Number(urlParams?.get('stage') ?? 6), round: 1 }),
} satisfies Samples;

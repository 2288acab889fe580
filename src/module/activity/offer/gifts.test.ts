import { afterEach, expect, test } from 'vitest';
import { NoticeMgr } from '#core/notice/NoticeMgr';
import { NoticeType } from '#core/notice/NoticeType';
import { REWARD_STATUS } from '#define/Reward';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { GIFT_TABS, type GiftRow } from '#rules/activities/giftLists';
import { GOODS, getGiftProductId } from '#rules/payment/goods';
import { raiseToLevel } from '#sandbox/features/player/toPlayerInfo';
import { createFeatureHarness, type FeatureHarness } from '#test/harness/createFeatureHarness';
import { PriceList } from '../../common/offer/PriceList';
import { ActivityConfig } from '../common/ActivityConfig';
import { ActivityModule } from '../common/ActivityModule';
import { ActView7006 } from './ActView7006';
import { giftRows, giftsOf } from './gifts';

let game: FeatureHarness;
afterEach(() => game.end());

const { AVAILABLE, CANBUY, HASBUY } = REWARD_STATUS;
const LOCKED = [1, 900];

test('each tab has a red dot while its free gift is unclaimed, and the activity has one for all tabs', async () => {
  game = createFeatureHarness((player) => raiseToLevel(player, 5));
  const { tabs } = ActivityConfig.Ins.getConfig(Code.TimeLimitGift)!;
  const dots = [...tabs!.notice!, NoticeType.makeActivityType(Code.TimeLimitGift)];
  const litDots = () => dots.map((dot) => NoticeMgr.Ins.hasRedDot(dot));
  const hasFreeGift = [true, true, true];
  expect(litDots()).toEqual([...hasFreeGift, true]);
  for (const [i, code] of GIFT_TABS.entries()) {
    giftsOf(code)
      .find(({ offer }) => offer.goodsId === undefined)!
      .offer.buy(1, () => {});
    await game.waitUntilIdle();
    hasFreeGift[i] = false;
    expect(litDots()).toEqual([...hasFreeGift, hasFreeGift.includes(true)]);
  }
});

test('a list of gifts shows limits and purchases, and leaves out locked gifts', () => {
  game = createFeatureHarness();
  const gift = (code: number, price: 6 | 0, max: number, title = `礼包${code}`, unlockCondition?: number[]): GiftRow =>
    [code, price && getGiftProductId(price), [], max, 0, title, unlockCondition] as const;
  const unknown: GiftRow = [6, -1, [], 1, 0, '礼包6'];
  const rows = [unknown, gift(5, 6, 999), gift(4, 6, 2), gift(3, 0, 1, ''), gift(2, 0, 1), gift(1, 6, 1, '', LOCKED)];
  PriceList.Ins.replace(GOODS);
  const list = (code: Code.TimeLimitGift | Code.TimeLimitGift7006) => {
    ActivityModule.Ins.setInfos([{ code, config: JSON.stringify(rows) }] as never);
    ActivityModule.Ins.setData(code, { giftL: [{ code: 2, times: 1 }] } as never);
  };
  list(Code.TimeLimitGift);
  expect(giftRows(Code.TimeLimitGift).map(({ id, status, title, count }) => [id, status, title, count])).toEqual([
    [3, AVAILABLE, '配置无标题', '限购：0/1'],
    [6, AVAILABLE, '礼包6', '限购：0/1'],
    [4, CANBUY, '礼包4', '限购：0/2'],
    [5, CANBUY, '礼包5', '限购：0/999'],
    [2, HASBUY, '礼包2', '限购：1/1'],
  ]);
  list(Code.TimeLimitGift7006);
  const panel = Object.assign(new ActView7006(), { code: Code.TimeLimitGift7006 });
  expect(panel.getDataList().find(({ id }) => id === 5)).toMatchObject({ max: 0, count: '' });
});

import { NoticeMgr } from '#core/notice/NoticeMgr';
import { NoticeType } from '#core/notice/NoticeType';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import type { SwapCode } from '#rules/activities/swaps';
import { BagModule, BagModuleEventType } from '../../bag/BagModule';
import { type ActConfig, type ActivityHooks, type ActivityTabs, RegisterActConfig } from '../common/ActivityConfig';
import { ActivityModule } from '../common/ActivityModule';
import { hasSeenExchangeToday } from './markSeenToday';
import { canSwap } from './swaps';

/**
 * Returns hooks that update the red dots whenever the bag changes, because the player may be able to pay for another
 * offer.
 */
function createRedDotHooks(dotsOf: (code: SwapCode) => number | readonly number[]): ActivityHooks<SwapCode> {
  let update: (() => void) | undefined;
  return {
    onDataUpdate: (code, old, data) => {
      if (old) return data;
      update = () => NoticeMgr.Ins.updateNotice(dotsOf(code));
      BagModule.Ins.addListener(BagModuleEventType.Update, update);
      return data;
    },
    onPassDay: () => update && BagModule.Ins.removeListener(BagModuleEventType.Update, update),
  };
}

/** Tabs of the market, each with its own red dot. */
const MARKET_TABS = (
  [
    [Code.ExchangeShop, NoticeType.ACT_122_REDPOINT],
    [Code.ExchangeShop1122, NoticeType.ACT_1122_REDPOINT],
  ] as const
).map(([code, dot]) => ({ code, dot, hasSwap: () => canSwap(code) }));
const MARKET_RED_DOTS = MARKET_TABS.map(({ dot }) => dot);

@RegisterActConfig(Code.ExchangeShop)
export class ActConfig122 implements ActConfig<Code.ExchangeShop> {
  readonly view = 'ActView122';
  readonly tabs: ActivityTabs = {
    nameArr: ['琳琅集市', '节日使者'],
    codeIndex: MARKET_TABS.map(({ code }) => code),
    notice: MARKET_RED_DOTS,
    noticePos: { x: 58, y: 25, scale: 0.8 },
  };
  readonly moduleInfo = {
    ...createRedDotHooks(() => MARKET_RED_DOTS),
    afterDataUpdate: () => NoticeMgr.Ins.updateNotice(MARKET_RED_DOTS),
  };

  setNoticeTree(code: number): void {
    NoticeMgr.Ins.setChildType(NoticeType.makeActivityType(code), MARKET_RED_DOTS);
    for (const { dot, hasSwap } of MARKET_TABS)
      ActivityModule.Ins.addCleanup(NoticeMgr.Ins.registerCB(dot, hasSwap, this));
  }
}

@RegisterActConfig(Code.ExchangeShop1122)
export class ActConfig1122 implements ActConfig<Code.ExchangeShop1122> {
  readonly view = 'ActView122';
  readonly moduleInfo = { afterDataUpdate: () => NoticeMgr.Ins.updateNotice(NoticeType.ACT_1122_REDPOINT) };
}

abstract class ExchangeShopConfig implements ActConfig<SwapCode> {
  abstract readonly view: string;
  readonly moduleInfo: ActivityHooks<SwapCode> = {
    ...createRedDotHooks(NoticeType.makeActivityType),
    noticeFunc: (code) => this.hasAffordableSwap(code),
  };

  hasAffordableSwap(code: SwapCode): boolean {
    return canSwap(code);
  }
}

@RegisterActConfig(Code.FestivalEnvoy)
export class ActConfig29 extends ExchangeShopConfig {
  readonly view = 'ActView29';
}

@RegisterActConfig(Code.FestivalExchangeShop)
export class ActConfig28 extends ExchangeShopConfig {
  readonly view = 'ActView28';
}

@RegisterActConfig(Code.HalloweenExchangeShop)
export class ActConfig2122 extends ExchangeShopConfig {
  readonly view = 'ActView2122';
}

/** Shop in which gifts cost diamonds. It has no red dot, because players could nearly always buy something. */
@RegisterActConfig(Code.DiamondGifts)
export class ActConfig88 implements ActConfig {
  readonly view = 'ActView88';
}

/**
 * Exchange of leftover items. Its red dot disappears for the day once the page has been opened, because players can
 * nearly always exchange something.
 */
@RegisterActConfig(Code.ItemExchange)
export class ActConfig89 extends ExchangeShopConfig {
  readonly view = 'ActView89';

  override hasAffordableSwap(code: SwapCode): boolean {
    return !hasSeenExchangeToday() && super.hasAffordableSwap(code);
  }
}

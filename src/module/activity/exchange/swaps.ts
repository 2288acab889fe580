import { sumTriples } from '#config/growth/costs';
import type { EntityTriple } from '#config/schema/entities';
import { UIMgr } from '#core/manager/UIMgr';
import { REWARD_STATUS } from '#define/Reward';
import type { GameButton } from '#extension/component/GameButton';
import { UILayerType } from '#extension/view/layers';
import type { SwapCode } from '#rules/activities/swaps';
import { maxAffordable, type Offer, remainingPurchases } from '../../common/offer/Offer';
import { purchase } from '../../common/offer/purchase';
import type { ResourceEntry } from '../../common/resource/ResourseBarComponent';
import { ActivityModule } from '../common/ActivityModule';
import { entryOffer } from '../offer/entryOffer';

/** An exchange of items, which the player can make a limited number of times. */
export interface Swap {
  readonly id: number;
  readonly title: string;
  readonly rewards: readonly EntityTriple[];
  /** Cost of one exchange. */
  readonly ext: readonly EntityTriple[];
  readonly status: REWARD_STATUS;
  /** Number of exchanges that the player has already made. */
  readonly key: number;
  /** Maximum number of exchanges. */
  readonly max: number;
  readonly offer: Offer;
}

/** Returns the exchanges of an activity. Those that have reached their limit are last. */
export function swapsOf(code: SwapCode): Swap[] {
  const { targeted = [] } = ActivityModule.Ins.getData(code) ?? {};
  const rows = ActivityModule.Ins.getInfo(code)?.config ?? [];
  const swaps = rows.map(([id, rewards, costs, max, title = '']): Swap => {
    const key = targeted.find((record) => record.code === id)?.times ?? 0;
    const getCurrentOffer = () => swapsOf(code).find((swap) => swap.id === id)?.offer;
    const offer = { ...entryOffer(code, { key: id, rewards, costs, max, done: key }), getCurrent: getCurrentOffer };
    const row = { id, title, rewards, ext: costs, key, max };
    const status = key < max ? REWARD_STATUS.CANBUY : REWARD_STATUS.HASBUY;
    const texts = { tittleText: '兑换', btn_buyText: '兑换' };
    const viewData = { ...row, ...texts, activityCode: code, offer };
    const choose = () => UIMgr.Ins.openByName('Actview88UseView', UILayerType.View, viewData);
    return { ...row, status, offer: { ...offer, chooseCount: choose } };
  });
  return swaps.sort((a, b) => a.status - b.status);
}

/** Makes an exchange, or lets the player choose how many to make if several are affordable. */
export const buySwap = ({ offer }: Swap, button: GameButton): void =>
  purchase(offer, button, maxAffordable(offer) > 1 ? undefined : 1);

/** Whether the player can make at least one exchange now. */
export const canSwap = (code: SwapCode): boolean =>
  ActivityModule.Ins.isOpen(code) &&
  swapsOf(code).some(({ offer }) => remainingPurchases(offer) > 0 && maxAffordable(offer) > 0);

/** Returns all currencies and items that the exchanges cost. */
export const currenciesOf = (swaps: readonly Swap[]): ResourceEntry[] =>
  sumTriples(...swaps.map(({ ext }) => ext)).map(([type, code]) => [type, code]);

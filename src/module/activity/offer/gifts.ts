import type { GiftListCode } from '#rules/activities/giftLists';
import type { Offer } from '../../common/offer/Offer';
import { takesMoney } from '../../common/offer/takesMoney';
import { ActivityModule } from '../common/ActivityModule';
import { entryOffer } from './entryOffer';

interface Gift {
  readonly code: number;
  readonly title: string;
  readonly offer: Offer;
}

/** What a list of gifts offers the player now. */
export function giftsOf(code: GiftListCode): Gift[] {
  const { giftL = [] } = ActivityModule.Ins.getData(code) ?? {};
  const rows = ActivityModule.Ins.getInfo(code)?.config ?? [];
  const shown = takesMoney() ? rows : rows.filter(([, goods]) => !goods);
  return shown.map(([key, goods, rewards, most, , title]) => {
    const done = giftL.find((gift) => gift.code === key)?.times ?? 0;
    return { code: key, title, offer: entryOffer(code, { key, goods: goods || undefined, rewards, most, done }) };
  });
}

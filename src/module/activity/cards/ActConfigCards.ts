/*
 * Registers which view opens and which notice hooks apply for five card activities. Four of them
 * share one notice, keyed by the lifetime card: each of the four refreshes it after a data update,
 * but only the lifetime card's config holds the function that computes it. The privilege card
 * stands apart with a check of its own.
 */
import { NoticeMgr } from '#core/notice/NoticeMgr';
import { NoticeType } from '#core/notice/NoticeType';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import type { CardCode } from '#rules/activities/cards';
import { type ActConfig, RegisterActConfig } from '../common/ActivityConfig';
import { ActivityModule } from '../common/ActivityModule';
import { isClaimable } from './cards';

/** Cards on the same page. They share the red dot of the lifetime card. */
const CARDS_ON_PAGE = [Code.MonthCard, Code.WholeLifeCard, Code.MonthCard1009, Code.WholeLifeCard1092] as const;

const updateSharedNotice = () =>
  NoticeMgr.Ins.updateNotice(NoticeType.makeActivityType(Code.WholeLifeCard), Code.WholeLifeCard);

abstract class CardOnPage implements ActConfig<CardCode> {
  /**
   * Typed as string rather than as the literal, so that ActConfig9 can override it with another
   * view name.
   */
  readonly view: string = 'ActView92_new';
  readonly moduleInfo = { afterDataUpdate: updateSharedNotice };
}

@RegisterActConfig(Code.WholeLifeCard)
export class ActConfig92 implements ActConfig<Code.WholeLifeCard> {
  readonly view = 'ActView92_new';
  readonly moduleInfo = {
    // One open card with something to claim is enough: if only MonthCard1009 qualifies, the result
    // is still true. Closed activities are skipped before isClaimable is asked.
    noticeFunc: () => CARDS_ON_PAGE.some((code) => ActivityModule.Ins.isOpen(code) && isClaimable(code)),
    afterDataUpdate: updateSharedNotice,
  };
}

@RegisterActConfig(Code.WholeLifeCard1092)
export class ActConfig1092 extends CardOnPage {}

@RegisterActConfig(Code.MonthCard1009)
export class ActConfig1009 extends CardOnPage {}

@RegisterActConfig(Code.MonthCard)
export class ActConfig9 extends CardOnPage {
  override readonly view = 'ActView9';
}

@RegisterActConfig(Code.PrivilegeCard)
export class ActConfig2009 implements ActConfig<Code.PrivilegeCard> {
  readonly view = 'ActView2009';
  readonly moduleInfo = { noticeFunc: isClaimable };
}

import { PERMANENT_CARDS, TIMED_CARDS } from '#rules/activities/cards';
import type { CleanupOwner } from '../../growth/watchCurrencies';
import { ActivityModule } from '../common/ActivityModule';
import { ActivityModuleEventType } from '../common/ActivityModuleEventType';

const CARD_CODES: readonly number[] = [...PERMANENT_CARDS, ...TIMED_CARDS];

/** Calls `update` when cards change, at most once per frame. */
export function watchCards(owner: CleanupOwner, update: () => void): void {
  owner.listen(ActivityModule.Ins, ActivityModuleEventType.DATA_UPDATE, (_, [code]) => {
    if (CARD_CODES.includes(code)) owner.runOnNextFrame(update);
  });
}

import { JumpMgr } from '#core/jump/JumpMgr';
import { UIMgr } from '#core/manager/UIMgr';
import { UIEventType } from '#extension/view/BaseUIMgr';
import type { CleanupOwner } from '../growth/watchCurrencies';
import { type CatchResult, isRareNewHero } from './catchResults';

/** Opens a view for each rare new hero, one after another. Calls `onDone` after the last one has closed. */
export function showNewHeroes(owner: CleanupOwner, catches: readonly CatchResult[], onDone: () => void): void {
  const [nextHero, ...otherHeroes] = catches.filter(isRareNewHero);
  const { introductionView = '', entity } = nextHero?.loader ?? {};
  if (!JumpMgr.Ins.hasTarget(introductionView) || !JumpMgr.Ins.jumpTo(introductionView, entity)) {
    onDone();
    return;
  }
  const onViewClosed = (_: UIEventType, [name]: [string]) => {
    if (name !== introductionView) return;
    for (const eventType of [UIEventType.Close, UIEventType.OpenFail] as const)
      owner.unlisten(UIMgr.Ins, eventType, onViewClosed);
    showNewHeroes(owner, otherHeroes, onDone);
  };
  for (const eventType of [UIEventType.Close, UIEventType.OpenFail] as const)
    owner.listen(UIMgr.Ins, eventType, onViewClosed);
}

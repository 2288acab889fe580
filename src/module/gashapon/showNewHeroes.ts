import { JumpMgr } from '#core/jump/JumpMgr';
import { UIMgr } from '#core/manager/UIMgr';
import { UIEventType } from '#extension/view/BaseUIMgr';
import type { Owner } from '../growth/watchCurrencies';
import { type Caught, isRareNewHero } from './catches';

/** Opens a view for each rare new hero, one after another. Calls `onDone` after the last one has closed. */
export function showNewHeroes(owner: Owner, catches: readonly Caught[], onDone: () => void): void {
  const [next, ...others] = catches.filter(isRareNewHero);
  const { greetingView = '', entity } = next?.loader ?? {};
  if (!JumpMgr.Ins.hasTarget(greetingView) || !JumpMgr.Ins.jumpTo(greetingView, entity)) {
    onDone();
    return;
  }
  const onViewClosed = (_: UIEventType, [name]: [string]) => {
    if (name !== greetingView) return;
    for (const eventType of [UIEventType.Close, UIEventType.OpenFail] as const)
      owner.unlisten(UIMgr.Ins, eventType, onViewClosed);
    showNewHeroes(owner, others, onDone);
  };
  for (const eventType of [UIEventType.Close, UIEventType.OpenFail] as const)
    owner.listen(UIMgr.Ins, eventType, onViewClosed);
}

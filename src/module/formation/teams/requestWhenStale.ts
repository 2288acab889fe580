import { AgentEventType } from '#core/agent/AgentEventType';
import { AgentMgr } from '#core/agent/AgentMgr';
import type { withCleanup } from '#extension/event/withCleanup';
import { EHeroEventType } from '../../hero/EHeroEventType';
import { HeroModule } from '../../hero/HeroModule';

type ListenerOwner = InstanceType<ReturnType<typeof withCleanup>>;

/**
 * Calls `fetch` now and after each login, because the answer to a change may have been lost. Call the returned function
 * before reading a team: it calls `fetch` again if heroes have changed since the last time, because their strength may
 * have changed, too.
 */
export function requestWhenStale(owner: ListenerOwner, fetch: () => void): () => void {
  let isStale = false;
  owner.listen(AgentMgr.Ins, AgentEventType.LoginGameSuccess, fetch);
  owner.listen(HeroModule.Ins, EHeroEventType.HeroListUpdate, () => {
    isStale = true;
  });
  fetch();
  return () => {
    if (isStale) fetch();
    isStale = false;
  };
}

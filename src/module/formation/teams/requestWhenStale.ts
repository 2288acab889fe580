import { AgentEventType } from '#core/agent/AgentEventType';
import { AgentMgr } from '#core/agent/AgentMgr';
import type { withCleanup } from '#extension/event/withCleanup';
import { EHeroEventType } from '../../hero/EHeroEventType';
import { HeroModule } from '../../hero/HeroModule';

type Owner = InstanceType<ReturnType<typeof withCleanup>>;

/**
 * Requests teams now and after each login, because a lost answer may have changed one. Call the returned function
 * before reading a team: it requests the teams again if heroes have changed, because their strength has changed, too.
 */
export function requestWhenStale(owner: Owner, fetch: () => void): () => void {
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

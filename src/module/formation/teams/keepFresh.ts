import { AgentEventType } from '#core/agent/AgentEventType';
import { AgentMgr } from '#core/agent/AgentMgr';
import type { withCleanup } from '#extension/event/withCleanup';
import { EHeroEventType } from '../../hero/EHeroEventType';
import { HeroModule } from '../../hero/HeroModule';

type Owner = InstanceType<ReturnType<typeof withCleanup>>;

/**
 * Asks the server for teams, and again after each new connection, as an answer that was lost may have changed one. Teams are as
 * strong as their heroes: the result is to be called by whoever reads them, and asks anew when heroes have changed since.
 */
export function keepFresh(owner: Owner, fetch: () => void): () => void {
  let isOld = false;
  owner.listen(AgentMgr.Ins, AgentEventType.LoginGameSuccess, fetch);
  owner.listen(HeroModule.Ins, EHeroEventType.HeroListUpdate, () => {
    isOld = true;
  });
  fetch();
  return () => {
    if (isOld) fetch();
    isOld = false;
  };
}

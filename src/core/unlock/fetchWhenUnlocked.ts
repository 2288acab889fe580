import type { withCleanup } from '#extension/event/withCleanup';
import type { MODULE_Common_Enum } from '#proxy/CommonProto';
import { AgentEventType } from '../agent/AgentEventType';
import { AgentMgr } from '../agent/AgentMgr';
import { UnlockMgr, UnlockMgrEventType } from './UnlockMgr';

type Owner = InstanceType<ReturnType<typeof withCleanup>>;

/** Requests a feature's data as soon as the feature is unlocked, and again after each new connection. */
export function fetchWhenUnlocked(owner: Owner, moduleId: MODULE_Common_Enum, fetch: () => void): void {
  let hasFetched = false;
  const fetchIfUnlocked = () => {
    if (hasFetched || !UnlockMgr.Ins.checkPass(moduleId).allow) return;
    hasFetched = true;
    fetch();
  };
  owner.listen(UnlockMgr.Ins, UnlockMgrEventType.UnlockTypeUpdate, fetchIfUnlocked);
  owner.listen(AgentMgr.Ins, AgentEventType.LoginGameSuccess, () => {
    hasFetched = false;
    fetchIfUnlocked();
  });
  fetchIfUnlocked();
}

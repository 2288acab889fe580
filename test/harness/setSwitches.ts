import { vi } from 'vitest';
import { AgentConfig } from '#core/agent/AgentConfig';
import { SDKMgr } from '#core/sdk/SDKMgr';
import type { PerformType } from '#define/PerformType';

export type Switches = { readonly [name in keyof typeof PerformType]?: unknown };

/** Replaces all switches of the host, in the running game and after its next start. */
export function setSwitches(checkConfig: Switches): void {
  const { checkConfig: currentConfig } = AgentConfig.Ins;
  for (const name in currentConfig) delete currentConfig[name];
  Object.assign(currentConfig, checkConfig);
  SDKMgr.Ins.clearCache();
  vi.stubGlobal('agent', { ...globalThis.agent, checkConfig });
}

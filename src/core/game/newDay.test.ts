import { afterEach, expect, test, vi } from 'vitest';
import { UIMgr } from '#core/manager/UIMgr';
import { SocketMgr } from '#extension/socket/SocketMgr';
import { UILayerType } from '#extension/view/layers';
import { MailMainPanel } from '#module/social/mail/MailMainPanel';
import { createFeatureHarness, type FeatureHarness } from '#test/harness/createFeatureHarness';
import { GameMgr } from './GameMgr';

let harness: FeatureHarness;
afterEach(() => harness.end());

test('on a new day modules request their data one after another, starting with the visible one', async () => {
  harness = createFeatureHarness();
  await harness.waitUntilIdle();
  UIMgr.Ins.open(MailMainPanel, UILayerType.View);
  await harness.waitUntilIdle();
  const send = vi.spyOn(SocketMgr.Ins, 'send');
  const takeRequestedModules = () => send.mock.calls.splice(0).map(([module]) => SocketMgr.Ins.getModuleName(module));

  harness.network.isStalled = true;
  GameMgr.Ins._onPassDay();
  expect(takeRequestedModules(), 'before the random delay has passed').toEqual([]);
  harness.step(5);
  expect(takeRequestedModules()).toEqual(['MailProxy', 'MailProxy']);
  harness.network.isStalled = false;
  const moduleCounts = Array.from({ length: 600 }, () => {
    harness.step();
    return new Set(takeRequestedModules()).size;
  });
  expect(moduleCounts.filter((count) => count > 0).length).toBeGreaterThan(4);
  expect(harness.errors).toEqual([]);
});

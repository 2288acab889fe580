import { afterEach, expect, test, vi } from 'vitest';
import { UIMgr } from '#core/manager/UIMgr';
import { SocketMgr } from '#extension/socket/SocketMgr';
import { UILayerType } from '#extension/view/layers';
import { MailMainPanel } from '#module/social/mail/MailMainPanel';
import { createFeatureHarness, type FeatureHarness } from '#test/harness/createFeatureHarness';
import { GameMgr } from './GameMgr';

let play: FeatureHarness;
afterEach(() => play.end());

test('on a new day modules request their data one after another, starting with the visible one', async () => {
  play = createFeatureHarness();
  await play.waitUntilIdle();
  UIMgr.Ins.open(MailMainPanel, UILayerType.View);
  await play.waitUntilIdle();
  const send = vi.spyOn(SocketMgr.Ins, 'send');
  const asked = () => send.mock.calls.splice(0).map(([module]) => SocketMgr.Ins.getModuleName(module));

  play.network.isStalled = true;
  GameMgr.Ins._onPassDay();
  expect(asked(), 'before the random delay has passed').toEqual([]);
  play.step(5);
  expect(asked()).toEqual(['MailProxy', 'MailProxy']);
  play.network.isStalled = false;
  const turns = Array.from({ length: 600 }, () => {
    play.step();
    return new Set(asked()).size;
  });
  expect(turns.filter((modules) => modules > 0).length).toBeGreaterThan(4);
  expect(play.errors).toEqual([]);
});

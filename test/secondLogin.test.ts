import { afterEach, expect, test } from 'vitest';
import { LoginGameProxy } from '#core/agent/LoginGameProxy';
import { GameMgr } from '#core/game/GameMgr';
import { JumpMgr } from '#core/jump/JumpMgr';
import { UIMgr } from '#core/manager/UIMgr';
import { NoticeImgTypes } from '#core/notice/NoticeDot';
import { NoticeMgr } from '#core/notice/NoticeMgr';
import { NoticeType } from '#core/notice/NoticeType';
import { Node } from '#engine/scene/Node';
import { Label } from '#engine/text/Label';
import { ModuleMgr } from '#extension/module/ModuleMgr';
import { SocketMgr } from '#extension/socket/SocketMgr';
import { allLayers } from '#extension/view/layers';
import { BattleModule } from '#module/battle/BattleModule';
import { RESOURCE_BAR_WAY_CONFIG } from '#module/common/resource/ResourceBarConfig';
import { EBattleType_Battle_Enum as Battle } from '#proxy/BattleProto';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { advanceToStage } from '#sandbox/features/campaign/stages';
import { enterGame } from '../src/game';
import { createFeatureHarness, type FeatureHarness } from './harness/createFeatureHarness';

let game: FeatureHarness;
afterEach(() => game.end());

const getNumericValues = (names: object): number[] => Object.values(names).filter((id) => typeof id === 'number');

/** Number that the player sees at each visible red dot. */
function readRedDots(): Record<string, string> {
  const shownDots: Record<string, string> = {};
  for (let id = 1; id <= NoticeType.__id__; id++) {
    const node = new Node();
    const remove = NoticeMgr.Ins.addNoticeListener(id, node, { type: NoticeImgTypes.HasNum });
    const [dot] = node.children;
    if (dot.active) shownDots[NoticeType.getName(id)!] = dot.children[0].getComponent(Label)!.string;
    remove();
  }
  return shownDots;
}

const readRegistrations = () => ({
  jumps: getNumericValues(Module).filter((id) => JumpMgr.Ins.hasTarget(id)),
  fights: getNumericValues(Battle).filter((type) => BattleModule.Ins.getConfig(type)),
  ways: [...RESOURCE_BAR_WAY_CONFIG.keys()].sort(),
  dots: readRedDots(),
});

function signOut(): void {
  SocketMgr.Ins.close();
  ModuleMgr.Ins.exitGame();
  GameMgr.Ins.exitGame();
  for (const layer of allLayers) UIMgr.Ins.closeByLayerType(layer);
}

test('after a second login without a reload, all links, fights and red dots are registered once, as before', async () => {
  game = createFeatureHarness((player) => advanceToStage(player, 120));
  await game.waitUntilOpen('HangUpView');
  await game.waitUntilIdle();
  const expectedRegistrations = readRegistrations();
  expect(expectedRegistrations.jumps).toContain(Module.Mail);
  expect(expectedRegistrations.fights).toContain(Battle.EBattleTypeCanyon);
  expect(expectedRegistrations.dots).toMatchObject({ MailMain: '1', Friend_Request: '1', gashapon: '2' });

  signOut();
  const { jumps, fights, dots } = readRegistrations();
  expect({ jumps, fights, dots }).toEqual({ jumps: [], fights: [], dots: {} });

  game.connect();
  LoginGameProxy.Ins.GetLoginGameCommonInfoRequest([enterGame]);
  await game.waitUntilOpen('HangUpView');
  await game.waitUntilIdle();
  expect(readRegistrations()).toEqual(expectedRegistrations);
  expect(game.errors).toEqual([]);
});

/*
 * Taps buttons twice in quick succession and counts the requests that leave the client. Sending is
 * mocked for all tests: a request is noted by its command and answered on the spot. One
 * parametrised test covers three groups, which expect no request, one request or two. It finds
 * views by the names that the gallery uses.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { UIMgr } from '#core/manager/UIMgr';
import { GameButton } from '#extension/component/GameButton';
import { SocketMgr } from '#extension/socket/SocketMgr';
import { UILayerType } from '#extension/view/layers';
import { EntityDataLoader } from '#module/entity/EntityDataLoader';
import { readTables } from '#sandbox/core/tables';
import { createViewHarness, type ViewHarness } from '../harness/ViewHarness';
import { findView } from './views';

readTables();

const BONE = 30000101;

let harness: ViewHarness;
let requests: number[];

beforeEach(() => {
  harness = createViewHarness();
  requests = [];
  // Answers each request at once, so that the answer arrives before the next tap.
  vi.spyOn(SocketMgr.Ins, 'send').mockImplementation((_module, command, _message, [onAnswer] = [], onEnd) => {
    requests.push(command);
    // The same answer serves all commands, so it carries a reward for those views that show one.
    if (typeof onAnswer === 'function') onAnswer({ rewardPreview: { rewards: [{ type: 3, code: BONE, num: 1 }] } });
    onEnd?.(undefined);
  });
  // Costs count as affordable, so no button stops at a missing item before it sends its request.
  vi.spyOn(EntityDataLoader.prototype, 'checkEnough').mockReturnValue(true);
});
// Views close while `send` is still mocked and the harness still runs, so whatever they do on
// closing stays inside the test. The mocks go last.
afterEach(() => {
  UIMgr.Ins.closeByLayerType(UILayerType.View);
  harness.step(0.5);
  harness.end();
  vi.restoreAllMocks();
});

/**
 * Buttons that must send only one request after two quick taps, because they spend or destroy something. Each entry
 * lists the view, buttons to tap first if there are any, and the button itself.
 */
const SINGLE_REQUEST_BUTTONS = [
  'BagItemUseView btn_use',
  'BagNonselectableItemUsePanel useBtn',
  'ChangeRoleNamePanel btn_comfirm2',
  'HangupOfflineRewardView blueButton',
  'HangupTorchView btnUse',
  'HeroChangePutDownPanel putDownBtn',
  'HeroEquipMainView oneKeyRebornBtn',
  'HeroEquipMainView oneKeyUpLevelBtn',
  'HeroEquipUpSectionPanel okBtn',
  'HeroUpSectionView upSectionBtn',
  'HeroUpStarAutoExchangePanel useBtn',
  'HeroUpStarSubView ColorCostBtn_awake',
  'HeroUpStarSubView upStarBtn',
  'MagicalRebornPanel btn_confirm',
  'MagicalUpLevelSubView btn_add btn_upLevel',
  'MagicalUpStarSubView btn_upStar',
  'MailMainPanel btn_deleteAll',
  'RuneAllReSolveView resolveBtn',
  'RuneReSolveView resolveBtn',
  'SummonerDestinySubView activeBtn',
  'SummonerUpSectionPanel upSectionButton',
  'TouchGoldView oneBtn',
  'TouchGoldView tenBtn',
  'ToyMakerPropView confirmBtn',
  'ToyUpStarView upStarBtn',
];
/** Views with a button that upgrades a level. Two quick taps must upgrade two levels. */
const UPGRADE_VIEWS = [
  'HeroEquipSubView',
  'HeroMainView',
  'HeroQuickTrainView',
  'HeroUpLevelSubView',
  'SummonerUpLevelSubView',
];

/**
 * Two quick taps on these must not send anything yet.
 */
const CONFIRMED_BUTTONS = ['ItemDetailView btn_left'];

test.each([
  ...CONFIRMED_BUTTONS.map((tapPath) => [0, tapPath] as const),
  ...SINGLE_REQUEST_BUTTONS.map((tapPath) => [1, tapPath] as const),
  ...UPGRADE_VIEWS.map((view) => [2, `${view} upLevelBtn`] as const),
])('two quick taps send %i requests: %s', async (count, tapPath) => {
  // 'MagicalUpLevelSubView btn_add btn_upLevel' opens the view, taps `btn_add` once and then
  // `btn_upLevel` twice.
  const [name, ...buttons] = tapPath.split(' ');
  const { type, makeData } = await findView(name);
  UIMgr.Ins.open(type, UILayerType.View, makeData());
  await harness.waitUntilIdle();
  // Searches anew on each call, so a button that appears only after an earlier tap is found too.
  // An unknown name makes the test fail with an exception.
  const find = (button: string) =>
    UIMgr.Ins.getView(type)!
      .root!.getComponentsInChildren(GameButton)
      .find(({ node }) => node.name === button)!.node;
  const lastButton = buttons.pop()!;
  for (const first of buttons) await harness.tapAndWait(find(first));
  // Forgets the requests from opening the view and from the preparatory taps; only the double tap
  // counts.
  requests.length = 0;
  harness.tapTwice(find(lastButton));
  await harness.waitForLoading();
  expect(requests).toHaveLength(count);
});

import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { UIMgr } from '#core/manager/UIMgr';
import { BaseView } from '#core/view/BaseView';
import { assets } from '#engine/assets/AssetStore';
import type { FileSource } from '#engine/assets/FileSource';
import { ClassUtils } from '#engine/base/ClassUtils';
import { Log } from '#engine/base/Log';
import { List } from '#extension/collection/List';
import { PlayerMoney_GameDef_S2C, SClientReward_GameDef_S2C } from '#proxy/GameDefProto';
import { createViewHarness, type ViewHarness } from '#test/harness/ViewHarness';
import { WalletModule } from '../wallet/WalletModule';
import { EntityDataParser } from './EntityDataParser';
import type { RewardViewContent } from './ShownRewards';

/** Replaces the real view of this name, which other tests may have registered. */
class CommonRewardView extends BaseView<RewardViewContent> {
  static layout = 'test/view';
  override skinName = CommonRewardView.layout;
  private data: RewardViewContent | undefined;

  override initRunData(data: RewardViewContent): void {
    this.data = data;
  }

  override updateView({ entityList }: RewardViewContent): void {
    shownAmounts = entityList.entites.map(({ num }) => num);
  }

  override onClose(): void {
    this.data?.serverReward.handleClientReward();
    this.data = undefined;
  }
}

const fakeFiles: FileSource = {
  async bytes(url) {
    const index = { pages: [], pictures: {}, files: {}, layouts: 'layouts.json' };
    const layouts = { view: { name: 'root', size: [720, 1280] } };
    return new TextEncoder().encode(JSON.stringify(url.endsWith('index.json') ? index : layouts));
  },
  image: async () => Promise.reject(new Error('pictures are not available in this test')),
};

let harness: ViewHarness;
/** Amount of gold on the server. The client must end up with the same amount. */
let serverGold: number;
let shownAmounts: number[];

beforeEach(() => {
  harness = createViewHarness();
  assets.files = fakeFiles;
  [serverGold, shownAmounts] = [0, []];
  Log.setSink(() => {});
  vi.spyOn(ClassUtils, 'getClass').mockReturnValue(CommonRewardView);
});

afterEach(() => {
  harness.end();
  vi.restoreAllMocks();
  Log.setSink(null);
  CommonRewardView.layout = 'test/view';
});

const actions = {
  reward() {
    serverGold += 5;
    const reward = Object.assign(new SClientReward_GameDef_S2C(), { money: new List({ code: 2, num: 5 }) });
    EntityDataParser.Ins.applyAndShowReward(reward);
  },
  load: () => harness.waitForLoading(),
  close: () => UIMgr.Ins.close(CommonRewardView),
  closeAll: () => UIMgr.Ins.closeAllViewAndPanel(),
  amounts() {
    WalletModule.Ins.updateMoney(Object.assign(new PlayerMoney_GameDef_S2C(), { money: new List(0, serverGold) }));
  },
  breakLayout() {
    CommonRewardView.layout = 'test/gone';
  },
};

test.each<{ order: (keyof typeof actions)[]; before: number; view?: number[] }>([
  { order: ['reward', 'load', 'close'], before: 0, view: [5] },
  { order: ['reward', 'load', 'closeAll'], before: 0, view: [5] },
  { order: ['reward', 'load', 'reward', 'close'], before: 0, view: [5, 5] },
  { order: ['reward', 'reward', 'load', 'close', 'close'], before: 10, view: [5, 5] },
  { order: ['reward', 'close'], before: 0 },
  { order: ['breakLayout', 'reward', 'load'], before: 0 },
  { order: ['reward', 'load', 'amounts', 'close'], before: 5, view: [5] },
  { order: ['reward', 'amounts', 'load', 'close'], before: 5, view: [5] },
  { order: ['reward', 'amounts', 'reward', 'load', 'close'], before: 5, view: [5, 5] },
  { order: ['reward', 'load', 'close', 'reward', 'load', 'close'], before: 5, view: [5] },
])("adds a shown reward to the player's amounts only once: $order", async ({ order, before, view = [] }) => {
  for (const action of order.slice(0, -1)) await actions[action]();
  expect(WalletModule.Ins.getCurrency(2)).toBe(before);
  await actions[order.at(-1)!]();
  expect([WalletModule.Ins.getCurrency(2), shownAmounts]).toEqual([serverGold, view]);
});

test("adds a reward to the player's amounts at once if there is no reward view", () => {
  vi.mocked(ClassUtils.getClass).mockReturnValue(undefined);
  vi.spyOn(ClassUtils, 'isKnown').mockReturnValue(false);
  actions.reward();
  expect(WalletModule.Ins.getCurrency(2)).toBe(5);
});

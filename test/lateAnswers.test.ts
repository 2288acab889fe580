import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { TabBarComponent } from '#component/tab/TabBarComponent';
import { HeroUtils } from '#config/growth/HeroUtils';
import { ChampionLO } from '#config/tables/challenge';
import { diamonds } from '#content/tables/items';
import { UIMgr } from '#core/manager/UIMgr';
import { SDKMgr } from '#core/sdk/SDKMgr';
import { EditBox } from '#engine/form/EditBox';
import { SocketMgr } from '#extension/socket/SocketMgr';
import { UILayerType } from '#extension/view/layers';
import { CanyonModule } from '#module/canyon/CanyonModule';
import { HeroModule } from '#module/hero/HeroModule';
import { FriendPetModule } from '#module/social/friendPet/FriendPetModule';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { FriendPetIdentity_Friend_Enum as Identity } from '#proxy/FriendProto';
import { EPropertyType_Property_Enum as Money } from '#proxy/PropertyProto';
import { grant } from '#sandbox/common/trade';
import { openAllActivities } from '#sandbox/features/activity/runs';
import { advanceToStage } from '#sandbox/features/campaign/stages';
import { moveToFloor } from '#sandbox/features/champion/savedTowerState';
import { summonerOf } from '#sandbox/features/heroes/leader';
import { heroesOf } from '#sandbox/features/heroes/rosterOf';
import { assignPet } from '#sandbox/features/pets/masters';
import { raiseToLevel } from '#sandbox/features/player/toPlayerInfo';
import { createFeatureHarness, type FeatureHarness } from './harness/createFeatureHarness';
import { setSwitches } from './harness/setSwitches';

/** Item that heroes need to rise in rank. */
const RANK_UP_ITEM = 30000101;

let game: FeatureHarness;

beforeEach(async () => {
  game = createFeatureHarness((player, other) => {
    for (const answerCase of [player, other]) {
      advanceToStage(answerCase, 241);
      raiseToLevel(answerCase, 60);
    }
    moveToFloor(player, 15);
    openAllActivities(player.world);
    assignPet(player, other);
    const [hero] = heroesOf(player);
    Object.assign(hero, { code: hero.code + 4, level: 20, sectionLevel: 0 });
    Object.assign(summonerOf(player), { level: 40, sectionLevel: 1 });
    grant(player, [
      diamonds(5000),
      [Entity.EEntityTypeMoney, Money.EPropertyTypeGold, 1_000_000],
      [Entity.EEntityTypeItem, RANK_UP_ITEM, 500],
      [Entity.EEntityTypeItem, HeroUtils.getHeroUpStarCost(hero.code)[0][1], 500],
    ]);
  });
  await game.waitUntilOpen('HangUpView');
  await game.waitUntilIdle();
});
afterEach(() => {
  game.end();
  vi.restoreAllMocks();
});

const hero = () => HeroModule.Ins.heroList[0];

async function openView(view: string, data?: unknown): Promise<void> {
  UIMgr.Ins.openByName(view, UILayerType.View, data);
  await game.waitUntilOpen(view);
  await game.waitUntilIdle();
}

async function closeAllViews(): Promise<void> {
  UIMgr.Ins.closeAllViewAndPanel();
  await game.waitUntilIdle();
}

interface AnswerCase {
  readonly open: () => Promise<void>;
  readonly button: string;
  /** View that opens when the answer arrives. */
  readonly view: string;
  /** Action of the player before the answer arrives. */
  readonly leaveScreen?: () => Promise<void>;
  /** Value that changes when the answer arrives, whether or not the view opens. */
  readonly result?: () => unknown;
}

const answerCases: Record<string, AnswerCase> = {
  'the black market': {
    open: closeAllViews,
    button: 'Shop',
    view: 'ShopRefreshView',
    leaveScreen: () => openView('MailMainPanel'),
  },
  'contributions to a guild': {
    open: async () => {
      await openView('CommonRankAndRewardPanel', { configName: 'RankingTypeActivity23' });
      game.find('tabs').getComponent(TabBarComponent)!.setIndex(1);
      await game.waitUntilIdle();
    },
    button: 'checkBtn',
    view: 'ActView23GuildRankView',
  },
  'statistics of a fight': {
    open: () => openView('ChampionPassInfoView', ChampionLO.get(15)),
    button: 'statistics_btn',
    view: 'BattleStatisticsView',
  },
  'a star': {
    open: () => openView('HeroUpStarSubView', { myHeroUuid: hero().uuid }),
    button: 'upStarBtn',
    view: 'HeroUpStarSuccessView',
    result: () => hero().starLevel,
  },
  'a rank': {
    open: () => openView('HeroUpSectionView', { heroUuid: hero().uuid }),
    button: 'upSectionBtn',
    view: 'HeroUpSectionSuccessView',
    result: () => hero().sectionLevel,
  },
  'a line-up for the canyon': {
    open: () => openView('CanyonConfirmFormationView'),
    button: 'enter_btn',
    view: 'CanyonBattleView',
    result: () => CanyonModule.Ins.status,
  },
  'an interaction with a pet': {
    open: async () => {
      await openView('FriendPetMainPanel');
      await openView('FriendPetInteractPanel', {
        playerInfo: FriendPetModule.Ins.petInfos.get(0),
        identity: Identity.Master,
      });
    },
    button: 'interactBtn',
    view: 'FriendPetInteractDetailPanel',
    result: () => FriendPetModule.Ins.curInteractTimes,
  },
};

/** Taps the button, and delays the answer by two seconds. */
async function tapWithDelayedAnswer({ open, button }: AnswerCase, meanwhile = async () => {}): Promise<void> {
  await open();
  game.network.isStalled = true;
  game.tap(button);
  await game.waitForLoading();
  await meanwhile();
  game.step(2);
  game.network.isStalled = false;
  await game.waitUntilIdle();
}

test.each(Object.entries(answerCases))(
  '%s: the answer opens its view only if the player has not left the screen',
  async (_, answerCase) => {
    const { view, leaveScreen = closeAllViews, result } = answerCase;
    const before = result?.();
    await tapWithDelayedAnswer(answerCase, leaveScreen);
    expect(game.isOpen(view)).toBe(false);
    if (result) expect(result()).not.toEqual(before);
    else {
      await tapWithDelayedAnswer(answerCase);
      expect(game.isOpen(view)).toBe(true);
    }
    expect(game.errors).toEqual([]);
  },
);

test('a new rank is celebrated even if the client receives it before the answer', async () => {
  const updateBeforeAnswer = async () => {
    HeroModule.Ins.addHero({ ...hero(), sectionLevel: 1 });
    await game.waitUntilIdle();
  };
  await tapWithDelayedAnswer(answerCases['a rank'], updateBeforeAnswer);
  expect([game.isOpen('HeroUpSectionView'), game.isOpen('HeroUpSectionSuccessView')]).toEqual([false, true]);
});

interface FormCase {
  readonly view: string;
  readonly data?: () => unknown;
  readonly input: string;
  readonly button: string;
  readonly leaveForm?: () => Promise<void>;
}

const openMailTo = (playerId: number) => openView('MailPrivateSendPanel', { info: { playerId } });

const formCases: Record<string, FormCase> = {
  'a letter': {
    view: 'MailPrivateSendPanel',
    data: () => ({ info: { playerId: game.otherPlayer.id } }),
    input: 'et_input',
    button: 'btn_send',
    leaveForm: () => openMailTo(1001),
  },
  'a name': { view: 'ChangeRoleNamePanel', input: 'ed_input', button: 'btn_comfirm' },
  'a guild': { view: 'GuildCreationView', input: 'nameEdt', button: 'createBtn' },
};

test.each(Object.entries(formCases))(
  '%s is sent once after two taps, and only if the view is still open after the host’s check',
  async (_, form) => {
    setSwitches({ CheckTextValid: 1 });
    const check = vi.spyOn(SDKMgr.Ins.sdk, 'checkText').mockImplementation(() => {});
    const send = vi.spyOn(SocketMgr.Ins, 'send');
    const submit = async () => {
      await openView(form.view, form.data?.());
      const input = game.find(form.input).getComponent(EditBox)!;
      input.string = '';
      input.onTyped('骨头汤');
      await game.tapAndWait(form.button);
      await game.tapAndWait(form.button);
      expect(check).toHaveBeenCalledOnce();
    };
    const acceptText = () => {
      send.mockClear();
      check.mock.lastCall![1](true);
      check.mockClear();
      return send.mock.calls.length;
    };
    await submit();
    await (form.leaveForm ?? closeAllViews)();
    expect(acceptText()).toBe(0);
    await submit();
    expect(acceptText()).toBe(1);
  },
);

import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import { UIMgr } from '#core/manager/UIMgr';
import { NoticeMgr } from '#core/notice/NoticeMgr';
import { NoticeType } from '#core/notice/NoticeType';
import { Label } from '#engine/text/Label';
import { GameSpine } from '#extension/component/GameSpine';
import { UILayerType } from '#extension/view/layers';
import { EPropertyType_Property_Enum as Money } from '#proxy/PropertyProto';
import { grant, pay } from '#sandbox/common/trade';
import { ErrorCode, errorTexts } from '#sandbox/core/RequestError';
import { createFeatureHarness, type FeatureHarness } from '#test/harness/createFeatureHarness';
import { BagProxy } from '../bag/BagProxy';
import { heroLoaderOf } from '../common/hero/heroDisplay';
import { SummonerSkinModule } from '../summoner/SummonerSkinModule';
import { SummonerSkinSubView } from '../summoner/skin/SummonerSkinSubView';
import { WalletModule } from '../wallet/WalletModule';
import { getHeroSkinCfgsByCode, HeroDermaModule } from './derma/HeroDermaModule';
import { HeroSkinPanel } from './derma/HeroSkinPanel';
import { HeroModule } from './HeroModule';

const HERO_BOX = 30000167;

let game: FeatureHarness;

beforeEach(() => {
  game = createFeatureHarness((player) =>
    grant(player, [
      [1, Money.EPropertyTypeDiamond, 3000],
      [3, HERO_BOX, 1],
    ]),
  );
});
afterEach(() => {
  game.end();
  vi.restoreAllMocks();
});

const getOwnedDiamonds = () => WalletModule.Ins.getCurrency(Money.EPropertyTypeDiamond);
const getButtonText = () => game.find('operateBtn').find('text')!.getComponent(Label)!.string;

async function chooseSkin(index: number): Promise<void> {
  game.tap(game.find('content').getComponent(ScrollerListComponent)!.getItemByIndex(index)!);
  await game.waitUntilIdle();
}

/** Taps the button twice, because a second quick tap must not skip the question. */
async function buySkin(): Promise<void> {
  game.tapTwice('operateBtn');
  await game.waitUntilOpen('CommonTipsDialog');
  game.tap('btn_confirm');
}

/** The first hero that has skins. */
const findHeroWithSkins = () => HeroModule.Ins.heroList.find(({ code }) => getHeroSkinCfgsByCode(code).length > 0)!;

async function openWardrobe(character: 'hero' | 'leader'): Promise<void> {
  if (character === 'hero') UIMgr.Ins.open(HeroSkinPanel, UILayerType.View, { heroUuid: findHeroWithSkins().uuid! });
  else UIMgr.Ins.open(SummonerSkinSubView, UILayerType.View);
  await game.waitUntilIdle();
  await chooseSkin(1);
}

/** Functions that return the current appearance of all heroes, and of the leader. */
const currentAppearance = {
  hero: () => HeroModule.Ins.heroList.map((hero) => heroLoaderOf(hero).model).join(),
  leader: () => SummonerSkinModule.Ins.getSummonCurWearSkin(),
};

test.each([
  ['hero', 'NewHeroSkinGetPanel'],
  ['leader', 'NewSummonerSkinGetView'],
] as const)(
  'a skin for the %s is bought, shown and put on, and is still worn after a reload',
  async (character, successView) => {
    await openWardrobe(character);
    const [before, diamondsBefore] = [currentAppearance[character](), getOwnedDiamonds()];
    expect(getButtonText()).toBe('激 活');
    await buySkin();
    await game.waitUntilOpen(successView);
    const price = diamondsBefore - getOwnedDiamonds();
    expect(price).toBeGreaterThan(0);
    game.step(2);
    game.tap('closeBtn');
    await game.waitUntilIdle();
    expect([getButtonText(), currentAppearance[character]()]).toEqual(['穿 戴', before]);
    game.tap('operateBtn');
    await game.waitUntilIdle();
    expect([getButtonText(), diamondsBefore - getOwnedDiamonds()]).toEqual(['已穿戴', price]);
    const after = currentAppearance[character]();
    expect(after).not.toBe(before);
    game.enter();
    expect(currentAppearance[character]()).toBe(after);
    expect(game.errors).toEqual([]);
  },
);

test.each([
  ['hero', () => HeroDermaModule.Ins.isHeroCanActiveSkin(findHeroWithSkins().code)],
  ['leader', () => NoticeMgr.Ins.hasRedDot(NoticeType.Summoner_Skin)],
] as const)(
  'the red dot for an affordable skin of the %s disappears once the player has seen the skin',
  async (character, isLit) => {
    await game.waitUntilIdle();
    expect(isLit()).toBe(true);
    await openWardrobe(character);
    expect([getButtonText(), isLit()]).toEqual(['激 活', false]);
    game.enter();
    await game.waitUntilIdle();
    expect(isLit()).toBe(false);
  },
);

test('a skin that costs too much is refused by the server, and the button shows where to get the diamonds', async () => {
  await openWardrobe('hero');
  pay(game.player, [[1, Money.EPropertyTypeDiamond, getOwnedDiamonds()]]);
  await buySkin();
  await game.waitUntilIdle();
  expect(game.shownMessages.splice(0)).toEqual([errorTexts[ErrorCode.NotEnough]]);
  expect([getButtonText(), game.isOpen('NewHeroSkinGetPanel')]).toEqual(['激 活', false]);
  WalletModule.Ins.setCurrency(Money.EPropertyTypeDiamond, 0);
  await game.waitUntilIdle();
  game.tap('operateBtn');
  await game.waitUntilIdle();
  expect([game.isOpen('ItemDetailView'), game.shownMessages]).toEqual([true, []]);
});

test('a new hero from a box is shown even if its effects never end, and no view stays open after it', async () => {
  vi.spyOn(GameSpine.prototype, 'setCompleteListener').mockImplementation(() => {});
  BagProxy.Ins.UsePropRequest({ code: HERO_BOX, num: 1, index: 1 });
  await game.waitUntilOpen('NewHeroGetView');
  const isCloseHidden = () => !game.find('closeBtn').active;
  const getCountdown = () => game.find('countdown_lb').getComponent(Label)!.string;
  game.step(1.5);
  expect([isCloseHidden(), getCountdown()]).toEqual([true, '']);
  game.step(0.6);
  expect([isCloseHidden(), game.find('heroName').getComponent(Label)!.string]).toEqual([false, '墨影柴忍']);
  game.tap('closeBtn');
  game.step(0.5);
  expect(['NewHeroGetView', 'CommonRewardView'].map((name) => game.isOpen(name))).toEqual([false, false]);
});

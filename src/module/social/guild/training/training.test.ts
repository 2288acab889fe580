import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { TabBarComponent } from '#component/tab/TabBarComponent';
import { ColorCostBtnComponent } from '#component/widget/ColorCostBtnComponent';
import { skillRowsOf } from '#config/guild/skills';
import { RewardList } from '#config/schema/entities';
import { GuildSkillLO } from '#config/tables/guild';
import { HeroLO } from '#config/tables/hero';
import { diamonds, guildContribution } from '#content/tables/items';
import { UIMgr } from '#core/manager/UIMgr';
import { NoticeMgr } from '#core/notice/NoticeMgr';
import { NoticeType } from '#core/notice/NoticeType';
import { BTN_COLOR } from '#define/Button';
import { Label } from '#engine/text/Label';
import { UILayerType } from '#extension/view/layers';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { HeroProfessionType_Hero_Enum as Profession } from '#proxy/HeroProto';
import { EPropertyType_Property_Enum as Money } from '#proxy/PropertyProto';
import { amountOf, grant } from '#sandbox/common/trade';
import { campaignState } from '#sandbox/features/campaign/campaignState';
import { earnGuildExp } from '#sandbox/features/guild/experience';
import { requireOwnGuild } from '#sandbox/features/guild/guilds';
import { formationOf } from '#sandbox/features/heroes/rosterOf';
import { baseInfoOf } from '#sandbox/features/player/baseInfo';
import { createFeatureHarness, type FeatureHarness } from '#test/harness/createFeatureHarness';
import { stubRows } from '#test/harness/stubRows';
import { WalletModule } from '../../../wallet/WalletModule';
import { GuildModule } from '../GuildModule';
import { GuildProxy } from '../GuildProxy';
import { GuildTrainingCenterView } from './GuildTrainingCenterView';
import { TrainingGrade } from './grades';

let harness: FeatureHarness;
beforeEach(async () => {
  harness = createFeatureHarness((player) => {
    campaignState(player).sectionId = 21;
    grant(player, [diamonds(1000)]);
  });
  await harness.waitUntilIdle();
  const flag = { icon: 'gonghui_img_tuan1', avatar: 'gonghui_img_qizi1' };
  GuildProxy.Ins.CreateGuildRequest({ ...flag, name: '骨头汤', notice: '汪', inviteContent: '来' }, []);
  await harness.waitUntilIdle();
});
afterEach(() => harness.end());

const getDevotion = () => amountOf(harness.player, Entity.EEntityTypeMoney, Money.EPropertyTypeDevote);
const getStrength = () => baseInfoOf(harness.player).fightCap!;
const getSkillLevel = (type: number) => GuildModule.Ins.skills.getSkillLevel(getProfession(), type);
const getProfession = (): Profession => HeroLO.get(formationOf(harness.player)[0].code)!.profession;
const textOf = (name: string) => harness.find(name).getComponent(Label)!.string;

async function openTrainingCenter(): Promise<void> {
  UIMgr.Ins.open(GuildTrainingCenterView, UILayerType.View);
  await harness.waitUntilIdle();
  UIMgr.Ins.getView(GuildTrainingCenterView)!.onTabbarTap(getProfession());
  await harness.waitUntilIdle();
}

test('a sign-in reward pays for a skill level, which remains after leaving the guild', async () => {
  const strengthBefore = getStrength();
  expect(NoticeMgr.Ins.hasRedDot(NoticeType.GuildSkill)).toBe(false);
  GuildProxy.Ins.GuildDevoteRequest([]);
  await harness.waitUntilIdle();
  UIMgr.Ins.close('CommonRewardView');
  await openTrainingCenter();
  expect([getDevotion(), NoticeMgr.Ins.hasRedDot(NoticeType.GuildSkill)]).toEqual([100, true]);
  harness.tapTwice('upgradeBtn');
  await harness.waitUntilIdle();
  expect([getDevotion(), getSkillLevel(1), textOf('skillLevelLb')]).toEqual([50, 1, '1/5']);
  expect(getStrength()).toBeGreaterThan(strengthBefore);

  // Both upgrades fail. The next level needs a guild of level 2, and the third skill needs the second skill first.
  await harness.tapAndWait('upgradeBtn');
  await harness.tapAndWait('skill_3');
  await harness.tapAndWait('upgradeBtn');
  expect(harness.shownMessages).toEqual(['联盟达到2级后可学', '先激活「大胃」']);

  GuildProxy.Ins.QuitGuildRequest([]);
  await harness.waitUntilIdle();
  expect([harness.isOpen('GuildTrainingCenterView'), NoticeMgr.Ins.hasRedDot(NoticeType.GuildSkill)]).toEqual([
    false,
    false,
  ]);
  expect(getStrength()).toBeGreaterThan(strengthBefore);
});

test('the upgrade button and its red dot react to the currency that the skill costs', async () => {
  const [firstLevel] = skillRowsOf(getProfession(), 1);
  const costs = vi.spyOn(firstLevel, 'costs', 'get').mockReturnValue(new RewardList([diamonds(5000)]));
  await openTrainingCenter();
  const button = harness.find('upgradeBtn').getComponent(ColorCostBtnComponent)!;
  const buttonState = () => [button.color, NoticeMgr.Ins.hasRedDot(NoticeType.GuildSkill)];
  expect(buttonState()).toEqual([BTN_COLOR.GRAY, false]);
  WalletModule.Ins.setCurrency(Money.EPropertyTypeDiamond, 5000);
  await harness.waitUntilIdle();
  expect(buttonState()).toEqual([BTN_COLOR.YELLOW, true]);
  costs.mockRestore();
});

test('learns several levels with one tap; a reset returns all costs and is free the first time', async () => {
  const { player } = harness;
  const strengthBefore = getStrength();
  player.world.transact(() => {
    earnGuildExp(requireOwnGuild(player), 1e9, player.now);
    grant(player, [guildContribution(2000)]);
  });
  harness.enter();
  await harness.waitUntilIdle();
  await openTrainingCenter();
  await harness.tapAndWait('upgradeMoreBtn');
  expect([getSkillLevel(1), harness.find('cannotUpgradeTipImg').active, harness.find('upgradeBtn').active]).toEqual([
    5,
    true,
    false,
  ]);
  await harness.tapAndWait('skill_2');
  await harness.tapAndWait('upgradeBtn');
  expect([getSkillLevel(2), getDevotion() < 1050]).toEqual([1, true]);

  for (const price of [0, 50]) {
    const diamondsBefore = amountOf(player, Entity.EEntityTypeMoney, Money.EPropertyTypeDiamond);
    await harness.tapAndWait('resetBtn');
    await harness.tapAndWait(price ? 'cost' : 'confirmBtn');
    expect([getDevotion(), getStrength(), GuildModule.Ins.skills.skillList]).toEqual([2000, strengthBefore, []]);
    expect(diamondsBefore - amountOf(player, Entity.EEntityTypeMoney, Money.EPropertyTypeDiamond)).toBe(price);
    UIMgr.Ins.close('CommonRewardView');
    await harness.waitUntilIdle();
    await harness.tapAndWait('skill_1');
    await harness.tapAndWait('upgradeBtn');
  }
  expect(harness.shownMessages).toEqual([]);
});

test('each profession shows its own skills', async () => {
  const { store } = GuildSkillLO;
  const rows = store.getValues();
  const setSkillRows = (isIncluded: (row: GuildSkillLO) => boolean) => {
    store.setReadonly(false);
    store.clear();
    stubRows(
      store,
      rows.filter(isIncluded).map((row) => [row.id, row] as const),
    );
  };
  const getLampNames = () => harness.find('skill_gp').children.flatMap(({ active, name }) => (active ? name : []));
  const nameOf = (professionType: Profession, type: number) =>
    rows.find((row) => row.professionType === professionType && row.type === type)!.name;
  const openTab = async (tabBar: string, index: number) => {
    harness.find(tabBar).getComponent(TabBarComponent)!.setIndex(index);
    await harness.waitUntilIdle();
  };
  const { Warrior, Shooter } = Profession;
  setSkillRows(({ professionType, type }) => professionType !== Warrior || type <= 2);
  try {
    UIMgr.Ins.open(GuildTrainingCenterView, UILayerType.View);
    await harness.waitUntilIdle();
    expect(getLampNames()).toEqual(['skill_1', 'skill_2']);
    await openTab('bottomTabbar', Shooter);
    await harness.tapAndWait('skill_5');
    expect([getLampNames().length, textOf('skillNameLb')]).toEqual([8, nameOf(Shooter, 5)]);
    await openTab('bottomTabbar', Warrior);
    expect([getLampNames().length, textOf('skillNameLb')]).toEqual([2, nameOf(Warrior, 1)]);
    await openTab('tab_bar', TrainingGrade.Superior);
    expect([getLampNames(), harness.find('bottomContentGp').active]).toEqual([[], false]);
  } finally {
    setSkillRows(() => true);
  }
});

import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { TabBarComponent } from '#component/tab/TabBarComponent';
import { ColorCostBtnComponent } from '#component/widget/ColorCostBtnComponent';
import { rowsOf } from '#config/guild/skills';
import { RewardList } from '#config/schema/entities';
import { GuildSkillLO } from '#config/tables/guild';
import { HeroLO } from '#config/tables/hero';
import { devotion, diamonds } from '#content/tables/items';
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
import { progress } from '#sandbox/features/campaign/progress';
import { gainExp } from '#sandbox/features/guild/experience';
import { requireOwnGuild } from '#sandbox/features/guild/guilds';
import { formation } from '#sandbox/features/heroes/roster';
import { baseInfoOf } from '#sandbox/features/player/baseInfo';
import { createFeatureHarness, type FeatureHarness } from '#test/harness/createFeatureHarness';
import { stubRows } from '#test/harness/stubRows';
import { WalletModule } from '../../../wallet/WalletModule';
import { GuildModule } from '../GuildModule';
import { GuildProxy } from '../GuildProxy';
import { GuildTrainingCenterView } from './GuildTrainingCenterView';
import { TrainingGrade } from './grades';

let play: FeatureHarness;
beforeEach(async () => {
  play = createFeatureHarness((player) => {
    progress(player).sectionId = 21;
    grant(player, [diamonds(1000)]);
  });
  await play.waitUntilIdle();
  const flag = { icon: 'gonghui_img_tuan1', avatar: 'gonghui_img_qizi1' };
  GuildProxy.Ins.CreateGuildRequest({ ...flag, name: '骨头汤', notice: '汪', inviteContent: '来' }, []);
  await play.waitUntilIdle();
});
afterEach(() => play.end());

const purse = () => amountOf(play.player, Entity.EEntityTypeMoney, Money.EPropertyTypeDevote);
const strength = () => baseInfoOf(play.player).fightCap!;
const levelOf = (type: number) => GuildModule.Ins.skills.getSkillLevel(profession(), type);
const profession = (): Profession => HeroLO.get(formation(play.player)[0].code)!.profession;
const textOf = (name: string) => play.find(name).getComponent(Label)!.string;

async function train(): Promise<void> {
  UIMgr.Ins.open(GuildTrainingCenterView, UILayerType.View);
  await play.waitUntilIdle();
  UIMgr.Ins.getView(GuildTrainingCenterView)!.onTabbarTap(profession());
  await play.waitUntilIdle();
}

test('a sign-in reward pays for a skill level, which remains after leaving the guild', async () => {
  const before = strength();
  expect(NoticeMgr.Ins.isLit(NoticeType.GuildSkill)).toBe(false);
  GuildProxy.Ins.GuildDevoteRequest([]);
  await play.waitUntilIdle();
  UIMgr.Ins.close('CommonRewardView');
  await train();
  expect([purse(), NoticeMgr.Ins.isLit(NoticeType.GuildSkill)]).toEqual([100, true]);
  play.tapTwice('upgradeBtn');
  await play.waitUntilIdle();
  expect([purse(), levelOf(1), textOf('skillLevelLb')]).toEqual([50, 1, '1/5']);
  expect(strength()).toBeGreaterThan(before);

  // The next level needs a guild of level 2, and the third skill needs the second one.
  await play.tapAndWait('upgradeBtn');
  await play.tapAndWait('skill_3');
  await play.tapAndWait('upgradeBtn');
  expect(play.shownMessages).toEqual(['联盟达到2级后可学', '先激活「大胃」']);

  GuildProxy.Ins.QuitGuildRequest([]);
  await play.waitUntilIdle();
  expect([play.isOpen('GuildTrainingCenterView'), NoticeMgr.Ins.isLit(NoticeType.GuildSkill)]).toEqual([false, false]);
  expect(strength()).toBeGreaterThan(before);
});

test('the upgrade button and its red dot react to the currency that the skill costs', async () => {
  const [firstLevel] = rowsOf(profession(), 1);
  const costs = vi.spyOn(firstLevel, 'costs', 'get').mockReturnValue(new RewardList([diamonds(5000)]));
  await train();
  const button = play.find('upgradeBtn').getComponent(ColorCostBtnComponent)!;
  const state = () => [button.color, NoticeMgr.Ins.isLit(NoticeType.GuildSkill)];
  expect(state()).toEqual([BTN_COLOR.GRAY, false]);
  WalletModule.Ins.setCurrency(Money.EPropertyTypeDiamond, 5000);
  await play.waitUntilIdle();
  expect(state()).toEqual([BTN_COLOR.YELLOW, true]);
  costs.mockRestore();
});

test('learns several levels with one tap; a reset returns all costs and is free the first time', async () => {
  const { player } = play;
  const before = strength();
  player.world.transact(() => {
    gainExp(requireOwnGuild(player), 1e9, player.now);
    grant(player, [devotion(2000)]);
  });
  play.enter();
  await play.waitUntilIdle();
  await train();
  await play.tapAndWait('upgradeMoreBtn');
  expect([levelOf(1), play.find('cannotUpgradeTipImg').active, play.find('upgradeBtn').active]).toEqual([
    5,
    true,
    false,
  ]);
  await play.tapAndWait('skill_2');
  await play.tapAndWait('upgradeBtn');
  expect([levelOf(2), purse() < 1050]).toEqual([1, true]);

  for (const price of [0, 50]) {
    const diamondsBefore = amountOf(player, Entity.EEntityTypeMoney, Money.EPropertyTypeDiamond);
    await play.tapAndWait('resetBtn');
    await play.tapAndWait(price ? 'cost' : 'confirmBtn');
    expect([purse(), strength(), GuildModule.Ins.skills.skillList]).toEqual([2000, before, []]);
    expect(diamondsBefore - amountOf(player, Entity.EEntityTypeMoney, Money.EPropertyTypeDiamond)).toBe(price);
    UIMgr.Ins.close('CommonRewardView');
    await play.waitUntilIdle();
    await play.tapAndWait('skill_1');
    await play.tapAndWait('upgradeBtn');
  }
  expect(play.shownMessages).toEqual([]);
});

test('each profession shows its own skills', async () => {
  const { store } = GuildSkillLO;
  const rows = store.getValues();
  const fill = (isThere: (row: GuildSkillLO) => boolean) => {
    store.setReadonly(false);
    store.clear();
    stubRows(
      store,
      rows.filter(isThere).map((row) => [row.id, row] as const),
    );
  };
  const lamps = () => play.find('skill_gp').children.flatMap(({ active, name }) => (active ? name : []));
  const nameOf = (professionType: Profession, type: number) =>
    rows.find((row) => row.professionType === professionType && row.type === type)!.name;
  const turnTo = async (bar: string, index: number) => {
    play.find(bar).getComponent(TabBarComponent)!.setIndex(index);
    await play.waitUntilIdle();
  };
  const { Warrior, Shooter } = Profession;
  fill(({ professionType, type }) => professionType !== Warrior || type <= 2);
  try {
    UIMgr.Ins.open(GuildTrainingCenterView, UILayerType.View);
    await play.waitUntilIdle();
    expect(lamps()).toEqual(['skill_1', 'skill_2']);
    await turnTo('bottomTabbar', Shooter);
    await play.tapAndWait('skill_5');
    expect([lamps().length, textOf('skillNameLb')]).toEqual([8, nameOf(Shooter, 5)]);
    await turnTo('bottomTabbar', Warrior);
    expect([lamps().length, textOf('skillNameLb')]).toEqual([2, nameOf(Warrior, 1)]);
    await turnTo('tab_bar', TrainingGrade.Superior);
    expect([lamps(), play.find('bottomContentGp').active]).toEqual([[], false]);
  } finally {
    fill(() => true);
  }
});

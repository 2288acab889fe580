import { beforeEach, expect, test } from 'vitest';
import type { Triple } from '#sandbox/trade';
import { game, host, playInBrowser } from './play';

const SUN_FACE = 30000181;
const GOLD_FRAME = 30000191;
const FOOD_BAG = 30000117;
const HERO_CHOICE = 30000167;
const HERO_SHARD = 31000001;

playInBrowser();

beforeEach(async () => {
  await game.page.goto(host.address);
  await game.untilOpen('NoticeBoardPanel');
  await game.tap('btn_sure');
  await game.untilOpen('AnnouncementPanel');
  const [id] = /\d+/.exec(await game.textOf('playerName'))!;
  const things = { [SUN_FACE]: 1, [GOLD_FRAME]: 1, [FOOD_BAG]: 5, [HERO_CHOICE]: 2, [HERO_SHARD]: 70 };
  host.give(Number(id), ...Object.entries(things).map(([code, num]): Triple => [3, Number(code), num]));
  await reload();
});

async function reload(): Promise<void> {
  await game.page.reload();
  await game.untilOpen('HangUpView');
  await game.untilGone('LoginView');
}

const look = (name: string) =>
  game.page.evaluate<string>(
    `UIMgr.getView(ClassUtils.getClass('HangUpView')).getElm('playerHead').find('${name}').getComponent(ClassUtils.getClass('GameSprite')).source`,
  );

test('the player takes another name and another look, and finds them again', async () => {
  await game.tap('playerHead');
  await game.untilOpen('PlayerInfoPanel');
  await game.tap('btn_changeName');
  await game.untilOpen('ChangeRoleNamePanel');
  await game.tap('ed_input');
  await game.page.keyboard.press('Control+A');
  await game.page.keyboard.type('阿福');
  await game.tap('btn_comfirm2');
  await expect.poll(() => game.textOf('playerName')).toBe('阿福');

  await game.tap('btn_changeAvatar');
  await game.untilOpen('ModifyAvatarPanel');
  await game.tapText('特殊头像');
  await game.tapText('太阳头像');
  await game.tap('btn_ope', 'ModifyAvatarPanel');
  await expect.poll(() => look('img_avatar')).toContain('sun');
  await game.tapText('头像框');
  await game.tapText('黄金头像框');
  await game.tap('btn_ope', 'ModifyAvatarPanel');
  await expect.poll(() => look('img_frame')).toContain('gold');
  await game.picture('looks');

  await reload();
  expect([await game.textOf('playerName'), await look('img_avatar'), await look('img_frame')]).toEqual([
    '阿福',
    expect.stringContaining('sun'),
    expect.stringContaining('gold'),
  ]);
  expect(game.errors).toEqual([]);
});

/** Looks at the reward until it has gone. */
async function take(): Promise<void> {
  await game.untilOpen('CommonRewardView');
  await game.tap('sure_btn', 'CommonRewardView');
  await game.untilGone('CommonRewardView');
}

async function openBag(tab: string): Promise<void> {
  await game.tapText('背包');
  await game.untilOpen('BagView');
  await game.tapText(tab);
}

const owned = () => game.textOf('lb_owned', 'BagView');

test('the player opens, uses, combines and sells what is in the bag, and finds the rest again', async () => {
  await openBag('礼包');
  await game.tap('btn_use', 'BagView');
  await game.untilOpen('BagItemUseView');
  await game.tapItem(1, 'list_choices', 'BagItemUseView');
  await game.tapText('领取');
  await take();
  expect(await owned()).toBe('拥有1个');

  await game.tapItem(1, 'list_items', 'BagView');
  await game.tap('btn_use', 'BagView');
  await game.untilOpen('BagNonselectableItemUsePanel');
  await game.tapText('最大');
  await game.tap('useBtn');
  await take();
  expect(await owned()).toBe('拥有1个');

  await game.tapText('碎片');
  await game.tap('btn_use', 'BagView');
  await game.untilOpen('BagNonselectableItemUsePanel');
  await game.tap('useBtn');
  await take();
  expect(await owned()).toBe('拥有40个');
  await game.picture('bag');

  await game.tapText('材料');
  await game.tapItem(3, 'list_items', 'BagView');
  await expect.poll(owned).toBe('拥有20个');
  await game.tap('btn_detail', 'BagView');
  await game.untilOpen('ItemDetailView');
  await game.tapText('出售');
  await game.tapText('确认出售');
  await take();
  expect(await owned()).toBe('拥有19个');

  await reload();
  await openBag('材料');
  await game.tapItem(3, 'list_items', 'BagView');
  await expect.poll(owned).toBe('拥有19个');
  expect(game.errors).toEqual([]);
});

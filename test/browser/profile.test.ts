import { beforeEach, expect, test } from 'vitest';
import { enterWithItems, game, playInBrowser, reload } from './playInBrowser';

const [SUN_FACE, GOLD_FRAME, FOOD_BAG, HERO_CHOICE, HERO_SHARD] = [30000181, 30000191, 30000117, 30000167, 31000004];

playInBrowser();

beforeEach(() =>
  enterWithItems([3, SUN_FACE, 1], [3, GOLD_FRAME, 1], [3, FOOD_BAG, 5], [3, HERO_CHOICE, 2], [3, HERO_SHARD, 70]),
);

const readPictureSource = (name: string) =>
  game.page.evaluate<string>(
    `UIMgr.getView(ClassUtils.getClass('HangUpView')).getElm('playerHead').find('${name}').getComponent(ClassUtils.getClass('GameSprite')).source`,
  );

test('the player changes name, avatar and frame, and still has them after a reload', async () => {
  await game.tap('playerHead');
  await game.waitUntilOpen('PlayerInfoPanel');
  await game.tap('btn_changeName');
  await game.waitUntilOpen('ChangeRoleNamePanel');
  await game.tap('ed_input');
  await game.page.keyboard.press('Control+A');
  await game.page.keyboard.type('阿福');
  await game.tap('btn_comfirm2');
  await expect.poll(() => game.textOf('playerName')).toBe('阿福');

  await game.tap('btn_changeAvatar');
  await game.waitUntilOpen('ModifyAvatarPanel');
  await game.tapText('特殊头像');
  await game.tapText('太阳头像');
  await game.tap('btn_ope', 'ModifyAvatarPanel');
  await expect.poll(() => readPictureSource('img_avatar')).toContain('sun');
  await game.tapText('头像框');
  await game.tapText('黄金头像框');
  await game.tap('btn_ope', 'ModifyAvatarPanel');
  await expect.poll(() => readPictureSource('img_frame')).toContain('gold');
  await game.takeScreenshot('looks');

  await reload();
  expect([
    await game.textOf('playerName'),
    await readPictureSource('img_avatar'),
    await readPictureSource('img_frame'),
  ]).toEqual(['阿福', expect.stringContaining('sun'), expect.stringContaining('gold')]);
  expect(game.errors).toEqual([]);
});

/**
 * Closes the reward panel. If the reward is a new hero, closes the view that introduces the hero, and waits until no
 * reward panel is open.
 */
async function closeReward(isHero = false): Promise<void> {
  if (!isHero) return game.closeRewardPanel();
  await game.tap('closeBtn', 'NewHeroGetView');
  await game.waitUntilClosed('CommonRewardView');
}

async function openBag(tab: string): Promise<void> {
  await game.tapText('背包');
  await game.waitUntilOpen('BagView');
  await game.tapText(tab);
}

const readOwnedCount = () => game.textOf('lb_owned', 'BagView');

test('the player opens, uses, combines and sells items, and the bag is the same after a reload', async () => {
  await openBag('礼包');
  await game.tap('btn_use', 'BagView');
  await game.waitUntilOpen('BagItemUseView');
  await game.tapItem(1, 'list_choices', 'BagItemUseView');
  await game.tapText('领取');
  await closeReward(true);
  expect(await readOwnedCount()).toBe('拥有1个');

  await game.tapItem(1, 'list_items', 'BagView');
  await game.tap('btn_use', 'BagView');
  await game.waitUntilOpen('BagNonselectableItemUsePanel');
  await game.tapText('最大');
  await game.tap('useBtn');
  await closeReward();
  expect(await readOwnedCount()).toBe('拥有1个');

  await game.tapText('碎片');
  await game.tap('btn_use', 'BagView');
  await game.waitUntilOpen('BagNonselectableItemUsePanel');
  await game.tap('useBtn');
  await closeReward(true);
  expect(await readOwnedCount()).toBe('拥有40个');
  await game.takeScreenshot('bag');

  await game.tapText('材料');
  await game.tapItem(3, 'list_items', 'BagView');
  await expect.poll(readOwnedCount).toBe('拥有20个');
  await game.tap('btn_detail', 'BagView');
  await game.waitUntilOpen('ItemDetailView');
  await game.tapText('出售');
  await game.tapText('确认出售');
  await closeReward();
  expect(await readOwnedCount()).toBe('拥有19个');

  await reload();
  await openBag('材料');
  await game.tapItem(3, 'list_items', 'BagView');
  await expect.poll(readOwnedCount).toBe('拥有19个');
  expect(game.errors).toEqual([]);
});

/*
 * Mounts a real battle scene in a view harness and drives it through `BattleHUD`, the way a
 * running fight would. A test builds units as plain data, shows them and waits for their models to
 * load, then alters the data or plays an animation. Time passes only where a test steps the
 * harness, so the limits between two steps are exact. The results are read from the node tree:
 * positions, widths, opacity, texts and the current spine animation. `harness` and `hud` are new
 * for each test, and the fight is left before the harness ends.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import '#component/registerComponents';
import { BuffResLO } from '#config/tables/skill';
import { JumpMgr } from '#core/jump/JumpMgr';
import { TimerManager } from '#core/time/TimerManager';
import { UnlockMgr } from '#core/unlock/UnlockMgr';
import { AvatarType } from '#define/Avatar';
import type { Node } from '#engine/scene/Node';
import { Label } from '#engine/text/Label';
import { GameSpine } from '#extension/component/GameSpine';
import { GameSprite } from '#extension/component/GameSprite';
import { MODULE_Common_Enum as Module, UnlockType_Common_Enum as Unlock } from '#proxy/CommonProto';
import { AI_TORCH_ENTITY_ID, BattleEntityType, BattleUpdateFlowFlag as Flag } from '#rules/battle/BattleClientDef';
import { BattleEntityData } from '#rules/battle/BattleEntityData';
import { readTables } from '#sandbox/core/tables';
import { createViewHarness, type ViewHarness } from '#test/harness/ViewHarness';
import { BattleHUD } from '../scene/BattleHUD';
import { battleScene } from '../scene/battleScene';

// Only the side effects of running these modules count here. Layouts name their components by
// strings such as 'BattleEntityModel', so importing a layout doesn't load the class that it needs.
import.meta.glob(['../**/*.ts', '../../common/field/*.ts', '!**/*.test.ts', '!**/*.layout.ts'], { eager: true });
readTables();

let harness: ViewHarness;
let hud: BattleHUD;

beforeEach(() => {
  harness = createViewHarness();
  hud = harness.add(battleScene([])).getComponent(BattleHUD)!;
});

afterEach(() => {
  hud.leaveFight();
  harness.end();
});

/**
 * The overrides come last and win over the defaults, which describe a unit with 80 of 100 life.
 */
function createUnit(entityId: number, model: string, overrides: Partial<BattleEntityData> = {}): BattleEntityData {
  const entity = new BattleEntityData(entityId);
  // The last two digits of the id become x, so unit 2102 starts at (2, 30). The expected effect
  // positions of the dying test rely on this.
  entity.initPos.set(entityId % 100, 30, 0);
  return Object.assign(entity, { model, modelScale: 0.34, life: 80, lifeMax: 100, ...overrides });
}

async function showUnits(...units: BattleEntityData[]): Promise<void> {
  hud.updateEntities(units);
  await harness.waitForLoading();
}

/**
 * The flag is assigned after `changes`, so every update counts as a complete one, whatever the
 * caller passes.
 */
function updateUnit(entity: BattleEntityData, changes: Partial<BattleEntityData>): void {
  Object.assign(entity, changes, { updateFlag: Flag.ALL });
  hud.updateEntity(entity);
}

/** Returns everything that is visible of a node and its children. */
function visibleStateOf(node: Node): unknown {
  // Inactive children are left out, so a reused model may keep hidden leftovers. The node passed
  // in is described even if it is inactive itself.
  const { name, x, y, scaleX, scaleY, width, height, opacity, color, renderable, materialOverride } = node;
  const spine = node.getComponent(GameSpine);
  return {
    name,
    x,
    y,
    scaleX,
    scaleY,
    width,
    height,
    opacity,
    color,
    renderable,
    coat: materialOverride,
    text: node.getComponent(Label)?.string,
    picture: node.getComponent(GameSprite)?.spriteFrame?.name,
    figure: spine && [spine.source, spine.animation, spine.paused],
    children: node.children.filter(({ active }) => active).map(visibleStateOf),
  };
}
const getVisibleFieldState = () => ['objsLayer', 'objUILayer'].map((layer) => visibleStateOf(harness.find(layer)));

// Each case interrupts the death of a boss at another moment and then shows the first hero again.
// Its snapshot must equal the one taken when the model was new, so any property that survives the
// reuse makes the test fail.
test.each([
  ['that has just died', 0, 2103],
  ['that is still lying on the field', 0.9, 2103],
  ['that has disappeared', 1.2, 2103],
  ['that died in the last fight', 0.9, 1101],
])('the model of a unit %s looks like a new one when it is reused', async (_, seconds, entityId) => {
  const hero = createUnit(1101, 'shiba_flame', { level: 7, life: 50 });
  await showUnits(hero);
  const stateWhenNew = getVisibleFieldState();
  const [model] = harness.find('objsLayer').children;
  hud.leaveFight();

  const boss = createUnit(entityId, 'boss_cat', { scale: 1.5, anger: 100, shield: 30, direction: -1 });
  await showUnits(boss);
  // Adds a buff of every type and changes as much of the look as possible, to leave many traces
  // that the reuse has to remove.
  for (const config of BuffResLO.store.getValues()) boss.buffs.add({ xId: config.type, config });
  updateUnit(boss, { life: 20, opacity: 0.4, visible: false });
  await harness.waitForLoading();
  // The list stops at four icons however many buffs there are. The check also proves that icons
  // were there before the model is reused.
  expect(harness.find('bufflst').children).toHaveLength(4);
  hud.playHit(boss, 0, 0);
  hud.playDying(boss);
  harness.step(seconds);

  // In the last case the boss has the hero's own id, 1101. The fight isn't left there, so the hero
  // replaces a dying unit with the same id directly.
  if (entityId !== hero.entityId) hud.leaveFight();
  await showUnits(hero);
  expect(harness.find('objsLayer').children).toEqual([model]);
  expect(getVisibleFieldState()).toEqual(stateWhenNew);
});

// `seconds` is the duration at double speed. For the building, 0.25: the second death comes at
// 0.125, the body is still visible at 0.22 and gone at 0.28. If the repeated call restarted the
// animation, the body would last until 0.375.
test.each<[what: string, skinType: AvatarType, seconds: number, remains: [x: number, y: number][]]>([
  ['a crystal bursts', AvatarType.Building, 0.25, [[2, 90]]],
  ['a character falls', AvatarType.Character, 0.5, [[2, 30]]],
  ['a spirit fades', AvatarType.Spirit, 0.3, []],
])('dying animation: %s, and twice as fast at double speed', async (_, skinType, seconds, effectPositions) => {
  const enemy = createUnit(2102, 'foe_cat', { skinType });
  await showUnits(enemy);
  // The effect must appear at the unit's initial position, even if the unit dies elsewhere.
  enemy.pos.set(200, 200, 0);
  hud.clock.timeScale = 2;
  hud.playDying(enemy);
  const body = harness.find('battle_entity_model');
  harness.step(seconds / 2);
  hud.playHit(enemy, 0, 0);
  hud.playDying(enemy);
  harness.step(seconds / 2 - 0.03);
  expect(body.opacity).toBeGreaterThan(0);
  harness.step(0.06);
  expect(body.opacity).toBe(0);
  expect(harness.find('effectLayer').children.map(({ x, y }) => [x, y])).toEqual(effectPositions);
});

test('a hit lowers the life bar at once, and the rear bar shows the loss for a moment', async () => {
  const enemy = createUnit(2101, 'foe_cat', { life: 100 });
  await showUnits(enemy);
  // Measured at full life, so it is the 100 percent for both bars.
  const fullWidth = harness.find('hpLine').width;
  const getBarPercents = () =>
    ['hpLine', 'hpLine_2'].map((name) => Math.round((100 * harness.find(name).width) / fullWidth));
  updateUnit(enemy, { life: 50 });
  expect(getBarPercents()).toEqual([50, 100]);
  harness.step(0.25);
  // The second hit comes while the rear bar is still ahead, so `LifeBar.set` doesn't renew the
  // delay of 0.3 seconds. 0.25 + 0.1 = 0.35 seconds after the first hit, the rear bar is therefore
  // already shrinking.
  updateUnit(enemy, { life: 25 });
  expect(getBarPercents()).toEqual([25, 100]);
  harness.step(0.1);
  expect(getBarPercents()[1]).toBeLessThan(100);
  harness.step(0.5);
  expect(getBarPercents()).toEqual([25, 25]);
});

test('the torch shows the active turret, opens the turret view, and throws in the frame of the tap', async () => {
  const opened: string[] = [];
  const open = () => opened.push('turrets');
  UnlockMgr.Ins.setCheck(Unlock.HangUpSection, () => true);
  const now = TimerManager.Ins.getServerTime();
  const torch = createUnit(AI_TORCH_ENTITY_ID, 'summoner_marshal', {
    entityType: BattleEntityType.TORCH,
    code: 1,
    endTime: now + 3,
    visible: false,
  });
  JumpMgr.Ins.addModuleJumpConfig(Module.HangUpSystemTurret, open);
  await showUnits(torch);
  const bubble = harness.find('food_pop_btn');
  // While the torch is invisible, a tap on it must open nothing. Once it is visible, the torch and
  // the bubble each open the view, which makes two entries.
  harness.tap('btn');
  expect([bubble.active, opened]).toEqual([false, []]);
  updateUnit(torch, { visible: true });
  expect(bubble.active).toBe(true);
  harness.tap('btn');
  harness.tap(bubble);
  expect(opened).toHaveLength(2);
  // Reaches `endTime`, which was set to three seconds after the start.
  harness.step(3);
  expect(bubble.active).toBe(false);
  // No step follows, so the attack animation has to start within the call itself.
  hud.showTap({ x: 0, y: 0 });
  expect(harness.find('battle_torch_model').getComponentInChildren(GameSpine)!.animation).toBe('gongji2');
});

// The side follows from the id: 1101 is announced from the left, 2101 from the right. The banner
// starts at 445 and slides 80 inwards to 365.
test.each([
  ['left', 1101, -1],
  ['right', 2101, 1],
])('a skill is announced from the %s, and its name can be read', async (_, entityId, side) => {
  const skillUser = createUnit(entityId, 'shiba_flame');
  await showUnits(skillUser);
  const banner = harness.find('skill_banner');
  hud.clock.timeScale = 2;
  hud.yellSkill(skillUser, 0, 1.5);
  expect(banner.x).toBe(side * 445);
  harness.step(0.2);
  // The product of both scales must be 1: if the banner is mirrored for one side, its name has to
  // be mirrored back, or the text would be reversed.
  expect([banner.x, banner.scaleX * harness.find('skill_name').scaleX]).toEqual([side * 365, 1]);
  expect(harness.find('lb_name').getComponent(Label)!.string).toBe('占位技能名');
  // At double speed the 1.5 seconds take 0.75, so the banner is still there after 0.7 and gone
  // after 0.8.
  harness.step(0.5);
  expect(banner.active).toBe(true);
  harness.step(0.1);
  expect(banner.active).toBe(false);
});

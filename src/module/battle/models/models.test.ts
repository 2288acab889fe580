import { afterEach, beforeEach, expect, test } from 'vitest';
import '#component/register';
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

import.meta.glob(['../**/*.ts', '../../common/field/*.ts', '!**/*.test.ts', '!**/*.layout.ts'], { eager: true });
readTables();

let play: ViewHarness;
let hud: BattleHUD;

beforeEach(() => {
  play = createViewHarness();
  hud = play.add(battleScene([])).getComponent(BattleHUD)!;
});

afterEach(() => {
  hud.leave();
  play.end();
});

function unit(entityId: number, model: string, more: Partial<BattleEntityData> = {}): BattleEntityData {
  const entity = new BattleEntityData(entityId);
  entity.initPos.set(entityId % 100, 30, 0);
  return Object.assign(entity, { model, modelScale: 0.34, life: 80, lifeMax: 100, ...more });
}

async function enter(...units: BattleEntityData[]): Promise<void> {
  hud.updateEntities(units);
  await play.waitForLoading();
}

function change(entity: BattleEntityData, changes: Partial<BattleEntityData>): void {
  Object.assign(entity, changes, { updateFlag: Flag.ALL });
  hud.updateEntity(entity);
}

/** Returns everything that is visible of a node and its children. */
function lookOf(node: Node): unknown {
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
    children: node.children.filter(({ active }) => active).map(lookOf),
  };
}
const lookOfField = () => ['objsLayer', 'objUILayer'].map((layer) => lookOf(play.find(layer)));

test.each([
  ['that has just died', 0, 2103],
  ['that is still lying on the field', 0.9, 2103],
  ['that has disappeared', 1.2, 2103],
  ['that died in the last fight', 0.9, 1101],
])('the model of a unit %s looks like a new one when it is reused', async (_, seconds, entityId) => {
  const hero = unit(1101, 'shiba_flame', { level: 7, life: 50 });
  await enter(hero);
  const asNew = lookOfField();
  const [model] = play.find('objsLayer').children;
  hud.leave();

  const boss = unit(entityId, 'boss_cat', { scale: 1.5, anger: 100, shield: 30, direction: -1 });
  await enter(boss);
  for (const config of BuffResLO.store.getValues()) boss.buffs.add({ xId: config.type, config });
  change(boss, { life: 20, opacity: 0.4, visible: false });
  await play.waitForLoading();
  expect(play.find('bufflst').children).toHaveLength(4);
  hud.playHit(boss, 0, 0);
  hud.playDying(boss);
  play.step(seconds);

  if (entityId !== hero.entityId) hud.leave();
  await enter(hero);
  expect(play.find('objsLayer').children).toEqual([model]);
  expect(lookOfField()).toEqual(asNew);
});

test.each<[what: string, skinType: AvatarType, seconds: number, remains: [x: number, y: number][]]>([
  ['a crystal bursts', AvatarType.Building, 0.25, [[2, 90]]],
  ['a character falls', AvatarType.Character, 0.5, [[2, 30]]],
  ['a spirit fades', AvatarType.Spirit, 0.3, []],
])('%s, and twice as fast at double speed', async (_, skinType, seconds, remains) => {
  const foe = unit(2102, 'foe_cat', { skinType });
  await enter(foe);
  // The effect must appear at the unit's initial position, even if the unit dies elsewhere.
  foe.pos.set(200, 200, 0);
  hud.clock.timeScale = 2;
  hud.playDying(foe);
  const body = play.find('battle_entity_model');
  play.step(seconds / 2);
  hud.playHit(foe, 0, 0);
  hud.playDying(foe);
  play.step(seconds / 2 - 0.03);
  expect(body.opacity).toBeGreaterThan(0);
  play.step(0.06);
  expect(body.opacity).toBe(0);
  expect(play.find('effectLayer').children.map(({ x, y }) => [x, y])).toEqual(remains);
});

test('a hit lowers the life bar at once, and the rear bar shows the loss for a moment', async () => {
  const foe = unit(2101, 'foe_cat', { life: 100 });
  await enter(foe);
  const whole = play.find('hpLine').width;
  const percent = () => ['hpLine', 'hpLine_2'].map((name) => Math.round((100 * play.find(name).width) / whole));
  change(foe, { life: 50 });
  expect(percent()).toEqual([50, 100]);
  play.step(0.25);
  change(foe, { life: 25 });
  expect(percent()).toEqual([25, 100]);
  play.step(0.1);
  expect(percent()[1]).toBeLessThan(100);
  play.step(0.5);
  expect(percent()).toEqual([25, 25]);
});

test('the torch shows the active turret, opens the turret view, and throws in the frame of the tap', async () => {
  const opened: string[] = [];
  const open = () => opened.push('turrets');
  UnlockMgr.Ins.setCheck(Unlock.HangUpSection, () => true);
  const now = TimerManager.Ins.getServerTime();
  const torch = unit(AI_TORCH_ENTITY_ID, 'summoner_marshal', {
    entityType: BattleEntityType.TORCH,
    code: 1,
    endTime: now + 3,
    visible: false,
  });
  JumpMgr.Ins.addModuleJumpConfig(Module.HangUpSystemTurret, open);
  await enter(torch);
  const bubble = play.find('food_pop_btn');
  play.tap('btn');
  expect([bubble.active, opened]).toEqual([false, []]);
  change(torch, { visible: true });
  expect(bubble.active).toBe(true);
  play.tap('btn');
  play.tap(bubble);
  expect(opened).toHaveLength(2);
  play.step(3);
  expect(bubble.active).toBe(false);
  hud.strike({ x: 0, y: 0 });
  expect(play.find('battle_torch_model').getComponentInChildren(GameSpine)!.animation).toBe('gongji2');
});

test.each([
  ['left', 1101, -1],
  ['right', 2101, 1],
])('a skill is announced from the %s, and its name can be read', async (_, entityId, side) => {
  const caller = unit(entityId, 'shiba_flame');
  await enter(caller);
  const banner = play.find('skill_banner');
  hud.clock.timeScale = 2;
  hud.yellSkill(caller, 0, 1.5);
  expect(banner.x).toBe(side * 445);
  play.step(0.2);
  expect([banner.x, banner.scaleX * play.find('skill_name').scaleX]).toEqual([side * 365, 1]);
  expect(play.find('lb_name').getComponent(Label)!.string).toBe('占位技能名');
  play.step(0.5);
  expect(banner.active).toBe(true);
  play.step(0.1);
  expect(banner.active).toBe(false);
});

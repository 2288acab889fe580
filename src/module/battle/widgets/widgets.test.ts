import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import '#component/registerComponents';
import { HeroLO } from '#config/tables/hero';
import { AvatarLO } from '#config/tables/item';
import { UIMgr } from '#core/manager/UIMgr';
import type { Node } from '#engine/scene/Node';
import { Label } from '#engine/text/Label';
import { AudioMgr } from '#extension/audio/AudioMgr';
import { Vec3 } from '#extension/pool/PosUtils';
import { UILayerType } from '#extension/view/layers';
import {
  EBuffType_Battle_Enum as Buff,
  EBattleType_Battle_Enum,
  EEffectStatus_Battle_Enum as Status,
} from '#proxy/BattleProto';
import { BaseInfo_GameDef_S2C } from '#proxy/GameDefProto';
import { AI_TORCH_ENTITY_ID, BattleUpdateFlowFlag as Flag } from '#rules/battle/BattleClientDef';
import { BattleEntityData } from '#rules/battle/BattleEntityData';
import type { BattleTeamInfo } from '#rules/battle/IBattleBridge';
import { readTables } from '#sandbox/core/tables';
import { createViewHarness, type ViewHarness } from '#test/harness/ViewHarness';
import { BattleHUD } from '../scene/BattleHUD';
import { battleScene } from '../scene/battleScene';
import { ANY_HEALING, BUFF_STYLES, type MessageStyle, PLAIN_HIT, STATUS_STYLES } from './messageStyles';
import { bossWidgets, campaignWidgets, versusWidgets } from './widgetLayouts';

import.meta.glob(['../{banner,effects,models,scene,widgets}/*.ts', '../../common/field/*.ts', '!**/*.test.ts'], {
  eager: true,
});
readTables();

let harness: ViewHarness;
let hud: BattleHUD;
let enemy: BattleEntityData;
const hitPosition = new Vec3();

beforeEach(() => {
  harness = createViewHarness();
  hud = harness.add(battleScene([...campaignWidgets(), ...versusWidgets()])).getComponent(BattleHUD)!;
  enemy = createUnit(2101);
  hud.enterFight();
  hud.updateEntities([enemy]);
  harness.step(1);
});

afterEach(() => {
  hud.leaveFight();
  harness.end();
});

const createUnit = (entityId: number): BattleEntityData =>
  Object.assign(new BattleEntityData(entityId), { model: 'foe_cat' });

const textOf = (node: Node | string): string =>
  (typeof node === 'string' ? harness.find(node) : node).getComponent(Label)!.string;
const getShownNumbers = (): string[] =>
  harness.find('damages').children.map((message) => textOf(message.find('value')!));
const addHit = (value: number, status = 0, buff: Buff | 0 = 0, unit = 2101): void =>
  hud.addDamage(unit, hitPosition, value, status, buff);

test.each<[name: string, value: number, status: number, buff: Buff | 0, text: string, style: MessageStyle]>([
  ['a blow', -350, 0, 0, '350', STATUS_STYLES[PLAIN_HIT]],
  ['healing, with any status or buff', 350, 1 << Status.Crit, Buff.Firing, '350', STATUS_STYLES[ANY_HEALING]],
  ['fire', -80, 0, Buff.Firing, '80', BUFF_STYLES[Buff.Firing]!],
  ['a buff without a style of its own', -80, 0, Buff.Taunt, '80', STATUS_STYLES[PLAIN_HIT]],
  ['a critical hit that was evaded', 0, (1 << Status.Crit) | (1 << Status.Miss), 0, '0', STATUS_STYLES[Status.Miss]],
])('shows the number for %s in the same frame', (_, value, status, buff, text, { color, size }) => {
  addHit(value, status, buff);
  expect(getShownNumbers()).toEqual([text]);
  expect(harness.find('damages').find('value')!.getComponent(Label)).toMatchObject({ color, fontSize: size });
});

test('shows the loss of a shield in a style of its own, beside the damage that came through', () => {
  const setShield = (shield: number) => {
    enemy.shield = shield;
    enemy.updateFlag = Flag.UI_INFO;
    hud.updateEntity(enemy);
  };
  setShield(300);
  setShield(120);
  addHit(-50);
  addHit(-180);
  addHit(0, 1 << Status.Crit);
  harness.step(0.2);
  const colors = harness.find('damages').children.map((message) => message.find('value')!.getComponent(Label)!.color);
  expect(getShownNumbers()).toEqual(['50', '180']);
  expect(colors).toEqual([STATUS_STYLES[PLAIN_HIT].color, BUFF_STYLES[Buff.Shield]!.color]);
});

test('adds up hits that follow each other quickly, separately for each unit', () => {
  addHit(-100);
  for (let i = 0; i < 5; i++) addHit(-7);
  addHit(-40, 0, 0, 2102);
  expect(getShownNumbers()).toEqual(['100', '40']);
  harness.step(0.2);
  expect(getShownNumbers()).toEqual(['100', '40', '35']);
});

test('leaves out numbers that would appear long after their hit, but keeps them while the fight is paused', () => {
  const buffs = [0, Buff.Firing, Buff.Posioned, Buff.SockBlood, Buff.Shield] as const;
  buffs.forEach((buff, i) => {
    addHit(-1 - i, 0, buff);
  });
  hud.clock.paused = true;
  harness.step(2);
  expect(getShownNumbers()).toEqual(['1']);
  hud.clock.paused = false;
  const seenNumbers = new Set<string>();
  for (let i = 0; i < 120; i++) {
    harness.step();
    for (const number of getShownNumbers()) seenNumbers.add(number);
  }
  expect([[...seenNumbers], getShownNumbers()]).toEqual([['1', '2', '3'], []]);
});

test('shows the name of a buff beside the unit, below the number of the hit', () => {
  addHit(-100);
  hud.addJumpMsg('嘲讽', enemy.pos, 1);
  const [[number], [name]] = ['damages', 'messages'].map((listName) => harness.find(listName).children);
  expect(textOf(name.find('value')!)).toBe('嘲讽');
  expect([name.x > enemy.pos.x + 50, name.y < number.y - 30]).toEqual([true, true]);
});

test('defeated enemies drop coins that are collected at the end, and the next wave reuses their nodes', () => {
  const findActiveCoins = () => harness.find('drops').children.filter(({ active }) => active);
  const playWave = () => {
    const enemies = [2101, 2102, 2103].map(createUnit);
    hud.updateEntities([createUnit(1101), ...enemies]);
    for (const entity of enemies) {
      entity.pos.set(200, -50, 0);
      hud.playDying(entity);
      hud.playDying(entity);
    }
    hud.playDying(createUnit(1101));
    harness.step(1);
    expect(findActiveCoins()).toHaveLength(9);
    const playSound = vi.spyOn(AudioMgr.Ins, 'playSound').mockClear();
    const deathPosition = hud.toScreen({ x: 200, y: -50 });
    for (const { x, y } of findActiveCoins())
      expect(x < deathPosition.x && y <= deathPosition.y && y > deathPosition.y - 50).toBe(true);
    hud.playBattleEnd(true);
    harness.step(2);
    expect(findActiveCoins()).toHaveLength(0);
    // At most eight coin sounds are played per second, each higher than the last.
    const pitches = playSound.mock.calls.map(([, options]) => options?.pitch ?? 0);
    expect([pitches.length, pitches.every((pitch, i) => i === 0 || pitch > pitches[i - 1])]).toEqual([2, true]);
  };
  playWave();
  const firstNodes = [...harness.find('drops').children];
  playWave();
  expect(new Set(harness.find('drops').children)).toEqual(new Set(firstNodes));
});

test('after a defeat, the heroes look sad and the leader says how much damage was missing, until the next fight begins', () => {
  const code = HeroLO.store.getValues().find(({ isShow }) => isShow)!.code;
  const sadHeroes = () => harness.find('pack').children.filter(({ active }) => active);
  const startFight = () => {
    const enemies = [
      Object.assign(createUnit(2101), { life: 0, lifeMax: 100 }),
      Object.assign(createUnit(2102), { life: 41, lifeMax: 100 }),
    ];
    const heroes = [1101, 1104].map((id) => Object.assign(createUnit(id), { code }));
    hud.updateEntities([...heroes, new BattleEntityData(AI_TORCH_ENTITY_ID), ...enemies]);
  };
  startFight();
  hud.playBattleEnd(true);
  expect([sadHeroes().length, harness.find('speech').active]).toEqual([0, false]);
  hud.playBattleEnd(false);
  expect([sadHeroes().length, textOf('lb_missing')]).toEqual([2, '还差21%！']);
  startFight();
  expect([sadHeroes().length, harness.find('speech').active]).toEqual([0, false]);
});

test('plays the defeat sound loudly only for the first defeat at a stage', () => {
  const playSound = vi.spyOn(AudioMgr.Ins, 'playSound');
  for (const sectionId of [7, 7, 8]) {
    const battleType = EBattleType_Battle_Enum.EBattleTypeHangUpSystem;
    hud.updateData({ battleType, round: 0, maxRound: 0, params: { battleType, args: { sectionId } } });
    hud.playBattleEnd(false);
  }
  expect(playSound.mock.calls.map(([, options]) => options?.volume)).toEqual([1, 0.25, 1]);
});

test('an enemy drops the item that its avatar data names, and the item flies into the bag', () => {
  const { code, avatarCode } = HeroLO.store.getValues().find((hero) => AvatarLO.get(hero.avatarCode)?.subtype)!;
  const menuLayer = UIMgr.Ins.getLayer(UILayerType.Menu);
  const killEnemy = (hero: number) => hud.playDying(Object.assign(createUnit(2101), { code: hero }));
  killEnemy(0);
  expect(menuLayer.children).toHaveLength(0);
  killEnemy(code);
  const [item] = menuLayer.children;
  expect([AvatarLO.get(avatarCode)!.subtype > 0, item.opacity]).toEqual([true, 0]);
  harness.step(1.49);
  expect([item.opacity, item.x > 60, item.y < -500]).toEqual([255, true, true]);
  harness.step(0.2);
  expect(menuLayer.children).toHaveLength(0);
});

const createTeams = (sumHp: number, fightCap: number): [BattleTeamInfo, BattleTeamInfo] => {
  const baseInfo = Object.assign(new BaseInfo_GameDef_S2C(), { name: '阿黄', fightCap });
  return [
    { baseInfo, firstCode: 0, sumHp: 90, sumMaxHp: 90 },
    { baseInfo, firstCode: 0, sumHp, sumMaxHp: 1_264_000 },
  ];
};

test('a boss has a life bar, and a second bar behind it follows later', () => {
  const battleType = EBattleType_Battle_Enum.EBattleTypeHangUpSystem;
  const data = { battleType, round: 4, maxRound: 15, params: undefined };
  hud.updateData(data);
  expect(harness.find('sum_hp').renderable).toBe(false);
  hud.updateData({ ...data, params: { battleType, bossHpInfo: { name: 'BOSS', icon: '' } } });
  hud.updateTeam(createTeams(1_264_000, 0));
  hud.updateTeam(createTeams(632_000, 0));
  expect(harness.find('sum_hp').renderable).toBe(true);
  expect(['lb_leftRound', 'lb_hp', 'lb_rate'].map(textOf)).toEqual(['剩12回合', '63.2万/126.4万', '50%']);
  const getBarWidths = () => ['hpline', 'hpline2'].map((name) => harness.find(name).width);
  harness.step(0.2);
  expect(getBarWidths()).toEqual([242, 484]);
  harness.step(1);
  expect(getBarWidths()).toEqual([242, 242]);
});

test('shows the leader and life of each side, also if the data came before the first frame', () => {
  const side = harness.find('right_team');
  const shownTexts = () => ['curHpNum', 'fightNum', 'PlayerName'].map((name) => textOf(side.find(name)!));
  const widthOf = (name: string) => side.find(name)!.width;
  const fullWidth = widthOf('hpBarMask');
  hud.updateTeam(createTeams(316_000, 5000));
  harness.step();
  expect([...shownTexts(), widthOf('hpBarMask')]).toEqual(['31.6万', '战力：5000', '阿黄', fullWidth / 4]);
  hud.updateTeam(createTeams(0, 0));
  expect([...shownTexts(), widthOf('hpBarMask'), side.find('fightBg')!.active]).toEqual(['0', '', '阿黄', 0, false]);
});

test("shows the life of a boss among other enemies if the fight has boss data, and doesn't subtract healing from the damage", () => {
  hud = harness.add(battleScene(bossWidgets())).getComponent(BattleHUD)!;
  const boss = Object.assign(createUnit(2102), { life: 20_000, lifeMax: 20_000, angerMax: 100 });
  const isShown = () => harness.find('trial_boss').renderable;
  const data = { battleType: EBattleType_Battle_Enum.EBattleTypeTrialBoss, round: 1, maxRound: 8, params: undefined };
  hud.updateData(data);
  expect(isShown()).toBe(false);
  hud.updateData({ ...data, params: { battleType: data.battleType, bossHpInfo: { name: '', icon: '' } } });
  hud.updateEntities([enemy, boss]);
  for (const life of [20_000, 5_000, 12_000, 11_000]) {
    hud.updateEntity(Object.assign(boss, { life, updateFlag: Flag.UI_INFO }));
    const [ownTeam, opposingTeam] = createTeams(life, 0);
    hud.updateTeam([ownTeam, { ...opposingTeam, sumMaxHp: 20_000 }]);
  }
  expect([isShown(), textOf('trial_boss_blood_lb'), textOf('damgage_label')]).toEqual([true, '1.1万/2万', '1.6万']);
});

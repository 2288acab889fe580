import { HeroLO } from '#config/tables/hero';
import { UIMgr } from '#core/manager/UIMgr';
import { assets } from '#engine/assets/AssetStore';
import type { BundleIndex } from '#engine/assets/BundleIndex';
import { WebFiles } from '#engine/assets/FileSource';
import { Log } from '#engine/base/Log';
import { engine } from '#engine/frame/Engine';
import { Prefab } from '#engine/layout/Prefab';
import { Screen } from '#engine/render/Screen';
import { Node } from '#engine/scene/Node';
import { PosUtils, type Vec3 } from '#extension/pool/PosUtils';
import { ResourceManager } from '#extension/resource/ResourceManager';
import { UILayerType } from '#extension/view/layers';
import { BattleMgr } from '#module/battle/BattleMgr';
import { BattleModule } from '#module/battle/BattleModule';
import { BattlePathUtils } from '#module/battle/effects/BattlePathUtils';
import { SkillBTDataLoader } from '#module/battle/SkillBTDataLoader';
import { BattleHUD } from '#module/battle/scene/BattleHUD';
import { EBattleType_Battle_Enum } from '#proxy/BattleProto';
import { BATTLE_MAX_SPEED_RATE, BattleAIMode } from '#rules/battle/BattleClientDef';
import { createHeroUnit } from '#rules/battle/fighters';
import { EffectLayerBtType } from '#rules/battle/nodes/effectData';
import { loadTables } from '../gallery/loadTables';
import { findView } from '../gallery/views';
import { teamsOf } from '../harness/fights';
import { setUpViewScreen } from '../harness/setUpViewScreen';
import { limitRow, median } from './measure';
import { countTextures, measureMemoryAtRest, waitForLoading } from './pageMemory';

/** The only battle type with room for ten units on each side. */
const BATTLE_TYPE = EBattleType_Battle_Enum.EBattleTypeCanyon;
/** Number of effects that are visible at any time. */
const EFFECT_COUNT = 40;
const EFFECTS_PER_FRAME = 2;
/** Number of damage numbers that are visible at any time. */
const NUMBER_COUNT = 60;
const NUMBERS_PER_FRAME = 4;
const WAVE_COUNT = 1000;

/** Measures fights on the normal battle screen at double speed. */
export default async function measureBattleScreen() {
  // Discards log messages, because the browser's developer tools would keep them in memory.
  Log.setSink(() => {});
  countTextures();
  const hud = await openBattleFrame();

  const createdNodes: number[] = [];
  for (let wave = 0; wave < 6; wave++) {
    await startFight('crowd', [5, 30], [10, 30]);
    const before = countCreatedNodes();
    while (isFighting()) engine.step(1 / 60);
    createdNodes.push(countCreatedNodes() - before - 1);
  }

  const fillField = createFieldFiller(hud, await loadEffects());
  const runs: { middle: number; slow: number }[] = [];
  for (let run = 0; run < 5; run++) {
    const times: number[] = [];
    await startFight('crowd', [5, 30], [10, 30]);
    while (isFighting()) {
      waitForGraphics();
      const start = performance.now();
      fillField();
      engine.step(1 / 60);
      times.push(performance.now() - start);
    }
    runs.push({ middle: median(times), slow: times[Math.floor(times.length * 0.99)] });
  }

  const before = await measureMemoryAfterWaves(WAVE_COUNT / 2);
  const after = await measureMemoryAfterWaves(WAVE_COUNT);

  return [
    limitRow(
      `A frame of 5 against 10 with ${EFFECT_COUNT} effects and ${NUMBER_COUNT} damage numbers`,
      median(runs.map(({ middle }) => middle)),
      4,
    ),
    limitRow('frame time that 99 of 100 frames stay below', median(runs.map(({ slow }) => slow)), 8),
    limitRow('nodes created after the second wave', Math.max(...createdNodes.slice(2)), 0, 'nodes'),
    limitRow(`heap kept by ${WAVE_COUNT} waves`, (after.heap - before.heap) / 1024, WAVE_COUNT, 'KB'),
    // Allows two new textures. Few frames are drawn, so a picture that was loaded before the measurement may get its
    // texture only now.
    limitRow('textures kept by these waves', after.textures - before.textures, 2, 'textures'),
  ];
}

/** Returns the memory in use after `count` short waves, which five different teams fight in turns. */
async function measureMemoryAfterWaves(count: number) {
  const { draw } = engine;
  for (let wave = 0; wave < count; wave++) {
    await startFight(`wave ${wave}`, [5, 60], [2, 1], wave % 5);
    for (let frame = 0; isFighting(); frame++) {
      // Draws only one frame per wave, which is enough to create the textures.
      engine.draw = frame === 5 ? draw : null;
      engine.step(1 / 10);
    }
  }
  engine.draw = draw;
  return measureMemoryAtRest();
}

const isFighting = (): boolean => BattleModule.Ins.getRuntime(BATTLE_TYPE).isInBattle;

/**
 * Returns the number of nodes created since the start. Nodes are numbered, and the id of a new node contains its
 * number.
 */
const countCreatedNodes = (): number => Number(new Node().uuid.split('-')[1]);

/** Waits for the graphics card. Otherwise its remaining work would delay the script and be measured as script time. */
function waitForGraphics(): void {
  const gl = document.querySelector('canvas')!.getContext('webgl2')!;
  gl.readPixels(0, 0, 1, 1, gl.RGBA, gl.UNSIGNED_BYTE, new Uint8Array(4));
}

async function openBattleFrame(): Promise<BattleHUD> {
  const screen = new Screen(document.body.appendChild(document.createElement('canvas')), 0.1);
  await screen.open();
  assets.files = new WebFiles('/content/');
  setUpViewScreen();
  await loadTables();
  SkillBTDataLoader.Ins.loadConfig('resources/skills/data');
  const { type } = await findView('BattleFrame');

  const root = new Node('fights');
  engine.root.addChild(root);
  BattleMgr.Ins.init(root);
  BattleModule.Ins.setConfig(BATTLE_TYPE, { name: 'bench', openResultView: () => false });
  BattleMgr.Ins.addListener(BATTLE_TYPE, (_type, [uuid]) => {
    const record = BattleModule.Ins.getBattleByUUID(uuid)!;
    record.aiMode = BattleAIMode.NORMAL;
    record.maxRound = 15;
    BattleMgr.Ins.startBattle(BATTLE_TYPE);
  });
  BattleModule.Ins.speed = BATTLE_MAX_SPEED_RATE;
  UIMgr.Ins.open(type, UILayerType.View, BATTLE_TYPE);
  await waitForLoading();
  return engine.root.getComponentInChildren(BattleHUD)!;
}

type TeamSetup = readonly [count: number, level: number];

/** Starts a fight. Fights with the same `uuid` use the same random numbers. */
async function startFight(uuid: string, ours: TeamSetup, theirs: TeamSetup, teamIndex = 0): Promise<void> {
  const codes = HeroLO.store.getValues().flatMap(({ code, initStar }) => (initStar === 1 ? code : []));
  const createTeam = (camp: number, [count, level]: TeamSetup) =>
    Array.from({ length: count }, (_, i) => {
      const code = codes[(teamIndex * 7 + camp * 5 + i) % codes.length];
      return createHeroUnit(camp * 1000 + 101 + i, { code, level, sectionLevel: 2 }) ?? [];
    }).flat();
  BattleModule.Ins.addNewBattle({
    uuid,
    battleType: BATTLE_TYPE,
    teams: teamsOf(createTeam(1, ours), createTeam(2, theirs)),
  });
  await waitForLoading();
}

/** Loads all skill effects and returns their names. */
async function loadEffects(): Promise<string[]> {
  const { layouts }: BundleIndex = await (await fetch('/content/battle/index.json')).json();
  const trees: object = await (await fetch(`/content/battle/${layouts}`)).json();
  const names = Object.keys(trees).flatMap((path) => path.match(/^prefabs\/skill\/(\w+)$/)?.[1] ?? []);
  const prefabs = await Promise.all(
    names.map((name) => assets.loadPath(BattlePathUtils.getSkillEffectPath(name), Prefab)),
  );
  ResourceManager.sInstance.cacheAsset(prefabs);
  return names;
}

/** Returns a function that adds a few effects and numbers. Called in each frame, it keeps the field full. */
function createFieldFiller(hud: BattleHUD, effectNames: readonly string[]): () => void {
  const defaultEffect = {
    animation: '',
    angle: 0,
    scale: 1,
    flipX: false,
    flipY: false,
    speed: 1,
    direction: 1,
  } as const;
  const life = (BATTLE_MAX_SPEED_RATE * EFFECT_COUNT) / EFFECTS_PER_FRAME / 60;
  let effects = 0;
  let numbers = 0;
  return () => {
    for (let i = 0; i < EFFECTS_PER_FRAME; i++) {
      const { x, y } = positionOf(++effects);
      hud.addEffect({
        ...defaultEffect,
        path: effectNames[effects % effectNames.length],
        x,
        y,
        layer: EffectLayerBtType.Top,
        duration: life,
      });
    }
    // Each damage number gets a unit of its own, because numbers above the same unit appear one after another.
    for (let i = 0; i < NUMBERS_PER_FRAME; i++)
      hud.addDamage(++numbers % NUMBER_COUNT, positionOf(numbers), -numbers, 0, 0);
  };
}

function positionOf(index: number): Vec3 {
  return PosUtils.Ins.implXYZ(((index * 397) % 640) - 320, ((index * 239) % 600) - 300, 0);
}

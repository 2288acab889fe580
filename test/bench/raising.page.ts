/*
 * Taps the upgrade button of an open hero window again and again and records script times, then
 * opens and closes such windows to see what stays in memory. A stub on `HeroProxy.Ins` answers
 * each upgrade request at once, so the times contain no waiting for a server. The sample heroes
 * and the stub must be in place before the window opens and the first tap arrives. Time limits
 * apply to medians, while the memory rows compare two states.
 */
import { UIMgr } from '#core/manager/UIMgr';
import { engine } from '#engine/frame/Engine';
import { pointer } from '#engine/input/Pointer';
import type { OnEnd } from '#extension/socket/ProtoInfo';
import { UILayerType } from '#extension/view/layers';
import { HeroModule } from '#module/hero/HeroModule';
import { HeroProxy } from '#module/hero/HeroProxy';
import { HeroQuickTrainView } from '#module/hero/train/HeroQuickTrainView';
import { PlayerModule } from '#module/player/PlayerModule';
import { WalletModule } from '#module/wallet/WalletModule';
import { EPropertyType_Property_Enum as Money } from '#proxy/PropertyProto';
import { createSampleHero, createSampleHeroes } from '../gallery/sampleHeroes';
import { limitRow, median } from './measure';
import { countTextures, measureMemory } from './pageMemory';
import { openSmallStage, runFrames } from './smallStage';
import '#module/app/popAttr/PopAttrView';

const TAP_COUNT = 60;
const FIRST_LEVEL = 70;
const VISIT_COUNT = 100;

/**
 * Measures how long a tap that upgrades a hero takes, and how long each frame takes while the displayed numbers count
 * up.
 */
export default async function measureHeroUpgrades() {
  countTextures();
  await openSmallStage();
  createSampleHeroes();
  setLevel(FIRST_LEVEL);
  mockServerAnswers();
  PlayerModule.Ins.onRequestPlayerInfo({ playerId: 1, level: 60, fightCap: 90_000 });
  UIMgr.Ins.open(HeroQuickTrainView, UILayerType.View, { heroUuid: 'hero-30' });
  await runFrames(30);

  const tapTimes: number[] = [];
  const frameTimes: number[] = [];
  for (let tap = 0; tap < TAP_COUNT; tap++) {
    // Looks up the button again for each tap and hits its centre: with x 100 and width 80, the tap
    // lands at 140.
    const { x, y, width, height } = engine.root.find('upLevelBtn')!.worldRect();
    pointer.down(x + width / 2, y + height / 2);
    // Lets the pressed state settle for three frames that are not timed. Only the release and the
    // frame after it count as the tap.
    await runFrames(3);
    const start = performance.now();
    pointer.up(x + width / 2, y + height / 2);
    engine.step(1 / 60);
    tapTimes.push(performance.now() - start);
    // These 20 frames follow the timed one, so the cost of the upgrade itself does not enter the
    // frame times.
    frameTimes.push(...(await runFrames(20)));
  }
  // Visits windows without measuring them first, so that caches filled once do not count as memory
  // kept by the later visits.
  await openHeroWindows(200);
  const before = measureMemory();
  await openHeroWindows(VISIT_COUNT);
  const after = measureMemory();
  return [
    limitRow('a tap that upgrades a hero', median(tapTimes), 4),
    limitRow('a frame while the displayed numbers count up', median(frameTimes), 2),
    limitRow(`heap kept by ${VISIT_COUNT} visits to heroes`, (after.heap - before.heap) / 1024, 500, 'KB'),
    limitRow('textures kept by the visits to heroes', after.textures - before.textures, 0, 'textures'),
  ];
}

/** Opens the windows of several heroes one after another. Each window is created anew. */
async function openHeroWindows(times: number): Promise<void> {
  // The index wraps around: with five heroes, visit 7 opens `uuids[2]`. The list must not be
  // empty, or the uuid would be undefined.
  const uuids = HeroModule.Ins.uuidListOnPos;
  for (let i = 0; i < times; i++) {
    UIMgr.Ins.open(HeroQuickTrainView, UILayerType.View, { heroUuid: uuids[i % uuids.length] });
    await runFrames(10);
    UIMgr.Ins.close(HeroQuickTrainView, true);
    await runFrames(10);
  }
}

function setLevel(level: number): void {
  // Goes through the same push method for the starting level and for each upgrade, so the window
  // learns of both in the same way.
  HeroProxy.Ins.SingleHeroInfoPPush({ hero: createSampleHero(30, { star: 8, level, sectionLevel: 8, pos: 1 }) });
}

/** Replaces the server by a stub that sends the same messages in the same order. */
function mockServerAnswers(): void {
  // Keeps the level between requests: the first answer carries level 71, the next one 72.
  let level = FIRST_LEVEL;
  // The second parameter is an array whose first entry is the callback for the payment. Both
  // callbacks run before the request returns, after the hero, player and wallet have changed.
  const HeroUpGradeRequest = (_request: unknown, [onPaid]: [() => void], onEnd: OnEnd) => {
    setLevel(++level);
    PlayerModule.Ins.onPlayerInfoPush({ playerId: 1, fightCap: 90_000 + level });
    WalletModule.Ins.addAmount(Money.EPropertyTypeGold, -1000);
    onPaid();
    onEnd();
  };
  // Sets the stub on the single shared instance, where it stays for the rest of the page's life.
  Object.assign(HeroProxy.Ins, { HeroUpGradeRequest });
}

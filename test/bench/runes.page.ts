/*
 * Fills the rune list with runes worn by other heroes, opens the selection for one hero, and times
 * two things: scrolling the long list, and updating a single rune while the list is open. It steps
 * the engine itself through a local `measureFrame`, which also gives the browser a turn after each
 * frame. Loading must end before the timing starts, or arriving images would distort it.
 */
import { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import { RuneType } from '#config/growth/gear/runes';
import { RuneLO } from '#config/tables/magical';
import { UIMgr } from '#core/manager/UIMgr';
import { assets } from '#engine/assets/AssetStore';
import { engine } from '#engine/frame/Engine';
import { UILayerType } from '#extension/view/layers';
import { RuneModule } from '#module/gear/RuneModule';
import { HeroModule } from '#module/hero/HeroModule';
import { RuneSelectView } from '#module/rune/RuneSelectView';
import { equipSampleRunes } from '../gallery/sampleRunes';
import { limitRow, median } from './measure';
import { openSmallStage } from './smallStage';

const RUNE_COUNT = 1000;

/** Measures the rune selection of a player whose heroes wear 1,000 runes. */
export default async function measureRuneSelection() {
  await openSmallStage();
  const heroUuid = equipSampleRunes();
  const blueRunes = RuneLO.store.getValues().filter(({ type }) => type === RuneType.Blue);
  const otherHeroes = HeroModule.Ins.heroList.filter(({ uuid }) => uuid !== heroUuid);
  // Spreads the runes evenly over the blue codes, the other heroes and the slots 1 to 9: rune 10
  // sits in slot 2, since 10 % 9 is 1. There must be at least one blue rune and one other hero, or
  // reading `code` or `uuid` fails.
  const wornRunes = Array.from({ length: RUNE_COUNT }, (_, i) => ({
    uuid: `rune-${i}`,
    code: blueRunes[i % blueRunes.length].code,
    num: 1,
    heroUuid: otherHeroes[i % otherHeroes.length].uuid,
    pos: 1 + (i % 9),
  }));
  RuneModule.Ins.updateRunes(wornRunes, true);
  UIMgr.Ins.open(RuneSelectView, UILayerType.View, { heroUuid, pos: 1 });
  // Waits for 30 frames in a row without loading. A frame that ends while something loads sets the
  // counter back to 0.
  for (let idleFrames = 0; idleFrames < 30; idleFrames = assets.isLoading ? 0 : idleFrames + 1) await measureFrame();

  const list = UIMgr.Ins.getView(RuneSelectView)!.component('runeList', ScrollerListComponent);
  let offset = 0;
  const scroll = () => {
    // Moves 60 units per frame and starts again at the top after 140,000 units, that is 1,000
    // runes at 140 units each.
    offset = (offset + 60) % (RUNE_COUNT * 140);
    list.scrollerView!.scrollToOffset(0, offset);
    return measureFrame();
  };
  // Scrolls 300 frames without keeping their times, so that the measured frames run on warm code
  // and caches.
  for (let i = 0; i < 300; i++) await scroll();
  const scrollTimes: number[] = [];
  for (let i = 0; i < 300; i++) scrollTimes.push(await scroll());

  const slotChangeTimes: number[] = [];
  for (let i = 0; i < 60; i++) {
    const start = performance.now();
    // Sends a changed copy, so `wornRunes` itself keeps its slots. Rune 0, for example, goes from
    // slot 1 to slot 9.
    RuneModule.Ins.updateRunes([{ ...wornRunes[i], pos: 9 }]);
    engine.step(1 / 60);
    slotChangeTimes.push(performance.now() - start);
    await measureFrame();
  }
  return [
    limitRow(`a frame of scrolling through ${RUNE_COUNT} runes`, median(scrollTimes), 2),
    limitRow('moving a rune to another slot', median(slotChangeTimes), 4),
  ];
}

/**
 * Takes the time before the wait below, so the pause for the browser never counts.
 */
async function measureFrame(): Promise<number> {
  const start = performance.now();
  engine.step(1 / 60);
  const time = performance.now() - start;
  // Lets the browser deliver data that has been loaded.
  await new Promise((done) => setTimeout(done));
  return time;
}

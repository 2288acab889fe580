/*
 * Measures two hero views in the browser, one after the other. First it changes the level of one
 * hero while the main view is open, and times the change together with the frame that follows.
 * Then it adds 200 heroes, opens the storage and times scrolling through its list. Both parts
 * repeat their action many times before measuring, so that work done just once stays out of the
 * results.
 */
import { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import { HeroLO } from '#config/tables/hero';
import { UIMgr } from '#core/manager/UIMgr';
import { assets } from '#engine/assets/AssetStore';
import { engine } from '#engine/frame/Engine';
import { UILayerType } from '#extension/view/layers';
import { HeroModule } from '#module/hero/HeroModule';
import { HeroBagView } from '#module/hero/roster/HeroBagView';
import { createSampleHero, createSampleHeroes } from '../gallery/sampleHeroes';
import { findView } from '../gallery/views';
import { limitRow, medianTimes } from './measure';
import { openSmallStage } from './smallStage';

const HERO_COUNT = 200;
/**
 * Scrolling moves half a row per frame, which is 91 pixels. Row 3.5, for example, means an offset
 * of 637.
 */
const ROW_HEIGHT = 182;

/** Measures the frame that shows a hero's new level, and scrolling through a full hero storage. */
export default async function measureHeroes() {
  await openSmallStage();
  createSampleHeroes();

  await openView('HeroMainView', UILayerType.FullScreen);
  const [hero] = HeroModule.Ins.getOnPosHerosInfo();
  let { level = 0 } = hero;
  const changeLevel = () => {
    // Switches between two levels, so each call has a new number to show. Any starting level other
    // than 136 leads to 136 first.
    level = level === 136 ? 137 : 136;
    HeroModule.Ins.addHero({ ...hero, level });
    engine.step(1 / 60);
  };
  for (let i = 0; i < 50; i++) changeLevel();
  const { levels } = medianTimes({ levels: changeLevel });

  const heroRows = HeroLO.store.getValues().filter(({ isShow }) => isShow);
  HeroModule.Ins.addHeroes(
    Array.from({ length: HERO_COUNT }, (_, i) => {
      // Takes every seventh row of the table and wraps around at its end. With 60 rows, for
      // example, hero 9 would get row 63 % 60 = 3.
      const { code } = heroRows[(i * 7) % heroRows.length];
      return { ...createSampleHero(1 + (i % 32)), code, uuid: `one of many ${i}`, level: 1 + i };
    }),
  );
  await openView('HeroBagView', UILayerType.View);
  const list = UIMgr.Ins.getView(HeroBagView)!.component('heroes', ScrollerListComponent);
  let row = 0;
  const scroll = () => {
    // Scrolls as fast as a finger can flick.
    row = (row + 0.5) % list.rowCount;
    list.scrollerView!.scrollToOffset(0, row * ROW_HEIGHT);
    engine.step(1 / 60);
  };
  // Shows every picture once before measuring. Later, the pictures are already loaded.
  for (let i = 0; i < 300; i++) {
    scroll();
    await yieldToBrowser();
  }
  const { frames } = medianTimes({
    frames: () => {
      for (let i = 0; i < 10; i++) scroll();
    },
  });
  return [
    limitRow('the frame that shows the new level of a hero', levels, 4),
    limitRow(`a frame of scrolling through ${HERO_COUNT} heroes`, frames / 10, 2),
  ];
}

async function openView(name: string, layer: UILayerType): Promise<void> {
  const { type } = await findView(name);
  UIMgr.Ins.open(type, layer);
  // Waits for ten frames in a row in which the view is open and nothing loads. A single busy frame
  // sets the count back to 0, so a short pause between two loads doesn't end the wait.
  for (
    let idleFrames = 0;
    idleFrames < 10;
    idleFrames = UIMgr.Ins.isOpen(type) && !assets.isLoading ? idleFrames + 1 : 0
  ) {
    engine.step(1 / 60);
    await yieldToBrowser();
  }
}

/** Lets the browser deliver data that has been loaded. */
const yieldToBrowser = () => new Promise((done) => setTimeout(done));

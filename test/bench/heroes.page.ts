import { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import { HeroLO } from '#config/tables/hero';
import { UIMgr } from '#core/manager/UIMgr';
import { assets } from '#engine/assets/AssetStore';
import { engine } from '#engine/frame/Engine';
import { UILayerType } from '#extension/view/layers';
import { HeroModule } from '#module/hero/HeroModule';
import { HeroBagView } from '#module/hero/roster/HeroBagView';
import { createSampleHeroes, sampleHero } from '../gallery/sampleHeroes';
import { findView } from '../gallery/views';
import { limitRow, medians } from './measure';
import { openSmallStage } from './smallStage';

const HEROES = 200;
const rowHeight = 182;

/** Measures the frame that shows a hero's new level, and scrolling through a full hero storage. */
export default async function heroes() {
  await openSmallStage();
  createSampleHeroes();

  await open('HeroMainView', UILayerType.FullScreen);
  const [hero] = HeroModule.Ins.getOnPosHerosInfo();
  let { level = 0 } = hero;
  const raise = () => {
    level = level === 136 ? 137 : 136;
    HeroModule.Ins.addHero({ ...hero, level });
    engine.step(1 / 60);
  };
  for (let i = 0; i < 50; i++) raise();
  const { levels } = medians({ levels: raise });

  const kinds = HeroLO.store.getValues().filter(({ isShow }) => isShow);
  HeroModule.Ins.addHeroes(
    Array.from({ length: HEROES }, (_, i) => {
      const { code } = kinds[(i * 7) % kinds.length];
      return { ...sampleHero(1 + (i % 32)), code, uuid: `one of many ${i}`, level: 1 + i };
    }),
  );
  await open('HeroBagView', UILayerType.View);
  const list = UIMgr.Ins.getView(HeroBagView)!.component('heroes', ScrollerListComponent);
  let row = 0;
  const scroll = () => {
    // Scrolls as fast as a finger can flick.
    row = (row + 0.5) % list.rowCount;
    list.scrollerView!.scrollToOffset(0, row * rowHeight);
    engine.step(1 / 60);
  };
  // Shows every picture once before measuring. Later, the pictures are already loaded.
  for (let i = 0; i < 300; i++) {
    scroll();
    await pause();
  }
  const { frames } = medians({
    frames: () => {
      for (let i = 0; i < 10; i++) scroll();
    },
  });
  return [
    limitRow('the frame that shows the new level of a hero', levels, 4),
    limitRow(`a frame of scrolling through ${HEROES} heroes`, frames / 10, 2),
  ];
}

async function open(name: string, layer: UILayerType): Promise<void> {
  const { type } = await findView(name);
  UIMgr.Ins.open(type, layer);
  for (let quiet = 0; quiet < 10; quiet = UIMgr.Ins.isOpen(type) && !assets.isLoading ? quiet + 1 : 0) {
    engine.step(1 / 60);
    await pause();
  }
}

/** Lets the browser deliver data that has been loaded. */
const pause = () => new Promise((done) => setTimeout(done));

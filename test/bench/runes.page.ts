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
import { equipSampleRunes } from '../gallery/runes';
import { limitRow, median } from './measure';
import { openSmallStage } from './smallStage';

const RUNES = 1000;

/** Measures the rune selection of a player whose heroes wear 1,000 runes. */
export default async function runes() {
  await openSmallStage();
  const heroUuid = equipSampleRunes();
  const blue = RuneLO.store.getValues().filter(({ type }) => type === RuneType.Blue);
  const others = HeroModule.Ins.heroList.filter(({ uuid }) => uuid !== heroUuid);
  const worn = Array.from({ length: RUNES }, (_, i) => ({
    uuid: `rune-${i}`,
    code: blue[i % blue.length].code,
    num: 1,
    heroUuid: others[i % others.length].uuid,
    pos: 1 + (i % 9),
  }));
  RuneModule.Ins.updateRunes(worn, true);
  UIMgr.Ins.open(RuneSelectView, UILayerType.View, { heroUuid, pos: 1 });
  for (let quiet = 0; quiet < 30; quiet = assets.isLoading ? 0 : quiet + 1) await frame();

  const list = UIMgr.Ins.getView(RuneSelectView)!.component('runeList', ScrollerListComponent);
  let offset = 0;
  const scroll = () => {
    offset = (offset + 60) % (RUNES * 140);
    list.scrollerView!.scrollToOffset(0, offset);
    return frame();
  };
  for (let i = 0; i < 300; i++) await scroll();
  const scrolls: number[] = [];
  for (let i = 0; i < 300; i++) scrolls.push(await scroll());

  const changes: number[] = [];
  for (let i = 0; i < 60; i++) {
    const start = performance.now();
    RuneModule.Ins.updateRunes([{ ...worn[i], pos: 9 }]);
    engine.step(1 / 60);
    changes.push(performance.now() - start);
    await frame();
  }
  return [
    limitRow(`a frame of scrolling through ${RUNES} runes`, median(scrolls), 2),
    limitRow('moving a rune to another slot', median(changes), 4),
  ];
}

async function frame(): Promise<number> {
  const start = performance.now();
  engine.step(1 / 60);
  const time = performance.now() - start;
  // Lets the browser deliver data that has been loaded.
  await new Promise((done) => setTimeout(done));
  return time;
}

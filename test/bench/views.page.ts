import { UIMgr } from '#core/manager/UIMgr';
import { assets } from '#engine/assets/AssetStore';
import { engine } from '#engine/frame/Engine';
import { UILayerType } from '#extension/view/layers';
import { LettersPanel } from '../gallery/examples/LettersPanel';
import examples from '../gallery/samples/examples';
import { findView } from '../gallery/views';
import { limitRow, median } from './measure';
import { countTextures, measureMemory } from './pageMemory';
import { measureOpening, openSmallStage } from './smallStage';

const OPENING_COUNT = 500;

/** Small windows that players open many times a day. */
const EVERYDAY_VIEWS = [
  'ShopBuyNumView',
  'ItemBuyView',
  'CommonBuyTimesPanel',
  'BagItemUseView',
  'BagNonselectableItemUsePanel',
  'SkillDetailPanel',
  'HeroSkillAwakeDetailView',
  'HeroEquipDetailView',
  'ItemSimpleDetailView',
  'ItemSimpleDetailView_Box',
  'HeroBagView',
  'HeroSelectView',
  'CommonChosePanel',
  'PopMsgView',
  'PopRewardMsgView',
  'ItemDetailView',
  'CommonStageInfoView',
  'MailDetailPanel',
  'HangupSectionPassView',
  'PlayerLevelUpPanel',
  'ModuleOpenView',
  'CommonRulerHelperView',
  'SeasonArenaBattleRecordView',
  'GuildTranscriptBossListView',
];

/**
 * Measures how much memory stays in use after a window with many mails has been opened and closed, and how fast the
 * everyday windows open.
 */
export default async function measureViews() {
  countTextures();
  await openSmallStage();
  await openAndClose(100);
  const before = measureMemory();
  await openAndClose(OPENING_COUNT);
  const after = measureMemory();
  return [
    limitRow(`heap kept by ${OPENING_COUNT} openings of a window`, (after.heap - before.heap) / 1024, 500, 'KB'),
    limitRow('textures kept by the openings of the window', after.textures - before.textures, 0, 'textures'),
    ...(await measureEverydayViews()),
  ];
}

async function measureEverydayViews() {
  const times: [name: string, time: number][] = [];
  for (const name of EVERYDAY_VIEWS) {
    const { type, makeData } = await findView(name);
    const openingTimes: number[] = [];
    while (openingTimes.length < 9) {
      openingTimes.push(await measureOpening(type, UILayerType.View, makeData()));
      UIMgr.Ins.close(type, true);
      for (let frame = 0; frame < 5; frame++) engine.step(1 / 20);
    }
    times.push([name, median(openingTimes)]);
  }
  const timeSum = times.reduce((total, [, time]) => total + time, 0);
  const [slowest, slowestTime] = times.reduce((one, other) => (other[1] > one[1] ? other : one));
  return [
    limitRow(`opening each of the ${EVERYDAY_VIEWS.length} everyday windows once`, timeSum, 400),
    limitRow(`opening the slowest everyday window, ${slowest}`, slowestTime, 40),
  ];
}

async function openAndClose(times: number): Promise<void> {
  for (let i = 0; i < times; i++) {
    UIMgr.Ins.open(LettersPanel, UILayerType.View, examples.LettersPanel());
    while (!UIMgr.Ins.isOpen(LettersPanel) || assets.isLoading) {
      engine.step(1 / 60);
      await new Promise((done) => setTimeout(done));
    }
    for (let frame = 0; frame < 5; frame++) engine.step(1 / 20);
    // `true` destroys the view instead of keeping it for reuse.
    UIMgr.Ins.close(LettersPanel, true);
    for (let frame = 0; frame < 5; frame++) engine.step(1 / 20);
  }
}

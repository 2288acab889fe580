import '#component/register';
import { UIMgr } from '#core/manager/UIMgr';
import { assets } from '#engine/assets/AssetStore';
import { WebFiles } from '#engine/assets/Files';
import { engine } from '#engine/frame/Engine';
import { pointer } from '#engine/input/Pointer';
import { Screen } from '#engine/render/Screen';
import type { OnEnd } from '#extension/socket/ProtoInfo';
import { UILayerType } from '#extension/view/layers';
import { HeroProxy } from '#module/hero/HeroProxy';
import { HeroQuickTrainView } from '#module/hero/train/HeroQuickTrainView';
import { PlayerModule } from '#module/player/PlayerModule';
import { WalletModule } from '#module/wallet/WalletModule';
import { EPropertyType_Property_Enum as Money } from '#proxy/PropertyProto';
import { raisePack, sampleHero } from '../gallery/pack';
import { loadTables } from '../gallery/tables';
import { openStage } from '../harness/stage';
import { limitRow, median } from './measure';
import '#module/popAttr/PopAttrView';

const PRESSES = 60;
const FIRST_LEVEL = 70;

/** The script's time for a press that raises a hero, from the tap until all that came of it stands, and while the numbers run. */
export default async function raising() {
  // So small that filling pixels in software doesn't count.
  const screen = new Screen(document.body.appendChild(document.createElement('canvas')), 0.05);
  await screen.open();
  assets.files = new WebFiles('/content/');
  await loadTables();
  openStage();
  raisePack();
  setLevel(FIRST_LEVEL);
  answerAtOnce();
  PlayerModule.Ins.onRequestPlayerInfo({ playerId: 1, level: 60, fightCap: 90_000 });
  UIMgr.Ins.open(HeroQuickTrainView, UILayerType.View, { heroUuid: 'hero-30' });
  await frames(30);

  const presses: number[] = [];
  const running: number[] = [];
  for (let press = 0; press < PRESSES; press++) {
    const { x, y, width, height } = engine.root.find('upLevelBtn')!.worldRect();
    pointer.down(x + width / 2, y + height / 2);
    await frames(3);
    const start = performance.now();
    pointer.up(x + width / 2, y + height / 2);
    engine.step(1 / 60);
    presses.push(performance.now() - start);
    running.push(...(await frames(20)));
  }
  return [
    limitRow('a press that raises a hero', median(presses), 4),
    limitRow('a frame while its numbers run up', median(running), 2),
  ];
}

function setLevel(level: number): void {
  HeroProxy.Ins.SingleHeroInfoPPush({ hero: sampleHero(30, { star: 8, level, sectionLevel: 8, pos: 1 }) });
}

/** In place of a server: the same messages in the same order. */
function answerAtOnce(): void {
  let level = FIRST_LEVEL;
  const HeroUpGradeRequest = (_request: unknown, [showPaid]: [() => void], onEnd: OnEnd) => {
    setLevel(++level);
    PlayerModule.Ins.onPlayerInfoPush({ playerId: 1, fightCap: 90_000 + level });
    WalletModule.Ins.change(Money.EPropertyTypeGold, -1000);
    HeroProxy.Ins.HeroUpGradeRResponse({});
    showPaid();
    onEnd();
  };
  Object.assign(HeroProxy.Ins, { HeroUpGradeRequest });
}

async function frames(count: number): Promise<number[]> {
  const times: number[] = [];
  while (times.length < count) {
    const start = performance.now();
    engine.step(1 / 60);
    times.push(performance.now() - start);
    // Lets the browser hand over what has been loaded.
    do await new Promise((done) => setTimeout(done));
    while (assets.isLoading);
  }
  return times;
}

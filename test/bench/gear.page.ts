/*
 * Runs two benchmarks on a player with equipped sample heroes, 200 toys and 1,000 runes. The first
 * changes the bag again and again while a menu node listens for red dots, and subtracts the time
 * of a plain frame. The second lowers the gear before each round, taps the upgrade button through
 * the pointer and times the release with the frame after it. A local function answers the upgrade
 * request at once, so no network wait is included.
 */
import { RuneLO } from '#config/tables/magical';
import { HeroArtifactLO } from '#config/tables/toy';
import { UIMgr } from '#core/manager/UIMgr';
import { NoticeMgr } from '#core/notice/NoticeMgr';
import { NoticeType } from '#core/notice/NoticeType';
import { UnlockMgr } from '#core/unlock/UnlockMgr';
import { engine } from '#engine/frame/Engine';
import { pointer } from '#engine/input/Pointer';
import { Node } from '#engine/scene/Node';
import type { OnEnd } from '#extension/socket/ProtoInfo';
import { UILayerType } from '#extension/view/layers';
import { BagModule } from '#module/bag/BagModule';
import { EquipProxy } from '#module/gear/EquipProxy';
import { HeroArtifactModule } from '#module/gear/HeroArtifactModule';
import { HeroEquipModule } from '#module/gear/HeroEquipModule';
import { RuneModule } from '#module/gear/RuneModule';
import { HeroModule } from '#module/hero/HeroModule';
import { registerHeroDots } from '#module/hero/heroDots';
import { HeroEquipMainView } from '#module/heroEquip/HeroEquipMainView';
import { WalletModule } from '#module/wallet/WalletModule';
import { UnlockType_Common_Enum as Unlock } from '#proxy/CommonProto';
import { EPropertyType_Property_Enum as Money } from '#proxy/PropertyProto';
import { equipSampleHeroes } from '../gallery/sampleHeroes';
import { limitRow, median, medianTimes } from './measure';
import { openSmallStage, runFrames } from './smallStage';

const TOY_COUNT = 200;
const RUNE_COUNT = 1000;
const TAP_COUNT = 60;
/** Level and rank of four pieces of gear, far below the level that the leader allows. */
const LOW_LEVELS = Array.from({ length: 4 }, () => [60, 5]);
const GOLD_AMOUNT = 9_000_000_000;

/**
 * Measures two things: updating the red dots of a player who owns a lot, and upgrading all gear of a hero with one tap.
 */
export default async function measureGear() {
  await openSmallStage();
  UnlockMgr.Ins.setCheck(Unlock.HangUpSection, () => true);
  equipSampleHeroes();
  addToysAndRunes();

  const menu = new Node('menu');
  engine.root.addChild(menu);
  for (const id of [NoticeType.HeroMenu, NoticeType.EquipmentMenu]) NoticeMgr.Ins.addNoticeListener(id, menu);
  registerHeroDots(HeroModule.Ins);
  let num = 0;
  const changeBag = () => {
    // The amount alternates between 1 and 0, because `++num` gives 1, 2, 3 and so on. Each call
    // therefore changes the bag instead of repeating the last amount.
    BagModule.Ins.updateItemInfo([{ code: 30000107, num: ++num % 2 }]);
    engine.step(1 / 60);
  };
  // Both cases end with the same frame step, so subtracting `frame` later leaves the cost of the
  // update alone.
  const { dots: dotUpdateTime, frame } = medianTimes({ dots: changeBag, frame: () => engine.step(1 / 60) }, 400, 400);

  mockServerAnswers();
  UIMgr.Ins.open(HeroEquipMainView, UILayerType.FullScreen);
  await runFrames(30);
  const tapTimes: number[] = [];
  for (let tap = 0; tap < TAP_COUNT; tap++) {
    // The answer to the previous tap has stored higher levels and taken gold. Resetting both gives
    // every tap the same amount of work.
    equipSampleHeroes(LOW_LEVELS);
    WalletModule.Ins.setCurrency(Money.EPropertyTypeGold, GOLD_AMOUNT);
    // These frames let the view take in the reset before the clock starts, so that this work
    // doesn't count towards the tap.
    await runFrames(40);
    const { x, y, width, height } = engine.root.find('oneKeyUpLevelBtn')!.worldRect();
    pointer.down(x + width / 2, y + height / 2);
    await runFrames(3);
    // The press is already handled at this point. The time covers the release, everything it
    // triggers synchronously, and one frame.
    const start = performance.now();
    pointer.up(x + width / 2, y + height / 2);
    engine.step(1 / 60);
    tapTimes.push(performance.now() - start);
  }
  return [
    limitRow(
      `updating the red dots after a change of the bag, with ${TOY_COUNT} toys and ${RUNE_COUNT} runes`,
      dotUpdateTime - frame,
      0.5,
    ),
    limitRow('a tap that upgrades all gear of a hero', median(tapTimes), 4),
  ];
}

/** Adds toys and runes to the player. Heroes wear some of them. */
function addToysAndRunes(): void {
  const heroes = HeroModule.Ins.heroList;
  // Returns `undefined` for an index past the last hero, so the remaining toys and runes have no
  // wearer.
  const wearerOf = (i: number) => heroes[i]?.uuid;
  const [toys, runes] = [HeroArtifactLO.store.getKeys(), RuneLO.store.getKeys()];
  HeroArtifactModule.Ins.updateArtifactByList(
    Array.from({ length: TOY_COUNT }, (_, i) => ({
      uuid: `toy-${i}`,
      code: toys[i % toys.length],
      num: 1,
      heroUuid: wearerOf(i),
    })),
  );
  // Hands out the runes in groups of 27 per hero, at positions 1 to 27. Rune 30, for example, goes
  // to the hero at index 1 and takes position 1 + 3 = 4.
  RuneModule.Ins.updateRunes(
    Array.from({ length: RUNE_COUNT }, (_, i) => ({
      uuid: `rune-${i}`,
      code: runes[i % runes.length],
      num: 1,
      heroUuid: wearerOf(Math.floor(i / 27)),
      pos: 1 + (i % 27),
    })),
  );
}

/** Replaces the server: answers with the same messages in the same order. */
function mockServerAnswers(): void {
  type UpgradeRequest = EquipProxy['EquipOneKeyUpGradeRequest'];
  const EquipOneKeyUpGradeRequest = (
    { goals = [] }: Parameters<UpgradeRequest>[0],
    [onPaid]: [() => void],
    onEnd: OnEnd,
  ) => {
    // Copies each stored piece of gear and replaces just its level with the one from the request.
    const upgradedGear = Array.from(goals, ({ uuid, level }) => ({
      ...HeroEquipModule.Ins.getEquipByUuid(uuid),
      level,
    }));
    HeroEquipModule.Ins.addEquipList(upgradedGear);
    const [hero] = HeroModule.Ins.getOnPosHerosInfo();
    // Raises the value by one, so that the hero differs from the stored one after each upgrade.
    HeroModule.Ins.addHero({ ...hero, fightCap: (hero.fightCap ?? 0) + 1 });
    WalletModule.Ins.addAmount(Money.EPropertyTypeGold, -1000);
    // The callbacks come last, so they already find the new gear, hero and gold.
    onPaid();
    onEnd();
  };
  // A property of the instance takes precedence over a method of its class, so later calls through
  // `EquipProxy.Ins` reach this function.
  Object.assign(EquipProxy.Ins, { EquipOneKeyUpGradeRequest });
}

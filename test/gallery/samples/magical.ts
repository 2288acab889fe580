/*
 * Equips sample heroes with relics and opens the relic panels on one of them. `giveMagicals`
 * creates the heroes, replaces or adds relics through `MagicalModule`, fills the bag and returns
 * the uuid of the main relic. The panels pass that uuid on directly, wrap it in a
 * `SelectedMagical` or look the relic up by it, so the set-up has to run before they build their
 * data.
 */
import { MagicalUtil } from '#config/growth/gear/MagicalUtil';
import { toList } from '#extension/collection/List';
import { BagModule } from '#module/bag/BagModule';
import { MagicalModule } from '#module/gear/MagicalModule';
import { HeroModule } from '#module/hero/HeroModule';
import { upgradeMaterialsFor } from '#module/magical/magicalData';
import { SelectedMagical } from '#module/magical/SelectedMagical';
import type { Magical_GameDef_S2C as Magical } from '#proxy/GameDefProto';
import { createSampleHeroes } from '../sampleHeroes';
import type { Samples } from '../views';

const BOX_CODE = 30000227;
/**
 * The codes run downwards against this list: the first count gives 12 of 80008, and the last gives
 * 1 of 80001.
 */
const PLAIN_COUNTS = [12, 8, 6, 3, 2, 2, 1, 1];

/** Gives a hero one relic and adds others to the bag. `?kind=3` selects another relic for the hero. */
function giveMagicals(urlParams?: URLSearchParams): string {
  createSampleHeroes();
  // The first hero gets the main relic and the second gets number 4. Later heroes get none.
  const [hero, otherHeroUuid] = HeroModule.Ins.uuidListOnPos;
  const createTrainedMagical = (magicalNumber: number, overrides: Partial<Magical>): Magical => {
    const code = 80000 + magicalNumber;
    // The first two positions are at level 3 and the rest at level 2.
    const positions = MagicalUtil.getStartPositions(code).map((each, i) => {
      const level = i < 2 ? 3 : 2;
      return { ...each, level, isShow: true };
    });
    const entries = [{ type: 1, value: 300 }, { skillId: 6401 }, { type: 1013, value: 250 }];
    // The overrides are spread last, so they win over the defaults, including `uuid` and `level`.
    return {
      uuid: `raised-${magicalNumber}`,
      code,
      num: 1,
      level: 20,
      exp: 360,
      starLevel: 2,
      isLocked: true,
      entries: toList(entries),
      positions: toList(positions),
      ...overrides,
    };
  };
  const kind = Number(urlParams?.get('kind') ?? 1);
  // The main relic has the fixed uuid `eater`, so it stays distinct from the trained ones even
  // when `kind` is 3 or 4 and the codes coincide.
  MagicalModule.Ins.updateMagicalByList(
    [
      createTrainedMagical(kind, { uuid: 'eater', heroUuid: hero, level: Number(urlParams?.get('level') ?? 36) }),
      createTrainedMagical(4, { heroUuid: otherHeroUuid }),
      createTrainedMagical(3, {}),
      ...PLAIN_COUNTS.map((num, i): Magical => {
        const code = 80000 + PLAIN_COUNTS.length - i;
        return { uuid: `plain-${code}`, code, num, level: 1, positions: toList(MagicalUtil.getStartPositions(code)) };
      }),
    ],
    true,
  );
  // The counts are 0, 2, 4 and so on, so the first item is listed with none in stock.
  const engravingItems = MagicalUtil.magicalSkillItemCodeList.map((code, i) => ({ code, num: i * 2 }));
  BagModule.Ins.updateItemInfo([...engravingItems, { code: BOX_CODE, num: 2 }]);
  return 'eater';
}

const selectMagical = (urlParams?: URLSearchParams) => new SelectedMagical(giveMagicals(urlParams));

export default {
  // A `uuid` in the URL skips `giveMagicals` altogether, so that relic must already exist.
  MagicalDetailPanel: (urlParams?: URLSearchParams) => ({
    myMagicalUuid: urlParams?.get('uuid') ?? giveMagicals(urlParams),
  }),
  MagicalSelectPanel: () => {
    giveMagicals();
    // The third hero has no relic from the set-up.
    return { heroUuid: HeroModule.Ins.uuidListOnPos[2] };
  },
  MagicalTrainPanel: (urlParams?: URLSearchParams) => ({
    myMagicalUuid: giveMagicals(urlParams),
    tab: Number(urlParams?.get('tab') ?? 0),
  }),
  MagicalUpLevelSubView: selectMagical,
  MagicalUpStarSubView: selectMagical,
  MagicalEngraveSubView: selectMagical,
  MagicalUpStarEffectView: () => undefined,
  MagicalUpStarItemSelectPanel: (urlParams?: URLSearchParams) => {
    const upgradedMagical = MagicalModule.Ins.getMagical(giveMagicals(urlParams))!;
    // Needs at least one upgrade material, since destructuring an empty list would throw. The
    // plain relics in the bag are there in several copies.
    const [{ magicalInfo }] = upgradeMaterialsFor(upgradedMagical);
    // `price` holds one copy of the first material, against a `neededCount` of 2.
    return {
      target: upgradedMagical,
      neededCount: 2,
      price: new Map([[magicalInfo.uuid ?? '', 1]]),
      onChoose: () => {},
    };
  },
  MagicalRebornPanel: selectMagical,
} satisfies Samples;

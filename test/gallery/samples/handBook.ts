/*
 * Fills the modules behind the handbook with a partly complete collection, and supplies opening
 * data for its detail views. The main and score reward views share `fillHandbook`, which writes to
 * the hero, summoner skin, artifact and relic modules. The detail views do not call it: they
 * return just the codes to show, two of them adjustable through the URL.
 */
import { toList } from '#extension/collection/List';
import { HeroArtifactModule } from '#module/gear/HeroArtifactModule';
import { MagicalModule } from '#module/gear/MagicalModule';
import { HeroModule } from '#module/hero/HeroModule';
import { SummonerSkinModule } from '#module/summoner/SummonerSkinModule';
import { createSampleHeroes } from '../sampleHeroes';
import type { Samples } from '../views';

/** Fills the handbook: the player has found part of each collection, and claimed part of the rewards. */
function fillHandbook(): void {
  // Must come first, because the next statement derives the owned codes from `heroList`.
  createSampleHeroes();
  // Treats the last two digits of a code as a count and lists each step up to it. A hero with code
  // 41003003 yields 41003001, 41003002 and 41003003. A missing code counts as 0 and yields
  // nothing.
  const ownedCodes = HeroModule.Ins.heroList.flatMap(({ code = 0 }) =>
    Array.from({ length: code % 100 }, (_, i) => code - (code % 100) + i + 1),
  );
  // `starPoints` leaves out indexes 0, 7, 14 and so on, where `i % 7` is 0, so some owned codes
  // have no entry there.
  HeroModule.Ins.onGetHeroCommonInfoR({
    info: {
      historyList: toList(ownedCodes.map((code) => ({ code }))),
      dermaList: toList([{ code: 130001 }]),
      starPoints: toList(ownedCodes.filter((_, i) => i % 7)),
      starScore: 292,
      starReward: 8,
    },
  });
  SummonerSkinModule.Ins.updateHandbook([100002]);
  HeroArtifactModule.Ins.updateAll({
    historyList: toList([60101, 60501, 60502, 61001].map((code) => ({ code }))),
    commonInfo: { starPoints: toList([60501, 60101]) },
  });
  MagicalModule.Ins.updateAll({
    historyList: toList([
      { code: 80004, starLevel: 2 },
      { code: 80006, starLevel: 0 },
      { code: 80008, starLevel: 3 },
    ]),
    pointList: toList([
      { code: 80004, num: 2 },
      { code: 80008, num: 4 },
    ]),
  });
}

export default {
  HandBookMainView: fillHandbook,
  HandBookScoreRewardView: fillHandbook,
  HandBookHeroDetailView: (urlParams: URLSearchParams) => ({
    data: { type: 4, code: Number(urlParams.get('hero') ?? 41003003) },
  }),
  HandBookMagicalDetailView: (urlParams: URLSearchParams) => ({
    data: { type: 11, code: Number(urlParams.get('code') ?? 80003) },
  }),
  HandBookMagicAttrDetailView: () => ({ code: 80001 }),
  HandBookSkinDetailView: () => ({ skinCode: 130002 }),
  HandBookSummonerSkinDetailView: () => ({ skinCode: 100003 }),
} satisfies Samples;

import { toList } from '#extension/collection/List';
import { HeroArtifactModule } from '#module/gear/HeroArtifactModule';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import type { HeroArtifact_GameDef_S2C as Toy } from '#proxy/GameDefProto';
import { createSampleHeroes, setUpTeam } from '../sampleHeroes';
import type { Samples } from '../views';

const [SHIBA_UUID, HUSKY_UUID] = ['hero-27', 'hero-30'];
const BEAR_CODE = 60401;

const createToy = (code: number, num = 1, heroUuid = ''): Toy => ({
  uuid: `toy-${code}-${heroUuid}`,
  code,
  num,
  heroUuid,
});

/** Sample toys. Heroes wear some of them. */
const SAMPLE_TOYS: readonly Toy[] = [
  createToy(60201, 1, SHIBA_UUID),
  createToy(60403, 1, HUSKY_UUID),
  createToy(60101),
  createToy(BEAR_CODE, 3),
  createToy(60501),
  createToy(60703),
  createToy(61001, 6),
  createToy(61201, 2),
];

/** `&toy=60201` selects another toy, and `&book` shows it as the handbook does. */
function setUpToys(urlParams?: URLSearchParams): Toy {
  createSampleHeroes();
  HeroArtifactModule.Ins.updateAll({ heroArtifactList: toList([...SAMPLE_TOYS]) });
  const code = Number(urlParams?.get('toy') ?? 60403);
  return HeroArtifactModule.Ins.artifactList.find((each) => each.code === code) ?? createToy(code);
}

export default {
  ToyDetailView: (urlParams?: URLSearchParams) => ({
    toyInfo: setUpToys(urlParams),
    heroUUid: HUSKY_UUID,
    isHandBook: urlParams?.has('book'),
    toyCode: Number(urlParams?.get('toy') ?? BEAR_CODE),
  }),
  ToySelectView: (urlParams?: URLSearchParams) => {
    setUpToys(urlParams);
    return { heroUuid: HUSKY_UUID };
  },
  BattleFormationArtifactSelectView: () => {
    setUpToys();
    setUpTeam(1, [{ pos: 1, uuid: SHIBA_UUID }]);
    return { heroUuid: SHIBA_UUID, teamId: 1 };
  },
  ToyUpStarView: (urlParams?: URLSearchParams) => ({ toyInfo: setUpToys(urlParams) }),
  ToyUpStarSuccessView: (urlParams?: URLSearchParams) => ({
    toyInfo: setUpToys(urlParams),
    mainList: [
      { lbName: '生命加成', lbCurNUm: '12%', lbupNUm: '15%', showBg: true },
      { lbName: '怒气', lbCurNUm: '14', lbupNUm: '17' },
      { lbName: '增伤', lbCurNUm: '6%', lbupNUm: '8%', showBg: true },
    ],
  }),
  toyGetView: (urlParams?: URLSearchParams) => {
    createSampleHeroes();
    return { type: Entity.EEntityTypeHeroArtifact, code: Number(urlParams?.get('toy') ?? BEAR_CODE), num: 1 };
  },
} satisfies Samples;

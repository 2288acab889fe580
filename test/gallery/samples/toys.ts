import { toList } from '#extension/collection/List';
import { HeroArtifactModule } from '#module/gear/HeroArtifactModule';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import type { HeroArtifact_GameDef_S2C as Toy } from '#proxy/GameDefProto';
import { createSampleHeroes, setUpTeam } from '../sampleHeroes';
import type { Samples } from '../views';

const [SHIBA, HUSKY] = ['hero-27', 'hero-30'];
const BEAR = 60401;

const toy = (code: number, num = 1, heroUuid = ''): Toy => ({ uuid: `toy-${code}-${heroUuid}`, code, num, heroUuid });

/** Sample toys. Heroes wear some of them. */
const TOYS: readonly Toy[] = [
  toy(60201, 1, SHIBA),
  toy(60403, 1, HUSKY),
  toy(60101),
  toy(BEAR, 3),
  toy(60501),
  toy(60703),
  toy(61001, 6),
  toy(61201, 2),
];

/** `&toy=60201` selects another toy, and `&book` shows it as the handbook does. */
function play(address?: URLSearchParams): Toy {
  createSampleHeroes();
  HeroArtifactModule.Ins.updateAll({ heroArtifactList: toList([...TOYS]) });
  const code = Number(address?.get('toy') ?? 60403);
  return HeroArtifactModule.Ins.artifactList.find((each) => each.code === code) ?? toy(code);
}

export default {
  ToyDetailView: (address?: URLSearchParams) => ({
    toyInfo: play(address),
    heroUUid: HUSKY,
    isHandBook: address?.has('book'),
    toyCode: Number(address?.get('toy') ?? BEAR),
  }),
  ToySelectView: (address?: URLSearchParams) => {
    play(address);
    return { heroUuid: HUSKY };
  },
  BattleFormationArtifactSelectView: () => {
    play();
    setUpTeam(1, [{ pos: 1, uuid: SHIBA }]);
    return { heroUuid: SHIBA, teamId: 1 };
  },
  ToyUpStarView: (address?: URLSearchParams) => ({ toyInfo: play(address) }),
  ToyUpStarSuccessView: (address?: URLSearchParams) => ({
    toyInfo: play(address),
    mainList: [
      { lbName: '生命加成', lbCurNUm: '12%', lbupNUm: '15%', showBg: true },
      { lbName: '怒气', lbCurNUm: '14', lbupNUm: '17' },
      { lbName: '增伤', lbCurNUm: '6%', lbupNUm: '8%', showBg: true },
    ],
  }),
  toyGetView: (address?: URLSearchParams) => {
    createSampleHeroes();
    return { type: Entity.EEntityTypeHeroArtifact, code: Number(address?.get('toy') ?? BEAR), num: 1 };
  },
} satisfies Samples;

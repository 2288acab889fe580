import type { FormationRequest } from '#module/formation/editor/HeroFormationView';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { createSampleHeroes, setUpTeam } from '../sampleHeroes';
import type { Samples } from '../views';

const slots = [27, 30, 12, 5].map((kind, i) => ({ uuid: `hero-${kind}`, pos: [1, 2, 3, 5][i] }));

export default {
  /** `&main` opens the view for the main team only. */
  HeroFormationView: (address: URLSearchParams): FormationRequest => {
    createSampleHeroes();
    setUpTeam(2, slots);
    return address.has('main') ? {} : { moduleId: Module.TrialBoss };
  },
} satisfies Samples;

import type { FormationRequest } from '#module/formation/editor/HeroFormationView';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { createSampleHeroes, setUpTeam } from '../sampleHeroes';
import type { Samples } from '../views';

const teamSlots = [27, 30, 12, 5].map((heroNumber, i) => ({ uuid: `hero-${heroNumber}`, pos: [1, 2, 3, 5][i] }));

export default {
  /** `&main` opens the view for the main team only. */
  HeroFormationView: (urlParams: URLSearchParams): FormationRequest => {
    createSampleHeroes();
    setUpTeam(2, teamSlots);
    return urlParams.has('main') ? {} : { moduleId: Module.TrialBoss };
  },
} satisfies Samples;

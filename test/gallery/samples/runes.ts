import { wearRunes } from '../runes';
import type { Samples } from '../views';

export default {
  HeroRuneSubView: () => ({ myHeroUuid: wearRunes() }),
  RuneSelectView: () => ({ heroUuid: wearRunes(), pos: 2 }),
} satisfies Samples;

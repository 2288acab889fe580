import { ActivityModule } from '#module/activity/common/ActivityModule';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { mockOperations, runActivity } from '../activities';
import { equipSampleRunes } from '../sampleRunes';
import type { Samples } from '../views';

/**
 * Sets up the activity that replaces a rune by one of another type. `?origin=worn-11` selects the rune to replace, and
 * an empty `origin` selects none.
 */
const runReplacement = (urlParams = new URLSearchParams()) => {
  equipSampleRunes();
  ActivityModule.Ins.actOriginRuneUuid = urlParams.get('origin') ?? 'free-70014';
  ActivityModule.Ins.actTargetRuneCode = 70084;
  mockOperations(() => ({}));
  return runActivity(Code.Replacement, { data: {} });
};

export default {
  ActView338: runReplacement,
  ActView338RuneSelect: (urlParams?: URLSearchParams) => ({
    ...runReplacement(urlParams),
    isTarget: urlParams?.has('target') ?? false,
  }),
} satisfies Samples;

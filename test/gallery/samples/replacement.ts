import { ActivityModule } from '#module/activity/common/ActivityModule';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { answerWith, runActivity } from '../activities';
import { wearRunes } from '../runes';
import type { Samples } from '../views';

/** A flame that becomes a shield, or another one, or nothing yet: `view=ActView338?origin=worn-11`, `view=ActView338?origin`. */
const laboratory = (address = new URLSearchParams()) => {
  wearRunes();
  ActivityModule.Ins.actOriginRuneUuid = address.get('origin') ?? 'free-70014';
  ActivityModule.Ins.actTargetRuneCode = 70084;
  answerWith(() => ({}));
  return runActivity(Code.Replacement, { data: {} });
};

export default {
  ActView338: laboratory,
  ActView338RuneSelect: (address?: URLSearchParams) => ({
    ...laboratory(address),
    isTarget: address?.has('target') ?? false,
  }),
} satisfies Samples;

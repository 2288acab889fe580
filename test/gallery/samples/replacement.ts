import { ActivityModule } from '#module/activity/common/ActivityModule';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { answerWith, runActivity } from '../activities';
import { wearRunes } from '../runes';
import type { Samples } from '../views';

/** A flame that becomes a shield, or nothing yet: `view=ActView338?empty`. */
const laboratory = (address = new URLSearchParams()) => {
  wearRunes();
  const isEmpty = address.has('empty');
  ActivityModule.Ins.actOriginRuneUuid = isEmpty ? '' : 'free-70014';
  ActivityModule.Ins.actTargetRuneCode = isEmpty ? 0 : 70084;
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

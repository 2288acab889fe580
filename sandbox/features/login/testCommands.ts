import { GuideFlowLO } from '#config/tables/guide';
import { registerTestCommand } from '#sandbox/common/registerTestCommand';
import { guideStateOf } from './loginGame';

/** Marks a tutorial as not done, so that it starts again. */
registerTestCommand('UnsetGuideInfo', (player, { guide: guideId }: { guide: number }) => {
  const steps = GuideFlowLO.get(guideId)?.steps;
  if (!steps) return `没有指引${guideId}`;
  guideStateOf(player).doneSteps = guideStateOf(player).doneSteps.filter((id) => id < steps.min || id > steps.max);
  return '重新登录后生效';
});

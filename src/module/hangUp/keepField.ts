import { HomeNews } from '../common/HomeNews';
import { type HangUpModule, HangUpModuleEventType } from './HangUpModule';

/** Whoever reaches a boss sees the first fight against him: no new level or feature comes over it before it is won or lost. */
export function keepField(campaign: HangUpModule): void {
  let known = 0;
  campaign.listen(campaign, HangUpModuleEventType.ChallengeInfoUpdate, () => {
    const { sectionId = 0 } = campaign.challengeInfo ?? {};
    if (sectionId === known) return;
    known = sectionId;
    HomeNews.Ins.keepField(campaign.isAtBoss);
  });
}

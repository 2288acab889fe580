import { HomeNews } from '../common/HomeNews';
import { type HangUpModule, HangUpModuleEventType } from './HangUpModule';

/** Whoever fights against a boss sees how that ends: no new level or feature comes over it. */
export function keepField(campaign: HangUpModule): void {
  const keep = () => {
    if (campaign.isAtBoss) HomeNews.Ins.keepField();
  };
  // He is on his way, or comes again.
  campaign.listen(campaign, HangUpModuleEventType.ChallengeInfoUpdate, keep);
  campaign.listen(campaign, HangUpModuleEventType.BattleStart, keep);
}

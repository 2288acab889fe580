/*
 * Lists the relics that a hero could put on, with the strength each would add, and puts on the one
 * the player picks. `updateView` gets the sorted candidates from `findCandidates` and marks the
 * best; each candidate carries a callback through which its row calls `wear`. A change of the
 * relic list rebuilds the candidates on the next frame. With a `teamId`, the hero, the gear and
 * the wearers are those of that team.
 */
import { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import { BasePanel } from '#core/view/BasePanel';
import { RefClass } from '#engine/base/ClassUtils';
import type { GameButton } from '#extension/component/GameButton';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { showBoxButton } from '../bag/showBoxButton';
import { BattleFormationModule } from '../formation/teams/BattleFormationModule';
import { calculateStatsWithGear, gearOf } from '../gear/gearOf';
import { MagicalModule, MagicalModuleEventType } from '../gear/MagicalModule';
import { HeroModule } from '../hero/HeroModule';
import type { MagicalCandidate } from './MagicalSelectPanelItem';
import { putOn, type Wearer, wearerOf } from './wearMagical';
import './MagicalSelectPanelItem';

/**
 * Lets the player choose a relic for a hero. Those that no other hero wears come first. Within both groups, those with
 * the greatest gain in strength come first.
 */
@RefClass
export class MagicalSelectPanel extends BasePanel<Wearer> {
  override readonly skinName = 'magical/prefabs/magicalSelectView';
  private wearer: Wearer = { heroUuid: '' };

  override initRunData(wearer: Wearer): void {
    this.wearer = wearer;
  }

  override addEvents(): void {
    this.onTap('btn_close', this.close);
    showBoxButton(this, Entity.EEntityTypeMagical);
    this.listen(MagicalModule.Ins, MagicalModuleEventType.MagicalListUpdate, () =>
      this.runOnNextFrame(this.updateView),
    );
  }

  override updateView(): void {
    const candidates = this.findCandidates();
    // Sorting has put the best candidate first. It is marked only if it adds strength, so a first
    // candidate with a gain of 0 or less leaves the list without a mark.
    const [best] = candidates;
    this.component('magicals', ScrollerListComponent).dataProvider = candidates.map((each) => ({
      ...each,
      isBest: each === best && best.strengthGain > 0,
    }));
  }

  private findCandidates(): MagicalCandidate[] {
    const { heroUuid, teamId } = this.wearer;
    const hero =
      teamId === undefined
        ? HeroModule.Ins.getHero(heroUuid)
        : BattleFormationModule.Ins.getTrueTeamHeroInfo(teamId, heroUuid);
    // Without the hero there is nothing to compare, so the list stays empty.
    if (!hero) return [];
    const gear = teamId === undefined ? gearOf(heroUuid) : BattleFormationModule.Ins.getTeamGear(teamId, heroUuid);
    // Baseline for all gains, calculated with the gear unchanged. If it is 1000 and a candidate
    // leads to 1250.4, the gain is 250.
    const currentStrength = calculateStatsWithGear(hero, gear, gear).fightCap;
    const wear = (candidate: MagicalCandidate, button: GameButton) => this.wear(candidate, button);
    // The relic that this hero already wears is left out. In the sort, the gain decides only
    // between relics of the same group, so a free relic with a gain of 10 comes before a worn one
    // with a gain of 500.
    return MagicalModule.Ins.store.all
      .map((magical) => ({
        magical,
        wear,
        isBest: false,
        wearerUuid: wearerOf(magical, teamId),
        strengthGain: Math.round(calculateStatsWithGear(hero, gear, { ...gear, magical }).fightCap - currentStrength),
      }))
      .filter(({ wearerUuid }) => wearerUuid !== heroUuid)
      .sort((a, b) => Number(a.wearerUuid !== '') - Number(b.wearerUuid !== '') || b.strengthGain - a.strengthGain);
  }

  private wear({ magical: { uuid = '' } }: MagicalCandidate, button: GameButton): void {
    const unlockButton = button.lock();
    const close = this.whileShown(this.close);
    // The button is unlocked after success and failure alike, but the panel closes only after
    // success, so the player can try again.
    putOn(uuid, this.wearer, (failure) => {
      unlockButton();
      if (failure === undefined) close();
    });
  }
}

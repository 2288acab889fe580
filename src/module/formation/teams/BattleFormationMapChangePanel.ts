/*
 * Works on one hero of a battle team, named by `panelData`, and saves either a new partner or the
 * hero's removal. Both paths read the current slots, build a changed copy and send the whole team
 * through `changeTeam`, because the server takes complete teams. The base class handles the choice
 * itself.
 */
import { RefClass } from '#engine/base/ClassUtils';
import type { TeamSlot_BattleFormation_S2C as Slot } from '#proxy/BattleFormationProto';
import type { Hero_GameDef_S2C as Hero } from '#proxy/GameDefProto';
import { HeroModule } from '../../hero/HeroModule';
import { HeroPairPanel } from '../../hero/putDown/HeroPairPanel';
import { removeHero } from '../board/heroPositions';
import type { PartnerCandidate } from './BattleFormationMapChangePanelHeroItem';
import { BattleFormationModule } from './BattleFormationModule';

export interface TeamHero {
  readonly teamId: number;
  readonly heroUuid: string;
}

/**
 * Panel for choosing a partner in the main team. A hero of a battle team fights with the level and the rank of its
 * partner.
 */
@RefClass
export class BattleFormationMapChangePanel extends HeroPairPanel<TeamHero> {
  override readonly skinName = 'formation/prefabs/battleFormationMapChangePanel';
  protected override readonly initialGiftSide = 1;

  protected override get initialPartner(): Hero | undefined {
    return HeroModule.Ins.getHero(this.slots.find(({ uuid }) => uuid === this.panelData.heroUuid)?.partnerUuid);
  }

  protected override findCandidates(): readonly Hero[] {
    // A hero can be in both teams, so it is excluded here from being its own partner.
    return HeroModule.Ins.getOnPosHerosInfo().filter(({ uuid }) => uuid !== this.panelData.heroUuid);
  }

  protected override findEntries(): PartnerCandidate[] {
    // Slots without a partner add only undefined, which marks no candidate with an ID.
    const usedPartners = new Set(this.slots.map(({ partnerUuid }) => partnerUuid));
    return super.findEntries().map((entry) => ({ ...entry, isBusy: usedPartners.has(entry.hero.uuid) }));
  }

  protected override getHeroesAfterChoice(hero: Hero, partner: Hero): readonly [Hero, Hero] {
    // Builds a copy for the preview, so the hero held by `HeroModule` keeps its own level.
    return [{ ...hero, level: partner.level, sectionLevel: partner.sectionLevel }, partner];
  }

  protected override putDown(): void {
    const { teamId, heroUuid } = this.panelData;
    const { slots } = this;
    const positions = new Map(slots.map(({ uuid = '', pos = 0 }) => [uuid, pos]));
    // This map only serves to ask whether the removal is allowed. If not, nothing is sent.
    if (!removeHero(positions, heroUuid)) return;
    const others = slots.filter(({ uuid }) => uuid !== heroUuid);
    BattleFormationModule.Ins.changeTeam(teamId, others, this.closeOnSuccess('putDownBtn'));
  }

  protected override applyChoice(hero: Hero, { uuid: partnerUuid }: Hero): void {
    // The other slots are passed on unchanged, so their partners survive the request.
    const slots = this.slots.map((slot) => (slot.uuid === hero.uuid ? { ...slot, partnerUuid } : slot));
    BattleFormationModule.Ins.changeTeam(this.panelData.teamId, slots, this.closeOnSuccess('okBtn'));
  }

  private get slots(): readonly Slot[] {
    return BattleFormationModule.Ins.getTeam(this.panelData.teamId);
  }
}

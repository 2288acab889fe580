import { RefClass } from '#engine/base/ClassUtils';
import type { Hero_GameDef_S2C as Hero, Rune_GameDef_S2C as Rune } from '#proxy/GameDefProto';
import { BattleFormationModule, BattleFormationModuleEventType } from '../formation/teams/BattleFormationModule';
import type { HeroGear } from '../gear/gearOf';
import { RuneModule } from '../gear/RuneModule';
import { RuneSelectView } from './RuneSelectView';
import './BattleFormationRuneSelectViewItem';

/** Lets the player choose the runes of a hero in a battle team. */
@RefClass
export class BattleFormationRuneSelectView extends RuneSelectView {
  override readonly skinName = 'formation/prefabs/battleFormationRuneSelectView';

  override addEvents(): void {
    super.addEvents();
    this.listen(BattleFormationModule.Ins, BattleFormationModuleEventType.TeamUpdate, () =>
      this.runOnNextFrame(this.onRunesChanged),
    );
  }

  protected override get hero(): Hero | undefined {
    return BattleFormationModule.Ins.getTrueTeamHeroInfo(this.teamId, this.heroSlot.heroUuid);
  }

  protected override get gear(): HeroGear {
    return BattleFormationModule.Ins.getTeamGear(this.teamId, this.heroSlot.heroUuid);
  }

  protected override get runes(): readonly Rune[] {
    const { Ins: teams } = BattleFormationModule;
    const teamRunes = teams.getTeam(this.teamId).flatMap(({ uuid = '' }) => teams.getTeamGear(this.teamId, uuid).runes);
    const teamRunesByUuid = new Map(teamRunes.map((rune) => [rune.uuid, rune]));
    // Marks a rune as free if no hero wears it in this team, even if a hero wears it outside the team.
    return RuneModule.Ins.runeList.map((rune) => teamRunesByUuid.get(rune.uuid) ?? { ...rune, heroUuid: '', pos: 0 });
  }

  protected override get hidesDots(): boolean {
    return true;
  }

  private get teamId(): number {
    return this.heroSlot.teamId ?? 0;
  }
}

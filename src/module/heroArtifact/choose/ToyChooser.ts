/*
 * Shows a hero next to the toys it could wear, and keeps the list current while toys and teams
 * change. The recipient given on opening decides which hero and which choices appear. Subclasses
 * supply the skin, whose nodes must have the names used here. Choosing happens in the list's rows;
 * this view closes once a toy was put on or taken off.
 */
import { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import { HeroLO } from '#config/tables/hero';
import { HeroArtifactLO } from '#config/tables/toy';
import { JumpMgr } from '#core/jump/JumpMgr';
import { UnlockMgr } from '#core/unlock/UnlockMgr';
import { BasePanel } from '#core/view/BasePanel';
import { ResPathUtils } from '#extension/resource/ResPathUtils';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import type { Hero_GameDef_S2C as Hero } from '#proxy/GameDefProto';
import { HeroDynamicModel } from '../../common/hero/HeroDynamicModel';
import { heroModelPathOf, heroNameOf } from '../../common/hero/heroDisplay';
import { BattleFormationModule, BattleFormationModuleEventType } from '../../formation/teams/BattleFormationModule';
import { HeroArtifactEventType, HeroArtifactModule } from '../../gear/HeroArtifactModule';
import { HeroModule } from '../../hero/HeroModule';
import type { ToyRecipient } from '../wearToy';
import { listToyChoices, type ToyChoice } from './toyChoices';

/** Icon in the dream bubble if no toy was made for the hero, and none can be chosen. */
const DEFAULT_DREAM_ICON = 'bone';

/**
 * Lets the player choose a hero's toy. A dream bubble shows the toy that was made for the hero, or else the best one in
 * the list.
 */
export abstract class ToyChooser extends BasePanel<ToyRecipient> {
  private recipient: ToyRecipient = { heroUuid: '' };

  override initRunData(recipient: ToyRecipient): void {
    this.recipient = recipient;
  }

  override addEvents(): void {
    this.onTap('btnClose', this.close);
    this.onTap('machineBtn', this.openToyMaker);
    // This event comes after a successful choice, whether made in a row or in the details view.
    this.listen(HeroArtifactModule.Ins, HeroArtifactEventType.ToyPutOnAndDown, this.close);
    this.listen(HeroArtifactModule.Ins, HeroArtifactEventType.ArtifactListUpdate, () =>
      this.runOnNextFrame(this.showToys),
    );
    this.listen(BattleFormationModule.Ins, BattleFormationModuleEventType.TeamUpdate, () =>
      this.runOnNextFrame(this.showToys),
    );
  }

  override updateView(): void {
    const hero = HeroModule.Ins.getHero(this.recipient.heroUuid);
    // Without the hero there is nothing to choose for, so the view closes before it touches its
    // nodes.
    if (!hero) {
      this.close();
      return;
    }
    this.label('heroName').string = heroNameOf(hero);
    this.component('heroDynamicModel', HeroDynamicModel).model = heroModelPathOf(hero);
    // Has to run before the dream icon is chosen, because `dreamIconOf` reads the best toy from
    // the list filled here.
    this.showToys();
    this.sprite('dreamIcon').replace(ResPathUtils.getShuzhiPath(this.dreamIconOf(hero)));
  }

  private get list(): ScrollerListComponent {
    return this.component('toys', ScrollerListComponent);
  }

  private showToys(): void {
    const choices = listToyChoices(this.recipient);
    this.list.dataProvider = choices;
    // The way to the toy maker appears if there is nothing to choose, provided that its view is
    // registered and the player has unlocked it.
    const hasMachine = JumpMgr.Ins.hasTarget('ToyMakerView') && UnlockMgr.Ins.checkPass(Module.ToyMaker).allow;
    this.node('machineBtn').active = choices.length === 0 && hasMachine;
  }

  private dreamIconOf({ code = 0 }: Hero): string {
    const subType = HeroLO.get(code)?.subType;
    // An `exType` of 0 marks no particular hero, so it is ruled out before the comparison.
    const intendedToy = HeroArtifactLO.store.find(({ exType }) => exType > 0 && exType === subType);
    // Relies on the order from `listToyChoices`, with the best toy first. In an empty list `best`
    // is undefined, and the search goes on to the default icon.
    const [best] = this.list.dataProvider as ToyChoice[];
    return intendedToy?.icon ?? HeroArtifactLO.get(best?.toyInfo.code ?? 0)?.icon ?? DEFAULT_DREAM_ICON;
  }

  private openToyMaker(): void {
    this.close();
    JumpMgr.Ins.jumpTo('ToyMakerView');
  }
}

/*
 * Fills the celebration screen for a new toy from the toy's table row. Opening it also marks the
 * kind as seen, which happens before anything is drawn. The exclusive part is filled separately
 * and hidden if it has neither a skill nor attributes.
 */
import { ListView } from '#component/list/ListView';
import type { EntityRecord } from '#config/schema/entities';
import { HeroArtifactLO } from '#config/tables/toy';
import { BasePanel } from '#core/view/BasePanel';
import { AudioConfig } from '#define/AudioConfig';
import { getHeroBgByColor } from '#define/Quality';
import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import { AudioMgr } from '#extension/audio/AudioMgr';
import { GameSpine } from '#extension/component/GameSpine';
import { ResPathUtils } from '#extension/resource/ResPathUtils';
import { nameColor } from '../common/nameColor';
import { HeroArtifactModule } from '../gear/HeroArtifactModule';
import { showToySkill } from './showProperty';
import { attrsOf, createAttributeRows } from './toyAttributes';
import { intendedHeroOf } from './toyDetails';

/** Presents the first toy of each kind that the player gets. The toy comes out of a ball. */
@RefClass
export class toyGetView extends BasePanel<EntityRecord> {
  override readonly skinName = 'toyMaker/prefabs/view/toyGetView';
  override readonly isCelebration = true;
  override openSound = AudioConfig.Rare;

  /** No common entrance animation, because the nodes have their own. */
  override get animatedNodes(): readonly Node[] {
    return [];
  }

  override addEvents(): void {
    this.onTap('closeBtn', this.close);
  }

  override updateView({ code }: EntityRecord): void {
    // Runs before the row is looked up, so a code without a row is marked too, and then the view
    // closes.
    HeroArtifactModule.Ins.markKindSeen(code);
    const row = HeroArtifactLO.get(code);
    if (!row) {
      this.close();
      return;
    }
    AudioMgr.Ins.vibrate();
    const { name, color, iconBig } = row;
    this.label('toyName').string = name;
    this.label('toyName').color = nameColor(color);
    this.sprite('toyIcon').replace(ResPathUtils.getShuzhiPath(iconBig));
    // Drops the first character of the colour text and reads the rest as hexadecimal: "#F2E07D"
    // would become 0xF2E07D.
    this.node('shell').color = Number.parseInt(getHeroBgByColor(color).slice(1), 16);
    // The layout sets no default animation for this effect, so it is started here.
    this.component('titleEffect', GameSpine).play('ui_hdxwj_1_01', false, true);
    this.component('attrList_common', ListView).dataProvider = createAttributeRows(attrsOf(row.baseAttr));
    this.showSpecial(row);
  }

  private showSpecial(row: HeroArtifactLO): void {
    const intendedHero = intendedHeroOf(row);
    const attrs = createAttributeRows(attrsOf(row.exAttr));
    // `showToySkill` must stay on the left of `||`, because it also fills the skill nodes. On the
    // right, it would be skipped for toys with exclusive attributes.
    this.node('special').active = showToySkill(this, row) || attrs.length > 0;
    this.label('specialHeroName').string = intendedHero ? `[${intendedHero.name}]` : '[所有狗将]';
    this.component('attrList_special', ListView).dataProvider = attrs;
  }
}

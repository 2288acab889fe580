/*
 * Shows the gear of one hero, lets the viewer select a piece, and offers upgrades and resets if
 * the hero is the player's own. `_params` decides whose gear is read: a battle team's when
 * `teamId` is set, otherwise what `getShownGear` returns. Gear isn't stored here; the getters
 * fetch it on each use, and only the uuid of the selected piece is kept. `redraw` refreshes the
 * treasures and then the pieces, which ends in `_updateCurSelectUuid` and, if a piece is selected,
 * in the update of buttons and red dots. `init` must run before any drawing, because it creates
 * `numbers`.
 */
import { ListView } from '#component/list/ListView';
import { BaseView } from '#core/view/BaseView';
import { BTN_COLOR } from '#define/Button';
import { RefClass } from '#engine/base/ClassUtils';
import type { Rect } from '#engine/scene/BaseNode';
import type { Node } from '#engine/scene/Node';
import { RichText } from '#engine/text/RichText';
import type { Equip_GameDef_S2C as Equip } from '#proxy/GameDefProto';
import { nameColor } from '../common/nameColor';
import { BattleFormationModule, BattleFormationModuleEventType } from '../formation/teams/BattleFormationModule';
import type { HeroGear } from '../gear/gearOf';
import { HeroEquipModule } from '../gear/HeroEquipModule';
import { watchGear } from '../gear/watchGear';
import { GrowthButton } from '../growth/GrowthButton';
import { HeroAttributeChanges } from '../growth/HeroAttributeChanges';
import { showRedDot } from '../growth/showRedDot';
import { HeroModule } from '../hero/HeroModule';
import { getShownGear, type HeroPageData } from '../hero/train/heroPages';
import { watchUpgradeConditions } from '../hero/watchUpgradeConditions';
import { pieceLoaderOf } from './gearSlots';
import {
  canUpgradeEquip,
  findNextEquipToUpgrade,
  getNextEquipUpgrade,
  growEquip,
  showEquipUpgrade,
  upgradeAllEquips,
} from './growEquip';
import { HeroEquipSubViewItem } from './HeroEquipSubViewItem';
import { PieceNumbers } from './PieceNumbers';
import { resetEquips } from './resetEquips';
import { suitProgressOf } from './suits';
import { TreasurePlace } from './TreasurePlace';
import { MAGICAL, TOY, type Wearer } from './treasures';

/**
 * Gives 'equipItem1' to 'equipItem4'. Index 0 of `gear.equips` belongs to 'equipItem1', so the
 * order here must match the order of the pieces.
 */
const PIECE_NODES = [1, 2, 3, 4].map((index) => `equipItem${index}`);

/**
 * Page with everything that a hero wears, except runes. The page can also show heroes of battle teams and of other
 * players.
 */
@RefClass
export class HeroEquipSubView extends BaseView<HeroPageData> {
  override readonly skinName = 'heroEquip/prefabs/heroEquipSubView';
  private _params: HeroPageData = { myHeroUuid: '' };
  private _curSelectEquipUuid = '';
  private numbers!: PieceNumbers;
  private readonly attributeChanges = new HeroAttributeChanges();

  /**
   * True without a `hero` in the parameters, and also for a hero with a `teamId`. Just a `hero`
   * without a `teamId` counts as another player's.
   */
  private get _isMyHero(): boolean {
    const { hero, teamId } = this._params;
    return !hero || teamId !== undefined;
  }

  private get wearer(): Wearer {
    const { myHeroUuid: heroUuid, teamId, hero } = this._params;
    return { heroUuid, teamId, otherPlayerHeroCode: this._isMyHero ? undefined : hero?.code };
  }

  /**
   * Compares with undefined instead of testing for truth, so a team with id 0 would still be
   * treated as a team.
   */
  private get gear(): HeroGear {
    const { myHeroUuid, teamId } = this._params;
    return teamId === undefined
      ? getShownGear(this._params)
      : BattleFormationModule.Ins.getTeamGear(teamId, myHeroUuid);
  }

  /**
   * Searches by uuid on each call, so after an upgrade it returns the piece's current state.
   * Undefined if nothing is selected or the piece is no longer worn.
   */
  private get selected(): Equip | undefined {
    return this.gear.equips.find(({ uuid }) => uuid === this._curSelectEquipUuid);
  }

  override init(root: Node, isWindow = true): void {
    super.init(root, isWindow);
    this.numbers = new PieceNumbers(this.component('attrList', ListView));
  }

  override initRunData(params: HeroPageData): void {
    this._params = params;
  }

  override addEvents(): void {
    const [button, upgradeAllButton] = ['upLevelBtn', 'oneKeyUpLevelBtn'].map((name) =>
      this.component(name, GrowthButton),
    );
    this.onTap('upLevelBtn', () => this.selected && growEquip(this.selected, button));
    this.onTap('oneKeyUpLevelBtn', () => upgradeAllEquips(this._params.myHeroUuid, upgradeAllButton));
    this.onTap('oneKeyRebornBtn', this.resetAllEquips);
    for (const [i, name] of PIECE_NODES.entries()) {
      // Reads the gear when tapped, since it may have changed since the listener was added. An
      // empty place passes undefined, which the default parameter turns into '' and so clears the
      // selection.
      this.onTap(name, () => this._updateCurSelectUuid(this.gear.equips[i]?.uuid));
    }
    watchGear(this, this.redraw);
    watchUpgradeConditions(this, this._onItemUpdate);
    const onTeamUpdate = () => this.runOnNextFrame(this._onBattleFormationInfoUpdate);
    this.listen(BattleFormationModule.Ins, BattleFormationModuleEventType.TeamUpdate, onTeamUpdate);
  }

  override updateView(): void {
    const { _isMyHero } = this;
    this.node('actions').active = _isMyHero;
    this.node('suitText').active = !_isMyHero;
    this.redraw();
  }

  override onClose(): void {
    // Stops the running number display. Clearing the selection lets the next opening start with
    // the piece that `findNextEquipToUpgrade` suggests.
    this.numbers.stop();
    this._curSelectEquipUuid = '';
  }

  private redraw(): void {
    const { toy, magical } = this.gear;
    const { wearer } = this;
    this.component('artifactSlot', TreasurePlace).data = { kind: TOY, worn: toy, wearer };
    this.component('magicalSlot', TreasurePlace).data = { kind: MAGICAL, worn: magical, wearer };
    this._updateCurHero();
    // Shows gained attributes only for the player's own heroes outside battle teams, because all others wear different
    // gear than in `HeroModule`.
    if (this._isMyHero && wearer.teamId === undefined) {
      this.attributeChanges.show(HeroModule.Ins.getHero(wearer.heroUuid), this.getAttributeChangeArea());
    }
  }

  /** Area over the hero's strength, where gained attributes are shown. */
  private getAttributeChangeArea(): Rect {
    const [left, right] = ['artifactSlot', 'magicalSlot'].map((name) => this.node(name).worldRect());
    // Spans both treasure slots and starts at half the height of the left one. With left at x 100,
    // y 200, 80 wide and 60 high, and right at x 500 and 80 wide, the result is x 100, y 230,
    // width 500 + 80 - 100 = 480 and height 60.
    return { ...left, y: left.y + left.height / 2, width: right.x + right.width - left.x };
  }

  /**
   * Shows the four pieces of equipment. Selects the piece that the player has chosen, or else the next one to upgrade.
   */
  private _updateCurHero(): void {
    const { equips } = this.gear;
    // Must come before the selection below, which compares the uuid with the `data` of each item.
    // Places beyond the end of `equips` get undefined and are drawn empty.
    for (const [i, name] of PIECE_NODES.entries()) this.component(name, HeroEquipSubViewItem).data = equips[i];
    this._updateCurSelectUuid((this.selected ?? findNextEquipToUpgrade(equips))?.uuid);
    // Uses the highest rank among the pieces: 2, 3, 1 and a missing rank give 3. The leading 0
    // matters when nothing is worn, as `Math.max` without arguments returns -Infinity.
    const suit = suitProgressOf(equips, Math.max(0, ...equips.map(({ sectionLevel = 0 }) => sectionLevel)));
    this.component('suitText', RichText).string = suit ? `套装属性 ${suit.count}\n${suit.bonuses}` : '';
  }

  private _updateCurSelectUuid(uuid = ''): void {
    // Stored first, because the `selected` getter on the next line looks the piece up by this
    // field.
    this._curSelectEquipUuid = uuid;
    const { selected } = this;
    for (const name of PIECE_NODES) {
      const item = this.component(name, HeroEquipSubViewItem);
      item.isSelect = uuid !== '' && item.data?.uuid === uuid;
    }
    this.node('selected').active = selected !== undefined;
    if (!selected) return;
    const { name, color } = pieceLoaderOf(selected);
    this.label('equipName').string = name;
    this.label('equipName').color = nameColor(color);
    this.numbers.show(selected);
    // The upgrade button depends on the selected piece, so it has to be refreshed on each new
    // selection, not just when items change.
    this._onItemUpdate();
  }

  /**
   * Also runs alone when upgrade conditions change. Gear is the same then, so buttons and red dots
   * are refreshed without redrawing the pieces.
   */
  private _onItemUpdate(): void {
    this._updateUpLevelBtnState();
    this._updateUpLevelRed();
    for (const name of ['artifactSlot', 'magicalSlot']) this.component(name, TreasurePlace).updateRed();
  }

  private _onBattleFormationInfoUpdate(): void {
    // Changes to teams don't matter while the page shows a hero outside a team.
    if (this._params.teamId !== undefined) this.redraw();
  }

  _updateUpLevelBtnState(): void {
    const { selected } = this;
    if (!this._isMyHero || !selected) return;
    // The kind 'none' means that neither a level nor a rank is left to gain, so the tip replaces
    // the button.
    const isMaxLevel = getNextEquipUpgrade(selected).kind === 'none';
    const button = this.component('upLevelBtn', GrowthButton);
    button.node.active = !isMaxLevel;
    this.node('maxLevelTips').active = isMaxLevel;
    showEquipUpgrade(button, selected);
  }

  private _updateUpLevelRed(): void {
    const { myHeroUuid, teamId } = this._params;
    // The order of the tests matters: `HeroModule` gear is asked about only for the player's own
    // hero outside a team, so other heroes never light the dot.
    const isLit = this._isMyHero && teamId === undefined && HeroEquipModule.Ins.isCanOneKeyUpLevel(myHeroUuid);
    showRedDot(this.node('oneKeyUpLevelBtn'), isLit);
    const canUpgrade = this.gear.equips.some(canUpgradeEquip);
    this.component('oneKeyUpLevelBtn', GrowthButton).color = canUpgrade ? BTN_COLOR.GREEN : BTN_COLOR.GRAY;
  }

  private resetAllEquips(): void {
    const hero = HeroModule.Ins.getHero(this._params.myHeroUuid);
    if (hero) resetEquips(this, 'oneKeyRebornBtn', hero);
  }
}

/*
 * Shows the details of one relic and lets the player train it, put it on or take it off.
 * `updateView` looks the relic up by the uuid in the params, and `showMagical` then fills in the
 * texts, the attribute lists and the buttons. Later changes to the relic list or to a team go
 * through `updateMagical` on the next frame, which can also find the relic by its wearer. The
 * panel closes itself when the relic can't be found.
 */
import { BaseItem } from '#component/item/BaseItem';
import { ListView } from '#component/list/ListView';
import { JumpMgr } from '#core/jump/JumpMgr';
import { BasePanel } from '#core/view/BasePanel';
import { COLOR_CONFIG } from '#define/Quality';
import { RefClass } from '#engine/base/ClassUtils';
import { Label } from '#engine/text/Label';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import type { Magical_GameDef_S2C as Magical } from '#proxy/GameDefProto';
import { heroNameOf } from '../common/hero/heroDisplay';
import { nameColor } from '../common/nameColor';
import { BattleFormationModule, BattleFormationModuleEventType } from '../formation/teams/BattleFormationModule';
import { MagicalModule, MagicalModuleEventType } from '../gear/MagicalModule';
import { showRedDot } from '../growth/showRedDot';
import { HeroModule } from '../hero/HeroModule';
import { entityRecordOf, getBasicAttrs, getStarAttrs, type MagicalAttr, magicalRowOf } from './magicalData';
import { putOn, takeOff, type Wearer, wearerOf, wornMagicalOf } from './wearMagical';
import './MagicalDetailPanelRandomAttrItem';

export interface MagicalDetailParams {
  readonly myMagicalUuid: string;
  /** Uuid of the hero from whose gear the panel was opened. */
  readonly heroUuid?: string;
  /**
   * When set, the wearer is looked up for this team, and the train button is hidden.
   */
  readonly teamId?: number;
  /**
   * Hides the whole group of buttons, whatever the other params say.
   */
  readonly notShowOperateBtn?: boolean;
  /**
   * Offers the way to the gear page instead of the wear button, as long as the relic has no
   * `heroUuid`.
   */
  readonly showGoWearBtn?: boolean;
}

/** Maximum height of the attribute lists in pixels. Longer lists scroll. */
const MAX_LIST_HEIGHT = 520;

@RefClass
export class MagicalDetailPanel extends BasePanel<MagicalDetailParams> {
  override readonly skinName = 'magical/prefabs/magicalDetailView';
  private params: MagicalDetailParams = { myMagicalUuid: '' };
  private magical: Magical | undefined;

  override initRunData(params: MagicalDetailParams): void {
    this.params = params;
  }

  override addEvents(): void {
    this.onTap('btn_close', this.close);
    this.onTap('btn_train', this.openTrainPanel);
    this.onTap('btn_wear', this.putOnOrTakeOff);
    this.onTap('btn_go_wear', this.openEquipPage);
    this.listen(MagicalModule.Ins, MagicalModuleEventType.MagicalListUpdate, () =>
      this.runOnNextFrame(this.updateMagical),
    );
    this.listen(BattleFormationModule.Ins, BattleFormationModuleEventType.TeamUpdate, () =>
      this.runOnNextFrame(this.updateMagical),
    );
  }

  override updateView(): void {
    const magical = MagicalModule.Ins.getMagical(this.params.myMagicalUuid);
    if (magical) this.showMagical(magical);
    else this.close();
  }

  /**
   * `btn_go_wear` and `btn_wear` exclude each other. If the gear page isn't available as a jump
   * target, a relic that qualifies for `btn_go_wear` shows neither.
   */
  _updateBtnState(): void {
    const { magical, params } = this;
    const { heroUuid, teamId, notShowOperateBtn, showGoWearBtn } = params;
    if (!magical) return;
    const canGoToEquip = !magical.heroUuid && showGoWearBtn === true;
    // Comparing with undefined makes a team id of 0 count as a team.
    const canTrain = !heroUuid && teamId === undefined;
    this.node('buttons').active = !notShowOperateBtn;
    this.node('btn_go_wear').active = canGoToEquip && JumpMgr.Ins.hasTarget(Module.Equip);
    this.node('btn_wear').active = !canGoToEquip;
    this.node('btn_train').active = canTrain;
    this.node('btn_wear').find('text')!.getComponent(Label)!.string = wearerOf(magical, teamId) ? '卸 下' : '穿 戴';
    showRedDot(this.node('btn_train'), canTrain && MagicalModule.Ins.isHeroMagicalHaveRed(magical.heroUuid));
  }

  /**
   * Updates the panel. If the relic has got a new id, finds it by the hero that wears it. The id changes when the relic
   * leaves its stack, or loses its random attributes and skills.
   */
  private updateMagical(): void {
    const { heroUuid } = this.params;
    const magical =
      MagicalModule.Ins.getMagical(this.params.myMagicalUuid) ??
      (heroUuid && wornMagicalOf({ ...this.params, heroUuid }));
    if (magical) this.showMagical(magical);
    else this.close();
  }

  private showMagical(magical: Magical): void {
    // Must be set before `_updateBtnState` runs, which reads the relic from this field, as do the
    // tap handlers.
    this.magical = magical;
    // A relic without a config row is still shown, with empty texts and colour 1.
    const { name = '', desc = '', icon = '', color = 1 } = magicalRowOf(magical) ?? {};
    const wearer = HeroModule.Ins.getHero(wearerOf(magical, this.params.teamId));
    this.component('cell', BaseItem).data = entityRecordOf(magical);
    // An empty icon gives an empty path here, not the path of the folder.
    this.sprite('baby').replace(icon && `magical/ui/baby/${icon}`);
    this.label('lb_name').string = name;
    this.label('lb_name').color = nameColor(color);
    this.label('lb_quality').string = `品质：${COLOR_CONFIG[color]?.qualityName ?? ''}`;
    this.label('lb_wearer').string = wearer ? `监护狗：${heroNameOf(wearer)}` : '监护狗：还没有';
    this.label('lb_desc').string = desc;
    this.showAttrs(magical);
    this._updateBtnState();
  }

  private showAttrs(magical: Magical): void {
    const randomEntries = [...(magical.entries ?? [])];
    // Each position contributes the star attributes for its own id and level, and all of them end
    // up in one flat list.
    const stars = [...(magical.positions ?? [])].flatMap(({ id, level }) => getStarAttrs(id, level));
    const attrLists: readonly [list: string, attrs: readonly MagicalAttr[], hint?: string][] = [
      ['basicAttrs', getBasicAttrs(magical)],
      ['randomAttrs', randomEntries, 'lb_random'],
      ['starAttrs', stars, 'lb_star'],
    ];
    // An empty list is hidden. The random and star lists then show their hint in its place; the
    // basic list has none.
    for (const [list, attrs, emptyHint] of attrLists) {
      this.component(list, ListView).dataProvider = [...attrs];
      this.node(list).active = attrs.length > 0;
      if (emptyHint) this.node(emptyHint).active = attrs.length === 0;
    }
    // The height of `blocks` depends on the lists that were just filled, so it is read only after
    // the layout. Blocks of 300 pixels give a room of 300, and blocks of 700 give one of 520.
    this.runAfterLayout(() => {
      this.node('room').height = Math.min(MAX_LIST_HEIGHT, this.node('blocks').height);
    });
  }

  private openTrainPanel(): void {
    // Read before the panel closes, because the jump comes after that.
    const { uuid } = this.magical ?? {};
    this.close();
    JumpMgr.Ins.jumpTo('MagicalTrainPanel', { myMagicalUuid: uuid });
  }

  private putOnOrTakeOff(): void {
    const { magical, params } = this;
    if (!magical?.uuid) return;
    const heroUuid = wearerOf(magical, params.teamId);
    // A relic that is worn comes off its actual wearer, who replaces the hero in the params and
    // may be a different one. A relic that isn't worn goes on the hero in the params. Without such
    // a hero, the player has to choose one on the gear page.
    if (heroUuid) takeOff(magical.uuid, { ...params, heroUuid }, this.closeOnSuccess('btn_wear'));
    else if (params.heroUuid) putOn(magical.uuid, params as Wearer, this.closeOnSuccess('btn_wear'));
    else this.openEquipPage();
  }

  /** Opens the gear page, on which heroes put on a relic. */
  private openEquipPage(): void {
    // The panel stays open if the jump doesn't take place.
    if (JumpMgr.Ins.jumpIfUnlocked(Module.Equip)) this.close();
  }
}

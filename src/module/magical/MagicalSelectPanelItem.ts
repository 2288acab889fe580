/*
 * Shows one relic that a hero could wear, with its strength gain and its present wearer.
 * `dataChanged` copies the candidate supplied by the panel into the nodes. A tap on the wear
 * button goes back to the panel through the candidate's own callback, while a tap on the cell
 * opens the details of the relic.
 */
import type { BaseItem } from '#component/item/BaseItem';
import { BaseItemRenderComponent } from '#component/item/BaseItemRenderComponent';
import type { ListView } from '#component/list/ListView';
import { JumpMgr } from '#core/jump/JumpMgr';
import { NumberFormatUtils } from '#core/utils/NumberFormatUtils';
import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import type { Label } from '#engine/text/Label';
import { BtnEventType, GameButton } from '#extension/component/GameButton';
import type { Magical_GameDef_S2C as Magical } from '#proxy/GameDefProto';
import { heroNameOf } from '../common/hero/heroDisplay';
import { nameColor } from '../common/nameColor';
import { HeroModule } from '../hero/HeroModule';
import { entityRecordOf, getBasicAttrs, magicalRowOf } from './magicalData';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    MagicalSelectPanelItem: MagicalSelectPanelItem;
  }
}

export interface MagicalCandidate {
  readonly magical: Magical;
  /** Uuid of the hero that wears the relic now; '' if no hero wears it. */
  readonly wearerUuid: string;
  /** Strength that the hero gains with the relic. */
  readonly strengthGain: number;
  /**
   * True for at most one candidate of a list.
   */
  readonly isBest: boolean;
  /**
   * Takes the tapped button as well, so that the panel can lock it while the request runs.
   */
  readonly wear: (candidate: MagicalCandidate, button: GameButton) => void;
}

/** Row with a relic that a hero could wear. */
@RefClass
export class MagicalSelectPanelItem extends BaseItemRenderComponent<MagicalCandidate | null> {
  cell: BaseItem | null = null;
  lb_name: Label | null = null;
  attrs: ListView | null = null;
  best: Node | null = null;
  gain: Node | null = null;
  lb_gain: Label | null = null;
  btn_wear: GameButton | null = null;
  lb_wearer: Label | null = null;

  override onEnable(): void {
    const { btn_wear: button, cell } = this;
    const cellButton = cell?.getComponent(GameButton);
    // Reads `data` at the time of the tap, so a row that has been given another relic since it was
    // enabled acts on the new one.
    if (button) this.listen(button, BtnEventType.OnTouchTap, () => this.data?.wear(this.data, button));
    if (cellButton) this.listen(cellButton, BtnEventType.OnTouchTap, this.showDetails);
  }

  override dataChanged(): void {
    // A row without data keeps its last contents.
    if (!this.data) return;
    const { magical, wearerUuid, strengthGain, isBest } = this.data;
    const { name = '', color = 1 } = magicalRowOf(magical) ?? {};
    const hero = HeroModule.Ins.getHero(wearerUuid);
    if (this.cell) this.cell.data = entityRecordOf(magical);
    // Only the first two basic attributes are shown; the details have the full list.
    if (this.attrs) this.attrs.dataProvider = getBasicAttrs(magical).slice(0, 2);
    if (this.best) this.best.active = isBest;
    // Hidden only when the strength stays the same; a loss is shown as well.
    if (this.gain) this.gain.active = strengthGain !== 0;
    // Positive gains get a plus sign here; for losses and zero, the formatted number stands alone.
    setText(this.lb_gain, `${strengthGain > 0 ? '+' : ''}${NumberFormatUtils.formatNumStyle1(strengthGain)}`);
    setText(this.lb_name, name, nameColor(color));
    // The empty text removes the wearer of the relic that the row showed before.
    setText(this.lb_wearer, hero ? `${heroNameOf(hero)}戴着` : '');
  }

  /**
   * Opens the details without their buttons, so putting on the relic is left to this row.
   */
  private showDetails(): void {
    const { uuid } = this.data?.magical ?? {};
    if (uuid) JumpMgr.Ins.jumpTo('MagicalDetailPanel', { myMagicalUuid: uuid, notShowOperateBtn: true });
  }
}

/**
 * Leaves the colour alone if none is given, as for the gain and the wearer. The comparison with
 * undefined matters because 0 is a valid colour number too.
 */
function setText(label: Label | null, text: string, color?: number): void {
  if (!label) return;
  label.string = text;
  if (color !== undefined) label.color = color;
}

/*
 * Shows one unit of a finished fight: its picture and three columns for damage dealt, healing and
 * damage taken. Setting `data` just stores the unit and marks the item dirty; the next `update`
 * that finds a unit draws the picture through `showUnit` and the columns through `showColumn`. A
 * tap on the picture sends the cell's loader through CommonModule, where BattleStatisticsView
 * listens and opens the details. The loader that `showUnit` leaves in the cell therefore decides
 * whether a tap does anything.
 */
import { BaseItem } from '#component/item/BaseItem';
import type { commonProgressBar } from '#component/widget/commonProgressBar';
import { AvatarLO } from '#config/tables/item';
import { ITEM_COLOR_2_FRAME_PLUS } from '#define/Quality';
import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import type { Label } from '#engine/text/Label';
import { BaseComponent } from '#extension/component/BaseComponent';
import { BtnEventType, GameButton } from '#extension/component/GameButton';
import { ResPathUtils } from '#extension/resource/ResPathUtils';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { BattleUtils } from '#rules/battle/BattleUtils';
import { CommonModule } from '../../common/CommonModule';
import { CommonModuleEventType } from '../../common/CommonModuleEventType';
import { EntityDataLoader } from '../../entity/EntityDataLoader';
import type { BattleStatisticsItemVo } from './statistics';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    BattleStatisticsItem: BattleStatisticsItem;
  }
}

/** Avatar of the player's own leader, used for units that are no heroes and have no other picture. */
const DEFAULT_LEADER_AVATAR = 100001;
/**
 * Key into ITEM_COLOR_2_FRAME_PLUS for the frame of units that are shown without a loader.
 */
const LEGENDARY_QUALITY = 7;

/** Statistics of one unit in a fight. */
@RefClass
export class BattleStatisticsItem extends BaseComponent {
  baseItemNode: Node | null = null;
  /**
   * Stays null for the right unit of a row, because the layout binds a background for the left
   * unit only.
   */
  bg: Node | null = null;
  /** Damage dealt. */
  text1: Label | null = null;
  progress1: commonProgressBar | null = null;
  /** Marks the unit that has dealt the most damage. */
  award1: Node | null = null;
  /** Healing. */
  text2: Label | null = null;
  progress2: commonProgressBar | null = null;
  /** Marks the unit that has healed the most. */
  award2: Node | null = null;
  /** Damage taken. */
  text3: Label | null = null;
  progress3: commonProgressBar | null = null;
  /** Marks the unit that has taken the most damage. */
  award3: Node | null = null;

  private unit: BattleStatisticsItemVo | undefined;
  private isDirty = false;

  get data(): BattleStatisticsItemVo | undefined {
    return this.unit;
  }

  set data(unit: BattleStatisticsItemVo | undefined) {
    this.unit = unit;
    // Drawing is left to `update`, so several assignments before the next update lead to a single
    // redraw.
    this.isDirty = true;
  }

  override onEnable(): void {
    const button = this.baseItemNode?.getComponent(GameButton);
    if (button) this.listen(button, BtnEventType.OnTouchTap, this.showHeroDetails);
  }

  override update(): void {
    // Without a unit the flag stays set: the old contents remain, and the first unit that arrives
    // is drawn.
    if (!this.isDirty || !this.unit) return;
    this.isDirty = false;
    const { index, totalHurt, maxHurt, totalCure, maxCure, totalInjury, maxInjury } = this.unit;
    if (this.bg) this.bg.active = index % 2 === 0;
    this.showUnit(this.unit);
    showColumn(this.text1, this.progress1, this.award1, totalHurt, maxHurt);
    showColumn(this.text2, this.progress2, this.award2, totalCure, maxCure);
    showColumn(this.text3, this.progress3, this.award3, totalInjury, maxInjury);
  }

  private get cell(): BaseItem | null {
    return this.baseItemNode?.getComponent(BaseItem) ?? null;
  }

  private showUnit({ heroCode, heroLevel, dermaCode }: BattleStatisticsItemVo): void {
    const { cell } = this;
    if (!cell) return;
    const loader = EntityDataLoader.Ins.getDataLoaderByTypeCode(Entity.EEntityTypeHero, heroCode);
    cell.isShowNumLabel = false;
    if (heroCode > 0 && loader) {
      loader.showLevel = heroLevel;
      loader.showAvatar = dermaCode;
      cell.loader = loader;
      return;
    }
    // Drops the loader of a hero that this item may have shown before; otherwise a tap would open
    // the details of that hero.
    cell.loader = null;
    // Because of `||`, a `dermaCode` of 0 selects the default avatar too.
    cell.icon?.replace(ResPathUtils.getShuzhiPath(AvatarLO.get(dermaCode || DEFAULT_LEADER_AVATAR)?.avatar3 ?? ''));
    cell.frame?.replace(ITEM_COLOR_2_FRAME_PLUS[LEGENDARY_QUALITY]);
  }

  private showHeroDetails(): void {
    const loader = this.cell?.loader;
    if (loader) CommonModule.Ins.dispatchEvent(CommonModuleEventType.OnClickBattleStatisticItem, loader);
  }
}

function showColumn(
  text: Label | null,
  bar: commonProgressBar | null,
  award: Node | null,
  total: number,
  max: number,
): void {
  if (text) text.string = BattleUtils.dealNumDisplay(total);
  // Units that tie for the maximum all get the award. The check for a positive maximum keeps it
  // hidden if nobody has scored, when 0 would equal 0.
  if (award) award.active = max > 0 && total === max;
  if (!bar) return;
  bar.reset();
  // Without a positive maximum the bar stays as `reset` left it. Otherwise a total of 150 with a
  // maximum of 300 sets the bar to 150 out of 300.
  if (max <= 0) return;
  bar.maxValue = max;
  bar.curValue = total;
}

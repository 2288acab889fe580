/*
 * Lets the player choose materials, previews the resulting level and attributes, and sends the
 * level-up. The choice lives in a LevelUpMaterials object; taps change it and showChosenMaterials
 * redraws the page from it. When the relic list changes, updateView builds a new object that takes
 * over the old choice. A level-up runs from upLevel through requestLevelUp and playLevelUp to
 * finishLevelUp, and isLevelingUp blocks taps and updates until that last step, which refreshes
 * the page.
 */
import { ListView } from '#component/list/ListView';
import { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import { MagicalUtil } from '#config/growth/gear/MagicalUtil';
import { GameMgr } from '#core/game/GameMgr';
import { PopMgr } from '#core/tip/PopMgr';
import { BaseView } from '#core/view/BaseView';
import { RefClass } from '#engine/base/ClassUtils';
import { ProgressBar } from '#engine/form/ProgressBar';
import { ResPathUtils } from '#extension/resource/ResPathUtils';
import type { RequestFailure } from '#extension/socket/ProtoInfo';
import type { Magical_GameDef_S2C as Magical } from '#proxy/GameDefProto';
import { CommonModule } from '../../common/CommonModule';
import { nameColor } from '../../common/nameColor';
import { MagicalModule, MagicalModuleEventType } from '../../gear/MagicalModule';
import { MagicalProxy } from '../../gear/MagicalProxy';
import { AnimatedNumbers } from '../../growth/AnimatedNumbers';
import { createAttributeChange } from '../../growth/HeroUpgradeAttrItem';
import { MagicalBigItem } from '../MagicalBigItem';
import { getBasicAttrs, LOCKED_TIP, magicalRowOf } from '../magicalData';
import { SelectedMagical } from '../SelectedMagical';
import { type FlyingIcon, flyToMouth } from './flyToMouth';
import { LevelUpMaterials, type MaterialError } from './LevelUpMaterials';
import type { MaterialChoice } from './MagicalUpLevelSubViewItem';
import './MagicalUpLevelSubViewItem';

/**
 * Names of the nodes bite0 to bite4, which serve as the flying icons and are reused for each
 * level-up.
 */
const FLYING_ICON_NAMES = [0, 1, 2, 3, 4].map((i) => `bite${i}`);

/** Page that raises the level of a relic by spending other relics. */
@RefClass
export class MagicalUpLevelSubView extends BaseView<SelectedMagical> {
  override readonly skinName = 'magical/prefabs/magicalUpLevelSubView';
  private selected = new SelectedMagical('');
  /**
   * Undefined until the first update after opening, which is how updateView recognises that
   * update.
   */
  private materials: LevelUpMaterials | undefined;
  /** Whether a level-up request or its animation is running. The page isn't updated meanwhile. */
  private isLevelingUp = false;
  /**
   * Animated numbers: the current level, and the new level that the chosen materials lead to. The decimals of the new
   * level are the progress towards the next one.
   */
  private readonly animatedLevels = new AnimatedNumbers(([level, newLevel]) => this.showLevels(level, newLevel));

  override initRunData(selected: SelectedMagical): void {
    this.selected = selected;
    this.materials = undefined;
    this.isLevelingUp = false;
  }

  override addEvents(): void {
    this.onTap('btn_add', this.addMaterialsForNextLevel);
    this.onTap('btn_upLevel', this.upLevel);
    this.listen(MagicalModule.Ins, MagicalModuleEventType.MagicalListUpdate, () =>
      this.runOnNextFrame(this.updateView),
    );
  }

  override updateView(): void {
    const { magical } = this.selected;
    if (!magical || this.isLevelingUp) return;
    const { name = '', color = 1 } = magicalRowOf(magical) ?? {};
    const isMaxLevel = (magical.level ?? 1) >= MagicalUtil.getMagicalMaxLevel(magical.code ?? 0);
    // Has to be read before the next statement fills the field. On the first update the numbers
    // are set at once; later ones animate from the values on display.
    const isFirstUpdate = this.materials === undefined;
    // Built anew because the relic and the owned materials may have changed. The constructor
    // carries over the old choice, reduced to the pieces that are still there.
    this.materials = new LevelUpMaterials(magical, this.materials);
    this.component('bigItem', MagicalBigItem).data = magical;
    this.label('lb_name').string = name;
    this.label('lb_name').color = nameColor(color);
    this.node('buttons').active = !isMaxLevel;
    this.node('maxLevelTips').active = isMaxLevel;
    this.showChosenMaterials(this.materials, isFirstUpdate);
  }

  /**
   * Closing can interrupt a level-up, so the number animation is stopped and icons that are still
   * in flight are hidden.
   */
  override onClose(): void {
    this.animatedLevels.stop();
    for (const name of FLYING_ICON_NAMES) this.node(name).active = false;
  }

  private showChosenMaterials(materials: LevelUpMaterials, isImmediate = false): void {
    const { target, available, levelAfter, exp, _curUpLevel: addedLevels } = materials;
    const onChooseNumUpdate = (choice: MaterialChoice, change: 1 | -1) => this.choose(choice, change);
    const choices = available.map(
      (material): MaterialChoice => ({ ...material, chooseNum: materials.chosenCountOf(material), onChooseNumUpdate }),
    );
    this.component('foods', ScrollerListComponent).dataProvider = choices;
    this.label('lb_upLevel').string = addedLevels > 0 ? `+${addedLevels}` : '';
    this.label('lb_exp').string = exp > 0 ? `经验+${exp}` : '';
    // Attributes at the new level, keyed by type, so that each current attribute finds its
    // counterpart whatever the order.
    const attrsAfter = new Map(
      getBasicAttrs({ ...target, level: levelAfter.level }).map(({ type = 0, value }) => [type, value]),
    );
    this.component('gains', ListView).dataProvider = getBasicAttrs(target).map(({ type = 0, value }) =>
      createAttributeChange(type, value, attrsAfter.get(type)),
    );
    const expToNext = MagicalUtil.getExpToNext(target.code ?? 0, levelAfter.level);
    // Packs level and progress into one number that can be animated. For a relic at level 5 whose
    // materials lead to level 7 with 30 of 120 experience, the numbers are 5 and 7 + 30 / 120 =
    // 7.25. Without a next level the fraction is 0, which also avoids a division by zero.
    const numbers = [target.level ?? 1, levelAfter.level + (expToNext > 0 ? levelAfter.exp / expToNext : 0)];
    if (isImmediate) this.animatedLevels.set(numbers);
    else this.animatedLevels.animateTo(numbers);
  }

  /**
   * Reverses the packing for each animation step: 7.25 gives level 7 and progress 0.25, and with
   * 120 experience to the next level the bar reads 30/120. If there is no next level, the bar is
   * full.
   */
  private showLevels(level: number, newLevel: number): void {
    // The small addition makes up for rounding errors: 6.9999999 counts as level 7, not as an
    // almost full level 6. The progress then comes out slightly negative, hence the lower limit of
    // 0 below.
    const fullLevel = Math.floor(newLevel + 1e-6);
    const expToNext = MagicalUtil.getExpToNext(this.selected.magical?.code ?? 0, fullLevel);
    const levelProgress = Math.max(0, newLevel - fullLevel);
    this.label('lb_level').string = `Lv.${Math.round(level)}`;
    this.component('expBar', ProgressBar).progress = expToNext > 0 ? levelProgress : 1;
    this.label('lb_bar').string = expToNext > 0 ? `${Math.round(levelProgress * expToNext)}/${expToNext}` : '满级';
  }

  private choose(material: MaterialChoice, change: 1 | -1): void {
    const { materials, isLevelingUp } = this;
    if (!materials || isLevelingUp) return;
    // Locked materials are caught here because LevelUpMaterials.choose ignores them without giving
    // a reason. It is equally silent about going below 0 or above the owned number, so such a tap
    // shows no message.
    if (material.locked) PopMgr.Ins.showReason(LOCKED_TIP);
    else this.showResult(materials, materials.choose(material, change));
  }

  private addMaterialsForNextLevel(): void {
    const { materials, isLevelingUp } = this;
    if (materials && !isLevelingUp) this.showResult(materials, materials.addForNextLevel());
  }

  private showResult(materials: LevelUpMaterials, error: MaterialError | undefined): void {
    if (error) PopMgr.Ins.showReason(error);
    this.showChosenMaterials(materials);
  }

  private upLevel(): void {
    const { materials, isLevelingUp } = this;
    if (!materials || isLevelingUp) return;
    if (materials.costs.length === 0) PopMgr.Ins.showReason('请放入升级道具');
    else if (materials.lostExp === 0) this.requestLevelUp(materials);
    else {
      CommonModule.Ins.showCommonTip({
        commonTips: `升满级后，经验会溢出并损失${materials.lostExp}，是否继续升级？`,
        cb: true,
        source: 'MagicalUpLevelSubView',
        clickBtnClose: true,
        clickCB: ({ type }) => type === 1 && this.requestLevelUp(materials),
      });
    }
  }

  private requestLevelUp({ target, costs }: LevelUpMaterials): void {
    // The confirmation may be answered later, so the flag from upLevel's check can't be relied on
    // any more.
    if (this.isLevelingUp) return;
    this.isLevelingUp = true;
    const onResponse = (failure?: RequestFailure) => {
      if (failure === undefined) {
        // Without this, the next update would choose materials again: with 3 of 10 pieces spent, 7
        // remain and the constructor would take over min(3, 7) = 3. After a failed request the
        // choice is kept, so the player can try again.
        this.materials?.clear();
        this.playLevelUp(target);
      } else this.finishLevelUp();
    };
    const onEnd = GameMgr.Ins.reconnectOnTimeout(this.lockButton('btn_upLevel', onResponse));
    MagicalProxy.Ins.UpGradeMagicalRequest({ uuid: target.uuid, costs }, [], onEnd);
  }

  /**
   * The level comes from the relic that the request was made for, and is compared with the relic's
   * current level to tell the animation whether a level was gained.
   */
  private playLevelUp({ level = 1 }: Magical): void {
    const bigItem = this.component('bigItem', MagicalBigItem);
    // Takes the icons from the cells on display, one for each chosen material regardless of its
    // number of pieces. The cells hold their own chooseNum, so clearing the materials beforehand
    // doesn't affect them.
    const flyingIcons = this.component('foods', ScrollerListComponent).shownComponents.flatMap(
      ({ node, data }): FlyingIcon[] => {
        const { chooseNum, magicalInfo } = data as MaterialChoice;
        return chooseNum > 0
          ? [{ from: node, icon: ResPathUtils.getShuzhiPath(magicalRowOf(magicalInfo)?.icon ?? '') }]
          : [];
      },
    );
    const feedSeconds = flyToMouth(
      FLYING_ICON_NAMES.map((name) => this.node(name)),
      flyingIcons,
      bigItem.mouth!,
    );
    const { level: newLevel = 1 } = this.selected.magical ?? {};
    bigItem.playEating(feedSeconds, newLevel > level, () => this.finishLevelUp());
  }

  private finishLevelUp(): void {
    this.isLevelingUp = false;
    // The flag is reset in either case, but the page is redrawn only while there is an opening
    // token, since the animation or the answer can end late.
    if (this.openingToken) this.updateView();
  }
}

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
import { attributeChange } from '../../growth/HeroUpgradeAttrItem';
import { RunningNumbers } from '../../growth/RunningNumbers';
import { MagicalBigItem } from '../MagicalBigItem';
import { SelectedMagical } from '../SelectedMagical';
import { basicAttrs, LOCKED_TIP, rowOf } from '../treasure';
import { type Bite, flyToMouth } from './flyToMouth';
import { LevelUpMaterials, type MaterialError } from './LevelUpMaterials';
import type { FoodChoice } from './MagicalUpLevelSubViewItem';
import './MagicalUpLevelSubViewItem';

const FLYING_ICON_NAMES = [0, 1, 2, 3, 4].map((i) => `bite${i}`);

/** Page that raises the level of a 神器 by spending other 神器. */
@RefClass
export class MagicalUpLevelSubView extends BaseView<SelectedMagical> {
  override skinName = 'magical/prefabs/magicalUpLevelSubView';
  private trainee = new SelectedMagical('');
  private feast: LevelUpMaterials | undefined;
  /** Whether a level-up request or its animation is running. The page isn't updated meanwhile. */
  private isEating = false;
  /**
   * Animated numbers: the current level, and the level that the chosen materials lead to. The fraction of the second
   * one fills the progress bar.
   */
  private readonly numbers = new RunningNumbers(([level, newLevel]) => this.writeNumbers(level, newLevel));

  override initRunData(selected: SelectedMagical): void {
    this.trainee = selected;
    this.feast = undefined;
    this.isEating = false;
  }

  override addEvents(): void {
    this.onTap('btn_add', this.autoAdd);
    this.onTap('btn_upLevel', this.upLevel);
    this.listen(MagicalModule.Ins, MagicalModuleEventType.MagicalListUpdate, () => this.nextFrame(this.updateView));
  }

  override updateView(): void {
    const { magical } = this.trainee;
    if (!magical || this.isEating) return;
    const { name = '', color = 1 } = rowOf(magical) ?? {};
    const isMaxLevel = (magical.level ?? 1) >= MagicalUtil.getMagicalMaxLevel(magical.code ?? 0);
    const isFirst = this.feast === undefined;
    this.feast = new LevelUpMaterials(magical, this.feast);
    this.component('bigItem', MagicalBigItem).data = magical;
    this.label('lb_name').string = name;
    this.label('lb_name').color = nameColor(color);
    this.getElm('buttons')!.active = !isMaxLevel;
    this.getElm('maxLevelTips')!.active = isMaxLevel;
    this.showChoice(this.feast, isFirst);
  }

  override onClose(): void {
    this.numbers.stop();
    for (const name of FLYING_ICON_NAMES) this.getElm(name)!.active = false;
  }

  private showChoice(materials: LevelUpMaterials, isImmediate = false): void {
    const { eater, foods, levelAfter, exp, _curUpLevel: levels } = materials;
    const onChooseNumUpdate = (choice: FoodChoice, change: 1 | -1) => this.choose(choice, change);
    const choices = foods.map(
      (material): FoodChoice => ({ ...material, chooseNum: materials.chosenOf(material), onChooseNumUpdate }),
    );
    this.component('foods', ScrollerListComponent).dataProvider = choices;
    this.label('lb_upLevel').string = levels > 0 ? `+${levels}` : '';
    this.label('lb_exp').string = exp > 0 ? `经验+${exp}` : '';
    const attrsAfter = new Map(
      basicAttrs({ ...eater, level: levelAfter.level }).map(({ type = 0, value }) => [type, value]),
    );
    this.component('gains', ListView).dataProvider = basicAttrs(eater).map(({ type = 0, value }) =>
      attributeChange(type, value, attrsAfter.get(type)),
    );
    const expToNext = MagicalUtil.getExpToNext(eater.code ?? 0, levelAfter.level);
    const numbers = [eater.level ?? 1, levelAfter.level + (expToNext > 0 ? levelAfter.exp / expToNext : 0)];
    if (isImmediate) this.numbers.set(numbers);
    else this.numbers.run(numbers);
  }

  private writeNumbers(level: number, newLevel: number): void {
    const fullLevel = Math.floor(newLevel + 1e-6);
    const expToNext = MagicalUtil.getExpToNext(this.trainee.magical?.code ?? 0, fullLevel);
    const ratio = Math.max(0, newLevel - fullLevel);
    this.label('lb_level').string = `Lv.${Math.round(level)}`;
    this.component('expBar', ProgressBar).progress = expToNext > 0 ? ratio : 1;
    this.label('lb_bar').string = expToNext > 0 ? `${Math.round(ratio * expToNext)}/${expToNext}` : '满级';
  }

  private choose(material: FoodChoice, change: 1 | -1): void {
    const { feast: materials, isEating } = this;
    if (!materials || isEating) return;
    if (material.locked) PopMgr.Ins.showReason(LOCKED_TIP);
    else this.answer(materials, materials.choose(material, change));
  }

  private autoAdd(): void {
    const { feast: materials, isEating } = this;
    if (materials && !isEating) this.answer(materials, materials.fill());
  }

  private answer(materials: LevelUpMaterials, error: MaterialError | undefined): void {
    if (error) PopMgr.Ins.showReason(error);
    this.showChoice(materials);
  }

  private upLevel(): void {
    const { feast: materials, isEating } = this;
    if (!materials || isEating) return;
    if (materials.costs.length === 0) PopMgr.Ins.showReason('请放入升级道具');
    else if (materials.overflow === 0) this.feed(materials);
    else {
      CommonModule.Ins.showCommonTip({
        commonTips: `升满级后，经验会溢出并损失${materials.overflow}，是否继续升级？`,
        cb: true,
        source: 'MagicalUpLevelSubView',
        clickBtnClose: true,
        clickCB: ({ type }) => type === 1 && this.feed(materials),
      });
    }
  }

  private feed({ eater, costs }: LevelUpMaterials): void {
    if (this.isEating) return;
    this.isEating = true;
    const onResponse = (failure?: RequestFailure) => {
      if (failure === undefined) {
        this.feast?.clear();
        this.eat(eater);
      } else this.finishLevelUp();
    };
    const onEnd = GameMgr.Ins.reconnectOnTimeout(this.lockButton('btn_upLevel', onResponse));
    MagicalProxy.Ins.UpGradeMagicalRequest({ uuid: eater.uuid, costs }, [], onEnd);
  }

  private eat({ level = 1 }: Magical): void {
    const bigItem = this.component('bigItem', MagicalBigItem);
    const flyingIcons = this.component('foods', ScrollerListComponent).shownComponents.flatMap(
      ({ node, data }): Bite[] => {
        const { chooseNum, magicalInfo } = data as FoodChoice;
        return chooseNum > 0 ? [{ from: node, icon: ResPathUtils.getShuzhiPath(rowOf(magicalInfo)?.icon ?? '') }] : [];
      },
    );
    const feedSeconds = flyToMouth(
      FLYING_ICON_NAMES.map((name) => this.getElm(name)!),
      flyingIcons,
      bigItem.mouth!,
    );
    const { level: newLevel = 1 } = this.trainee.magical ?? {};
    bigItem.eat(feedSeconds, newLevel > level, () => this.finishLevelUp());
  }

  private finishLevelUp(): void {
    this.isEating = false;
    if (this.opening) this.updateView();
  }
}

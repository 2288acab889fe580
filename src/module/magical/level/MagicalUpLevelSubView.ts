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

const BITES = [0, 1, 2, 3, 4].map((i) => `bite${i}`);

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
  private readonly numbers = new RunningNumbers(([level, reached]) => this.writeNumbers(level, reached));

  override initRunData(trainee: SelectedMagical): void {
    this.trainee = trainee;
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
    const isTop = (magical.level ?? 1) >= MagicalUtil.getMagicalMaxLevel(magical.code ?? 0);
    const isFirst = this.feast === undefined;
    this.feast = new LevelUpMaterials(magical, this.feast);
    this.component('bigItem', MagicalBigItem).data = magical;
    this.label('lb_name').string = name;
    this.label('lb_name').color = nameColor(color);
    this.getElm('buttons')!.active = !isTop;
    this.getElm('maxLevelTips')!.active = isTop;
    this.showChoice(this.feast, isFirst);
  }

  override onClose(): void {
    this.numbers.stop();
    for (const name of BITES) this.getElm(name)!.active = false;
  }

  private showChoice(feast: LevelUpMaterials, isAtOnce = false): void {
    const { eater, foods, levelAfter, exp, _curUpLevel: levels } = feast;
    const onChooseNumUpdate = (choice: FoodChoice, change: 1 | -1) => this.choose(choice, change);
    const choices = foods.map((food): FoodChoice => ({ ...food, chooseNum: feast.chosenOf(food), onChooseNumUpdate }));
    this.component('foods', ScrollerListComponent).dataProvider = choices;
    this.label('lb_upLevel').string = levels > 0 ? `+${levels}` : '';
    this.label('lb_exp').string = exp > 0 ? `经验+${exp}` : '';
    const after = new Map(
      basicAttrs({ ...eater, level: levelAfter.level }).map(({ type = 0, value }) => [type, value]),
    );
    this.component('gains', ListView).dataProvider = basicAttrs(eater).map(({ type = 0, value }) =>
      attributeChange(type, value, after.get(type)),
    );
    const need = MagicalUtil.getExpToNext(eater.code ?? 0, levelAfter.level);
    const numbers = [eater.level ?? 1, levelAfter.level + (need > 0 ? levelAfter.exp / need : 0)];
    if (isAtOnce) this.numbers.set(numbers);
    else this.numbers.run(numbers);
  }

  private writeNumbers(level: number, reached: number): void {
    const whole = Math.floor(reached + 1e-6);
    const need = MagicalUtil.getExpToNext(this.trainee.magical?.code ?? 0, whole);
    const share = Math.max(0, reached - whole);
    this.label('lb_level').string = `Lv.${Math.round(level)}`;
    this.component('expBar', ProgressBar).progress = need > 0 ? share : 1;
    this.label('lb_bar').string = need > 0 ? `${Math.round(share * need)}/${need}` : '满级';
  }

  private choose(food: FoodChoice, change: 1 | -1): void {
    const { feast, isEating } = this;
    if (!feast || isEating) return;
    if (food.locked) PopMgr.Ins.showReason(LOCKED_TIP);
    else this.answer(feast, feast.choose(food, change));
  }

  private autoAdd(): void {
    const { feast, isEating } = this;
    if (feast && !isEating) this.answer(feast, feast.fill());
  }

  private answer(feast: LevelUpMaterials, refusal: MaterialError | undefined): void {
    if (refusal) PopMgr.Ins.showReason(refusal);
    this.showChoice(feast);
  }

  private upLevel(): void {
    const { feast, isEating } = this;
    if (!feast || isEating) return;
    if (feast.costs.length === 0) PopMgr.Ins.showReason('请放入升级道具');
    else if (feast.overflow === 0) this.feed(feast);
    else {
      CommonModule.Ins.showCommonTip({
        commonTips: `升满级后，经验会溢出并损失${feast.overflow}，是否继续升级？`,
        cb: true,
        source: 'MagicalUpLevelSubView',
        clickBtnClose: true,
        clickCB: ({ type }) => type === 1 && this.feed(feast),
      });
    }
  }

  private feed({ eater, costs }: LevelUpMaterials): void {
    if (this.isEating) return;
    this.isEating = true;
    const goOn = (failure?: RequestFailure) => {
      if (failure === undefined) {
        this.feast?.clear();
        this.eat(eater);
      } else this.finishLevelUp();
    };
    const onEnd = GameMgr.Ins.reconnectOnTimeout(this.lockButton('btn_upLevel', goOn));
    MagicalProxy.Ins.UpGradeMagicalRequest({ uuid: eater.uuid, costs }, [], onEnd);
  }

  private eat({ level = 1 }: Magical): void {
    const bigItem = this.component('bigItem', MagicalBigItem);
    const bites = this.component('foods', ScrollerListComponent).shownComponents.flatMap(({ node, data }): Bite[] => {
      const { chooseNum, magicalInfo } = data as FoodChoice;
      return chooseNum > 0 ? [{ from: node, icon: ResPathUtils.getShuzhiPath(rowOf(magicalInfo)?.icon ?? '') }] : [];
    });
    const coming = flyToMouth(
      BITES.map((name) => this.getElm(name)!),
      bites,
      bigItem.mouth!,
    );
    const { level: reached = 1 } = this.trainee.magical ?? {};
    bigItem.eat(coming, reached > level, () => this.finishLevelUp());
  }

  private finishLevelUp(): void {
    this.isEating = false;
    if (this.opening) this.updateView();
  }
}

/*
 * Sets up the page of progress bars and inputs and reacts to two of them: a button adds
 * experience, and the end of editing the name updates a greeting. Starting values are set whenever
 * the view is updated, which puts the experience back to 120.
 */
import { commonProgressBar } from '#component/widget/commonProgressBar';
import { MultOptGroup } from '#component/widget/MultOptGroup';
import { UnequalProgressBar } from '#component/widget/UnequalProgressBar';
import { BaseView } from '#core/view/BaseView';
import { RefClass } from '#engine/base/ClassUtils';
import { EditBox, EditEvent } from '#engine/form/EditBox';
import { BtnEventType } from '#extension/component/GameButton';

@RefClass
export class FormsPage extends BaseView {
  override readonly skinName = 'gallery/prefabs/formsPage';

  override addEvents(): void {
    this.listen(this.getButton('btn_more'), BtnEventType.OnTouchTap, this.gainExperience);
    // Keeps the node, so that the cleanup takes the listener off the same node that it was added
    // to. Removal needs the same event, function and target.
    const { node } = this.nameBox;
    node.on(EditEvent.Ended, this.showGreeting, this);
    this.addCleanup(() => node.off(EditEvent.Ended, this.showGreeting, this));
  }

  override updateView(): void {
    this.experienceBar.init(120, 300);
    this.component('share', commonProgressBar).init(2, 3);
    const stages = this.component('stages', UnequalProgressBar);
    stages.sections = [10, 50, 200];
    // Lies in the third section, (80 - 50) / (200 - 50) = a fifth of the way from 50 to 200.
    stages.curValue = 80;
    const quantity = this.component('quantity', MultOptGroup);
    quantity.max = 99;
    quantity.maxTips = '已达上限';
    // Shows the total price at 30 a piece: a quantity of 3 gives 90.
    quantity.decorateTipsFunc = (num) => `共需 ${num * 30} 钻石`;
  }

  private get experienceBar(): commonProgressBar {
    return this.component('experience', commonProgressBar);
  }

  private get nameBox(): EditBox {
    return this.component('name', EditBox);
  }

  private gainExperience(): void {
    this.experienceBar.curValue += 25;
  }

  private showGreeting(): void {
    const name = this.nameBox.string;
    // An empty name yields an empty string, which clears the greeting.
    this.label('lb_hello').string = name && `你好，${name}！`;
  }
}

/*
 * Draws the page on which the leader's level is raised and redraws it in the frame after each
 * `SummonerInfoUpdate`. `_updateSummonerInfo` compares the new level with the one drawn last:
 * after a rise the numbers count up, the leader cheers and the gained attributes pop up, otherwise
 * the numbers are set at once. All numbers go through `animatedNumbers`, which hands them back to
 * `writeNumbers` as one flat list. `writeNumbers` takes the attribute types from
 * `this.attributes`, so that field has to be replaced before new numbers are passed on. Changes of
 * currency redraw only the button.
 */
import { ListView } from '#component/list/ListView';
import type { HeroAttr } from '#component/widget/HeroAttrItemComponent';
import { SummonerUtils } from '#config/growth/SummonerUtils';
import type { AttrList } from '#config/tables/attribute';
import { SummonerUpSectionLO } from '#config/tables/summoner';
import { JumpMgr } from '#core/jump/JumpMgr';
import { NoticeType } from '#core/notice/NoticeType';
import { PopAttrMgr } from '#core/tip/PopAttrMgr';
import { UnlockMgr } from '#core/unlock/UnlockMgr';
import { BaseView } from '#core/view/BaseView';
import { RefClass } from '#engine/base/ClassUtils';
import { ProgressBar } from '#engine/form/ProgressBar';
import { RichText } from '#engine/text/RichText';
import { tween } from '#engine/tween/Tween';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { HeroDynamicModel } from '../common/hero/HeroDynamicModel';
import { AnimatedNumbers } from '../growth/AnimatedNumbers';
import { GrowthButton } from '../growth/GrowthButton';
import { watchCurrencies } from '../growth/watchCurrencies';
import { getSummonerSkinPath } from './getSummonerSkinPath';
import { getNextSummonerStep, growSummoner } from './growSummoner';
import { SummonerModule, SummonerModuleEventType } from './SummonerModule';
import { getFirstLearnableSkill } from './skills/destinySkills';
import '#component/widget/HeroAttrItemComponent';
import './skills/SummonerSkillSetComponent';

/**
 * Keeps the order of the attributes. For [[1, 50], [2, 30]] the result is [1, 2], which compares
 * as the string "1,2".
 */
const attributeTypesOf = (attributes: AttrList) => attributes.map(([type]) => type);

/** Page for raising the leader's level. */
@RefClass
export class SummonerUpLevelSubView extends BaseView {
  override readonly skinName = 'summoner/prefabs/summonerUpLevelSubView';
  /** Numbers that change with an animation: the leader's level, the damage of a tap, and the attributes. */
  private readonly animatedNumbers = new AnimatedNumbers((numbers) => this.writeNumbers(numbers));
  /**
   * Attributes drawn last. `writeNumbers` matches them by index with the numbers that follow the
   * level and the damage.
   */
  private attributes: AttrList = [];
  /**
   * Level drawn last, or −1 if nothing has been drawn since the page was opened.
   */
  private level = -1;

  /**
   * Whether to show the skills that the leader has learnt. If the skills are shown, there is less space for the
   * attributes.
   */
  private get _isDestinyShow(): boolean {
    return SummonerUtils.getLearntSkills(SummonerModule.Ins.info ?? {}).length > 0;
  }

  private get growthButton(): GrowthButton {
    return this.component('upLevelBtn', GrowthButton);
  }

  override addEvents(): void {
    this.onTap('upLevelBtn', this._onUpLevelBtnClick);
    this.onTap('skillSetBtn', this._onSkillSetBtnClick);
    this.onTap('skinBtn', this.openSkinView);
    this.showNotice(NoticeType.Summoner_Skin, 'skinBtn', { x: 30, y: 34 });
    this.showNotice(NoticeType.Summoner_Upgrade_And_Upsection, 'upLevelBtn');
    this.listen(SummonerModule.Ins, SummonerModuleEventType.SummonerInfoUpdate, this._onSummonerInfoUpdate);
    // The button depends on the player's currencies too, and these can change without a
    // `SummonerInfoUpdate`.
    watchCurrencies(this, this.updateButton);
  }

  override updateView(): void {
    // Makes the first draw after opening fail the `this.level >= 0` test, so that a level gained
    // in the meantime isn't celebrated.
    this.level = -1;
    this._updateSummonerInfo();
  }

  override onClose(): void {
    this.animatedNumbers.stop();
  }

  _onUpLevelBtnClick(): void {
    growSummoner(this.growthButton);
  }

  _onSkillSetBtnClick(): void {
    JumpMgr.Ins.jumpTo('SummonerBattleSkillSetPanel');
  }

  openSkinView(): void {
    JumpMgr.Ins.jumpTo('SummonerSkinSubView');
  }

  private _onSummonerInfoUpdate(): void {
    this.runOnNextFrame(this._updateSummonerInfo);
  }

  _updateSummonerInfo(): void {
    const { level, clickAttack, info, attributes } = SummonerModule.Ins;
    // Kept before the field is overwritten below, because both the comparison of types and the
    // popup need the old values.
    const { attributes: oldAttributes } = this;
    const section = info?.sectionLevel ?? 0;
    // Going from 12 to 13 counts as a raise. Going from −1 to 13 after opening doesn't, and
    // neither does an update that leaves the level at 13, such as a new rank.
    const isRaised = this.level >= 0 && level > this.level;
    this.level = level;
    this.showModel();
    this.showSection(section);
    // Has to come before the numbers are passed on, because `writeNumbers` pairs them with these
    // types.
    this.attributes = attributes;
    // The order must match the destructuring in `writeNumbers`: level, damage, then one value for
    // each attribute.
    const numbers = [level, clickAttack, ...attributes.map(([, value]) => value)];
    // Counts up only if the types are the same and in the same order. If "1,2" became "1,3", the
    // second row would otherwise count from the value of one attribute to that of another.
    if (isRaised && String(attributeTypesOf(attributes)) === String(attributeTypesOf(oldAttributes)))
      this.animatedNumbers.animateTo(numbers);
    else this.animatedNumbers.set(numbers);
    if (isRaised) {
      this.celebrate();
      // The position of the popup is read before `showSkills` switches this group on or off.
      PopAttrMgr.Ins.show(oldAttributes, attributes, this.node('cantOperateTipsGroup').worldRect());
    }
    this.showSkills();
    this.updateButton();
  }

  private showModel(): void {
    const model = this.component('model', HeroDynamicModel);
    const path = getSummonerSkinPath();
    // An unchanged path isn't assigned again, so a redraw after a level-up leaves the model alone.
    if (model.model !== path) model.model = path;
  }

  /** Shows the current rank at the start of the progress bar and the next one at its end. */
  private showSection(section: number): void {
    this.node('sectionGroup').active = section > 0;
    this.label('summonerSection').string = `+${section}`;
    // There is no next rank if the table has no row for it. If the last row were 10, the marker
    // would disappear at +10.
    this.node('nextSection').active = SummonerUpSectionLO.get(section + 1) !== undefined;
    this.label('nextSectionLb').string = `+${section + 1}`;
  }

  private showSkills(): void {
    const isShown = this._isDestinyShow;
    this.node('skillGroup').active = isShown;
    this.node('cantOperateTipsGroup').active = !isShown;
    this.node('specialattrList').active = isShown;
    this.node('normalAttrList').active = !isShown;
    // The hint below is only needed while the skill group is hidden.
    if (isShown) return;
    const { allow, ext } = UnlockMgr.Ins.checkPass(Module.SummonerDestiny);
    // While the destiny module is locked, its unlock condition is put in front of the hint. Once
    // the module is unlocked, the hint stands alone.
    const condition = allow ? '' : `<color=#d44c31>${ext.tips}</c>，`;
    this.component('cantOperateTips', RichText).string =
      `${condition}激活天命<color=#277671>${getFirstLearnableSkill()?.name ?? ''}</c>后解锁`;
  }

  private updateButton(): void {
    const step = getNextSummonerStep();
    // Exactly one of the button and the maximum level text is visible.
    this.growthButton.node.active = step.kind !== 'none';
    this.node('maxLevelTips').active = step.kind === 'none';
    this.growthButton.showStep(step, (levels) => `升级${levels}次`);
  }

  /**
   * Called by `animatedNumbers`, also with values between the old and the new ones, hence the
   * rounding in the texts. The bar uses the exact level: with a range from 10 to 20, a level of
   * 12.5 fills a quarter of it, while the text reads 13/20.
   */
  private writeNumbers([level, damage, ...values]: readonly number[]): void {
    const [start, end] = SummonerModule.Ins.levelRange;
    this.label('summonerLevel').string = String(Math.round(level));
    this.label('levelCap').string = `${Math.round(level)}/${end}`;
    this.component('levelBar', ProgressBar).progress = (level - start) / (end - start);
    this.label('damageNum').string = `点击伤害 ${Math.round(damage)}`;
    const rows = this.attributes.map(
      ([type], i): HeroAttr => ({ type, value: Math.round(values[i]), valuePrefix: '+', showBackgroung: i % 2 === 1 }),
    );
    const list = this.component(this._isDestinyShow ? 'specialattrList' : 'normalAttrList', ListView);
    // Rows are only replaced as a whole if their number has changed. Otherwise they are updated in
    // place, which suits the repeated calls during an animation.
    if (list.dataProvider.length !== rows.length) list.dataProvider = rows;
    else for (const [i, row] of rows.entries()) list.updateOneItem(i, row);
  }

  /** Makes the leader cheer on the drum, and the pups in the background jump. */
  private celebrate(): void {
    // The left row of pups starts at once and the right one 0.08 seconds later. Each rises from
    // 140 to 162 and comes back down within 0.28 seconds.
    this.component('model', HeroDynamicModel).cheer();
    for (const [i, name] of ['rank_left', 'rank_right'].entries()) {
      const pupRow = this.node(name);
      pupRow.y = PUP_ROW_Y;
      tween(pupRow)
        .delay(0.08 * i)
        .to(0.12, { y: PUP_ROW_Y + 22 }, { easing: 'outQuad' })
        .to(0.16, { y: PUP_ROW_Y }, { easing: 'inQuad' })
        .start();
    }
  }
}

/** y coordinate of the rows of pups behind the leader. The layout uses the same value. */
const PUP_ROW_Y = 140;

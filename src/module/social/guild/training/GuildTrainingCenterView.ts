/*
 * Shows the guild skills of one profession and grade, and sends the requests to learn or reset
 * them. The selection lives in `profession`, `type` and `grade`, but the visible lamps follow from
 * `profession` and the grade of `type`, so `type` has to be corrected whenever a tab changes.
 * updateView redraws everything and ends in _matUpdateHandler, which redraws the lamps, the
 * details and the notices and also serves skill taps and currency changes. Requests don't touch
 * the display themselves; it follows the events of GuildModule.
 */
import { TEXT_COLORS } from '#component/kit/basics';
import { ListView } from '#component/list/ListView';
import { TabBarComponent } from '#component/tab/TabBarComponent';
import { CircleProgressBar } from '#component/widget/CircleProgressBar';
import { ColorCostBtnComponent } from '#component/widget/ColorCostBtnComponent';
import { getNextResetRow, getTotalSkillCost } from '#config/guild/skills';
import { toRecord } from '#config/schema/entities';
import { JumpMgr } from '#core/jump/JumpMgr';
import { NoticeMgr } from '#core/notice/NoticeMgr';
import { NoticeType } from '#core/notice/NoticeType';
import { PopMgr } from '#core/tip/PopMgr';
import { BTN_COLOR } from '#define/Button';
import { PROFESSION_CONFIG } from '#define/Profession';
import { RefClass } from '#engine/base/ClassUtils';
import { Json } from '#extension/collection/Json';
import { GameSpine } from '#extension/component/GameSpine';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { HeroProfessionType_Hero_Enum as Profession } from '#proxy/HeroProto';
import { EPropertyType_Property_Enum as Money } from '#proxy/PropertyProto';
import type { ResetQuestion } from '../../../common/dialog/CommonResetView';
import { ResourseBarComponent } from '../../../common/resource/ResourseBarComponent';
import { EntityDataLoader, EntityGetWayType } from '../../../entity/EntityDataLoader';
import { watchCurrencies } from '../../../growth/watchCurrencies';
import { GuildBasePanel } from '../GuildBasePanel';
import { GuildModuleEventType as Event, GuildModule } from '../GuildModule';
import { GuildSkillProxy } from '../GuildSkillProxy';
import { SKILL_NOTICES } from '../GuildSkills';
import type { SkillAttr } from './AttrItemForXLZXComp';
import { firstSkillTypeOf, GRADE_STYLES, getSkillTypes, gradeOf, TrainingGrade } from './grades';
import { PROFESSION_STYLES } from './professionStyles';
import { SkillItemForXLZXComp, type SkillSlot } from './SkillItemForXLZXComp';
import { getLearningObstacle, getSkillSlot } from './skillSlots';
import { TrainingWheel } from './TrainingWheel';

const GRADE_TABS = [
  { index: TrainingGrade.Junior, text: '初 级', notice: NoticeType.GuildJuniorTab },
  { index: TrainingGrade.Superior, text: '高 级', notice: NoticeType.GuildSuperiorTab },
];

/** Number of skill slots in the layout. The type of a skill is the number of its slot, starting at 1. */
const skillItemCount = 14;
/**
 * Gives 1 to 14, which are also the numbers in the node names skill_1 to skill_14.
 */
const SKILL_TYPES = Array.from({ length: skillItemCount }, (_, i) => i + 1);

/** Total width of the buttons, in pixels. */
const BUTTONS_WIDTH = 604;
const BUTTON_GAP = 12;

/** Training centre for guild skills. A hero runs in a wheel, and each skill of the profession is a lamp around it. */
@RefClass
export class GuildTrainingCenterView extends GuildBasePanel {
  override readonly skinName = 'guild/prefabs/view/guildTrainingCenterView';
  /**
   * Common stands for "not chosen yet". _switchGrade replaces it by Warrior, which relies on
   * Common being falsy.
   */
  private profession = Profession.Common;
  private type = 1;
  /**
   * -1 means that no grade has been chosen; initRunData then takes Junior.
   */
  private grade: TrainingGrade | -1 = -1;

  override initRunData(): void {
    const gradeTabs = this.component('tab_bar', TabBarComponent);
    const professionTabs = this.component('bottomTabbar', TabBarComponent);
    gradeTabs.onItemSelectCallback = (index) => {
      this.grade = index;
      this._switchGrade();
      this.updateView();
    };
    professionTabs.onItemSelectCallback = (index) => this.onTabbarTap(index);
    // Passes copies, so that the tab bar doesn't hold the objects of the shared constant.
    gradeTabs.setData(GRADE_TABS.map((grade) => ({ ...grade })));
    professionTabs.setData(
      Object.entries(SKILL_NOTICES).map(([profession, notice]) => {
        // Object.entries yields the profession as a text, so it is turned back into a number here
        // and for the index.
        const { name: text, icon } = PROFESSION_CONFIG[Number(profession)];
        return { index: Number(profession), text, icon, notice };
      }),
    );
    if (this.grade < 0) this.grade = TrainingGrade.Junior;
    gradeTabs.setIndex(this.grade, false);
    // Brings `type` and `profession` in line with the preselected grade, as the tab callback does
    // after a tap.
    this._switchGrade();
  }

  override addEvents(): void {
    this.onTap('btn_close', this.close);
    this.onTap('resetBtn', this.askToReset);
    this.onTap('upgradeBtn', () => this.learnSkill('upgradeBtn', 1));
    // The number of levels is read at the moment of the tap, so it fits the skill that is selected
    // then.
    this.onTap('upgradeMoreBtn', () => this.learnSkill('upgradeMoreBtn', this.nextUpgrade.upLevel));
    for (const type of SKILL_TYPES) this.onTap(`skill_${type}`, () => this.selectSkill(type));
    for (const { index: grade, notice } of GRADE_TABS) {
      // The callback reads `profession` when it runs. One registration per grade tab therefore
      // serves all professions, and the result changes with the profession tab.
      this.addCleanup(
        NoticeMgr.Ins.registerCB(
          notice,
          () => this._updateTabRedPoint({ curSelectProType: this.profession, grade }),
          this,
        ),
      );
    }
    this.listen(GuildModule.Ins, Event.GuildSkillUpdate, () => this.runOnNextFrame(this.updateView));
    this.listen(GuildModule.Ins, Event.GuildDetailUpdate, () => this.runOnNextFrame(this.updateView));
    // Learning a skill also speeds up the wheel: a boost of 3 gives 4 times the normal speed, and
    // after one second 1 + 3 × 0.2 = 1.6 times.
    this.listen(GuildModule.Ins, Event.LearnGuildSkillRResponse, () =>
      this.component('wheel', TrainingWheel).accelerate(),
    );
    // Currencies decide which skills can be paid for, but not the background or the progress, so
    // the smaller redraw is enough.
    watchCurrencies(this, this._matUpdateHandler);
  }

  override updateView(): void {
    const devotion = [Entity.EEntityTypeMoney, Money.EPropertyTypeDevote, false] as const;
    this.component('resourceBar', ResourseBarComponent).setData({ data: [devotion] });
    // Selects the first skill if the new profession has no skill of the selected type.
    const { types } = this;
    // The replacement has the same grade, because `types` was looked up with the grade of the old
    // type. If the list is empty, the type stays and _matUpdateHandler hides the details.
    if (types.length > 0 && !types.includes(this.type)) this.type = types[0];
    this._updateJuniorBg();
    this._updateProgressBar();
    this._matUpdateHandler();
  }

  /**
   * Clears the selection, so that initRunData starts again with the junior grade and Warrior.
   */
  override onClose(): void {
    this.profession = Profession.Common;
    this.grade = -1;
    this.type = 1;
  }

  /**
   * Keeps the selected skill type if the new profession has it too; otherwise updateView moves to
   * the first one.
   */
  onTabbarTap(profession: Profession): void {
    this.profession = profession;
    this.updateView();
  }

  /**
   * Whether the player can upgrade any of the profession's skills now. `grade` decides whether junior or superior
   * skills are checked.
   */
  _updateTabRedPoint({ curSelectProType, grade }: { curSelectProType: Profession; grade: TrainingGrade }): boolean {
    return getSkillTypes(curSelectProType, grade).some((type) => getSkillSlot(curSelectProType, type).canUpgrade);
  }

  _switchGrade(): void {
    const { grade } = this;
    if (grade < 0) return;
    // `types` asks for the grade of `type`, not for `grade`. Without this step, the lamps of the
    // previous grade would stay on screen.
    if (gradeOf(this.type) !== grade) this.type = firstSkillTypeOf(grade as TrainingGrade);
    this.profession ||= Profession.Warrior;
    this.component('bottomTabbar', TabBarComponent).setIndex(this.profession, false);
  }

  _matUpdateHandler(): void {
    this._updateJuniorContent();
    const hasSkills = this.types.length > 0;
    this.node('bottomContentGp').active = hasSkills;
    // showSkill reads the slot's table row without a check, so it is skipped for a profession that
    // has no skills in this grade.
    if (hasSkills) this.showSkill(getSkillSlot(this.profession, this.type));
    // The tabs' red points depend on canUpgrade, which includes the cost, so they are checked
    // again after each change of currency.
    NoticeMgr.Ins.updateNotice(GRADE_TABS.map(({ notice }) => notice));
  }

  /** Skill types of the shown profession and grade. */
  private get types(): readonly number[] {
    // The result is only right for a new grade tab once _switchGrade has adjusted `type`.
    return getSkillTypes(this.profession, gradeOf(this.type));
  }

  /**
   * Looked up again on every read. The label of the second upgrade button and the tap on it thus
   * use the same source.
   */
  private get nextUpgrade() {
    return GuildModule.Ins.skills.getNextUpgrade(this.profession, this.type);
  }

  /**
   * Only lamps of the shown grade are active, so a tap can't change the grade, and the background
   * needs no redraw.
   */
  private selectSkill(type: number): void {
    this.type = type;
    this._matUpdateHandler();
  }

  /**
   * Combines two style tables: the grade decides wall picture, scale and ring opacity, the
   * profession decides colours, emblem, effect and runner.
   */
  private _updateJuniorBg(): void {
    const { background, scale, effectY, ringOpacity } = GRADE_STYLES[gradeOf(this.type)];
    const { color, wallColor, duskColor, picture, effect, offset, runner } = PROFESSION_STYLES[this.profession];
    const [x, y] = offset;
    const wallSprite = this.sprite('top_bg_img');
    wallSprite.source = background;
    wallSprite.node.color = wallColor;
    this.node('dusk').color = duskColor;
    this.sprite('pro_img').source = picture;
    this.node('wheel').setScale(scale);
    this.node('juniorContentGp').opacity = ringOpacity;
    this.component('wheel', TrainingWheel).character = runner;
    const effectSpine = this.component('bg_effect', GameSpine);
    // The height is the sum of the grade's base height and the profession's own offset; the
    // horizontal position comes from the profession alone.
    effectSpine.node.setPosition(x, effectY + y);
    effectSpine.node.setScale(scale);
    effectSpine.source = `guild/spine/${effect}/${effect}`;
    effectSpine.play(effect, true);
    const name = this.label('professionLb');
    name.string = PROFESSION_CONFIG[this.profession].name;
    name.color = color;
  }

  private _updateJuniorContent(): void {
    const { types } = this;
    for (const type of SKILL_TYPES) {
      const lamp = this.component(`skill_${type}`, SkillItemForXLZXComp);
      lamp.node.active = types.includes(type);
      // Hidden lamps keep their old data, and no slot is looked up for a type that the profession
      // doesn't have in this grade.
      if (!lamp.node.active) continue;
      lamp.data = getSkillSlot(this.profession, type);
      lamp.select = type === this.type;
    }
  }

  /**
   * Counts the junior skills even while the superior tab is open. Two skills at 3/5 and 2/5, for
   * example, fill the bar to 5 of 10.
   */
  private _updateProgressBar(): void {
    const slots = getSkillTypes(this.profession, TrainingGrade.Junior).map((type) =>
      getSkillSlot(this.profession, type),
    );
    this.component('progressBar', CircleProgressBar).data = {
      maxValue: slots.reduce((sum, { maxLevel }) => sum + maxLevel, 0),
      curValue: slots.reduce((sum, { curLevel }) => sum + curLevel, 0),
    };
  }

  private showSkill(slot: SkillSlot): void {
    const { skillCfg, nextSkillCfg: nextRow, iconPath, curLevel, maxLevel } = slot;
    const obstacle = getLearningObstacle(slot);
    const nextAttrs = Json.parseOnce(nextRow?.attrAdd);
    this.sprite('skillIcon').replace(iconPath);
    this.label('skillNameLb').string = skillCfg.name;
    this.label('skillLevelLb').string = `${curLevel}/${maxLevel}`;
    // An obstacle takes the place of the description, in the warning colour.
    this.label('conditionLb').string = obstacle || skillCfg.desc;
    this.label('conditionLb').color = obstacle ? TEXT_COLORS.warning : TEXT_COLORS.soft;
    // A skill that hasn't been learnt carries the row of level 1, so `curLevel && value` turns its
    // current bonus into 0 instead of showing that row's value. Current and next bonuses are
    // paired by position, which requires the rows of a skill to list their attributes in the same
    // order. At the highest level `next` is undefined, and the item leaves that half blank.
    this.component('attrGp', ListView).dataProvider = (Json.parseOnce(skillCfg.attrAdd) ?? []).map(
      ([type, value], i): SkillAttr => ({ type, value: curLevel && value, next: nextAttrs?.[i]?.[1] }),
    );
    this.showButtons(slot, obstacle !== '');
  }

  private showButtons({ nextSkillCfg: nextRow, curLevel, canUpgrade }: SkillSlot, isBlocked: boolean): void {
    const { upLevel, cost } = this.nextUpgrade;
    // A step of one level is what the normal button does already, so the second button needs at
    // least two.
    const canUpgradeMore = nextRow !== undefined && !isBlocked && upLevel > 1;
    // Looks at all levels learnt in this profession, in both grades, since a reset is sent for the
    // whole profession.
    const hasLearnt = Object.keys(GuildModule.Ins.skills.getLevelsByType(this.profession)).length > 0;
    const [upgradeButton, upgradeMoreButton] = [
      this.component('upgradeBtn', ColorCostBtnComponent),
      this.component('upgradeMoreBtn', ColorCostBtnComponent),
    ];
    const resetButton = this.node('resetBtn');
    resetButton.active = hasLearnt;
    upgradeMoreButton.node.active = canUpgradeMore;
    upgradeButton.node.active = nextRow !== undefined;
    this.node('cannotUpgradeTipImg').active = !nextRow;
    this.node('red_point_node').active = canUpgrade;
    // The upgrade button takes the width that the other two leave. With an active reset button of
    // 100 pixels and no second upgrade button, that is 604 - (100 + 12) = 492. The `active` flags
    // above must be set before this sum reads them.
    upgradeButton.node.width = [resetButton, upgradeMoreButton.node].reduce(
      (availableWidth, node) => availableWidth - (node.active ? node.width + BUTTON_GAP : 0),
      BUTTONS_WIDTH,
    );
    // At the highest level both upgrade buttons are hidden, so their cost and text needn't be
    // updated.
    if (!nextRow) return;
    const [price] = nextRow.costs?.triples ?? [];
    upgradeButton.cost = price && toRecord(price);
    // Grey is only a colour here; learnSkill checks by itself whether the tap may go through. A
    // skill at level 0 is labelled as being activated, not upgraded.
    upgradeButton.setData({ color: canUpgrade ? BTN_COLOR.YELLOW : BTN_COLOR.GRAY, label: curLevel ? '升级' : '激活' });
    if (!canUpgradeMore) return;
    upgradeMoreButton.cost = toRecord(cost[0]);
    upgradeMoreButton.string = `升${upLevel}级`;
  }

  private learnSkill(button: string, levels: number): void {
    const { profession: professionType, type } = this;
    const slot = getSkillSlot(professionType, type);
    const obstacle = getLearningObstacle(slot);
    if (obstacle) PopMgr.Ins.showReason(obstacle);
    // At the highest level there is no next row, and the tap ends without a message.
    if (obstacle || !slot.nextSkillCfg) return;
    const cost = slot.nextSkillCfg.costs?.triples ?? [];
    if (!EntityDataLoader.Ins.checkEnough(cost, true, EntityGetWayType.Panel)) return;
    // The request carries the level to reach, not the number of steps: from level 3 with 5 steps
    // it asks for 8.
    const message = { professionType, type, level: slot.curLevel + levels };
    // lockButton runs while the arguments are evaluated, so the button is locked before the
    // request goes out. The function it returns unlocks the button when the request ends.
    GuildSkillProxy.Ins.LearnGuildSkillRequest(message, [], this.lockButton(button));
  }

  private askToReset(): void {
    const { profession: professionType } = this;
    const { skills } = GuildModule.Ins;
    // Number of the reset that is about to happen: after two resets this is 3. The price row, in
    // contrast, is looked up with the number of resets already done.
    const num = skills.resetNum + 1;
    const [price] = getNextResetRow(skills.resetNum)?.costs?.triples ?? [];
    const resetData: ResetQuestion = {
      rewards: getTotalSkillCost(professionType, skills.getLevelsByType(professionType)).map(toRecord),
      cost: price && toRecord(price),
      tip: `${PROFESSION_CONFIG[professionType].name}的技能会全部忘掉，花掉的贡献全部退还`,
      // Nothing is sent before the player confirms. The profession and the reset number are those
      // from the time the question was opened, while the button is locked only now.
      confirm: () =>
        GuildSkillProxy.Ins.ResetGuildSkillRequest({ professionType, num }, [], this.lockButton('resetBtn')),
    };
    JumpMgr.Ins.jumpTo('CommonResetView', resetData);
  }
}

import { ListView } from '#component/list/ListView';
import { SkillItemComponent } from '#component/widget/SkillItemComponent';
import { SkillBaseLO } from '#config/tables/skill';
import type { HeroArtifactLO } from '#config/tables/toy';
import type { BaseView } from '#core/view/BaseView';
import { GrayEffect } from '#extension/effect/GrayEffect';
import { skillKindTextOf } from '../heroSkill/showSkill';
import { attrsOf, createAttributeRows, skillsOf, tableTextsOf } from './toyAttributes';
import { intendedHeroOf, isExclusivePartActive, type ToyDetails, toyRowOf } from './toyDetails';
import './ToyDetailPropertyComp';

/** Colours of a toy's exclusive attributes and skill while they are active. */
const ACTIVE_COLORS = { caption: 0xe86f4a, value: '#F2E07D', skill: 0xc07ec9, words: 0xc3bec5 };
/** Colours of a toy's exclusive attributes and skill while they are inactive. */
const INACTIVE_COLORS = { caption: 0x898989, value: '#898989', skill: 0x898989, words: 0x898989 };

/**
 * Height of the heading above the exclusive attributes. `withFriend` is used if the heading shows the hero that the toy
 * was made for, otherwise `alone`.
 */
const HEADING_HEIGHT = { withFriend: 104, alone: 40 };

/**
 * Shows what the toy does for every hero. If the toy wasn't made for a certain hero, this includes the texts in the
 * toy's table row.
 */
export function showMainProperties<D>(view: BaseView<D>, row: HeroArtifactLO): void {
  view.component('mainList', ListView).dataProvider = [
    ...createAttributeRows(attrsOf(row.baseAttr)),
    ...(row.exType ? [] : tableTextsOf(row)),
  ];
}

/**
 * Shows the toy's exclusive attributes and skill. They are grey unless the toy is worn by the hero that it was made
 * for.
 */
export function showExclusiveProperties<D>(view: BaseView<D>, details: ToyDetails): void {
  const row = toyRowOf(details)!;
  const isActive = isExclusivePartActive(details);
  const colors = isActive ? ACTIVE_COLORS : INACTIVE_COLORS;
  const intendedHero = intendedHeroOf(row);
  view.node('specialProperty').active = intendedHero !== undefined;
  view.node('friend').active = intendedHero !== undefined;
  view.node('specialHead').height = intendedHero ? HEADING_HEIGHT.withFriend : HEADING_HEIGHT.alone;
  view.label('specialName').string = intendedHero?.name ?? '';
  view.sprite('friendIcon').replace(intendedHero?.icon ?? '');
  view.component('friendIcon', GrayEffect).enabled = !isActive;
  view.node('heart').active = isActive;
  view.node('snore').active = !isActive;
  for (const name of ['specialTitle', 'specialTips', 'specialName']) view.label(name).color = colors.caption;

  const attrs = attrsOf(row.exAttr);
  const rows = [...createAttributeRows(attrs), ...(row.exType ? tableTextsOf(row) : [])].map((line) => ({
    ...line,
    lbColor: colors.value,
  }));
  view.node('specialList').active = attrs.length > 0;
  view.component('specialList', ListView).dataProvider = rows;

  const hasSkill = showToySkill(view, row, isActive);
  view.label('skillName').color = colors.skill;
  view.label('skillDesc').color = colors.words;
  view.node('special').active = attrs.length > 0 || hasSkill;
}

/** Shows the toy's last skill. Returns false if the toy has no skill, or has texts in its table row instead. */
export function showToySkill<D>(view: BaseView<D>, row: HeroArtifactLO, unlock = true): boolean {
  const ids = tableTextsOf(row).length ? [] : skillsOf(row);
  const unknown = ids.filter((id) => !SkillBaseLO.get(id));
  for (const id of unknown) view.logWarning(`技能表中无${id}`);
  const code = ids.at(-1);
  const skill = code && !unknown.length ? SkillBaseLO.get(code) : undefined;
  view.node('skill').active = skill !== undefined;
  if (!skill) return false;
  view.component('skillItem', SkillItemComponent).setData({ code, unlock, showSkillType: false });
  view.label('skillName').string = skill.name;
  view.label('skillType').string = skillKindTextOf(skill);
  view.label('skillDesc').string = skill.desc;
  return true;
}

import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { Int, Text, textOf } from '../schema/Column';
import { Costs, Rewards } from '../schema/entities';
import { Entities } from '../schema/forms';
import { pictureIn, rowOf, rowsOf } from '../schema/names';
import { table } from '../schema/table';
import { Attrs } from './attribute';
import { SkillBaseLO } from './skill';

/** One row for each toy and number of stars; the rows of one toy share `subType`. */
export class HeroArtifactLO extends table(
  { key: 'code', entity: Entity.EEntityTypeHeroArtifact },
  {
    code: Int,
    name: Text,
    subType: Int,
    sectionLevel: Int,
    sectionMax: Int,
    icon: pictureIn('shuzhi'),
    desc: Text,
    color: Int,
    baseAttr: Attrs,
    sectionSkill: Int,
    sectionSkillDesc: Text,
    handbookShow: Text,
    starPoint: Int,
    /** The row of the next star; 0 at the top. */
    nextCode: rowOf((): unknown => HeroArtifactLO),
    /** What the next star costs. */
    costs: Entities,
    /** The hero whose wearing turns the exclusive part on; 0 every wearer. */
    exType: Int,
    exAttr: Attrs,
    exSkill: textOf(rowsOf(() => SkillBaseLO)),
    exSkillDesc: textOf<readonly (readonly [label: string, value: string])[]>(),
    iconBig: pictureIn('shuzhi'),
  },
) {}

export class HeroArtifactExplainLO extends table({ key: 'id' }, { id: Int }) {}

/** The machines: 1 common, 2 senior. `point` is what a grab adds to the track. */
export class ToyMakerEntryLO extends table({ key: 'type' }, { type: Int, itemCosts: Costs, point: Int }) {}
export class ToyMakerPoolLO extends table({ key: 'id' }, { id: Int, type: Int, weight: Int, rewards: Rewards }) {}

/** Grades of the points track. */
export class ToyMakerGradeLO extends table({ key: 'id' }, { id: Int, point: Int, rewards: Rewards }) {}

/** One row a way of drawing: once, ten times. */
export class GashaponEntryLO extends table({ key: 'code' }, { code: Int, times: Int, itemCosts: Costs }) {}

/** What a draw can give. */
export class GashaponItemsLO extends table({ key: 'id' }, { id: Int, type: Int, weight: Int, rewards: Rewards }) {}

/** Draws that bring a hero of a certain colour: the one with that number, and from then on each `every`th; 0 for none. */
export class GashaponTimesLO extends table({ key: 'id' }, { id: Int, type: Int, first: Int, every: Int, color: Int }) {}

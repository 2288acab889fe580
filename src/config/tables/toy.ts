import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { Int, jsonText, Text } from '../schema/Column';
import { Entities } from '../schema/columnTypes';
import { Costs, Rewards } from '../schema/entities';
import { pictureIn, rowNamesOf, rowRef } from '../schema/references';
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
    /** Code of the row with one more star; 0 at the maximum. */
    nextCode: rowRef((): unknown => HeroArtifactLO),
    /** Cost of the next star. */
    costs: Entities,
    /** `subType` of the hero that activates the exclusive attributes and skill by wearing the toy; 0 for any hero. */
    exType: Int,
    exAttr: Attrs,
    exSkill: jsonText(rowNamesOf(() => SkillBaseLO)),
    exSkillDesc: jsonText<readonly (readonly [label: string, value: string])[]>(),
    iconBig: pictureIn('shuzhi'),
  },
) {}

export class HeroArtifactExplainLO extends table({ key: 'id' }, { id: Int }) {}

/** Toy machines: 1 common, 2 senior. `point` is the number of points that each grab adds to the points track. */
export class ToyMakerEntryLO extends table({ key: 'type' }, { type: Int, itemCosts: Costs, point: Int }) {}
export class ToyMakerPoolLO extends table({ key: 'id' }, { id: Int, type: Int, weight: Int, rewards: Rewards }) {}

/** Levels of the points track. */
export class ToyMakerGradeLO extends table({ key: 'id' }, { id: Int, point: Int, rewards: Rewards }) {}

/** Ways of drawing, such as one draw or ten at once. */
export class GashaponEntryLO extends table({ key: 'code' }, { code: Int, times: Int, itemCosts: Costs }) {}

/** Possible results of a draw. */
export class GashaponItemsLO extends table({ key: 'id' }, { id: Int, type: Int, weight: Int, rewards: Rewards }) {}

/**
 * Draws that are guaranteed to give a hero of a colour: draw number `first`, and then every `every`th draw. If `every`
 * is 0, only the first one is guaranteed.
 */
export class GashaponTimesLO extends table({ key: 'id' }, { id: Int, type: Int, first: Int, every: Int, color: Int }) {}

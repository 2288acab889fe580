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
    /**
     * `subType` of the only hero who gets the exclusive attributes and skill from the toy; 0 if every hero gets them.
     */
    exType: Int,
    exAttr: Attrs,
    exSkill: jsonText(rowNamesOf(() => SkillBaseLO)),
    exSkillDesc: jsonText<readonly (readonly [label: string, value: string])[]>(),
    iconBig: pictureIn('shuzhi'),
  },
) {}

export class HeroArtifactExplainLO extends table({ key: 'id' }, { id: Int }) {}

/**
 * Toy machines: 1 common, 2 senior. `point` is the number of reward track points that the player gets for each grab.
 */
export class ToyMakerEntryLO extends table({ key: 'type' }, { type: Int, itemCosts: Costs, point: Int }) {}
export class ToyMakerPoolLO extends table({ key: 'id' }, { id: Int, type: Int, weight: Int, rewards: Rewards }) {}

/** Levels of the reward track of the toy machines. */
export class ToyMakerGradeLO extends table({ key: 'id' }, { id: Int, point: Int, rewards: Rewards }) {}

/** Ways of drawing, such as one draw or ten at once. */
export class GashaponEntryLO extends table({ key: 'code' }, { code: Int, times: Int, itemCosts: Costs }) {}

/** Possible results of a draw. */
export class GashaponItemsLO extends table({ key: 'id' }, { id: Int, type: Int, weight: Int, rewards: Rewards }) {}

/**
 * Draws in which the player is certain to get a hero of the colour `color`. The first one is draw number `first`, and
 * the others follow every `every` draws. If `every` is 0, there is only one such draw.
 */
export class GashaponTimesLO extends table({ key: 'id' }, { id: Int, type: Int, first: Int, every: Int, color: Int }) {}

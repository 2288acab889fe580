import { Int, json, listOf, Text } from '../schema/Column';
import { pictureIn, rowRef } from '../schema/references';
import { table } from '../schema/table';
import { Attrs } from './attribute';

/** Condition of a skill, an effect or a buff: the kind, then its parameters. */
export type TriggerCondition = readonly [kind: number, ...parameters: (number | readonly number[])[]];

export class SkillBaseLO extends table(
  { key: 'id' },
  {
    id: Int,
    name: Text,
    subType: Int,
    desc: Text,
    iconName: pictureIn('shuzhi/skill'),
    conduct: Int,
    action: Int,
    angerCost: Int,
    level: Int,
    skillEffect: listOf(rowRef(() => SkillEffectLO)),
    tiggerCondition: json<TriggerCondition>(),
    times: Int,
    attr: Attrs,
    invalid: Int,
    subSkills: listOf(rowRef((): unknown => SkillBaseLO)),
    skillType: Int,
    killRecover: Int,
    nextCode: Int,
    label: Text,
    roundTrTimes: Int,
    allTrTimes: Int,
    derma: listOf(listOf(Int)),
  },
) {}

export class SkillBaseInstantLO extends table({ key: 'id' }, { id: Int, part: Int, delayTime: Int }) {}

export class SkillEffectLO extends table(
  { key: 'id' },
  {
    id: Int,
    type: Int,
    targetType: Int,
    /** Targets of the effect: [target filter, number of targets]. */
    hurtTarget: listOf(Int),
    /** Factor for the effect's damage or healing, in thousandths. */
    coefficient: Int,
    buff: listOf(rowRef(() => BuffLO)),
    tiggerCondition: json<TriggerCondition>(),
    numericalSource: Int,
    modelId: Text,
    addition: Text,
    buffFirst: Int,
    typeEx: listOf(Int),
  },
) {}

export class BuffLO extends table(
  { key: 'code' },
  {
    code: Int,
    type: rowRef(() => BuffResLO),
    /** Duration in rounds; 0 if it lasts until it is removed. */
    totalTimes: Int,
    tiggerCondition: json<TriggerCondition>(),
    /** Attributes that the buff changes. */
    attr: Attrs,
  },
) {}

export class BuffResLO extends table(
  { key: 'type' },
  {
    type: Int,
    icon: pictureIn('shuzhi'),
    modelId: Text,
    effectPosition: Int,
    jumpName: Text,
    effectlayer: Int,
    derma: json<readonly (readonly number[])[]>(),
  },
) {}

import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { Int, jsonText, Text } from '../schema/Column';
import { Codes, Entities } from '../schema/columnTypes';
import { Rewards } from '../schema/entities';
import { Picture, rowNamesOf, rowRef } from '../schema/references';
import { listTable, table } from '../schema/table';
import { Attrs } from './attribute';
import { AvatarLO } from './item';
import { SkillBaseLO } from './skill';

/** One row for each hero and number of stars; the rows of one hero share `subType`. */
export class HeroLO extends table(
  { key: 'code', entity: Entity.EEntityTypeHero },
  {
    code: Int,
    subType: Int,
    race: Int,
    profession: Int,
    initStar: Int,
    maxLevel: Int,
    baseAttr: Attrs,
    /** Attributes that each level above the first adds to `baseAttr`. */
    upAttr: Attrs,
    color: Int,
    normalSkill: rowRef(() => SkillBaseLO),
    /** For each skill slot, the rank that unlocks it. The first entry is for slot 0. */
    skillUnlock: Codes,
    actSkill: rowRef(() => SkillBaseLO),
    posSkill1: rowRef(() => SkillBaseLO),
    posSkill2: rowRef(() => SkillBaseLO),
    posSkill3: rowRef(() => SkillBaseLO),
    initEnergy: Int,
    maxEnergy: Int,
    isShow: Int,
    isStar: Int,
    tier: Int,
    quality: Int,
    starPoint: Int,
    /** Rewards that the player gets instead of the hero if the player already owns this hero. */
    chipRewards: Entities,
    avatarCode: rowRef(() => AvatarLO),
  },
) {}

/** Ranks: the maximum level of each rank, and the cost of the next rank. */
export class HeroSectionLO extends table({ key: 'id' }, { id: Int, level: Int, costs: Entities, attr: Attrs }) {}

/** Cost of the upgrade from the row's level to the next level. */
export class HeroUpgradeCostsLO extends table({ key: 'level' }, { level: Int, costs: Entities }) {}

/** Cost of one more star for the hero with this code. */
export class HeroUpstarCostsLO extends table({ key: 'code' }, { code: rowRef(() => HeroLO), costs: Entities }) {}

/**
 * Awakening levels of heroes. Level n replaces the skill in slot n with a stronger one. `attr` contains the total
 * attributes of the level, not the increase.
 */
export class HeroAwakeLO extends listTable({
  subType: Int,
  awakeLevel: Int,
  cost: Entities,
  attr: Attrs,
  actSkill: rowRef(() => SkillBaseLO),
  posSkill1: rowRef(() => SkillBaseLO),
  posSkill2: rowRef(() => SkillBaseLO),
  posSkill3: rowRef(() => SkillBaseLO),
}) {}

/** Hero skins. `code` is also the code of the skin's art. */
export class HeroDermaLO extends table(
  { key: 'code', entity: Entity.EEntityTypeDerma },
  { code: rowRef(() => AvatarLO), subType: Int, desc: Text, attr: Attrs, costs: Entities, starPoint: Int },
) {}

export class HeroHandbookLO extends table(
  { key: 'code' },
  { code: rowRef(() => HeroLO), subType: Int, rewards: Rewards },
) {}

/** Rewards for reaching a handbook score. */
export class HeroStarHandbookLO extends table({ key: 'id' }, { id: Int, point: Int, rewards: Rewards }) {}

export class HeroHaloLO extends table(
  { key: 'id' },
  {
    id: Int,
    name: Text,
    img: Picture,
    haloType: Int,
    type: Int,
    subType: Int,
    slot1: Int,
    slot2: Int,
    slot3: Int,
    slot4: Int,
    slot5: Int,
    slot6: Int,
    attr: Attrs,
    chessAttr: Attrs,
    haloSkillDesc: Text,
    talent: Text,
    departmentCondition: Text,
    index: Int,
  },
) {}

export class HeroResonateLO extends listTable({
  subType: Int,
  attrAdd1: Attrs,
  attrAdd2: Attrs,
  heroId: Codes,
  order: Int,
  desc: Text,
  level: Int,
}) {}

export class HeroResonateLevelLO extends listTable({
  subType: Int,
  level: Int,
  selfNum: Int,
  costs: Entities,
  starLevel: Int,
  attr: Attrs,
}) {}

export class HeroRollbackLO extends table(
  { key: 'starLevel' },
  { starLevel: Int, selfNum: Int, rewards: Entities, costs: Entities, raceRewards: Entities },
) {}

export class HeroDefendLO extends listTable({
  subType: Int,
  level: Int,
  attr: Attrs,
  skills: jsonText(rowNamesOf(() => SkillBaseLO)),
  oneSlotCosts: Entities,
  twoSlotCosts: Entities,
  threeSlotCosts: Entities,
  fourSlotCosts: Entities,
  fiveSlotCosts: Entities,
  maxLevel: Int,
  name: Text,
  img: Picture,
}) {}

export class HeroPracticeLO extends table({ key: 'id' }, { id: Int }) {}
export class HeroChallengePoolLO extends table({ key: 'id' }, { id: Int }) {}
export class HeroChallengeStageLO extends table({ key: 'id' }, { id: Int }) {}
export class HeroChallengeBuffLO extends table({ key: 'id' }, { id: Int }) {}

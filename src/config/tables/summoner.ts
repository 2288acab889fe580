import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { Int, jsonText } from '../schema/Column';
import { Entities } from '../schema/columnTypes';
import { pictureIn, rowNamesOf, rowRef } from '../schema/references';
import { table } from '../schema/table';
import { Attrs } from './attribute';
import { AvatarLO } from './item';
import { SkillBaseLO } from './skill';

/** Levels of the leader. `cost` is the price of the upgrade from the previous level. */
export class SummonerUpGradeLO extends table(
  { key: 'level' },
  { level: Int, attr: Attrs, cost: Entities, attack: Int },
) {}

export class SummonerUpSectionLO extends table(
  { key: 'sectionLevel' },
  { sectionLevel: Int, levelLimit: Int, attr: Attrs, cost: Entities },
) {}

export class SummonerDestinyLO extends table(
  { key: 'code' },
  {
    code: Int,
    icon: pictureIn('shuzhi'),
    baseAttr: Attrs,
    desSkill: jsonText(rowNamesOf(() => SkillBaseLO)),
    costs: Entities,
  },
) {}

/** Skins of the leader. `code` is also the code of the skin's art. */
export class SummonerDermaLO extends table(
  { key: 'code', entity: Entity.EEntityTypeSummonerDerma },
  {
    code: rowRef(() => AvatarLO),
    /** 1: the default skin, used until the player chooses another. */
    startDerma: Int,
    costs: Entities,
    color: Int,
    /** Attributes that the leader gains by owning the skin, even if another one is in use. */
    attr: Attrs,
    starPoint: Int,
  },
) {}

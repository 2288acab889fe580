import { Int, Text } from '../schema/Column';
import { Attrs, Codes, Entities } from '../schema/forms';
import { table } from '../schema/table';

/** `cost` leads to the level from the one below. */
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
  { code: Int, icon: Text, baseAttr: Attrs, desSkill: Codes, costs: Entities },
) {}

/** Skins; the code is that of the skin's art. */
export class SummonerDermaLO extends table(
  { key: 'code' },
  {
    code: Int,
    /** 1: worn as long as no skin is chosen. */
    startDerma: Int,
    costs: Entities,
    color: Int,
  },
) {}

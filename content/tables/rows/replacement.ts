import { tableRows } from '#config/AssetWriter';
import { ModuleHelpLO } from '#config/tables/module';
import { ActivityRowsLO } from '#config/tables/server';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import type { ReplacementRow } from '#rules/activities/replacement';
import { activityRows } from '../activityRows';
import { createHelpRow } from '../boards';
import { diamonds } from '../items';

/** Fees in diamonds for replacing a rune, by the level of the rune. */
const FEES_BY_RUNE_LEVEL = [30, 60, 150, 300, 600];

export default [
  tableRows(ActivityRowsLO, [
    activityRows(
      Code.Replacement,
      FEES_BY_RUNE_LEVEL.map((fee): ReplacementRow => [Entity.EEntityTypeRune, [diamonds(fee)]]),
    ),
  ]),
  tableRows(ModuleHelpLO, [
    createHelpRow(Code.Replacement, [
      '1. 放入一枚符文，可以换成同等级的另一种符文。',
      '2. 每次置换一枚，费用随符文等级提高。',
      '3. 狗将戴着的符文和队伍里的符文会留在原来的位置，只能换成同颜色的符文。',
    ]),
  ]),
];

import type { EntityTriple } from '#config/schema/entities';
import { MINUTE } from '#define/Time';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { EPropertyType_Property_Enum as Money } from '#proxy/PropertyProto';
import { EntityDataLoader } from '../../entity/EntityDataLoader';

/** Food in rows of activities is meant in seconds of the pot. */
function nameOf([type, code, num]: EntityTriple): string {
  const name = EntityDataLoader.Ins.getDataLoaderByTypeCode(type, code)?.name ?? '';
  if (type === Entity.EEntityTypeMoney && code === Money.EPropertyTypeGold) return `${num / MINUTE}分钟挂机${name}`;
  return num > 1 ? `${name}×${num}` : name;
}

/** "钻石×5 6%，将军牛排 3%": what may be drawn, by the rows from which the server draws. */
export function oddsText(rows: readonly (readonly [prize: EntityTriple, weight: number])[]): string {
  const total = rows.reduce((sum, [, weight]) => sum + weight, 0);
  return rows.map(([prize, weight]) => `${nameOf(prize)} ${Number(((100 * weight) / total).toFixed(2))}%`).join('，');
}

/*
 * Builds the text of a question about a price from the options of a dialog. Each cost becomes an
 * icon with a count, and the wording around them depends on `reset` and the custom texts.
 */
import { GeneralConfig } from '#core/utils/GeneralConfig';
import { RichTextUtils } from '#core/utils/RichTextUtils';
import { Json } from '#extension/collection/Json';
import { ResPathUtils } from '#extension/resource/ResPathUtils';
import type { CommonTips } from './CommonTipsDialog';

const size = 28;
const plainColor = '#301e1b';
const countColor = '#d3832e';

/** Returns markup that asks whether to pay the price, such as "确定消耗 🍖x200，刷新一次商店吗". */
export function costQuestion({ cost, costTips, customTips, reset }: CommonTips): string {
  const plain = (text: string) => RichTextUtils.getText(text, size, plainColor);
  const costs = (typeof cost === 'string' ? Json.parse(cost) : cost) ?? [];
  // Without a price, only `costTips` is shown: "重置？" becomes "确定重置？", or stays "重置？" with `reset`.
  if (costs.length === 0) return plain(`${reset ? '' : '确定'}${costTips ?? ''}`);
  const parts = costs.map(([type, code, num]) => {
    const icon = GeneralConfig.getEntityConfigByCode(type, code)?.icon;
    if (!icon) return '';
    const image = RichTextUtils.getImage(ResPathUtils.getShuzhiPath(icon), 'center', 30, 30);
    return image + RichTextUtils.getText(`x${num}`, size, countColor);
  });
  // One cost without an icon empties the whole question, so that no incomplete price is shown.
  if (parts.includes('')) return '';
  return [
    plain(customTips ?? (reset ? '是否花费' : '确定消耗')),
    parts.join(plain('、')),
    plain(costTips ?? '，兑换一次挑战次数？'),
  ].join('');
}

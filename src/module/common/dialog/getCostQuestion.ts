/*
 * Turns the price options of a dialog into one line of rich text. Plain text and counts differ in
 * color, and every cost is looked up in the config to find its icon.
 */
import { GeneralConfig } from '#core/utils/GeneralConfig';
import { RichTextUtils } from '#core/utils/RichTextUtils';
import { Json } from '#extension/collection/Json';
import { ResPathUtils } from '#extension/resource/ResPathUtils';
import type { CommonTips } from './CommonTipsDialog';

const FONT_SIZE = 28;
const PLAIN_COLOR = '#301e1b';
const COUNT_COLOR = '#d3832e';

/** Returns markup that asks whether to pay the price, such as "确定消耗 🍖x200，刷新一次商店吗". */
export function getCostQuestion({ cost, costTips, customTips, reset }: CommonTips): string {
  const formatText = (text: string) => RichTextUtils.getText(text, FONT_SIZE, PLAIN_COLOR);
  // A string is parsed as JSON, so "[[1,1,200]]" gives the same costs as the list. A missing price
  // counts as an empty list.
  const costs = (typeof cost === 'string' ? Json.parse(cost) : cost) ?? [];
  if (costs.length === 0) return formatText(`${reset ? '' : '确定'}${costTips ?? ''}`);
  const costTexts = costs.map(([type, code, num]) => {
    const icon = GeneralConfig.getEntityConfigByCode(type, code)?.icon;
    if (!icon) return '';
    const image = RichTextUtils.getImage(ResPathUtils.getShuzhiPath(icon), 'center', 30, 30);
    return image + RichTextUtils.getText(`x${num}`, FONT_SIZE, COUNT_COLOR);
  });
  // An empty entry marks a cost without an icon, and a single one makes the result empty.
  if (costTexts.includes('')) return '';
  return [
    formatText(customTips ?? (reset ? '是否花费' : '确定消耗')),
    costTexts.join(formatText('、')),
    formatText(costTips ?? '，兑换一次挑战次数？'),
  ].join('');
}

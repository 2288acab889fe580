import { GeneralConfig } from '#core/utils/GeneralConfig';
import { RichTextUtils } from '#core/utils/RichTextUtils';
import { Json } from '#extension/collection/Json';
import { ResPathUtils } from '#extension/resource/ResPathUtils';
import type { CommonTips } from './CommonTipsDialog';

const fontSize = 28;
const plainColor = '#301e1b';
const countColor = '#d3832e';

/** Returns markup that asks whether to pay the price, such as "确定消耗 🍖x200，刷新一次商店吗". */
export function getCostQuestion({ cost, costTips, customTips, reset }: CommonTips): string {
  const formatText = (text: string) => RichTextUtils.getText(text, fontSize, plainColor);
  const costs = (typeof cost === 'string' ? Json.parse(cost) : cost) ?? [];
  if (costs.length === 0) return formatText(`${reset ? '' : '确定'}${costTips ?? ''}`);
  const costTexts = costs.map(([type, code, num]) => {
    const icon = GeneralConfig.getEntityConfigByCode(type, code)?.icon;
    if (!icon) return '';
    const image = RichTextUtils.getImage(ResPathUtils.getShuzhiPath(icon), 'center', 30, 30);
    return image + RichTextUtils.getText(`x${num}`, fontSize, countColor);
  });
  if (costTexts.includes('')) return '';
  return [
    formatText(customTips ?? (reset ? '是否花费' : '确定消耗')),
    costTexts.join(formatText('、')),
    formatText(costTips ?? '，兑换一次挑战次数？'),
  ].join('');
}

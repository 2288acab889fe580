import { richText } from '#component/kit/basics';
import { checkBox } from '#component/kit/forms';
import { columnWindow } from '#component/kit/frames';
import { layout, node, nodeRef, part } from '#engine/layout/kit';
import { buttonRow, commonButton } from '../kit/buttons';

const width = 500;
const text = (name: string, fontSize: number) =>
  richText(name, width, { anchor: [0.5, 0.5], style: { fontSize, lineHeight: 42, horizontalAlign: 'center' } });

const column = part('Arrangement', { type: 'vertical', resizeMode: 'container', align: 'center', spacingY: 10 });

export default layout(
  'resources/prefabs/view/common/CommonTipsDialogSkin',
  columnWindow({ title: '提示', width: 600, gap: 26, canClose: false }, [
    node('scroll', { size: [width, 190], parts: [part('ScrollView', { vertical: true, content: nodeRef('texts') })] }, [
      node('texts', { size: [width, 190], anchor: [0.5, 1], parts: [column] }, [
        text('lbWithImage', 28),
        text('lb_tips_2', 24),
      ]),
    ]),
    node('gp_cb', { size: [width, 44] }, [checkBox('cb_tips', '今日不再提示')]),
    buttonRow([
      commonButton('btn_cancle', '取消', { size: [216, 88], skin: 'purple' }),
      commonButton('btn_confirm', '确定', { size: [216, 88] }),
    ]),
  ]),
);

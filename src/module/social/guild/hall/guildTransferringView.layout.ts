import { button, buttonRow, columnWindow, label, layout, richText, TEXT_COLORS } from '#component/kit';

export default layout(
  'guild/prefabs/view/guildTransferringView',
  columnWindow({ title: '转 让', width: 600, gap: 26, color: 'leather', answers: ['cancelBtn', 'confirmBtn'] }, [
    richText('tipLb', 500, { style: { fontSize: 28, lineHeight: 42, horizontalAlign: 'center' } }),
    label('hint', '(转让盟主后自动降为成员)', { style: { size: 24, color: TEXT_COLORS.stress } }),
    buttonRow([
      button('cancelBtn', '取消', { size: [216, 88], skin: 'purple' }),
      button('confirmBtn', '确定', { size: [216, 88] }),
    ]),
  ]),
);

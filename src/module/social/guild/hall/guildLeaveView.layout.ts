import { button, buttonRow, column, columnWindow, label, layout, type NodeSpec, TEXT_COLORS } from '#component/kit';

const TEXT_WIDTH = 500;
const hintText = (name: string, text: string): NodeSpec =>
  label(name, text, {
    size: [TEXT_WIDTH, 33],
    style: { size: 24, lineHeight: 33, overflow: 'resize-height', horizontalAlign: 'left' },
  });

export default layout(
  'guild/prefabs/view/guildLeaveView',
  columnWindow({ title: '退出联盟', width: 620, gap: 22, color: 'leather', answers: ['cancelBtn', 'confirmBtn'] }, [
    label('hint', '(退出联盟不影响个人获得联盟币)', { style: { size: 24, color: TEXT_COLORS.stress } }),
    column('paper', { background: 'panel/paper', padding: [20, 18], gap: 12, size: [TEXT_WIDTH + 40, 240] }, [
      hintText('leave_tip_1', '1.退出联盟将清空您在本联盟的历时活跃度'),
      hintText('leave_tip_2', '2.退出联盟后1小时内无法加入其他联盟，新创建联盟不受影响'),
      hintText('leave_tip_3', '3.退出联盟后将有可能当天无法参加联盟相关副本/活动'),
      hintText('leave_tip_4', '4.退出联盟后将科技中心的技能仍会生效'),
    ]),
    label('question', '是否继续退出联盟', { style: { size: 28, color: TEXT_COLORS.warning } }),
    buttonRow([
      button('cancelBtn', '取消', { size: [216, 88], skin: 'purple' }),
      button('confirmBtn', '确定', { size: [216, 88], skin: 'red' }),
    ]),
  ]),
);

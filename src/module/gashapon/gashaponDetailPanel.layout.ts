import {
  column,
  frame,
  itemCell,
  label,
  layout,
  list,
  node,
  paragraph,
  renderedBy,
  scroller,
  sheet,
  TEXT_COLORS,
  window,
  withEdgeFades,
} from '#component/kit';

const WIDTH = 580;

const heroRow = renderedBy(
  node('hero_row', { size: [WIDTH - 20, 104] }, [
    list('reward_cells', {
      gap: 10,
      item: itemCell('hero', { width: 100, props: { touchEnable: true, isShowNumLabel: false } }),
    }),
  ]),
  'RewardRow',
);

const rankCard = renderedBy(
  column('rank', { background: 'panel/card', size: [WIDTH, 120], padding: [0, 14], gap: 10 }, [
    frame('heading', 'pill/cocoa', { size: [WIDTH - 28, 44] }, [
      label('lb_rank', '', {
        at: [20 - WIDTH / 2 + 14, 1],
        align: 'left',
        style: { size: 25, color: TEXT_COLORS.light },
      }),
      label('lb_share', '', {
        at: [WIDTH / 2 - 34, 1],
        align: 'right',
        style: { size: 25, color: TEXT_COLORS.number },
      }),
    ]),
    list('heroes', { type: 'vertical', gap: 8, item: heroRow }),
  ]),
  'GashaponRankItem',
);

const otherPrizeRow = renderedBy(
  frame('other', 'panel/value', { size: [WIDTH, 46] }, [
    label('lb_prize', '', { at: [20 - WIDTH / 2, 0], align: 'left', style: { size: 24 } }),
    label('lb_share', '', { at: [WIDTH / 2 - 20, 0], align: 'right', style: { size: 24, color: TEXT_COLORS.stress } }),
  ]),
  'GashaponShardItem',
);

export default layout(
  'gacha/prefabs/gashaponDetailPanel',
  window({ title: '奖励预览', size: [680, 1010] }, [
    sheet({ at: [0, -18], size: [616, 890] }, [
      withEdgeFades(
        scroller(
          'prizes',
          { size: [WIDTH + 12, 870] },
          column('prizes_content', { anchor: [0.5, 1], gap: 12, padding: [0, 10], size: [WIDTH, 800] }, [
            paragraph('lb_rules', WIDTH - 24, { style: { size: 24, color: TEXT_COLORS.soft } }),
            list('ranks', { type: 'vertical', gap: 12, item: rankCard }),
            list('others', { type: 'vertical', gap: 8, item: otherPrizeRow }),
          ]),
        ),
        'biscuit',
      ),
    ]),
  ]),
);

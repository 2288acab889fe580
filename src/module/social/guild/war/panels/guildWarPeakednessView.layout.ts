import { layout, node, pinned, scrollerList, window } from '#component/kit';
import { ROW_SIZE, rankRow } from '../../../rank/rankElements';

const podiumRow = (position: number) =>
  rankRow(`top_${position}_gp`, 'panel/card', { at: [0, 478 - 108 * position], size: [588, 98] });

/** Ranking of the guilds in the upper of the league's two zones. */
export default layout(
  'guild_war/prefabs/view/guild_war_peakedness_view',
  window({ title: '巅峰赛区', size: [680, 960], color: 'navy', closeName: 'back_btn' }, [
    node('places', { at: [0, -4], size: [600, 860] }, [
      ...[1, 2, 3].map(podiumRow),
      pinned(
        scrollerList('rank_list', {
          size: [600, 536],
          gap: 6,
          padding: [0, 8],
          item: rankRow('place', 'panel/card', { size: [...ROW_SIZE] }),
          hasSleepingPup: true,
          fadesInto: 'cream',
        }),
        { top: 324, bottom: 0 },
      ),
    ]),
  ]),
);

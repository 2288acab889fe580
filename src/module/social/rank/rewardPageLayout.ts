/*
 * Builds the node tree of a 636 by 1040 page from shared kit and rank elements. The player's own
 * rank and rewards stand in a scene at the top, followed by a list with two column headings. The
 * caller's extra nodes come last among the children of the root.
 */
import { label, layout, type NodeSpec, node, renderedBy, rewardList, row, sprite, TEXT_COLORS } from '#component/kit';
import { columnHeading, dreamScene, rewardRow, rewardRowList } from './rankElements';

/**
 * Template for one row of the tier list. The heading of the rank column stands at x -180 and the
 * label here at -182, so both have to move together to stay aligned.
 */
const tierRow = renderedBy(
  rewardRow([
    sprite('img_rank', '', { at: [-226, 3], scale: 0.84 }),
    label('lb_rank', '', { at: [-182, 3], size: [150, 44], style: { size: 30 } }),
  ]),
  'RankRewardDataComponent',
);

/** Layout of a page with the rewards for each rank. */
export const rewardPageLayout = (path: string, extraNodes: NodeSpec[] = []) =>
  layout(
    path,
    node('root', { size: [636, 1040] }, [
      ...dreamScene([
        label('top_title_lb', '', { at: [0, 76], size: [400, 44], style: { size: 31, color: TEXT_COLORS.stress } }),
        row('own_line', { at: [0, 38] }, [
          label('own_caption', '当前排名：', { style: { size: 25, color: TEXT_COLORS.soft } }),
          label('lb_selfRank', '', { style: { size: 27 } }),
        ]),
        label('no_reward', '上了榜，做梦都有奖励！', { at: [0, -30], style: { size: 26, color: TEXT_COLORS.soft } }),
        rewardList('gp_selfRewards_01', { at: [0, -34], gap: 8, cellScale: 0.72 }),
        rewardList('gp_selfRewards_02', { at: [0, -36], gap: 16, cellScale: 0.8 }),
      ]),
      ...rewardRowList(
        [columnHeading('rank_heading', '排行', -180), columnHeading('reward_heading', '奖励', 106)],
        tierRow,
      ),
      ...extraNodes,
    ]),
  );

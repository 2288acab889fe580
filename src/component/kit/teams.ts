import { component, type NodeSpec, node, nodeRef } from '#engine/layout/kit';
import { frame, label, sprite } from './basics';
import { button } from './buttons';
import { itemCell } from './cells';
import { bindComponent, type NodeOptions, withComponents } from './nodeHelpers';

/**
 * Pennant with the name of a team, and a button that opens the team's formation. The view must set `moduleId` to the
 * feature for which the team fights.
 */
export const teamPennant = (name: string, nodeOptions: NodeOptions = {}): NodeSpec => {
  const formationButton = button('formationBtn', '', { at: [90, 0], size: [164, 64], skin: 'green' });
  const caption = label('formationLabel', '布阵', { at: [22, 3], style: { size: 27, color: 0xffffff, outline: 3.6 } });
  const pennant = node(name, { size: [340, 76], ...nodeOptions }, [
    frame('teamNameBg', 'team/pennant', { at: [-88, 0], size: [164, 70] }, [
      label('teamName', '', { at: [-12, 3], size: [104, 44], style: { size: 28, color: 0xfff6d8, outline: 4 } }),
    ]),
    { ...formationButton, children: [sprite('formationIcon', 'team/flag', { at: [-40, 5] }), caption] },
  ]);
  return bindComponent(pennant, 'BattleFormationComponent', { teamName: 'Label', formationBtn: 'GameButton' });
};

/** Coordinates of the heroes in a formation. The front line is on the right, as in a fight. */
const TEAM_POSITIONS = [
  [118, 54],
  [118, -54],
  [8, 108],
  [8, 0],
  [8, -108],
  [-102, 0],
] as const;

/** A formation that can't be edited. */
export const teamBoard = (name: string, nodeOptions: NodeOptions = {}): NodeSpec => {
  const positionNodes = TEAM_POSITIONS.map(([x, y], i) =>
    node(`place${i + 1}`, { at: [x, y] }, [
      sprite('cushion', 'team/cushion', { at: [0, -2] }),
      itemCell(`pos${i + 1}`, { width: 92, props: { touchEnable: true } }),
    ]),
  );
  const board = node(name, { size: [340, 320], ...nodeOptions }, [node('posNodesParent', {}, positionNodes)]);
  return withComponents(board, component('BattelFormation', { posNodesParent: nodeRef('posNodesParent') }));
};

import { lifeBar, node, nodeRef, part, partRef, sprite, type Tree, wired, withParts } from '#component/kit';
import { ROLE_ACTION } from '#extension/component/modelEnums';
import type { FsmLink, FsmState } from '#extension/effect/Fsm';

const state = (name: string, parasm: string, loop = false): FsmState => ({ name, parasm, loop, canBreakOff: true });

/** What a fighter does, by the names that the trees of the skills use. */
const STATES: FsmState[] = [
  state('idle', ROLE_ACTION.DJ, true),
  state('run', ROLE_ACTION.PB, true),
  state('attack', ROLE_ACTION.GJ),
  state('skill', ROLE_ACTION.JN),
  state('hit', ROLE_ACTION.SJ),
  state('die', ROLE_ACTION.SW),
];

const DEEDS = ['idle', 'run', 'attack', 'skill', 'die'];

const LINKS: FsmLink[] = [
  ...DEEDS.map((to) => ({ from: '', to, tigger: to })),
  // Whoever is at work doesn't flinch.
  { from: 'idle', to: 'hit', tigger: 'hit' },
  ...['attack', 'skill', 'hit'].map((from) => ({ from, to: 'idle', tigger: '' })),
];

const infoNode = (): Tree =>
  wired(node('battle_entity_model_hp_node', {}, [node('node_top', {}, [lifeBar(true)])]), 'BattleEntityUIInfo', {
    node_top: 'Node',
    life: 'ProgressBar',
    lb_level: 'Label',
  });

/** A hero or a foe; what it looks like comes with its record. */
export const entityModel = (): Tree =>
  withParts(
    node('battle_entity_model', {}, [
      sprite('shadow', 'shadow', { scale: 0.62 }),
      node('root_bottom'),
      node('hit_back'),
      node('model', { parts: [part('GameSpine', { isShared: true })] }),
      node('hit'),
      node('top'),
    ]),
    part('Fsm', { status: STATES, links: LINKS }),
    part('BattleEntityModel', {
      model: partRef('GameSpine', 'model'),
      fsm: partRef('Fsm', 'battle_entity_model'),
      infoPrefab: infoNode(),
      root_bottom: nodeRef('root_bottom'),
      hit: nodeRef('hit'),
      hit_back: nodeRef('hit_back'),
      top: nodeRef('top'),
    }),
  );

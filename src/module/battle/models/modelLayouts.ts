import {
  bindComponent,
  column,
  component,
  componentRef,
  frame,
  label,
  type NodeSpec,
  node,
  nodeRef,
  sprite,
  TEXT_COLORS,
  withComponents,
} from '#component/kit';
import { ROLE_ACTION } from '#extension/component/modelEnums';
import type { FsmLink, FsmState } from '#extension/effect/Fsm';
import { HIT_HEIGHT } from '#rules/battle/BattleClientDef';
import { unitInfoNode } from './unitInfoLayout';

const animationState = (name: string, parasm: string, loop = false): FsmState => ({
  name,
  parasm,
  loop,
  canBreakOff: true,
});

/** Animation states of every unit, with the names that the behaviour trees of skills use. */
const COMMON_STATES = [
  animationState('idle', ROLE_ACTION.DJ, true),
  animationState('run', ROLE_ACTION.PB, true),
  animationState('attack', ROLE_ACTION.GJ),
  animationState('skill', ROLE_ACTION.JN),
];
const DYING_STATE = animationState('die', ROLE_ACTION.SW);
const HIT_STATE = animationState('hit', ROLE_ACTION.SJ);

/** Transition from any other state to the given one. An event with the name of that state triggers it. */
const linkTo = ({ name }: FsmState): FsmLink => ({ from: '', to: name, tigger: name });
/** Links that return to the state `idle` after every animation that doesn't loop. */
const linksToIdle = (states: FsmState[]): FsmLink[] =>
  states.filter(({ loop }) => !loop).map(({ name }) => ({ from: name, to: 'idle', tigger: '' }));

const bodyNode = (): NodeSpec => node('model', { components: [component('GameSpine', { isShared: true })] });
const shadowSprite = (): NodeSpec => sprite('shadow', 'shadow', { scale: 0.62 });

/** Model of a hero or an enemy. The record determines its appearance. */
export const entityModel = (): NodeSpec =>
  withComponents(
    node('battle_entity_model', {}, [
      shadowSprite(),
      node('root_bottom'),
      node('hit_back'),
      node('figure', { at: [0, HIT_HEIGHT] }, [{ ...bodyNode(), at: [0, -HIT_HEIGHT] }]),
      node('root_front'),
      node('hit'),
      node('top'),
    ]),
    component('Fsm', {
      status: [...COMMON_STATES, HIT_STATE, DYING_STATE],
      links: [
        ...[...COMMON_STATES, DYING_STATE].map(linkTo),
        // A unit only flinches while it stands still.
        { from: 'idle', to: 'hit', tigger: 'hit' },
        ...linksToIdle([...COMMON_STATES, HIT_STATE]),
      ],
    }),
    component('BattleBuffEffectList', {
      topNode: nodeRef('top'),
      hitNode: nodeRef('hit'),
      backNode: nodeRef('hit_back'),
      rootNode: nodeRef('root_front'),
      bottomNode: nodeRef('root_bottom'),
    }),
    component('BattleEntityModel', {
      model: componentRef('GameSpine', 'model'),
      figure: nodeRef('figure'),
      fsm: componentRef('Fsm', 'battle_entity_model'),
      infoPrefab: unitInfoNode(),
      hit: nodeRef('hit'),
      hit_back: nodeRef('hit_back'),
      top: nodeRef('top'),
    }),
  );

const DRUM_HEIGHT = 42;

/**
 * The player's leader, fighting beside the heroes. He stands on a drum, because the heroes would hide him otherwise.
 */
export const summonerModel = (): NodeSpec => {
  const attackStates = ['gongji2', 'gongji3'].map((action, i) => animationState(`attack${i + 2}`, action));
  const states = [...COMMON_STATES, ...attackStates];
  return withComponents(
    node('battle_summoner_model', {}, [
      shadowSprite(),
      sprite('drum', 'battle/ui/drum', { at: [0, DRUM_HEIGHT / 2] }),
      { ...bodyNode(), at: [0, DRUM_HEIGHT] },
    ]),
    component('Fsm', { status: states, links: [...states.map(linkTo), ...linksToIdle(states)] }),
    component('BattleSummonerModel', {
      model: componentRef('GameSpine', 'model'),
      fsm: componentRef('Fsm', 'battle_summoner_model'),
    }),
  );
};

const turretLabel = (name: string, color: number): NodeSpec =>
  label(name, '', { size: [104, 24], style: { size: 20, color } });

/** Bubble above the flame with the active turret: its picture and remaining time. */
const turretBubble = (): NodeSpec =>
  frame('food_pop_btn', 'bubble/speech', { at: [136, 128], size: [180, 96] }, [
    sprite('food_pop_icon', '', { at: [-58, 6], size: [52, 52] }),
    column('lines', { at: [14, 6] }, [
      turretLabel('lb_name', TEXT_COLORS.text),
      turretLabel('lb_rate', TEXT_COLORS.soft),
      turretLabel('lb_time', TEXT_COLORS.stress),
    ]),
  ]);

/** Model of the player's leader with the torch. */
export const torchModel = (): NodeSpec => {
  const states = [animationState('idle', ROLE_ACTION.DJ, true), animationState('attack', 'gongji2')];
  return bindComponent(
    withComponents(
      node('battle_torch_model', {}, [
        shadowSprite(),
        node('model', { components: [component('GameSpine')] }),
        node('btn', { at: [0, 60], size: [90, 120], components: [component('GameButton', { Scale: false })] }),
        withComponents(turretBubble(), component('GameButton')),
      ]),
      component('Fsm', { status: states, links: [...states.map(linkTo), ...linksToIdle(states)] }),
    ),
    'BattleTorchModel',
    {
      model: 'GameSpine',
      btn: 'GameButton',
      food_pop_btn: 'GameButton',
      food_pop_icon: 'GameSprite',
      lb_name: 'Label',
      lb_rate: 'Label',
      lb_time: 'Label',
    },
    { fsm: componentRef('Fsm', 'battle_torch_model') },
  );
};

/*
 * Builds the layers in which messages pop up over units, each with its own message prefab, timing
 * and spacing. Both prefabs carry a FloatingMessage, which sets text and style when a message is
 * shown.
 */
import { component, componentRef, label, type NodeSpec, node, nodeRef, sprite } from '#component/kit';

/**
 * `value` is wired for each prefab, other parts only through `fields`. Buff messages leave icon
 * and word null, and FloatingMessage skips them.
 */
const messagePrefab = (name: string, children: NodeSpec[], fields = {}): NodeSpec =>
  node(
    name,
    { components: [component('FloatingMessage', { value: componentRef('Label', 'value'), ...fields })] },
    children,
  );

/**
 * Icon and word need no position here, because FloatingMessage places them by the width of the
 * text: at 80 pixels, the icon goes to x = −50.
 */
const damageMessage = messagePrefab(
  'damage_msg',
  [sprite('icon', ''), label('value', ''), label('name', '', { style: { size: 29, outline: 5 } })],
  { icon: componentRef('GameSprite', 'icon'), word: componentRef('Label', 'name') },
);

/** Numbers of damage and healing over the units. */
export const damageJump = (): NodeSpec =>
  node(
    'damage_jump',
    {
      components: [
        component('BattleDamageJump', {
          msgPanel: nodeRef('damages'),
          msgPrefab: damageMessage,
          intervalTime: 0.15,
          showtime: 0.6,
          intervalHeight: 36,
        }),
      ],
    },
    [node('damages')],
  );

/** Names of buffs over the units. */
export const msgJump = (): NodeSpec =>
  node(
    'msg_jump',
    {
      components: [
        component('BattleMsgJump', {
          msgPanel: nodeRef('messages'),
          msgPrefab: messagePrefab('buff_msg', [label('value', '')]),
          intervalTime: 0.25,
          showtime: 0.9,
          intervalHeight: 32,
        }),
      ],
    },
    [node('messages')],
  );

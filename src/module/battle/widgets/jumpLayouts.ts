import { label, node, nodeRef, part, partRef, sprite, type Tree } from '#component/kit';

const message = (name: string, parts: Tree[], fields = {}): Tree =>
  node(name, { parts: [part('FloatingMessage', { value: partRef('Label', 'value'), ...fields })] }, parts);

const damageMessage = message(
  'damage_msg',
  [sprite('icon', ''), label('value', ''), label('name', '', { style: { size: 29, outline: 5 } })],
  { icon: partRef('GameSprite', 'icon'), word: partRef('Label', 'name') },
);

/** The numbers of blows and healing. */
export const damageJump = (): Tree =>
  node(
    'damage_jump',
    {
      parts: [
        part('BattleDamageJump', {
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

/** The names of buffs. */
export const msgJump = (): Tree =>
  node(
    'msg_jump',
    {
      parts: [
        part('BattleMsgJump', {
          msgPanel: nodeRef('messages'),
          msgPrefab: message('buff_msg', [label('value', '')]),
          intervalTime: 0.25,
          showtime: 0.9,
          intervalHeight: 32,
        }),
      ],
    },
    [node('messages')],
  );

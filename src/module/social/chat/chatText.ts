import { BroadcastLinkLO, BroadcastLO } from '#config/tables/notice';
import { COLOR_2_FONT_COLOR } from '#define/Quality';
import { escapeMarkup } from '#engine/text/markup';
import { type ChatInfo_Chat_S2C, type ChatValue_Chat_S2C, EChatJumpType_Chat_Enum as Jump } from '#proxy/ChatProto';
import { EEntityType_Common_Enum as Entity, MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { EntityDataLoader } from '../../entity/EntityDataLoader';
import { type ChatEntry, ChatItemType } from './ChatEntry';

/** What a tap on a piece of text does: the jump, whom or what it is about, and the module or the entity's type. */
export type ChatLink = readonly [jump: Jump, id: number, target: number];

export interface ChatTextStyle {
  readonly text: string;
  readonly color: string;
  /** Empty for plain text. */
  readonly params: ChatLink | readonly [];
}

/** Of what players write: they read it on their bubbles. */
const LINE_COLOR = '62351c';
const DEFAULT_COLOR = 'e0bc66';
const PLAYER_COLOR = 'ffdf99';
const JOIN_COLOR = '1e645f';

export const EMOJI_COUNT = 100;
export const emojiText = (number: number): string => String(number).padStart(3, '0');
export const emojiSource = (text: string): string => `chat/ui/emoji/bq_icon_expression${text}`;

export const makeTextStyle = (
  text = '',
  color = DEFAULT_COLOR,
  params: ChatTextStyle['params'] = [],
): ChatTextStyle => ({
  text,
  color,
  params,
});

/** A slash and the number of an emoji, from 001 to 100. */
const emojiCode = /\/(100|0(?!00)\d\d)/g;

/** Texts show as they were typed, but for the emoji. */
export const textFlow2BBCode = (pieces: readonly ChatTextStyle[]): string =>
  pieces
    .map(({ text, color, params }) => {
      const words = escapeMarkup(text).replace(
        emojiCode,
        (_code, number) => `<img src="${emojiSource(number)}" width=26 height=26 />`,
      );
      const colored = `<color=${color}>${words}</color>`;
      return params.length === 0
        ? colored
        : `<u><on click="onLinkJump" param="${JSON.stringify(params)}">${colored}</on></u>`;
    })
    .join('');

/** A line's markup. */
export function getTextFlow({ broadcastId = 0, content = '', values }: ChatInfo_Chat_S2C): string {
  const row = BroadcastLO.get(broadcastId);
  const named = [...(values ?? [])];
  if (row) return textFlow2BBCode(piecesOf(row, named));
  return textFlow2BBCode([makeTextStyle(content, LINE_COLOR), ...named.map((value) => pieceOf(value, LINE_COLOR))]);
}

function piecesOf({ content, colorOffect, param }: BroadcastLO, values: readonly ChatValue_Chat_S2C[]) {
  const color = colorOffect || DEFAULT_COLOR;
  const pieces = content.split(/\{(\d)\}/).map((part, i) => {
    const value = i % 2 === 1 ? values[Number(part)] : undefined;
    return value ? pieceOf(value, color) : makeTextStyle(part, color);
  });
  const link = BroadcastLinkLO.get(Number(param));
  if (link) pieces.push(makeTextStyle(link.desc, '8fdcff', [Jump.JumpModule, 0, Number(link.jumpCode)]));
  return pieces.filter(({ text }) => text !== '');
}

/** A newer server may name what this client doesn't know. */
function pieceOf({ type = Entity.Zero, id = 0, text = '' }: ChatValue_Chat_S2C, color: string) {
  if (type === Entity.EEntityTypePlayer) return makeTextStyle(text, PLAYER_COLOR, [Jump.ShowInfo, id, type]);
  if (type === Entity.EEntityTypeGuild) return makeTextStyle(text, JOIN_COLOR, [Jump.JumpModule, id, Module.GuildHall]);
  const loader = EntityDataLoader.Ins.getDataLoaderByTypeCode(type, id);
  if (!loader?.isKnown) return makeTextStyle(text, color);
  const hasDetails = type === Entity.EEntityTypeMoney || type === Entity.EEntityTypeItem;
  return makeTextStyle(
    loader.name,
    COLOR_2_FONT_COLOR[loader.color].slice(1),
    hasDetails ? [Jump.ShowInfo, id, type] : [],
  );
}

/** Who said it and what, for strips on dark ground that lead to the talk as a whole: links would keep taps from them. */
export function lineOf({ info, textFlow, type }: ChatEntry): string {
  const text = textFlow.replace(/<\/?(?:u|on)\b[^<>]*>/g, '');
  if (type === ChatItemType.System) return text;
  const white = text.replace(/<color=[^<>]{6}>/, '<color=ffffff>');
  return `<color=#eb8541>${escapeMarkup(info.fromPlayer?.name ?? '')}：</color>${white}`;
}

import { BroadcastLinkLO, BroadcastLO } from '#config/tables/notice';
import { COLOR_2_FONT_COLOR } from '#define/Quality';
import { escapeMarkup } from '#engine/text/markup';
import { type ChatInfo_Chat_S2C, type ChatValue_Chat_S2C, EChatJumpType_Chat_Enum as Jump } from '#proxy/ChatProto';
import { EEntityType_Common_Enum as Entity, MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { EntityDataLoader } from '../../entity/EntityDataLoader';
import { type ChatEntry, ChatItemType } from './ChatEntry';

/**
 * Target of a link in a chat text. `jump` is the kind of link, `id` is the id of a player, guild or item, and `target`
 * is a module or an entity type.
 */
export type ChatLink = readonly [jump: Jump, id: number, target: number];

export interface ChatTextStyle {
  readonly text: string;
  readonly color: string;
  /** Target of the link; empty if the text isn't a link. */
  readonly params: ChatLink | readonly [];
}

/** Colour of players' messages, which are shown in speech bubbles. */
const MESSAGE_COLOR = '62351c';
const DEFAULT_COLOR = 'e0bc66';
const PLAYER_COLOR = 'ffdf99';
const JOIN_COLOR = '1e645f';

export const EMOJI_COUNT = 100;
export const padToThreeDigits = (number: number): string => String(number).padStart(3, '0');
export const emojiSourceOf = (text: string): string => `chat/ui/emoji/bq_icon_expression${text}`;

export const makeTextStyle = (
  text = '',
  color = DEFAULT_COLOR,
  params: ChatTextStyle['params'] = [],
): ChatTextStyle => ({
  text,
  color,
  params,
});

/** Matches an emoji code: a slash and a number from 001 to 100. */
const EMOJI_CODE = /\/(100|0(?!00)\d\d)/g;

/** Converts chat texts to markup. Markup that players have entered is escaped, and emoji codes become images. */
export const textFlow2BBCode = (segments: readonly ChatTextStyle[]): string =>
  segments
    .map(({ text, color, params }) => {
      const markup = escapeMarkup(text).replace(
        EMOJI_CODE,
        (_code, number) => `<img src="${emojiSourceOf(number)}" width=26 height=26 />`,
      );
      const coloredMarkup = `<color=${color}>${markup}</color>`;
      return params.length === 0
        ? coloredMarkup
        : `<u><on click="onLinkJump" param="${JSON.stringify(params)}">${coloredMarkup}</on></u>`;
    })
    .join('');

/** Returns the markup of a message or broadcast. */
export function getTextFlow({ broadcastId = 0, content = '', values }: ChatInfo_Chat_S2C): string {
  const row = BroadcastLO.get(broadcastId);
  const mentions = [...(values ?? [])];
  if (row) return textFlow2BBCode(createBroadcastSegments(row, mentions));
  return textFlow2BBCode([
    makeTextStyle(content, MESSAGE_COLOR),
    ...mentions.map((value) => segmentOf(value, MESSAGE_COLOR)),
  ]);
}

function createBroadcastSegments({ content, colorOffect, param }: BroadcastLO, values: readonly ChatValue_Chat_S2C[]) {
  const color = colorOffect || DEFAULT_COLOR;
  const segments = content.split(/\{(\d)\}/).map((part, i) => {
    const value = i % 2 === 1 ? values[Number(part)] : undefined;
    return value ? segmentOf(value, color) : makeTextStyle(part, color);
  });
  const link = BroadcastLinkLO.get(Number(param));
  if (link) segments.push(makeTextStyle(link.desc, '8fdcff', [Jump.JumpModule, 0, Number(link.jumpCode)]));
  return segments.filter(({ text }) => text !== '');
}

/**
 * Returns the name of an entity that a message mentions, with a link if there are details. If this client doesn't know
 * the entity, returns the text from the server.
 */
function segmentOf({ type = Entity.Zero, id = 0, text = '' }: ChatValue_Chat_S2C, color: string) {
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

/**
 * Returns sender and text for the chat strips with a dark background. Links are removed, because a tap anywhere on the
 * strip should open the chat.
 */
export function getMessageWithSender({ info, textFlow, type }: ChatEntry): string {
  const text = textFlow.replace(/<\/?(?:u|on)\b[^<>]*>/g, '');
  if (type === ChatItemType.System) return text;
  const whiteText = text.replace(/<color=[^<>]{6}>/, '<color=ffffff>');
  return `<color=#eb8541>${escapeMarkup(info.fromPlayer?.name ?? '')}：</color>${whiteText}`;
}

/*
 * Reads the title, text, attachments and status of a mail. Attachments and text values arrive as
 * JSON text, and `parseList` turns damaged text into undefined, so a broken mail can still be
 * shown. A mail's own title and content take priority over the template that its key selects in
 * `MailLO`.
 */
import { EntityLO } from '#config/schema/entities';
import { MailLO } from '#config/tables/item';
import { GeneralConfig } from '#core/utils/GeneralConfig';
import { fillMarkup } from '#engine/text/markup';
import { Json } from '#extension/collection/Json';
import { EMailStatus_Mail_Enum, type MailInfo_Mail_S2C, EMailValueType_Mail_Enum as ValueType } from '#proxy/MailProto';

export type Mail = MailInfo_Mail_S2C;

/**
 * A mail without a status counts as unread.
 */
export const isUnread = ({ status }: Mail): boolean => status !== EMailStatus_Mail_Enum.EMailStatusRead;

/** Returns the attachments of a mail. Returns undefined if the mail has no valid list of attachments. */
export function parseAttachs({ attachs }: Mail): EntityLO[] | undefined {
  // Entries that aren't three finite numbers are dropped one by one. If none is left, the result
  // is an empty list and not undefined.
  return parseList(attachs)
    ?.filter(isEntityTriple)
    .map(([type, code, num]) => new EntityLO(type, code, num));
}

/**
 * Unlike the check in `sortMails`, an empty list doesn't count as attachments here.
 */
export const hasAttachs = (mail: Mail): boolean => !!parseAttachs(mail)?.length;

export function mailTitleOf({ theme, key = 0 }: Mail): string {
  return theme || MailLO.get(key)?.theme || '';
}

/** Returns the text of a mail as markup. */
export function mailBodyOf(key: number, propertys: string, content: string): string {
  const values = parseList(propertys) ?? [];
  const text = content || MailLO.get(key)?.content || '';
  return fillMarkup(text, values.map(formatValue));
}

/**
 * An entity becomes its configured name. Values of other kinds and unknown entities become an
 * empty text.
 */
function formatValue(value: unknown): string {
  if (typeof value === 'string' || typeof value === 'number') return String(value);
  const [kind, type, code] = Array.isArray(value) ? value : [];
  const isEntity = kind === ValueType.EMailValueTypeEntity;
  return (isEntity && GeneralConfig.getEntityConfigByCode(type, code)?.name) || '';
}

function parseList(text = ''): unknown[] | undefined {
  try {
    const value = Json.parse(text);
    return Array.isArray(value) ? value : undefined;
  } catch {
    return undefined;
  }
}

const isEntityTriple = (entry: unknown): entry is [number, number, number] =>
  Array.isArray(entry) && entry.length === 3 && entry.every(Number.isFinite);

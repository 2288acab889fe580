import { randomUUID } from 'node:crypto';
import { ConfigMgr } from '#config/ConfigMgr';
import { isItem } from '#config/itemRules';
import { ConstLO } from '#config/tables/constant';
import { dayOf } from '#define/days';
import { DAY } from '#define/Time';
import { Json } from '#extension/collection/Json';
import type { MessageOut } from '#extension/socket/ProtoModule';
import { EEntityType_Common_Enum } from '#proxy/CommonProto';
import * as MailProto from '#proxy/MailProto';
import { type EntityTriple, grant } from '#sandbox/common/trade';
import type { Player } from '#sandbox/core/Player';
import { ErrorCode, RequestError } from '#sandbox/core/RequestError';
import { handleRequests } from '#sandbox/core/requestHandlers';
import { playerState } from '#sandbox/core/State';
import { MailError } from '#sandbox/errors/mail';
import { baseInfoOf } from './player/baseInfo';

const { EEntityTypeItem } = EEntityType_Common_Enum;
const { EMailType_Mail_Enum: Type, EMailStatus_Mail_Enum: Status } = MailProto;

/** Data of a mail to be sent. */
export interface MailContent {
  key: MailProto.EMailType_Mail_Enum;
  theme?: string;
  content?: string;
  propertys?: readonly unknown[];
  attachs?: readonly EntityTriple[];
  /** Id of the player who wrote the mail. */
  from?: number;
  isRead?: boolean;
  /** Age of the mail in days at the time of sending. */
  age?: number;
  /** Number of days until the mail expires. If this is missing, the mail never expires. */
  days?: number;
}

declare module '#config/tables/constant' {
  interface Constants {
    NewPlayerMails: readonly MailContent[];
  }
}

interface Mail extends Omit<MailContent, 'from'> {
  uuid: string;
  sender?: MessageOut<typeof MailProto.MailInfo_Mail_S2C>['sender'];
  sendTime: number;
  expireTime: number;
}

const mailboxOf = playerState('mails', (player) => {
  const initialMails = ConstLO.value('NewPlayerMails') ?? [];
  return { mails: initialMails.map((mailContent) => createMail(player, mailContent)), blackList: [] as number[] };
});

export const mailsOf = (player: Player): readonly Mail[] => mailboxOf(player).mails;

function createMail({ now, world }: Player, { from, age = 0, days, ...mailContent }: MailContent): Mail {
  const sendTime = now - age * DAY;
  const mail = { ...mailContent, uuid: randomUUID(), sendTime, expireTime: days ? sendTime + days * DAY : 0 };
  if (!from) return mail;
  const sender = baseInfoOf(world.findPlayer(from));
  return { ...mail, theme: `${sender.name}的私信`, sender };
}

handleRequests(MailProto, {
  GetMailList({ player }) {
    const mailbox = mailboxOf(player);
    mailbox.mails = unexpiredMailsOf(player);
    return { mails: mailbox.mails.map(toMailRecord) };
  },

  ReadMail({ player }, { uuid }) {
    const selectedMails = findMails(player, uuid);
    const attachs = selectedMails.flatMap((each) => (each.isRead ? [] : attachmentsOf(each)));
    for (const each of selectedMails) each.isRead = true;
    return { uuids: uuidsOf(selectedMails), clientReward: grant(player, attachs) };
  },

  DelMail({ player }, { uuid }) {
    const deletableMails = findMails(player, uuid).filter(canDeleteMail);
    if (!deletableMails.length) throw new RequestError(MailError.NothingToDelete);
    const mailbox = mailboxOf(player);
    mailbox.mails = mailbox.mails.filter((each) => !deletableMails.includes(each));
    return { deletedUuids: uuidsOf(deletableMails) };
  },

  AddPersonalMail({ player, world }, { playerId = 0, content = '' }) {
    const text = parseMessage(content);
    const receiver = world.findPlayer(playerId);
    if (hasBlocked(receiver, player.id)) throw new RequestError(MailError.MessageRefused);
    if (countUnreadFrom(receiver, player.id) >= MailProto.MAX_UNREAD_MESSAGES)
      throw new RequestError(MailError.TooManyUnread);
    sendMail(receiver, { key: Type.EMailTypePersonalMessage, from: player.id, propertys: [text], days: 15 });
    return {};
  },

  GetMailBlackList: ({ player }) => ({ playerIds: blockedPlayerIdsOf(player) }),

  JoinMailBlackList({ player, world }, { playerId }) {
    blockPlayer(player, world.findPlayer(playerId));
    return {};
  },

  TickOutMailBlackList({ player }, { playerId = 0 }) {
    unblockPlayer(player, playerId);
    return {};
  },
});

/** Ids of the players whom the player has blocked. */
export const blockedPlayerIdsOf = (player: Player): readonly number[] => mailboxOf(player).blackList;

export const hasBlocked = (player: Player, other: number): boolean => blockedPlayerIdsOf(player).includes(other);

export function blockPlayer(player: Player, other: Player): void {
  if (hasBlocked(player, other.id)) return;
  mailboxOf(player).blackList.push(other.id);
  for (const listener of blockListeners) listener(player, other);
}

export function unblockPlayer(player: Player, other: number): void {
  const mailbox = mailboxOf(player);
  mailbox.blackList = mailbox.blackList.filter((id) => id !== other);
}

const blockListeners: ((player: Player, other: Player) => void)[] = [];

/** Registers a function that is called when a player blocks another one. */
export const onBlock = (listener: (player: Player, other: Player) => void): void => void blockListeners.push(listener);

/**
 * Adds a mail to a player's mailbox, even if the player is offline. If the mailbox is full, mails that have been read
 * or have no attachments are deleted. Robots get no mail.
 */
export function sendMail(receiver: Player, mailContent: MailContent): void {
  if (receiver.isRobot) return;
  const mailbox = mailboxOf(receiver);
  const unexpiredMails = unexpiredMailsOf(receiver);
  const excessCount = unexpiredMails.length + 1 - ConfigMgr.getConstValue('maxMailNum');
  const deletedMails = unexpiredMails.filter(canDeleteMail).slice(0, Math.max(0, excessCount));
  const remainingMails = unexpiredMails.filter((each) => !deletedMails.includes(each));
  const removedMails = mailbox.mails.filter((each) => !remainingMails.includes(each));
  const newMail = createMail(receiver, mailContent);
  mailbox.mails = [...remainingMails, newMail];
  if (removedMails.length) receiver.push(MailProto.AutoDelMailP_Mail_S2C, { deletedUuids: uuidsOf(removedMails) });
  receiver.push(MailProto.NewMailP_Mail_S2C, { mail: toMailRecord(newMail) });
}

/** Mails are valid until the end of their last day. */
const unexpiredMailsOf = (player: Player): Mail[] =>
  mailboxOf(player).mails.filter(({ expireTime }) => !expireTime || dayOf(expireTime) >= dayOf(player.now));

const countUnreadFrom = (receiver: Player, senderId: number): number =>
  unexpiredMailsOf(receiver).filter(({ sender, isRead }) => sender?.playerId === senderId && !isRead).length;

/** Returns the mail with this id, or all mails if the id is empty. */
function findMails(player: Player, uuid = ''): Mail[] {
  const { mails } = mailboxOf(player);
  const selectedMails = mails.filter((each) => !uuid || each.uuid === uuid);
  if (uuid && !selectedMails.length) throw new RequestError(MailError.NoSuchMail);
  return selectedMails;
}

/** Whether the mail can be deleted without losing attachments. */
const canDeleteMail = (mail: Mail): boolean => mail.isRead || attachmentsOf(mail).length === 0;

const attachmentsOf = ({ attachs = [] }: Mail): readonly EntityTriple[] => attachs.filter(entityExists);

const entityExists = ([type, code]: EntityTriple): boolean => type !== EEntityTypeItem || isItem(code);

const uuidsOf = (mails: readonly Mail[]): string[] => mails.map(({ uuid }) => uuid);

const toMailRecord = ({ propertys, attachs, isRead, ...rest }: Mail) => ({
  ...rest,
  propertys: JSON.stringify(propertys),
  attachs: JSON.stringify(attachs?.filter(entityExists)),
  status: isRead ? Status.EMailStatusRead : Status.EMailStatusUnread,
});

function parseMessage(content: string): string {
  const values = Json.parseLoosely(content);
  const [text, ...extraValues]: unknown[] = Array.isArray(values) ? values : [];
  const isValidMessage = typeof text === 'string' && text.trim() !== '' && text.length <= MailProto.MAX_MESSAGE_LENGTH;
  if (!isValidMessage || extraValues.length) throw new RequestError(ErrorCode.DamagedRequest);
  return text;
}

import { randomUUID } from 'node:crypto';
import { ConfigMgr } from '#config/ConfigMgr';
import { isItem } from '#config/itemRules';
import { ConstLO } from '#config/tables/constant';
import { dayOf } from '#define/days';
import { DAY } from '#define/Time';
import type { MessageOut } from '#extension/socket/ProtoModule';
import { EEntityType_Common_Enum } from '#proxy/CommonProto';
import * as MailProto from '#proxy/MailProto';
import { grant, type Triple } from '#sandbox/common/trade';
import type { Player } from '#sandbox/core/Player';
import { ErrorCode, RequestError } from '#sandbox/core/RequestError';
import { handleRequests } from '#sandbox/core/requestHandlers';
import { playerState } from '#sandbox/core/State';
import { MailError } from '#sandbox/errors/mail';
import { baseInfoOf } from './player/baseInfo';

const { EEntityTypeItem } = EEntityType_Common_Enum;
const { EMailType_Mail_Enum: Type, EMailStatus_Mail_Enum: Status } = MailProto;

/** Data of a mail to be sent. */
export interface Letter {
  key: MailProto.EMailType_Mail_Enum;
  theme?: string;
  content?: string;
  propertys?: readonly unknown[];
  attachs?: readonly Triple[];
  /** Id of the player who wrote the mail. */
  from?: number;
  isRead?: boolean;
  /** Age of the mail in days, and days until it expires. Without `days` it never expires. */
  age?: number;
  days?: number;
}

declare module '#config/tables/constant' {
  interface Constants {
    NewPlayerMails: readonly Letter[];
  }
}

interface Mail extends Omit<Letter, 'from'> {
  uuid: string;
  sender?: MessageOut<typeof MailProto.MailInfo_Mail_S2C>['sender'];
  sendTime: number;
  expireTime: number;
}

const mailbox = playerState('mails', (player) => {
  const letters = ConstLO.value('NewPlayerMails') ?? [];
  return { mails: letters.map((letter) => stamp(player, letter)), blackList: [] as number[] };
});

export const mailsOf = (player: Player): readonly Mail[] => mailbox(player).mails;

function stamp({ now, world }: Player, { from, age = 0, days, ...letter }: Letter): Mail {
  const sendTime = now - age * DAY;
  const mail = { ...letter, uuid: randomUUID(), sendTime, expireTime: days ? sendTime + days * DAY : 0 };
  if (!from) return mail;
  const sender = baseInfoOf(world.findPlayer(from));
  return { ...mail, theme: `${sender.name}的私信`, sender };
}

handleRequests(MailProto, {
  GetMailList({ player }) {
    const box = mailbox(player);
    box.mails = box.mails.filter((each) => isValid(each, player.now));
    return { mails: box.mails.map(toRecord) };
  },

  ReadMail({ player }, { uuid }) {
    const chosen = choose(player, uuid);
    const attachs = chosen.flatMap((each) => (each.isRead ? [] : attachsOf(each)));
    for (const each of chosen) each.isRead = true;
    return { uuids: uuidsOf(chosen), clientReward: grant(player, attachs) };
  },

  DelMail({ player }, { uuid }) {
    const spent = choose(player, uuid).filter(isSpent);
    if (!spent.length) throw new RequestError(MailError.NothingToDelete);
    const box = mailbox(player);
    box.mails = box.mails.filter((each) => !spent.includes(each));
    return { deletedUuids: uuidsOf(spent) };
  },

  AddPersonalMail({ player, world }, { playerId = 0, content = '' }) {
    const text = readMessage(content);
    const receiver = world.findPlayer(playerId);
    if (hasBlocked(receiver, player.id)) throw new RequestError(MailError.MessageRefused);
    sendMail(receiver, { key: Type.EMailTypePersonalMessage, from: player.id, propertys: [text], days: 15 });
    return {};
  },

  GetMailBlackList: ({ player }) => ({ playerIds: refusedBy(player) }),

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
export const refusedBy = (player: Player): readonly number[] => mailbox(player).blackList;

export const hasBlocked = (player: Player, other: number): boolean => refusedBy(player).includes(other);

export function blockPlayer(player: Player, other: Player): void {
  if (hasBlocked(player, other.id)) return;
  mailbox(player).blackList.push(other.id);
  for (const follow of followers) follow(player, other);
}

export function unblockPlayer(player: Player, other: number): void {
  const box = mailbox(player);
  box.blackList = box.blackList.filter((id) => id !== other);
}

const followers: ((player: Player, other: Player) => void)[] = [];

/** Registers a function that is called when a player blocks another one. */
export const onBlock = (follow: (player: Player, other: Player) => void): void => void followers.push(follow);

/**
 * Adds a mail to a player's mailbox, also if the player is offline. A full mailbox deletes mails that are read or have
 * no attachments. Robots get no mail.
 */
export function sendMail(receiver: Player, letter: Letter): void {
  if (receiver.isRobot) return;
  const box = mailbox(receiver);
  const valid = box.mails.filter((each) => isValid(each, receiver.now));
  const excess = valid.length + 1 - ConfigMgr.getConstValue('maxMailNum');
  const served = valid.filter(isSpent).slice(0, Math.max(0, excess));
  const kept = valid.filter((each) => !served.includes(each));
  const removed = box.mails.filter((each) => !kept.includes(each));
  const added = stamp(receiver, letter);
  box.mails = [...kept, added];
  if (removed.length) receiver.push(MailProto.AutoDelMailP_Mail_S2C, { deletedUuids: uuidsOf(removed) });
  receiver.push(MailProto.NewMailP_Mail_S2C, { mail: toRecord(added) });
}

/** Mails are valid until the end of their last day. */
const isValid = ({ expireTime }: Mail, now: number): boolean => !expireTime || dayOf(expireTime) >= dayOf(now);

/** Returns the mail with this id, or all mails if the id is empty. */
function choose(player: Player, uuid = ''): Mail[] {
  const { mails } = mailbox(player);
  const chosen = mails.filter((each) => !uuid || each.uuid === uuid);
  if (uuid && !chosen.length) throw new RequestError(MailError.NoSuchMail);
  return chosen;
}

/** Whether the mail can be deleted without losing attachments. */
const isSpent = (mail: Mail): boolean => mail.isRead || attachsOf(mail).length === 0;

const attachsOf = ({ attachs = [] }: Mail): readonly Triple[] => attachs.filter(isThere);

const isThere = ([type, code]: Triple): boolean => type !== EEntityTypeItem || isItem(code);

const uuidsOf = (mails: readonly Mail[]): string[] => mails.map(({ uuid }) => uuid);

const toRecord = ({ propertys, attachs, isRead, ...rest }: Mail) => ({
  ...rest,
  propertys: JSON.stringify(propertys),
  attachs: JSON.stringify(attachs?.filter(isThere)),
  status: isRead ? Status.EMailStatusRead : Status.EMailStatusUnread,
});

function readMessage(content: string): string {
  const [text, ...more]: unknown[] = JSON.parse(content);
  const isMessage = typeof text === 'string' && text.trim() !== '' && text.length <= MailProto.MAX_MESSAGE_LENGTH;
  if (!isMessage || more.length) throw new RequestError(ErrorCode.DamagedRequest);
  return text;
}

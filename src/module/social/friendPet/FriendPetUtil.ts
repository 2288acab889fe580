import { FriendPetInteractLO, FriendPetRecordLO } from '#config/tables/friend';
import { BroadcastLO } from '#config/tables/notice';
import { escapeMarkup, fillMarkup } from '#engine/text/markup';
import { EBattleResult_Battle_Enum as Result } from '#proxy/BattleProto';
import type { PetReocrd_FriendPet_S2C as PetRecord } from '#proxy/FriendPetProto';
import { FriendPetIdentity_Friend_Enum as Identity, FriendPetRecordType_Friend_Enum as Kind } from '#proxy/FriendProto';
import type { BaseInfo_GameDef_S2C } from '#proxy/GameDefProto';
import { PlayerLinks } from '../../player/PlayerLinks';
import { RecordWatchIdentity as Viewer } from './FriendPetEnum';
import { FriendPetModule } from './FriendPetModule';
import { ownId } from './PetState';

/** Who is named in a sentence, at `{pet}`, `{master}` and `{other}`. */
export interface PetNames {
  readonly pet?: string;
  readonly master?: string;
  readonly other?: string;
}

/** How a sentence looks. Colours are six hex digits. */
export interface SentenceLook {
  readonly name: string;
  readonly text: string;
  readonly outline?: { readonly color: string; readonly width: number };
  /** Names with more letters are cut off. */
  readonly longestName?: number;
}

/** The end of a sentence that can be tapped, and the method of the component that hears of it. */
export interface ClickText {
  readonly text: string;
  readonly color: string;
  readonly handler: string;
}

/** How the sentences look in each place. */
export const SENTENCE_LOOKS = {
  workEnd: { name: '83d5a2', text: 'f9cb7b', outline: { color: '6c2322', width: 3 } },
  interaction: { name: '83d5a2', text: 'ffdf99', outline: { color: '4d2d18', width: 3 }, longestName: 6 },
  interactionResult: { name: '83d5a2', text: 'ffe7b3', outline: { color: '4f1c14', width: 3 } },
  record: { name: '358b76', text: '604c3f' },
} as const satisfies Record<string, SentenceLook>;

/** What players read of pets. */
export class FriendPetUtil {
  private static recordTipsMap = new Map<string, string>();

  /** Fills a sentence with names, which show as players have typed them. */
  static decorateTips(template: string, names: PetNames, look: SentenceLook, click?: ClickText): string {
    const { outline, longestName = Number.POSITIVE_INFINITY } = look;
    const nameTag = (name = '') => FriendPetUtil.addColor(escapeMarkup(cut(name, longestName)), look.name);
    const sentence = template.replace(/\{(pet|master|other)\}/g, (_place, who: keyof PetNames) => nameTag(names[who]));
    const link = click && fillMarkup(`<on click="{handler}"><u>{text}</u></on>`, { ...click });
    const whole =
      FriendPetUtil.addColor(sentence, look.text) + (click && link ? FriendPetUtil.addColor(link, click.color) : '');
    return outline ? `<outline color=${outline.color} width=${outline.width}>${whole}</outline>` : whole;
  }

  /** Begins a new line after so many letters, or before a Latin word that it would cut. */
  static richTxtChangeLine(richText: string, width: number): string {
    let letters = 0;
    return richText.replace(/<[^>]*>|&\w+;|[a-z]+|./gisu, (piece) => {
      if (piece.length > 1 && piece.startsWith('<')) return piece;
      const length = piece.startsWith('&') ? 1 : piece.length;
      const isFull = letters > 0 && letters + length > width;
      letters = (isFull ? 0 : letters) + length;
      return isFull ? `<br/>${piece}` : piece;
    });
  }

  static addColor(text: string, color: string): string {
    return `<color=#${color}>${text}</c>`;
  }

  static getRecordIdentity({ master, pet }: PetRecord): Viewer {
    if (master?.playerId === ownId()) return Viewer.Master;
    return pet?.playerId === ownId() ? Viewer.Pet : Viewer.Other;
  }

  /** The words of a record for one who reads it; `key` is the interaction, or the result of the fight. */
  static getRecordTxt(type: Kind, key: number, viewer: Viewer): string {
    const place = `${type} ${key} ${viewer}`;
    const text = FriendPetUtil.recordTipsMap.get(place) ?? wordingOf(type, key, viewer);
    FriendPetUtil.recordTipsMap.set(place, text);
    return text;
  }

  /** Whom the reader can answer: he has lost a pet to him, or is losing it again and again. Nobody while he works for the reader. */
  static getRecordTarget(record: PetRecord): BaseInfo_GameDef_S2C | undefined {
    const { type, result = Result.EBattleResultWin, pet, other } = record;
    const isWon = type !== Kind.Interact && result === Result.EBattleResultWin;
    if (!isWon || FriendPetUtil.getRecordIdentity(record) !== Viewer.Master) return undefined;
    const target = type === Kind.AskHelp ? other : pet;
    return FriendPetModule.Ins.getPet(target?.playerId) ? undefined : target;
  }

  static getRecordClickTxt(record: PetRecord): string {
    const target = FriendPetUtil.getRecordTarget(record);
    if (!target) return '';
    return target.playerId === PlayerLinks.Ins.masterId() ? '【反叛】' : '【再请回来】';
  }

  /** A record as a sentence: in a list of records, at a pet, and among what everybody reads. */
  static getRecordSentence(record: PetRecord, look: SentenceLook, viewer: Viewer, click?: ClickText): string {
    const { type = Kind.Interact, id = 0, result = Result.EBattleResultWin, pet, master, other } = record;
    const template = FriendPetUtil.getRecordTxt(type, type === Kind.Interact ? id : result, viewer);
    return FriendPetUtil.decorateTips(
      template,
      { pet: pet?.name, master: master?.name, other: other?.name },
      look,
      click,
    );
  }

  /** Who has done what it tells of. */
  static getRecordActor({ type, id = 0, pet, master }: PetRecord): number {
    const isOfMaster = type === Kind.Interact ? FriendPetInteractLO.get(id)?.type === Identity.Master : isCapture(type);
    return (isOfMaster ? master : pet)?.playerId ?? 0;
  }

  static clearCache(): void {
    FriendPetUtil.recordTipsMap.clear();
  }
}

const isCapture = (type: Kind | undefined): boolean => type === Kind.CatchPet1 || type === Kind.CatchPet2;

const cut = (name: string, longest: number): string => (name.length > longest ? `${name.slice(0, longest)}…` : name);

function wordingOf(type: Kind, key: number, viewer: Viewer): string {
  if (type === Kind.Interact) return interactionWording(key, viewer);
  let wording = '';
  FriendPetRecordLO.store.foreach((_id, row) => {
    if (row.type === type && row.result === key) wording = [row.masterDesc, row.petDesc, row.otherDesc][viewer];
  });
  return wording;
}

/** Others read the words of the chat, which name first who did it. */
function interactionWording(id: number, viewer: Viewer): string {
  const { desc1 = '', desc2 = '', type, broadcastType = 0 } = FriendPetInteractLO.get(id) ?? {};
  if (viewer !== Viewer.Other) return viewer === Viewer.Master ? desc1 : desc2;
  const [actor, partner] = type === Identity.Master ? ['{master}', '{pet}'] : ['{pet}', '{master}'];
  return (BroadcastLO.get(broadcastType)?.content ?? '').replace('{0}', actor).replace('{1}', partner);
}

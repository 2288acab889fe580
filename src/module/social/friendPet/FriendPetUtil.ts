import { FriendPetInteractLO, FriendPetRecordLO } from '#config/tables/friend';
import { BroadcastLO } from '#config/tables/notice';
import { escapeMarkup, fillMarkup } from '#engine/text/markup';
import { EBattleResult_Battle_Enum as Result } from '#proxy/BattleProto';
import type { PetReocrd_FriendPet_S2C as PetRecord } from '#proxy/FriendPetProto';
import { FriendPetIdentity_Friend_Enum as Identity, FriendPetRecordType_Friend_Enum as Kind } from '#proxy/FriendProto';
import type { BaseInfo_GameDef_S2C } from '#proxy/GameDefProto';
import { PlayerHooks } from '../../player/PlayerHooks';
import { RecordWatchIdentity as Viewer } from './FriendPetEnum';
import { FriendPetModule } from './FriendPetModule';
import { ownId } from './PetState';

/** Names for the placeholders `{pet}`, `{master}` and `{other}` of a sentence. */
export interface PetNames {
  readonly pet?: string;
  readonly master?: string;
  readonly other?: string;
}

/** Text style of a sentence. Colours are six hex digits. */
export interface SentenceStyle {
  readonly name: string;
  readonly text: string;
  readonly outline?: { readonly color: string; readonly width: number };
  /** Maximum length of names, in characters. Longer names are cut off. */
  readonly maxNameLength?: number;
}

/** A link at the end of a sentence, and the name of the component's method that handles its taps. */
export interface ClickText {
  readonly text: string;
  readonly color: string;
  readonly handler: string;
}

/** Text styles of the sentences, by the panel that shows them. */
export const SENTENCE_STYLES = {
  workEnd: { name: '83d5a2', text: 'f9cb7b', outline: { color: '6c2322', width: 3 } },
  interaction: { name: '83d5a2', text: 'ffdf99', outline: { color: '4d2d18', width: 3 }, maxNameLength: 6 },
  interactionResult: { name: '83d5a2', text: 'ffe7b3', outline: { color: '4f1c14', width: 3 } },
  record: { name: '358b76', text: '604c3f' },
} as const satisfies Record<string, SentenceStyle>;

/** Builds the texts about pets. */
export class FriendPetUtil {
  private static recordTipsMap = new Map<string, string>();

  /** Fills names into a sentence template. The names are escaped, so that markup in them has no effect. */
  static decorateTips(template: string, names: PetNames, style: SentenceStyle, click?: ClickText): string {
    const { outline, maxNameLength = Number.POSITIVE_INFINITY } = style;
    const nameTag = (name = '') => FriendPetUtil.addColor(escapeMarkup(truncate(name, maxNameLength)), style.name);
    const sentence = template.replace(/\{(pet|master|other)\}/g, (_placeholder, role: keyof PetNames) =>
      nameTag(names[role]),
    );
    const link = click && fillMarkup(`<on click="{handler}"><u>{text}</u></on>`, { ...click });
    const fullText =
      FriendPetUtil.addColor(sentence, style.text) + (click && link ? FriendPetUtil.addColor(link, click.color) : '');
    return outline ? `<outline color=${outline.color} width=${outline.width}>${fullText}</outline>` : fullText;
  }

  /** Inserts line breaks so that a line has at most `width` letters. Latin words aren't split. */
  static richTxtChangeLine(richText: string, width: number): string {
    let lineLength = 0;
    return richText.replace(/<[^>]*>|&\w+;|[a-z]+|./gisu, (token) => {
      if (token.length > 1 && token.startsWith('<')) return token;
      const length = token.startsWith('&') ? 1 : token.length;
      const isLineFull = lineLength > 0 && lineLength + length > width;
      lineLength = (isLineFull ? 0 : lineLength) + length;
      return isLineFull ? `<br/>${token}` : token;
    });
  }

  static addColor(text: string, color: string): string {
    return `<color=#${color}>${text}</c>`;
  }

  static getRecordIdentity({ master, pet }: PetRecord): Viewer {
    if (master?.playerId === ownId()) return Viewer.Master;
    return pet?.playerId === ownId() ? Viewer.Pet : Viewer.Other;
  }

  /**
   * Returns the text template of a record, which depends on the reader's role. `key` is the id of the interaction, or
   * the result of the fight.
   */
  static getRecordTxt(type: Kind, key: number, viewer: Viewer): string {
    const cacheKey = `${type} ${key} ${viewer}`;
    const text = FriendPetUtil.recordTipsMap.get(cacheKey) ?? getRecordTemplate(type, key, viewer);
    FriendPetUtil.recordTipsMap.set(cacheKey, text);
    return text;
  }

  /**
   * Returns the player whom the reader can fight in revenge: the escaped pet, or the friend who freed the pet.
   * Undefined if the reader has already captured that player.
   */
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
    return target.playerId === PlayerHooks.Ins.masterId() ? '【反叛】' : '【再请回来】';
  }

  /** Returns a record as markup, with names and an optional link. */
  static getRecordSentence(record: PetRecord, style: SentenceStyle, viewer: Viewer, click?: ClickText): string {
    const { type = Kind.Interact, id = 0, result = Result.EBattleResultWin, pet, master, other } = record;
    const template = FriendPetUtil.getRecordTxt(type, type === Kind.Interact ? id : result, viewer);
    return FriendPetUtil.decorateTips(
      template,
      { pet: pet?.name, master: master?.name, other: other?.name },
      style,
      click,
    );
  }

  /** Returns the id of the player who caused a record. */
  static getRecordActor({ type, id = 0, pet, master }: PetRecord): number {
    const isCausedByMaster =
      type === Kind.Interact ? FriendPetInteractLO.get(id)?.type === Identity.Master : isCapture(type);
    return (isCausedByMaster ? master : pet)?.playerId ?? 0;
  }

  static clearCache(): void {
    FriendPetUtil.recordTipsMap.clear();
  }
}

const isCapture = (type: Kind | undefined): boolean => type === Kind.CatchPet1 || type === Kind.CatchPet2;

const truncate = (name: string, maxLength: number): string =>
  name.length > maxLength ? `${name.slice(0, maxLength)}…` : name;

function getRecordTemplate(type: Kind, key: number, viewer: Viewer): string {
  if (type === Kind.Interact) return getInteractionTemplate(key, viewer);
  let recordText = '';
  FriendPetRecordLO.store.foreach((_id, row) => {
    if (row.type === type && row.result === key) recordText = [row.masterDesc, row.petDesc, row.otherDesc][viewer];
  });
  return recordText;
}

/**
 * Returns the text template of an interaction. Readers who weren't involved get the text of the chat broadcast, which
 * names the acting player first.
 */
function getInteractionTemplate(id: number, viewer: Viewer): string {
  const { desc1 = '', desc2 = '', type, broadcastType = 0 } = FriendPetInteractLO.get(id) ?? {};
  if (viewer !== Viewer.Other) return viewer === Viewer.Master ? desc1 : desc2;
  const [actor, partner] = type === Identity.Master ? ['{master}', '{pet}'] : ['{pet}', '{master}'];
  return (BroadcastLO.get(broadcastType)?.content ?? '').replace('{0}', actor).replace('{1}', partner);
}

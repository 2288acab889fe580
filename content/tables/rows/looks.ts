import { tableRows } from '#config/AssetWriter';
import { AvatarLO } from '#config/tables/item';
import { AudioConfig } from '#define/AudioConfig';
import { AvatarType } from '#define/Avatar';
import type { Breed, EnemyKind, Job } from '../../characters/looks';
import { type Character, type CharacterKind, characterOf, SUMMONERS } from '../../characters/roster';
import { item } from '../items';
import { ENEMIES, PLAYER_HEROES } from '../units';
import { HERO_SKINS } from './heroes';

const JOB_DESCRIPTIONS: Record<Job, string> = {
  warrior: '冲锋在前的战士，越战越勇。',
  tank: '皮糙肉厚的坦克，守护身后的伙伴。',
  assassin: '来去如风的刺客，专挑软柿子捏。',
  mage: '博览群书的法师，一开口就是惊雷。',
  support: '贴心可靠的辅助，有它在就安心。',
  shooter: '百发百中的射手，从不浪费一颗弹丸。',
};

/** Background behind the doors of the wardrobe, by the job of the costume. */
const BACKGROUNDS_BY_JOB: Record<Job, string> = {
  warrior: 'canyon',
  tank: 'meadow',
  assassin: 'dusk',
  mage: 'snow',
  support: 'meadow',
  shooter: 'meadow',
};
const BACKGROUNDS_BY_COSTUME: Readonly<Record<string, string>> = {
  summoner_marshal: 'dusk',
  summoner_holiday: 'beach',
  summoner_astronaut: 'moon',
};

/** Size of units in percent of their models. */
const SIZES_BY_KIND: { readonly [kind in CharacterKind]?: number } = { boss: 64, tower: 52, crystal: 54 };
/**
 * Sizes of the small bosses, in percent of their models. With these sizes they look as impressive as the other bosses.
 */
const SMALL_BOSS_SIZES: { readonly [foe in EnemyKind]?: number } = { foam: 92, flea: 92, storm: 84 };

const sizeOf = (kind: CharacterKind, look: Character['look']): number =>
  (kind === 'boss' && 'foe' in look && SMALL_BOSS_SIZES[look.foe]) || (SIZES_BY_KIND[kind] ?? 34);

/**
 * Code of the item that seems to fly into the bag when a unit of this kind is defeated. This is only an effect; the
 * real reward comes from the stage.
 */
const DROPPED_ITEMS: { readonly [kind in CharacterKind]?: number } = { boss: item('call')[1] };

const HIGH_BARKS = [AudioConfig.SmallBark, AudioConfig.HappyBark];
const MIDDLE_BARKS = [AudioConfig.Bark, AudioConfig.HappyBark];
const DEEP_BARKS = [AudioConfig.BigBark, AudioConfig.Bark];
/** Voice of each breed. Larger dogs have deeper voices. */
const VOICES_BY_BREED: Readonly<Record<Breed, string[]>> = {
  corgi: HIGH_BARKS,
  poodle: HIGH_BARKS,
  shiba: MIDDLE_BARKS,
  collie: MIDDLE_BARKS,
  dalmatian: MIDDLE_BARKS,
  bulldog: DEEP_BARKS,
  husky: DEEP_BARKS,
  retriever: DEEP_BARKS,
  samoyed: DEEP_BARKS,
};

const avatarRow = (code: number, { id, name, quality, kind, job, look }: Character, desc: string) => ({
  code,
  name,
  avatar: `avatar/${id}`,
  avatar2: `avatar/${id}`,
  avatar3: `avatar/${id}`,
  desc,
  model: id,
  size: sizeOf(kind, look),
  type: kind === 'tower' || kind === 'crystal' ? AvatarType.Building : AvatarType.Character,
  subtype: DROPPED_ITEMS[kind] ?? 0,
  avatarFull: `figure/${id}`,
  dermaColor: quality,
  dermaPic: `place/${BACKGROUNDS_BY_COSTUME[id] ?? BACKGROUNDS_BY_JOB[job]}`,
  isMulTex: 0,
  talks: 'breed' in look ? VOICES_BY_BREED[look.breed] : undefined,
});

function skinAvatarRow({ code, model, name, desc }: (typeof HERO_SKINS)[number]) {
  return avatarRow(code, { ...characterOf(model), name }, desc);
}

/** Skins of the player's leader. New players wear the first one. */
export const SUMMONER_SKINS = SUMMONERS.map((character, i) => ({ ...character, code: 100001 + i }));

export default [
  tableRows(AvatarLO, [
    ...SUMMONER_SKINS.map((skin) => avatarRow(skin.code, skin, '率领狗狗军团的元帅。')),
    ...PLAYER_HEROES.map((hero) => avatarRow(hero.avatarCode, hero, JOB_DESCRIPTIONS[hero.job])),
    ...ENEMIES.map((enemy) => avatarRow(enemy.avatarCode, enemy, '狗狗们最讨厌的家伙。')),
    ...HERO_SKINS.map(skinAvatarRow),
  ]),
];

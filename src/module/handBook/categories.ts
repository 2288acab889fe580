/*
 * Describes the handbook's categories: the caption, picture, notice type and selector of each. The
 * table is keyed by the enum, so the compiler demands an entry for every member. The selectors are
 * created once, when the module loads, and are shared by all readers of the table.
 */
import { NoticeType } from '#core/notice/NoticeType';
import { HandBookArtifactSelector } from './selectors/HandBookArtifactSelector';
import { HandBookHeroSelector } from './selectors/HandBookHeroSelector';
import { HandBookMagicSelector } from './selectors/HandBookMagicSelector';
import { HandBookSkinSelector } from './selectors/HandBookSkinSelector';
import type { IHandBoolSelector } from './selectors/IHandBoolSelector';

/**
 * The members count from 0 to 3. JavaScript lists such integer keys in ascending order, so
 * reordering the members changes the order of the categories, while reordering the entries of
 * `ITEM_TYPE_CONFIG` doesn't.
 */
export enum HandBookType {
  Hero,
  Artifact,
  Skin,
  Magic,
}

export interface HandBookCategory {
  readonly text: string;
  /** Name of the button's picture. While the category is chosen, "2" is added to this name. */
  readonly icon: string;
  readonly noticeType: number;
  readonly selector: IHandBoolSelector;
}

/** Categories in the order of their buttons. */
export const ITEM_TYPE_CONFIG: Readonly<Record<HandBookType, HandBookCategory>> = {
  [HandBookType.Hero]: {
    text: '宠 物',
    icon: 'chongwu',
    noticeType: NoticeType.handBookHero,
    selector: new HandBookHeroSelector(),
  },
  [HandBookType.Artifact]: {
    text: '玩 具',
    icon: 'wanju',
    noticeType: NoticeType.handBookArtifact,
    selector: new HandBookArtifactSelector(),
  },
  [HandBookType.Skin]: {
    text: '皮 肤',
    icon: 'pifu',
    noticeType: NoticeType.handBookSkin,
    selector: new HandBookSkinSelector(),
  },
  [HandBookType.Magic]: {
    text: '神 器',
    icon: 'shenqi',
    noticeType: NoticeType.handBookMagic,
    selector: new HandBookMagicSelector(),
  },
};

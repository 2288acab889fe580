/*
 * Turns a tap on a stamp into a jump to the view for its entity type; types that match no test,
 * artifacts among them, go to the toy view.
 */
import { JumpMgr } from '#core/jump/JumpMgr';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import type { HandBookEntry } from './HandBookEntry';

/** Opens the details of a stamp's item, even if the player doesn't own it. */
export function openItemDetails({ type, code }: HandBookEntry): void {
  // The hero and relic views destructure a nested `data` record, whereas the other views are
  // passed a flat code.
  const entity = { data: { type, code } };
  if (type === Entity.EEntityTypeHero) JumpMgr.Ins.jumpTo('HandBookHeroDetailView', entity);
  else if (type === Entity.EEntityTypeMagical) JumpMgr.Ins.jumpTo('HandBookMagicalDetailView', entity);
  else if (type === Entity.EEntityTypeDerma) JumpMgr.Ins.jumpTo('HandBookSkinDetailView', { skinCode: code });
  else if (type === Entity.EEntityTypeSummonerDerma) {
    JumpMgr.Ins.jumpTo('HandBookSummonerSkinDetailView', { skinCode: code });
  } else JumpMgr.Ins.jumpTo('ToyDetailView', { isHandBook: true, toyCode: code });
}

/*
 * Looks up a hero by part of its name and asks the server for one copy through the command
 * `AddRewards`. The search runs in the client on the config tables, so a name without a match is
 * reported without a request.
 */
import { HeroLO } from '#config/tables/hero';
import { AvatarLO } from '#config/tables/item';
import { PopMgr } from '#core/tip/PopMgr';
import { RefClass } from '#engine/base/ClassUtils';
import type { EditBox } from '#engine/form/EditBox';
import { BaseComponent } from '#extension/component/BaseComponent';
import { BtnEventType, type GameButton } from '#extension/component/GameButton';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { GMCustomCommand } from './GMCustomCommand';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    GMConfigComp: GMConfigComp;
  }
}

/** Adds the hero whose name contains the typed text, so that developers needn't know its code. */
@RefClass
export class GMConfigComp extends BaseComponent {
  hero_name: EditBox | null = null;
  btn_hero: GameButton | null = null;

  protected override attach(): void {
    this.listen(this.btn_hero!, BtnEventType.OnTouchTap, this.addHero);
  }

  private addHero(): void {
    const searchText = this.hero_name!.string.trim();
    // The name is in the avatar table. A hero without an avatar row gets an empty name, which no
    // search text matches.
    const nameOf = ({ avatarCode }: HeroLO) => AvatarLO.get(avatarCode)?.name ?? '';
    // Takes the first match in table order. The check for empty text matters because every string
    // includes `''`, which would pick the first hero.
    const hero = HeroLO.store.find((row) => searchText !== '' && nameOf(row).includes(searchText));
    if (!hero) {
      PopMgr.Ins.showReason(`没有叫“${searchText}”的狗将`);
      return;
    }
    // Encoded twice, because `rewards` is itself a string of JSON: a list of entries with type,
    // code and amount.
    const expression = JSON.stringify({ rewards: JSON.stringify([[Entity.EEntityTypeHero, hero.code, 1]]) });
    GMCustomCommand.run({ name: nameOf(hero), cmd: 'AddRewards', expression, commandParasm: [] }, []);
  }
}

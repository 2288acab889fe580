import type { FlagPictures, GuildFlag } from '#component/widget/GuildFlag';
import { RefClass } from '#engine/base/ClassUtils';
import { type Tween, tween } from '#engine/tween/Tween';
import { BaseComponent } from '#extension/component/BaseComponent';
import type { GameSprite } from '#extension/component/GameSprite';
import { ROLE_ACTION, ROLE_POSE } from '#extension/component/modelEnums';
import type { RoleSpine } from '#extension/component/RoleSpine';
import { ResPathUtils } from '#extension/resource/ResPathUtils';
import { loopPoses } from '../../../battle/result/ResultTeam';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    GuildMascots: GuildMascots;
  }
}

/** Models of the two dogs that represent a guild. The guild's id selects the pair. */
const MASCOT_PAIRS = [
  ['bulldog_pirate', 'corgi_cannon'],
  ['shiba_saint', 'poodle_sweet'],
  ['husky_frost', 'retriever_farmer'],
  ['samoyed_angel', 'corgi_rookie'],
  ['collie_star', 'husky_page'],
] as const;

/** x coordinate at which the dogs are outside the scene. */
const HIDDEN_X = 320;

/** Two dogs that come in with the flag of the guild chosen in the list. */
@RefClass
export class GuildMascots extends BaseComponent {
  leader: RoleSpine | null = null;
  second: RoleSpine | null = null;
  treat: GameSprite | null = null;
  banner: GuildFlag | null = null;
  private guildId = 0;
  private moveTween: Tween | null = null;

  override onDisable(): void {
    this.moveTween?.stop();
    this.guildId = 0;
  }

  /** Makes the dogs of the previous guild leave. If `guild` is given, its dogs come in. */
  show(guild: (FlagPictures & { readonly id?: number }) | undefined): void {
    const { id = 0 } = guild ?? {};
    if (id === this.guildId) return;
    const isFirst = this.guildId === 0;
    this.guildId = id;
    this.moveTween?.stop();
    const { node } = this;
    const exitTween = tween(node).to(isFirst ? 0 : 0.2, { x: HIDDEN_X }, { easing: 'inQuad' });
    this.moveTween = exitTween.call(() => guild && this.enterScene(guild)).start();
  }

  private enterScene(guild: FlagPictures & { readonly id?: number }): void {
    const { id = 0 } = guild;
    const [leader, second] = MASCOT_PAIRS[id % MASCOT_PAIRS.length];
    this.banner!.data = guild;
    this.treat!.replace(`guild/ui/list/treat${id % 5}`);
    this.startDog(this.leader!, leader, 0.44);
    this.startDog(this.second!, second, 0.33);
    this.moveTween = tween(this.node)
      .to(0.5, { x: 0 }, { easing: 'outQuad' })
      .call(() => {
        this.leader!.playAction(ROLE_ACTION.DJ);
        this.second!.playAction(ROLE_ACTION.QZ);
      })
      .start();
  }

  private startDog(dog: RoleSpine, model: string, scale: number): void {
    dog.replace(ResPathUtils.getCharacterPath(model));
    dog.scale = scale;
    dog.playAction(ROLE_ACTION.PB, true);
    loopPoses(dog, dog === this.leader ? ROLE_POSE.HOLD_UP_PRIZE : ROLE_POSE.EMPTY_PAWS);
  }
}

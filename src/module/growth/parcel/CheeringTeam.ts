import { RefClass } from '#engine/base/ClassUtils';
import { BaseComponent } from '#extension/component/BaseComponent';
import { ROLE_ACTION } from '#extension/component/modelEnums';
import { RoleSpine } from '#extension/component/RoleSpine';
import { ResPathUtils } from '#extension/resource/ResPathUtils';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { heroLoaderOf } from '../../common/hero/heroDisplay';
import { entityStores } from '../../entity/entityStores';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    CheeringTeam: CheeringTeam;
  }
}

/** The heroes of the player's team, one on each child node, cheering for a new hero. */
@RefClass
export class CheeringTeam extends BaseComponent {
  /** Shows the team without the hero `newHeroCode`: a hero with a new skin doesn't cheer for itself. */
  showTeam(newHeroCode?: number): void {
    const models = getTeamModels(newHeroCode);
    this.node.children.forEach((positionNode, i) => {
      positionNode.active = i < models.length;
      if (!positionNode.active) return;
      const dog = positionNode.getComponentInChildren(RoleSpine)!;
      dog.replace(ResPathUtils.getCharacterPath(models[i]));
      dog.playAction(ROLE_ACTION.QZ);
    });
  }
}

function getTeamModels(exceptCode?: number): string[] {
  const heroes = entityStores.get(Entity.EEntityTypeHero)?.all?.() ?? [];
  return heroes
    .filter(({ pos, code }) => pos && code !== exceptCode)
    .map(({ code, dermaCode }) => heroLoaderOf({ code, dermaCode }))
    .filter(({ isKnown }) => isKnown)
    .map(({ model }) => model);
}

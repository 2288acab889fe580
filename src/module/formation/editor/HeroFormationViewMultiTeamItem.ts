import { BaseItemRenderComponent } from '#component/item/BaseItemRenderComponent';
import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import type { Label } from '#engine/text/Label';
import type { GameSprite } from '#extension/component/GameSprite';
import { UIUtils } from '#extension/effect/UIUtils';
import { BattleFormationUtil } from '../teams/BattleFormationModule';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    HeroFormationViewMultiTeamItem: HeroFormationViewMultiTeamItem;
  }
}

export interface TeamTab {
  readonly teamId: number;
  readonly teamName: string;
  /** Whether this team is being edited. */
  readonly selected: boolean;
  /** Whether the feature that opened the editor fights with this team. */
  readonly isCurTeam: boolean;
  readonly onClick: (teamId: number) => void;
}

@RefClass
export class HeroFormationViewMultiTeamItem extends BaseItemRenderComponent<TeamTab> {
  itemBg!: GameSprite;
  arrowImg!: Node;
  curImg!: Node;
  lockImg!: Node;
  teamName!: Label;

  override dataChanged(): void {
    const { teamId, teamName, selected, isCurTeam } = this.data;
    const isLocked = !BattleFormationUtil.isTeamUnlock(teamId);
    this.itemBg.source = `hero/ui/formation/mengchong_btn_${selected ? 'dq' : 'wxz'}`;
    this.arrowImg.active = selected;
    this.curImg.active = isCurTeam;
    this.lockImg.active = isLocked;
    this.teamName.string = teamName;
    this.teamName.color = selected ? 0xffdf99 : 0xe1a37e;
    UIUtils.setGrey(this.node, isLocked);
  }

  override onTouch(): void {
    this.data.onClick(this.data.teamId);
  }
}

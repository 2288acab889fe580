import type { BaseView } from '#core/view/BaseView';
import { GameSpine } from '#extension/component/GameSpine';
import { EBattleResult_Battle_Enum as Result } from '#proxy/BattleProto';
import { RouteMap2Name } from '../GuildWarType';
import { CrystalPos } from './mapPositions';

const SIDE_PICTURES = {
  l: {
    tower: 'gj_img_lanta',
    ruin: 'gj_img_lanshuijing3',
    crystal: 'gj_img_lanshuijing',
    broken: 'gj_img_lanshuijing2',
    trophy: 'gj_icon_jiangbei1',
    towerHalo: 'ui_fangyutaguangyun_lang',
    towerFall: 'ui_fangyutabaoza_lang',
    crystalHalo: 'ui_shuijingguangyun_lang',
    crystalFall: 'ui_shuijingbaoza_lang',
  },
  r: {
    tower: 'gj_img_hongta',
    ruin: 'gj_img_hongshuijing3',
    crystal: 'gj_img_hongshuijing',
    broken: 'gj_img_hongshuijing2',
    trophy: 'gj_icon_jiangbei2',
    towerHalo: 'ui_fangyutaguangyun_hong',
    towerFall: 'ui_fangyutabaoza_hong',
    crystalHalo: 'ui_shuijingguangyun_hong',
    crystalFall: 'ui_shuijingbaoza_hong',
  },
} as const;

/** Height of the winner's trophy above the position of the winner's crystal. */
const TROPHY_OFFSET = 36;

const RUIN_EFFECT = 'ui_feixuranshao_1';
const NO_TROPHY = 'gj_icon_jiangbei3';

export const warPicture = (name: string): string => `guild_war/ui/ui_atlas/${name}`;

const { EBattleResultWin: Win, EBattleResultLose: Lose, EBattleResultDraw: Draw } = Result;

/**
 * Towers, crystals and trophies on the map. Those of the player's guild are on the left. If `isFalling` is true, the
 * destruction of a building is animated.
 */
export class WarBuildings {
  constructor(private readonly view: BaseView) {}

  /**
   * Shows both towers of a route. The tower of the guild that has lost the route is destroyed. Omit `result` until the
   * fight on the route is over.
   */
  showRoute(index: number, result = Draw, isFalling = false): void {
    const routeKey = RouteMap2Name[index];
    const isSideBeaten = { l: result === Lose, r: result === Win };
    for (const side of ['l', 'r'] as const) {
      const { tower, ruin, trophy, towerHalo, towerFall } = SIDE_PICTURES[side];
      const isWon = isSideBeaten[side === 'l' ? 'r' : 'l'];
      this.showPicture(`ta_${routeKey}_${side}`, isSideBeaten[side] ? ruin : tower);
      this.playEffect(
        `ta_${routeKey}_${side}_eff`,
        isSideBeaten[side] ? RUIN_EFFECT : towerHalo,
        isSideBeaten[side] && isFalling && towerFall,
      );
      this.showPicture(`score_icon_${side}_0${index}`, isWon ? trophy : NO_TROPHY);
      this.view.node(`score_icon_${side}_0${index}_eff`).active = isWon;
    }
  }

  /**
   * Shows both crystals. The crystal of the guild that has lost the match is broken. Omit `result` while the match is
   * running.
   */
  showCrystals(result?: Result, isFalling = false): void {
    const isSideBeaten = { l: result === Lose, r: result === Win };
    for (const side of ['l', 'r'] as const) {
      const { crystal, broken, crystalHalo, crystalFall } = SIDE_PICTURES[side];
      this.showPicture(`ta_shuijin_${side}`, isSideBeaten[side] ? broken : crystal);
      this.playEffect(
        `ta_shuijin_${side}_eff`,
        isSideBeaten[side] ? RUIN_EFFECT : crystalHalo,
        isSideBeaten[side] && isFalling && crystalFall,
      );
    }
    this.view.node('peace').active = result === Draw;
    const victoryNode = this.view.node('succ_img_eff');
    victoryNode.active = isSideBeaten.l || isSideBeaten.r;
    const { x, y } = CrystalPos[isSideBeaten.r ? 0 : 1];
    victoryNode.setPosition(x, y + TROPHY_OFFSET);
  }

  private showPicture(name: string, picture: string): void {
    this.view.sprite(name).source = warPicture(picture);
  }

  private playEffect(name: string, loopedEffect: string, introEffect: string | false): void {
    const spine = this.view.component(name, GameSpine);
    const startEffect = (effect: string, isLooping: boolean) => {
      spine.source = `guild_war/spine/eff/${effect}`;
      spine.play(effect, isLooping);
    };
    spine.setCompleteListener(null);
    startEffect(introEffect || loopedEffect, !introEffect);
    if (!introEffect) return;
    spine.setCompleteListener(() => {
      spine.setCompleteListener(null);
      startEffect(loopedEffect, true);
    });
  }
}

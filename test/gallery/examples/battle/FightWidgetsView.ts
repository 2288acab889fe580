/*
 * Plays test fights in an endless row, with player names and a boss bar on the screen.
 * `updateView` builds the playback and connects it to the scene; the first fight waits for the
 * skill data, and the end of each fight starts the next. `onUpdate` drives the playback and the
 * scene's clock at the same speed.
 */
import { BaseView } from '#core/view/BaseView';
import { RefClass } from '#engine/base/ClassUtils';
import { type IUpdate, UpdateMgr } from '#extension/time/UpdateMgr';
import { SkillBTDataLoader } from '#module/battle/SkillBTDataLoader';
import { BattleHUD } from '#module/battle/scene/BattleHUD';
import { BattleWidget1 } from '#module/battle/widgets/BattleWidget1';
import { EBattleType_Battle_Enum } from '#proxy/BattleProto';
import { BaseInfo_GameDef_S2C } from '#proxy/GameDefProto';
import { BattlePlayback } from '#rules/battle/BattlePlayback';
import { NoBattleBridge } from '#rules/battle/IBattleBridge';
import { createEvenTeams, createFight } from '../../../harness/fights';

const PLAYERS = [
  { name: '阿黄元帅', fightCap: 864000 },
  { name: '爱拆家的二哈', fightCap: 812345 },
];

/** Plays one fight after another, with everything that a scene can show besides the fighters. */
@RefClass
export class FightWidgetsView extends BaseView implements IUpdate {
  override readonly skinName = 'gallery/prefabs/fightWidgetsView';
  private speed = 1;
  private fightCount = 0;
  private playback: BattlePlayback | null = null;

  override addEvents(): void {
    this.onTap('btn_close', this.close);
    this.onTap('btn_speed', this.changeSpeed);
    UpdateMgr.Ins.addUpdateHandler(this);
    // Ties the registration to the life of the view, so that the manager doesn't go on updating a
    // closed one.
    this.addCleanup(() => UpdateMgr.Ins.removeUpdateHandler(this));
  }

  override updateView(): void {
    this.playback = new BattlePlayback(new NoBattleBridge(), () => this.startFight());
    this.hud.enterFight();
    // Done before any fight starts, so that the first one already has a screen to appear on.
    this.playback.blackboard.attachScreen(this.hud);
    this.addCleanup(SkillBTDataLoader.Ins.whenLoaded(() => this.startFight()));
  }

  onUpdate(dt: number): void {
    this.hud.clock.timeScale = this.speed;
    // The clock gets the factor and the playback gets scaled time: at speed 2, a frame of 0.02
    // seconds advances the fight by 0.04.
    this.playback?.update(dt * this.speed);
  }

  override onClose(): void {
    // From here on, `onUpdate` and `startFight` no longer reach a playback, because both use `?.`.
    this.playback = null;
    this.hud.leaveFight();
  }

  private get hud(): BattleHUD {
    return this.component('battle_scene', BattleHUD);
  }

  private startFight(): void {
    // The count goes into both the name and the teams of the fight, so it must grow from fight to
    // fight.
    const fight = createFight(`fight ${this.fightCount}`, createEvenTeams(this.fightCount));
    this.fightCount++;
    fight.teams.forEach((team, i) => {
      team.baseInfo = Object.assign(new BaseInfo_GameDef_S2C(), PLAYERS[i]);
    });
    const bossHpInfo = { name: 'BOSS', icon: 'hangup/ui/common_icon_boss' };
    this.playback?.start(fight, { battleType: EBattleType_Battle_Enum.EBattleTypeTest, bossHpInfo });
  }

  private changeSpeed(): void {
    // Switches between the two speeds: 3 - 1 = 2 and 3 - 2 = 1. This works only while the speed
    // starts as one of them.
    this.speed = 3 - this.speed;
    this.component('round_board', BattleWidget1).showSpeed(this.speed);
  }
}

import { HangUpLO } from '#config/tables/stage';
import { JumpMgr } from '#core/jump/JumpMgr';
import { NoticeType } from '#core/notice/NoticeType';
import { UnlockMgr, UnlockMgrEventType } from '#core/unlock/UnlockMgr';
import { NumberFormatUtils } from '#core/utils/NumberFormatUtils';
import { BaseView } from '#core/view/BaseView';
import { RefClass } from '#engine/base/ClassUtils';
import { type Touch, TouchEvent } from '#engine/input/Touch';
import { EBattleType_Battle_Enum } from '#proxy/BattleProto';
import { EEntityType_Common_Enum as Entity, MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { EPropertyType_Property_Enum as Currency } from '#proxy/PropertyProto';
import { BattleMgr } from '../battle/BattleMgr';
import { BattleHUD } from '../battle/scene/BattleHUD';
import { ResourseBarComponent } from '../common/resource/ResourseBarComponent';
import { PlayerHeadDataComponent } from '../player/head/PlayerHeadDataComponent';
import { PlayerModule } from '../player/PlayerModule';
import { PlayerModuleEventType } from '../player/PlayerModuleEventType';
import { HangUpModule, HangUpModuleEventType } from './HangUpModule';

const shownWaves = 4;

/** The home screen. Once open it stays for the whole game. */
@RefClass
export class HangUpView extends BaseView {
  override skinName = 'hangup/prefabs/view/hangUpView';
  override ignoreWidgetTopAdjust = true;
  override ignoreWidgetBottomAdjust = true;
  override useDefaultAnimation = false;

  override addEvents(): void {
    this.listen(PlayerModule.Ins, PlayerModuleEventType.PlayerInfoUpdate, this.showPlayer);
    this.listen(PlayerModule.Ins, PlayerModuleEventType.LevelUp, this.showPlayer);
    this.listen(HangUpModule.Ins, HangUpModuleEventType.ChallengeInfoUpdate, this.showStage);
    this.listen(UnlockMgr.Ins, UnlockMgrEventType.UnlockTypeUpdate, this.showButtons);
    this.onTap('MAIL', this.openMails);
    this.showNotice(NoticeType.HANGUP_PLAYER, 'playerHead');
    this.showNotice(NoticeType.MailMain, this.getElm('MAIL')!.find('notice')!);
    this.listen(this.getElm('battle_layer')!, TouchEvent.Start, this.strike);
  }

  override updateView(): void {
    this.onVisibleChange();
    this.showPlayer();
    const { EEntityTypeMoney: money } = Entity;
    this.part('resourceBar', ResourseBarComponent).setData({ data: [[money, Currency.EPropertyTypeGold, true]] });
    this.part('resourceBar2', ResourseBarComponent).setData({ data: [[money, Currency.EPropertyTypeDiamond, true]] });
    this.showStage();
    this.showButtons();
  }

  /** While nobody looks the campaign goes on by itself. */
  override onVisibleChange(): void {
    BattleMgr.Ins.sceneOf(EBattleType_Battle_Enum.EBattleTypeHangUpSystem).showOn(this.visible ? this.hud : null);
    HangUpModule.Ins.viewOnForce = this.visible;
  }

  private get hud(): BattleHUD {
    return this.part('battle_scene', BattleHUD);
  }

  /** Neither a button nor the slide to another main screen takes it away. */
  override close(): void {}

  private showButtons(): void {
    this.getElm('MAIL')!.active = UnlockMgr.Ins.checkPass(Module.Mail).allow;
  }

  private openMails(): void {
    JumpMgr.Ins.jumpTo(Module.Mail);
  }

  /** Whoever taps on the field helps the pack. */
  private strike({ x, y }: Touch): void {
    const at = this.getElm('battle_layer')!.toLocal(x, y);
    this.hud.strike(at.x, at.y);
    HangUpModule.Ins.fight.taps.strike({ ...at, z: 0 });
  }

  private showPlayer(): void {
    const { playerInfo: baseInfo } = PlayerModule.Ins;
    this.label('playerName').string = baseInfo?.name ?? '';
    this.label('lb_fightcap').string = NumberFormatUtils.formatNumStyle1(baseInfo?.fightCap ?? 0);
    this.part('playerHead', PlayerHeadDataComponent).data = { baseInfo };
  }

  private showStage(): void {
    const { sectionId = 1, round = 1 } = HangUpModule.Ins.challengeInfo ?? {};
    const waves = HangUpLO.get(sectionId)?.round?.length ?? 1;
    this.label('lb_wave_name').string = `第${sectionId}关`;
    this.label('lb_wave').string = `${round}/${waves}`;
    // Long stages scroll by: the present wave stands second.
    const first = Math.max(1, Math.min(round - 1, waves - shownWaves + 1));
    for (let i = 0; i < shownWaves; i++) {
      const icon = this.sprite(`img_icon${i + 1}`);
      icon.node.active = first + i <= waves;
      icon.source = `hangup/ui/wave_${kindOf(first + i, round, waves)}`;
    }
  }
}

function kindOf(wave: number, present: number, last: number): string {
  if (wave < present) return 'done';
  if (wave === present) return 'now';
  return wave === last ? 'boss' : 'next';
}

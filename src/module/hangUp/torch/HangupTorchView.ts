/*
 * Lets the player browse torches by quality, look at one and light it. A tab change, a tap on a
 * torch or a changed amount leads to `showTorches`, which reads the torches anew, settles which
 * one is chosen and then refreshes the details. The choice is kept as a code rather than an index,
 * so it survives the list being rebuilt. The burning torch is tracked separately, because it
 * counts as available even when none is left in stock.
 */
import { ListEvent } from '#component/list/ListEvent';
import { ListView } from '#component/list/ListView';
import { TabBarComponent } from '#component/tab/TabBarComponent';
import { HangUpTurretLO } from '#config/tables/stage';
import { GameMgr } from '#core/game/GameMgr';
import { UIMgr } from '#core/manager/UIMgr';
import { NumberFormatUtils } from '#core/utils/NumberFormatUtils';
import { BasePanel } from '#core/view/BasePanel';
import { AudioConfig } from '#define/AudioConfig';
import { ITEM_COLOR_2_FRAME } from '#define/Quality';
import { RefClass } from '#engine/base/ClassUtils';
import { AudioMgr } from '#extension/audio/AudioMgr';
import { GameSpine } from '#extension/component/GameSpine';
import { ROLE_ACTION } from '#extension/component/modelEnums';
import { RoleSpine } from '#extension/component/RoleSpine';
import { UILayerType } from '#extension/view/layers';
import { EColorType_Common_Enum as Color, MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { CommonModule } from '../../common/CommonModule';
import { helpHandler } from '../../common/help/helpHandler';
import { nameColor } from '../../common/nameColor';
import { watchAmount } from '../../entity/entityStores';
import { openItemSource } from '../../entity/openItemSource';
import { HangUpModule, HangUpModuleEventType } from '../HangUpModule';
import { HangUpSystemProxy } from '../HangUpSystemProxy';
import { BurningTorch } from './BurningTorch';
import { CampTorch, type CampTorchEntry } from './CampTorch';
import { HangupTorchDetailView } from './HangupTorchDetailView';
import { getTorchProperties, listTorches, type Torch } from './torches';

/** Tabs by quality; 0 shows all torches. */
const TABS = [
  { text: '全部', quality: 0 },
  { text: '稀有', quality: Color.EColorTypeGreen },
  { text: '传说', quality: Color.EColorTypeBlue },
  { text: '神话', quality: Color.EColorTypePurple },
];

/**
 * Names of the nodes whose `RoleSpine` plays the cheer.
 */
const CAMP_CHARACTERS = ['scout', 'fireman'];

/** Shows the player's torches and the burning one. */
@RefClass
export class HangupTorchView extends BasePanel {
  override readonly skinName = 'hangup/prefabs/view/hangupTorchView';
  /**
   * -1 means that no tab has been shown yet.
   */
  private tabIndex = -1;
  private torches: Torch[] = [];
  /** Turret code of the chosen torch; 0 if none is chosen. */
  private chosenCode = 0;
  /** Turret code of the burning torch. */
  private burningCode = 0;

  override addEvents(): void {
    this.onTap('close_btn', this.close);
    this.onTap('btn_info', helpHandler({ moduleId: Module.HangUpSystemTurret }));
    this.onTap('contentNode', this.showDetails);
    this.onTap('btnUse', this.useTorch);
    const list = this.list.node;
    list.on(ListEvent.ListItemTouched, this.chooseTorch, this);
    // `off` gets the same function and target as `on`, which is what identifies the listener to
    // remove.
    this.addCleanup(() => list.off(ListEvent.ListItemTouched, this.chooseTorch, this));
    // Watches the torches of all qualities, not just those of the current tab, since this runs
    // once while the tab can change later.
    for (const { info } of listTorches()) {
      this.addCleanup(watchAmount(info.type, info.code, () => this.runOnNextFrame(this.showTorches)));
    }
    this.listen(HangUpModule.Ins, HangUpModuleEventType.TurretInfoUpdate, this.showBurning);
  }

  override updateView(): void {
    const tabs = this.component('tabBar', TabBarComponent);
    tabs.onItemSelectCallback = (index) => this.showTab(index);
    tabs.setData(TABS.map(({ text }, index) => ({ index, text })));
    // Reset so that `showTab` doesn't take tab 0 for the current one and return early when the
    // view is updated again.
    this.tabIndex = -1;
    // Must be set before `setIndex`, because arranging the torches reads it to decide which are
    // available.
    this.burningCode = HangUpModule.Ins.torochEnableCode;
    tabs.setIndex(0);
    this.showBurning();
  }

  private get list(): ListView {
    return this.component('ScrollView', ListView);
  }

  private get chosenTorch(): Torch | undefined {
    return this.torches.find(({ id }) => id === this.chosenCode);
  }

  private showTab(index: number): void {
    if (index === this.tabIndex) return;
    this.tabIndex = index;
    // Drops the choice, so that `showTorches` picks one from the new tab.
    this.chosenCode = 0;
    this.showTorches();
  }

  private chooseTorch(index: number): void {
    // The list is filled one to one from `torches`, so an index of the list is valid here too.
    this.chosenCode = this.torches[index].id;
    this.showTorches();
  }

  /** Arranges the torches in a ring, with the chosen one in the middle. */
  private showTorches(): void {
    // Needs a valid `tabIndex`: at -1 there is no entry in `TABS`.
    this.torches = listTorches(TABS[this.tabIndex].quality);
    const { torches } = this;
    // If no torch is chosen, chooses one that the player owns, or else the first one.
    if (!this.chosenTorch) this.chosenCode = (torches.find(({ info }) => info.hasNum > 0) ?? torches[0])?.id ?? 0;
    const count = torches.length;
    const chosenIndex = torches.findIndex(({ id }) => id === this.chosenCode);
    this.list.dataProvider = torches.map((torch, i): CampTorchEntry => {
      // Steps to the right from the chosen torch, wrapping around the end. With 5 torches and
      // index 1 chosen, index 0 gives (0 - 1 + 5) % 5 = 4, and index 3 gives 2.
      const distance = (i - chosenIndex + count) % count;
      const isAvailable = torch.info.hasNum > 0 || torch.id === this.burningCode;
      // More than half the ring is shorter to the left: of 5 torches, distance 4 becomes -1 and 3
      // becomes -2, while 2 stays. With an even count the opposite torch stays on the right: of 4,
      // distance 2 isn't above 2.
      return { ...torch, isAvailable, offset: distance > count / 2 ? distance - count : distance };
    });
    this.showChosen();
  }

  private showChosen(): void {
    const { chosenTorch } = this;
    this.node('btnUse').active = chosenTorch !== undefined;
    // Only made transparent, not inactive, so `showDetails` checks for itself that a torch is
    // chosen.
    this.node('contentNode').opacity = chosenTorch ? 255 : 0;
    if (!chosenTorch) return;
    const { info, id } = chosenTorch;
    this.sprite('itemBg').replace(ITEM_COLOR_2_FRAME[info.color] ?? '');
    this.sprite('itemIcon').replace(info.icon);
    this.label('itemName').string = info.name;
    this.label('itemName').color = nameColor(info.color);
    this.label('itemNum').string = `x${NumberFormatUtils.formatNumStyle1(info.hasNum)}`;
    this.label('itemDesc').string = info.desc;
    this.component('facts', ListView).dataProvider = getTorchProperties(id);
    // The text follows the same test on `hasNum` as `useTorch`, which opens the item's source when
    // none is owned. Keep the two in step.
    this.label('text').string = info.hasNum > 0 ? '使 用' : '获 取';
  }

  private showBurning(): void {
    const { code, endTime } = HangUpModule.Ins.torchState;
    // Compared before the field is overwritten. The torches are arranged on the next frame, when
    // `burningCode` already holds the new code.
    if (code !== this.burningCode) this.runOnNextFrame(this.showTorches);
    this.burningCode = code;
    this.component('bg_bottom', BurningTorch).showTorch(code, endTime);
  }

  /**
   * Three cases: without stock it leads to where the torch can be got; if nothing or the same kind
   * burns, it lights the torch at once; if another kind burns, it asks first, because the
   * remaining time of that one is lost.
   */
  private useTorch(): void {
    const { chosenTorch } = this;
    if (!chosenTorch) return;
    const { torochEnableCode: burningCode } = HangUpModule.Ins;
    if (chosenTorch.info.hasNum === 0) openItemSource(chosenTorch.info);
    else if (burningCode === 0 || burningCode === chosenTorch.id) this.lightTorch(chosenTorch);
    else {
      CommonModule.Ins.showCommonTip({
        commonTips: `${HangUpTurretLO.get(burningCode)?.name}还在燃烧，要换成${chosenTorch.info.name}吗？`,
        commonTips2: '换下的火把会熄灭，剩余时长不保留。',
        // Only type 1 lights the torch; any other answer leaves the burning one alone.
        clickCB: ({ type }) => type === 1 && this.lightTorch(chosenTorch),
      });
    }
  }

  private lightTorch({ id }: Torch): void {
    // Handed over with the request instead of being run at the tap.
    const onLit = this.whileShown(() => this.celebrateLighting(id));
    HangUpSystemProxy.Ins.UseTurretRequest(
      { code: id },
      [onLit],
      GameMgr.Ins.reconnectOnTimeout(this.lockButton('btnUse')),
    );
  }

  /** Lets the flame grow and the characters at the fire cheer. */
  private celebrateLighting(id: number): void {
    // Looked up by code again, because the tab or the order may have changed since the request. If
    // the list has no `CampTorch` there, only the growing flame is left out; the rest of the
    // celebration still plays.
    const index = this.torches.findIndex((torch) => torch.id === id);
    const item = this.list.getItemCompByIndex(index);
    if (item instanceof CampTorch) item.playLitAnimation();
    this.component('ignition', GameSpine).play('ui_huoba_02', false, true);
    for (const name of CAMP_CHARACTERS) this.component(name, RoleSpine).playOnceAction(ROLE_ACTION.QZ);
    AudioMgr.Ins.playSound(AudioConfig.Ignite);
  }

  private showDetails(): void {
    if (this.chosenTorch) UIMgr.Ins.open(HangupTorchDetailView, UILayerType.View, { code: this.chosenTorch.id });
  }
}

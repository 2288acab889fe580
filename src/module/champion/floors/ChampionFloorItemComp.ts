/*
 * Renders one section of the tower from its FloorData, as a floor, a roof or a foot. The methods
 * named after nodes return the properties for these nodes, derived from the data without storing
 * anything. Most of the variety comes from the floor's number, so a floor looks the same whenever
 * its row is reused. Whether a floor is passed or current follows from comparing its id with
 * curTowerPassedFloor. The swinging of the hanging toy is the one state kept here.
 */
import { ListItemRenderComponent } from '#component/list/ListItemRenderComponent';
import { ChampionLO } from '#config/tables/challenge';
import { waveEnemies } from '#config/waveEnemies';
import { NumberFormatUtils } from '#core/utils/NumberFormatUtils';
import { RefClass } from '#engine/base/ClassUtils';
import { type Tween, tween } from '#engine/tween/Tween';
import './TowerChest';
import { showFloor } from '../showFloor';
import type { FloorData } from './TowerRow';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    ChampionFloorItemComp: ChampionFloorItemComp;
  }
}

const uiPath = (name: string) => `champion/ui/${name}`;

const FABRICS = ['rose', 'sun', 'mint', 'grape'] as const;
/**
 * Repeats every four floors: floor 15 gives 15 % 4 = 3, which is grape.
 */
const fabricOf = (floor: number) => FABRICS[floor % FABRICS.length];

/** Toys that lie on all floors but the current one. */
const TOYS = ['yarn', 'fish'];
const HANGING_TOYS = ['rose', 'mouse', 'mint', 'sun'];
/**
 * Must match the number of sleeper pictures, which are numbered from 0.
 */
const SLEEPING_DOG_COUNT = 3;

/** A floor of the cats' tower, its roof with the chest, or its foot. */
@RefClass
export class ChampionFloorItemComp extends ListItemRenderComponent<FloorData> {
  private swingTween: Tween | null = null;

  topFloorImg() {
    return { active: this.data.isTop === true };
  }

  bottomFloorImg() {
    return { active: this.data.isBottom === true };
  }

  towerName() {
    // Uses the tower's first floor, so all sections of a tower show the same name.
    return { string: ChampionLO.get(this.data.curTowerMinFloor)?.towerName ?? '' };
  }

  floorGroup() {
    return { active: !this.data.isTop && !this.data.isBottom };
  }

  board() {
    return { source: uiPath(`board_${fabricOf(this.floorId)}`) };
  }

  /** Fringe of the board above, which hangs into this floor. */
  fringe() {
    const { isBottom, curTowerMinFloor, curTowerMaxFloor } = this.data;
    // The foot has no number of its own, so the board above it is that of the first floor. In the
    // tower [1, 10], floor 4 gets the fringe of floor 5, while floor 10 would need floor 11 and
    // gets the fringe of the roof.
    const floorAbove = isBottom ? curTowerMinFloor : this.floorId + 1;
    return {
      source: uiPath(floorAbove > curTowerMaxFloor ? 'mainView/roof_fringe' : `fringe_${fabricOf(floorAbove)}`),
    };
  }

  den() {
    // The offset of 2 keeps the den's fabric apart from the board and the fringe. Floor 5 has a
    // board in sun, a fringe in mint and a den in grape.
    return { source: uiPath(`den_${fabricOf(this.floorId + 2)}`) };
  }

  floorIcon() {
    return { source: uiPath(`mainView/${this.isPassed ? 'pata_img_yitonguan2' : 'pata_img_weitongguan2'}`) };
  }

  titleName() {
    return { string: this.data.cfg?.name ?? '', color: this.isPassed ? 0x676361 : 0xb45530 };
  }

  fightNum() {
    const fightCap = NumberFormatUtils.formatNumStyle1(this.data.cfg?.fightCapacity ?? 0);
    return { string: `战力：${fightCap}`, color: this.isPassed ? 0xa3a4ad : 0xffe38c };
  }

  previewBtn() {
    return { color: this.isPassed ? 0x8f8a84 : 0xffffff };
  }

  /** Shows a cat in its den until the player has passed the floor. After that, a dog sleeps there. */
  modelNode() {
    // The cat is the first enemy of the floor's first wave.
    return { active: !this.isPassed, code: this.data.cfg ? waveEnemies(this.data.cfg)[0][0] : 0 };
  }

  sleeper() {
    return { active: this.isPassed, source: uiPath(`sleeper${this.floorId % SLEEPING_DOG_COUNT}`) };
  }

  toy() {
    // Floors divisible by 3 have no toy. The others alternate by parity: floor 4 has yarn, floor 5
    // has fish.
    return { active: this.floorId % 3 > 0 && !this.isCurrent, source: uiPath(TOYS[this.floorId % TOYS.length]) };
  }

  dangler() {
    return { active: !this.isCurrent, source: uiPath(`dangler_${HANGING_TOYS[this.floorId % HANGING_TOYS.length]}`) };
  }

  rewardBox() {
    // Passes the floor's data to the chest on a roof; elsewhere the chest gets undefined.
    return { cfg: this.data.isTop ? this.data.cfg : undefined };
  }

  showInfo(): undefined {
    if (this.data.cfg) showFloor(this.data.cfg);
  }

  /** Lets the hanging toy swing when the leader lands. */
  swingToy(): void {
    const hangingToy = this.node.find('dangler');
    // A second landing may come before the last swing has ended, and two tweens would then fight
    // over the same angle.
    this.swingTween?.stop();
    if (!hangingToy) return;
    const rotateTo = (seconds: number, angle: number) =>
      tween(hangingToy).to(seconds, { angle }, { easing: 'inOutSine' });
    // Swings to both sides with shrinking angles for 1.04 seconds and ends at 0, so the toy hangs
    // straight again.
    this.swingTween = tween(hangingToy)
      .chain(rotateTo(0.12, 20), rotateTo(0.24, -15), rotateTo(0.24, 10), rotateTo(0.24, -6), rotateTo(0.2, 0))
      .start();
  }

  override onDisable(): void {
    this.swingTween?.stop();
  }

  private get floorId(): number {
    // A section without a floor counts as 0, which isPassed treats as passed as long as
    // curTowerPassedFloor isn't negative.
    return this.data.cfg?.id ?? 0;
  }

  private get isPassed(): boolean {
    return this.floorId <= this.data.curTowerPassedFloor;
  }

  private get isCurrent(): boolean {
    // With 14 floors passed, floor 15 is current, and floor 16 is neither passed nor current.
    return this.floorId === this.data.curTowerPassedFloor + 1;
  }
}

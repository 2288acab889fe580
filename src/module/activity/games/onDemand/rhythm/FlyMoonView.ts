import { AudioConfig } from '#define/AudioConfig';
import { RefClass } from '#engine/base/ClassUtils';
import { engine } from '#engine/frame/Engine';
import { focus } from '#engine/input/Focus';
import { pointer } from '#engine/input/Pointer';
import { TouchEvent } from '#engine/input/Touch';
import type { Node } from '#engine/scene/Node';
import { tween } from '#engine/tween/Tween';
import { AudioMgr } from '#extension/audio/AudioMgr';
import { AudioPlayer } from '#extension/audio/AudioPlayer';
import { GameSpine } from '#extension/component/GameSpine';
import { ROLE_ACTION, ROLE_POSE } from '#extension/component/modelEnums';
import { RoleSpine } from '#extension/component/RoleSpine';
import { ResPathUtils } from '#extension/resource/ResPathUtils';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { type Note, Rhythm, type Voice } from '#rules/games/rhythm';
import { loopPoses } from '../../../../battle/result/ResultTeam';
import { GameView } from '../frame/GameView';
import { flyMoonBullet } from './flyMoonBullet';
import { flyMoonTools } from './flyMoonTools';
import { Singer } from './Singer';
import { SongClock } from './SongClock';

/** Seconds from the last note to the result. */
const RESULT_DELAY = 2;
/** Number of consecutive hits after which the dancer in front of the moon dances. */
const DANCE_COMBO = 10;
/** Pictures per second of the glitter ball. */
const GLITTER_FRAME_RATE = 4;
const VOICE_KEYS = ['f', 'j'];

/** Rhythm game: a choir howls at the moon, and the player has to hit each note on time with the right voice. */
@RefClass
export class FlyMoonView extends GameView {
  override readonly skinName = 'activity/prefabs/views/flyMoonView';
  override code = Code.FairyFlying;
  protected override readonly scoreName = '总分数';
  private readonly _bgm = new AudioPlayer();
  private game = new Rhythm('', []);
  private song = new SongClock();
  private readonly visibleNotes = new Set<flyMoonBullet>();
  /** Index of the next note to appear. */
  private _curIndex = 0;

  private get dancer(): RoleSpine {
    return this.component('MainSpine', RoleSpine);
  }

  override init(root: Node): void {
    super.init(root);
    const tools = flyMoonTools.Ins;
    tools.setBaseNode(this.node('flyBulletNode'));
    tools.setShowLb(this.label('lbNode'));
    tools.setComboLb(this.label('comboLb'));
    tools.setMissSpine(this.component('popShine_miss', GameSpine));
    tools.setGoodSpine(this.component('popShine_good', GameSpine));
    tools.setPrefectSpine(this.component('popShine_prefect', GameSpine));
    loopPoses(this.dancer, ROLE_POSE.EMPTY_PAWS);
    this.dancer.setCompleteListener(({ name }) => name === ROLE_ACTION.QZ && this.dancer.play(ROLE_ACTION.DJ, true));
  }

  override addEvents(): void {
    super.addEvents();
    this.listen(this.node('btn_1'), TouchEvent.Start, this.btn1CallBack);
    this.listen(this.node('btn_2'), TouchEvent.Start, this.btn2CallBack);
    VOICE_KEYS.forEach((key, i) => {
      const button = this.node(`btn_${i + 1}`);
      this.addCleanup(focus.bind(key, button));
      // The key names are only shown on wide screens, where the player probably has a keyboard.
      button.find('key')!.active = engine.viewport.hasSideMargins;
    });
  }

  override updateView(): void {
    super.updateView();
    flyMoonTools.Ins.resetData(0);
  }

  override updateTimes(): void {
    super.updateTimes();
    this.label('timesLb').string = `${this.data?.times ?? 0}次`;
  }

  btn1CallBack(): void {
    this.onVoice(1);
  }

  btn2CallBack(): void {
    this.onVoice(2);
  }

  protected override onGameStart(seed: string): void {
    const tools = flyMoonTools.Ins;
    tools.initFlyMoonData();
    this.game = new Rhythm(seed, tools.getLevelConfig());
    this.song = new SongClock();
    this._curIndex = 0;
    // Hides the best score, because the player's thumbs need the space.
    this.node('best_plate').active = false;
    tools.resetData(this.game.notes.length);
    this._bgm.load(ResPathUtils.getBgmPath('moon'), (error) => !error && this.bgmLoadComplete());
    this._bgm.play();
  }

  protected override advance(seconds: number): void {
    const { song, game } = this;
    song.step(seconds, this._bgm.audiblePosition);
    if (song.isSilent) this.recoverAudio();
    const { now } = song;
    this.creatorBullet(now);
    if (game.markMissed(now) > 0) flyMoonTools.Ins.show(game.grade, 0, 'miss');
    for (const bullet of this.visibleNotes) if (!bullet.move(now)) this.recycleNote(bullet);
    const frame = Math.floor(now * GLITTER_FRAME_RATE) % 3;
    for (let i = 0; i < 3; i++) this.node(`moon${i + 1}`).active = i === frame;
  }

  protected override onPause(isPaused: boolean): void {
    if (isPaused) this._bgm.pause();
    else if (!this.song.isSilent) this._bgm.play();
  }

  protected override stopGame(): void {
    super.stopGame();
    this.visibleNotes.clear();
    flyMoonTools.Ins.clearNode();
    this.recoverAudio();
    this.node('best_plate').active = true;
    this.dancer.play(ROLE_ACTION.DJ, true);
  }

  private bgmLoadComplete(): void {
    AudioMgr.Ins.pauseBgm();
  }

  /** Stops the song and resumes the game's background music. */
  private recoverAudio(): void {
    if (!this._bgm.hasClip) return;
    this._bgm.clear();
    AudioMgr.Ins.resumeBgm();
  }

  /** Adds the notes that have to appear at the time `now`. */
  private creatorBullet(now: number): void {
    const { notes } = this.game;
    for (let note = notes[this._curIndex]; note && now >= note.beat - note.flightTime; note = notes[this._curIndex]) {
      this._curIndex++;
      const bullet = flyMoonTools.Ins.getNode().getComponent(flyMoonBullet)!;
      bullet.node.x = 0;
      bullet.setIconType(note);
      // Later notes are drawn behind earlier ones.
      bullet.node.siblingIndex = 0;
      this.visibleNotes.add(bullet);
    }
  }

  /** Lets the singer sing, and judges the note. The time of the touch counts, not the time when its event arrived. */
  private onVoice(voice: Voice): void {
    if (!this._is_gaming || this.tweenGroup.paused) return;
    const singer = this.component(voice === 1 ? 'husky' : 'collie', Singer);
    singer.sing();
    AudioMgr.Ins.playSound(voice === 1 ? AudioConfig.SmallBark : AudioConfig.Howl);
    const { game } = this;
    const note = game.singNote(voice, this.song.now - pointer.lag / 1000);
    if (note) this.onJudged(note);
  }

  private onJudged(note: Note): void {
    const { grade, combo } = this.game;
    flyMoonTools.Ins.show(grade, combo, note.verdict);
    if (note.verdict === 'miss') return;
    for (const bullet of this.visibleNotes) if (bullet.note === note) this.recycleNote(bullet);
    const wave = this.node('wave');
    this.tweenGroup.stopTweensOf(wave);
    Object.assign(wave, { active: true, scale: 1, opacity: 255 });
    tween(wave).to(0.28, { scaleX: 1.7, scaleY: 1.7, opacity: 0 }, { easing: 'outQuad' }).start(this.tweenGroup);
    if (combo % DANCE_COMBO === 0) this.dancer.play(ROLE_ACTION.QZ, false, true);
  }

  private recycleNote(bullet: flyMoonBullet): void {
    this.visibleNotes.delete(bullet);
    const { grade } = this.game;
    if (flyMoonTools.Ins.recoverNode(bullet.node)) this.end(grade, { grade }, RESULT_DELAY);
  }
}

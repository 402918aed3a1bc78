import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { GcManager } from "@/core/resources/GcManager";
import { SoundIds } from "@/core/sound/SoundIds";
import { Layer } from "@/core/ui/layers/Layer";
import { ticker } from "@/engine";
import { MapName } from "../effects/MapName";
import { TileCache } from "../map/background/TileCache";
import type { MapData } from "../map/MapData";
import { MapRequest } from "../map/protocol";
import { chapterRow, SceneType } from "../map/rules";
import { GamepadManager } from "./GamepadManager";
import { HangupScene } from "./HangupScene";
import { loadMap } from "./loadMap";
import { MapStatus } from "./MapController";
import { MapScene } from "./MapScene";
import { type SceneTraits, sceneTypes } from "./sceneTypes";

const RETRY_MS = 3000;
/** The answers to two taps in a row arrive within this time. */
const DOUBLE_ANSWER_MS = 2000;

/** Enters maps, and knows the one that is shown (`App.scene`). */
export class SceneManager {
  private _scene: MapScene | undefined;
  /** The entry whose map is loading. A newer one takes its place. */
  private pending: { mapId: number } | undefined;
  private shownAt = 0;

  get scene(): MapScene | undefined {
    return this._scene;
  }

  get switching(): boolean {
    return this.pending !== undefined;
  }

  get mapId(): number {
    return this._scene?.mapId ?? 0;
  }

  get sceneType(): number {
    return this._scene?.type ?? SceneType.Chapter;
  }

  /**
   * Loads the map and shows it in place of the current one. The server is told once the controller listens, unless
   * `tellServer` is false because it has moved the player itself. The second answer to a double tap leads nowhere: it would
   * end the fight that has just begun, and pay for another.
   */
  enter(mapId: number, tellServer = true): void {
    if (tellServer && this.hasJustBegun(mapId)) return;
    const entry = { mapId };
    this.pending = entry;
    void loadMap(mapId).then((map) => {
      if (this.pending !== entry) return;
      this.pending = undefined;
      if (map) this.show(map, tellServer);
      else this.onLoadFailed(mapId, tellServer);
    });
  }

  enterChapter(tellServer = true): void {
    this.enter(this.getMapIdByChapter(), tellServer);
  }

  getMapIdByChapter(chapter = App.playerVo.chapter): number {
    return chapterRow(chapter).mapId;
  }

  /** Leaves a mode's map after its result. */
  resultsReturn(): void {
    if (this.sceneType !== SceneType.Chapter) this.enterChapter();
  }

  /** Leads out of all screens to the road. On another map there is none behind them, and a tip says to leave that first. */
  showRoad(): void {
    if (this.sceneType === SceneType.Chapter) App.ui.closeAll();
    else showTip("scene_leave_first");
  }

  /** Whether the player may go to another map now. If not, a tip says why, unless `withTip` is false. */
  isCanSwitc(withTip = true): boolean {
    const refusal = this.switchRefusal();
    if (refusal && withTip) showTip(refusal);
    return !refusal;
  }

  isHuituRebirth(): boolean {
    return this.has("huituRebirth");
  }

  isStand(): boolean {
    return this._scene?.mapData?.isstand ?? this.has("stand");
  }

  isMapMoveSys(): boolean {
    return this.has("sharedMoves");
  }

  isInfinityHpScene(): boolean {
    return this.has("infinityHp");
  }

  isShowPveDamageRank(): boolean {
    return this.has("pveDamageRank");
  }

  isQuiet(): boolean {
    return this.has("quiet");
  }

  isClientPvPScene(): boolean {
    return this.has("clientPvP");
  }

  isShowTopView(sceneType = this.sceneType): boolean {
    return this.has("showTopView", sceneType);
  }

  /**
   * The login screens have brought one tune. Another weighs as much as all that the first blows need, so it comes in with
   * the second wave.
   */
  playMusic(): void {
    const { bgm = SoundIds.BGM_1 } = this._scene?.mapData ?? {};
    App.sound.playBgm(App.common.sendOver ? bgm : SoundIds.BGM_1);
  }

  private hasJustBegun(mapId: number): boolean {
    const isThere = this.mapId === mapId && this.sceneType !== SceneType.Chapter && !this.switching;
    return isThere && ticker.now < this.shownAt + DOUBLE_ANSWER_MS;
  }

  private has(trait: keyof SceneTraits, sceneType = this.sceneType): boolean {
    return sceneTypes.find(sceneType)?.[trait] === true;
  }

  private switchRefusal(): string | undefined {
    if (!this._scene || this.switching) return "scene_switching";
    if (this.sceneType !== SceneType.Chapter && !this.has("canSwitch")) return "scene_leave_first";
    const isStrolling = this._scene.mapStauts === MapStatus.Running && !this._scene.isDuelling;
    return isStrolling ? undefined : "scene_fighting";
  }

  private show(map: MapData, tellServer: boolean): void {
    const previous = this._scene;
    const changesMap = previous !== undefined && previous.mapId !== map.mapId;
    previous?.dispose();

    const definition = sceneTypes.find(map.type);
    const sceneClass = definition?.scene ?? (map.type === SceneType.Chapter ? HangupScene : MapScene);
    const scene = new sceneClass();
    this._scene = scene;
    this.shownAt = ticker.now;
    App.layer.addToLayer(scene, Layer.Scene);
    scene.enter(map);
    if (tellServer) App.socket.sendArgs(MapRequest.enter, map.mapId);
    scene.run();

    this.playMusic();
    void GamepadManager.instance.offer(this.has("joystick"));
    if (changesMap) {
      App.sound.playEff(map.type === SceneType.Chapter ? SoundIds.scene_switch_2 : SoundIds.scene_switch_1);
      MapName.show(map);
    }
    App.ui.$enterMap(map.mapId, definition?.hiddenBars);
    if (!previous) return;
    TileCache.instance.gc();
    GcManager.instance.execGC();
  }

  /** The player stays where they are. The chapter map is the one that the game cannot do without. */
  private onLoadFailed(mapId: number, tellServer: boolean): void {
    showTip("scene_load_failed");
    App.ui.clearMapOpenUI(mapId);
    if (mapId !== this.getMapIdByChapter()) return;
    const stuckOn = this._scene;
    ticker.after(RETRY_MS, () => {
      if (this._scene === stuckOn && !this.switching) this.enterChapter(tellServer);
    });
  }
}

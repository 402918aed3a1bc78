import { DESIGN_HEIGHT, DESIGN_WIDTH, type Stage, ticker } from "@/engine";
import { DispatcherManager } from "./events/DispatcherManager";
import { QVEvent } from "./events/QVEvent";
import { GConfig } from "./GConfig";
import { singleton } from "./utils/singleton";

const RESIZE_DELAY_MS = 500;
const SPARE_TILES = 3;
const LOW_FRAME_RATE = 30;

/** The stage's measures (`App.stage`): its size, the camera's centre, the tile grid and the frame rate. */
export class StageManager {
  static stageWidth = DESIGN_WIDTH;
  static stageHeight = DESIGN_HEIGHT;
  static stageWidthHalf = DESIGN_WIDTH / 2;
  static stageHeightHalf = DESIGN_HEIGHT / 2;
  /** The point of the screen on which the camera centres. */
  static cameraX = DESIGN_WIDTH / 2;
  static cameraY = DESIGN_HEIGHT / 2;

  private attached?: Stage;
  private resizePending = false;

  static get instance(): StageManager {
    return singleton(StageManager);
  }

  static get stage(): Stage {
    return StageManager.instance.stage;
  }

  /** Pictures drawn per second. Logic ticks at 60 Hz whatever this is. */
  static get frameRate(): number {
    return StageManager.stage.frameRate;
  }

  static set frameRate(value: number) {
    StageManager.stage.frameRate = value;
  }

  /** Ticks per drawn picture. */
  static get countRate(): number {
    return StageManager.frameRate <= LOW_FRAME_RATE ? 2 : 1;
  }

  /** Call it after changing the camera offsets of `GConfig`. */
  static cameraReset(): void {
    StageManager.cameraX = StageManager.stageWidthHalf + GConfig.CAMERA_OFF_X;
    StageManager.cameraY = StageManager.stageHeightHalf + GConfig.CAMERA_OFF_Y;
  }

  get stage(): Stage {
    if (!this.attached) throw new Error("The stage manager has no stage before start-up");
    return this.attached;
  }

  init(stage: Stage): void {
    if (this.attached) return;
    this.attached = stage;
    this.resizeCount();
    stage.on("resize", this.onResize, this);
    stage.on("activate", () => DispatcherManager.dispatch(QVEvent.ACTIVATE));
  }

  private resizeCount(): void {
    const { stageWidth, stageHeight } = this.stage;
    StageManager.stageWidth = stageWidth;
    StageManager.stageHeight = stageHeight;
    StageManager.stageWidthHalf = stageWidth / 2;
    StageManager.stageHeightHalf = stageHeight / 2;
    StageManager.cameraReset();
    GConfig.$TILE_ROW = Math.ceil((stageHeight - 1) / GConfig.$TILE_SIZE) + SPARE_TILES;
    GConfig.$TILE_COL = Math.ceil((stageWidth - 1) / GConfig.$TILE_SIZE) + SPARE_TILES;
  }

  /** The sizes follow at once; a burst of resizes is announced only once. */
  private onResize(): void {
    this.resizeCount();
    if (this.resizePending) return;
    this.resizePending = true;
    ticker.after(RESIZE_DELAY_MS, () => {
      this.resizePending = false;
      DispatcherManager.dispatch(QVEvent.RESIZE);
    });
  }
}

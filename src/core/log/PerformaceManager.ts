import { Emitter, resources, type Stage, TICKS_PER_SECOND } from "@/engine";
import { Registry } from "../features/Registry";
import { MS_PER_SECOND } from "../time/units";
import { getQualifiedClassName } from "../utils/getQualifiedClassName";
import { ScreenWatch, type WatchedScreen } from "./ScreenWatch";

export const WatchKind = { DrawCalls: 1, FrameRate: 2 } as const;
export type WatchKind = (typeof WatchKind)[keyof typeof WatchKind];

/** By master type of a growth track: the URLs of the card and model pictures that its rows need. */
export const upgradeArt = new Registry<number, () => readonly string[]>("growth track art");

const SLOW_LISTENER_MS = 30;

/** The monitor (`App.performace`): names the screens that draw too much or run too slowly. It only ever logs. */
export class PerformaceManager {
  /** Frames drawn in the last second; 0 until one was measured. */
  fps = 0;

  readonly watches: Record<WatchKind, ScreenWatch> = {
    [WatchKind.DrawCalls]: new ScreenWatch({
      subject: "DC",
      unit: "dc",
      isWorse: (value, than) => value > than,
      recordedBeyond: 250,
      grades: [
        { beyond: 400, word: "异常", level: "warn" },
        { beyond: 300, word: "高", level: "warn" },
        { beyond: 250, word: "偏高", level: "log" },
      ],
    }),
    [WatchKind.FrameRate]: new ScreenWatch({
      subject: "帧率",
      unit: "fps",
      isWorse: (value, than) => value < than,
      recordedBeyond: TICKS_PER_SECOND,
      grades: [
        { beyond: 45, word: "异常", level: "warn" },
        { beyond: 54, word: "低", level: "warn" },
        { beyond: 58, word: "略低", level: "log" },
      ],
    }),
  };

  private countedMs = 0;
  private countedFrames = 0;

  /** @param screen When given, the id counts only while it is visible. */
  registerLog(kind: WatchKind, id: string | number, screen?: WatchedScreen): void {
    this.watches[kind].screens.set(id, screen);
  }

  unRegisterLog(kind: WatchKind, id: string | number): void {
    this.watches[kind].screens.delete(id);
  }

  checkDrawCalls(drawCalls: number): void {
    this.watches[WatchKind.DrawCalls].check(drawCalls);
  }

  checkFpsCalls(): void {
    if (this.fps > 0) this.watches[WatchKind.FrameRate].check(this.fps);
  }

  /** Tries to load the pictures of every growth track, and gives the URLs of those that are missing. */
  async checkUpgradeLostResource(): Promise<string[]> {
    const urls = [...new Set(upgradeArt.values().flatMap((listUrls) => listUrls()))];
    const results = await Promise.allSettled(urls.map((url) => resources.load(url)));
    return urls.filter((_url, index) => results[index]?.status === "rejected");
  }

  /** Counts one drawn frame, and answers whether it completed a second's measurement. */
  updateFps(elapsedMs: number): boolean {
    this.countedMs += elapsedMs;
    this.countedFrames++;
    if (this.countedMs < MS_PER_SECOND) return false;
    this.fps = Math.min(Math.ceil((this.countedFrames * MS_PER_SECOND) / this.countedMs), TICKS_PER_SECOND);
    this.countedMs %= MS_PER_SECOND;
    this.countedFrames = 0;
    return true;
  }

  /** Starts measuring the drawn frames, and checks them once a second. */
  $render(stage: Stage): void {
    let lastFrame = performance.now();
    stage.on("frameDrawn", () => {
      const now = performance.now();
      const measured = this.updateFps(now - lastFrame);
      lastFrame = now;
      if (!measured) return;
      this.checkFpsCalls();
      this.checkDrawCalls(stage.surface?.drawCalls ?? 0);
    });
  }

  /** Starts timing the listeners of display objects. */
  $deliverEvent(): void {
    Emitter.timeListeners = (elapsed, type, receiver) => {
      if (elapsed <= SLOW_LISTENER_MS) return;
      console.warn(`执行时间${Math.round(elapsed)} 类型${type} thisObj为${getQualifiedClassName(receiver)}`);
    };
  }
}

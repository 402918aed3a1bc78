import type { StageSurface } from "../display/Stage";
import { drawQueue } from "../render/drawQueue";
import { showInSlices } from "../time/inSlices";
import { forgetAdvances } from "./measure";
import { textAtlas } from "./TextAtlas";

interface PaintedText {
  readonly visibleOnStage: boolean;
  paint(resolution: number): void;
  /** A font has arrived: what was measured with its fallback no longer holds. */
  fontsChanged(): void;
}

/** Paints the texts on the stage just before a draw, and of those only the visible ones that have changed. */
class TextPainter {
  private readonly onStage = new Set<PaintedText>();
  private readonly stale = new Set<PaintedText>();
  /** What each text was last painted and measured for. It outlives a stay off the stage. */
  private readonly paintedAt = new WeakMap<PaintedText, number>();
  private readonly measuredWith = new WeakMap<PaintedText, number>();
  private surface: StageSurface | null = null;
  private resolution = 0;
  private fontGeneration = 0;
  private watchingFonts = false;

  add(text: PaintedText, surface: StageSurface): void {
    // Queued rather than run at once, so that layouts settle the sizes first.
    if (!this.surface) drawQueue.beforeEveryDraw(() => drawQueue.add(this.paintStale));
    this.surface = surface;
    this.onStage.add(text);
    this.stale.add(text);
    this.catchUpWithFonts(text);
  }

  remove(text: PaintedText): void {
    this.onStage.delete(text);
    this.stale.delete(text);
  }

  invalidate(text: PaintedText): void {
    this.watchFonts();
    this.paintedAt.delete(text);
    this.review(text);
  }

  /** Has the text painted before the next draw, if it is then in sight and its picture out of date. */
  review(text: PaintedText): void {
    if (!this.onStage.has(text)) return;
    this.stale.add(text);
    drawQueue.add(this.paintStale);
  }

  /** Starts with the first text, which may be measured long before any is on the stage. */
  private watchFonts(): void {
    if (this.watchingFonts || typeof document === "undefined") return;
    this.watchingFonts = true;
    document.fonts.addEventListener("loadingdone", () => {
      forgetAdvances();
      textAtlas.forget();
      this.fontGeneration++;
      void showInSlices(this.catchUpInTurn());
    });
  }

  /** A main screen full of texts takes a slow phone a while to measure. Each shows its former picture until its turn. */
  private *catchUpInTurn(): Generator<void> {
    for (const text of this.onStage) {
      this.catchUpWithFonts(text);
      yield;
    }
  }

  private catchUpWithFonts(text: PaintedText): void {
    if ((this.measuredWith.get(text) ?? 0) === this.fontGeneration) return;
    this.measuredWith.set(text, this.fontGeneration);
    text.fontsChanged();
  }

  private readonly paintStale = (): void => {
    const resolution = this.surface?.resolution ?? 1;
    if (resolution !== this.resolution) {
      this.resolution = resolution;
      for (const text of this.onStage) this.stale.add(text);
    }
    for (const text of this.stale) {
      this.stale.delete(text);
      if (!text.visibleOnStage || this.paintedAt.get(text) === resolution) continue;
      this.paintedAt.set(text, resolution);
      text.paint(resolution);
    }
  };
}

export const textPainter = /* @__PURE__ */ new TextPainter();

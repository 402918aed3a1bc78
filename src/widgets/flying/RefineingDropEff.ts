import { App } from "@/core/App";
import { StaticData } from "@/core/config/StaticData";
import { Layer, LayerMode } from "@/core/ui/layers/Layer";
import { DropBanner } from "./DropBanner";

declare module "@/core/config/StaticData" {
  interface StaticValues {
    /** What each chapter drops, from the first on: the goods and the banner's action, "s" (golden) or "a". */
    CHAPTER_DROP?: readonly { gid: number; type: string }[];
  }
}

/** Shows what the present chapter drops, after a won fight. Its caller disposes it. */
export class RefineingDropEff extends DropBanner {
  constructor() {
    super("RefineingDropEff");
    this.set({ horizontalCenter: 0, bottom: 430 });
  }

  /** The game waits for the banner's end, so a tap does not close it. */
  enabelTouchClose(): boolean {
    return true;
  }

  /** Calls back once when the banner has played; at once for a chapter without a drop. */
  show(callback?: () => void, receiver?: unknown): void {
    if (this.parent) return;
    const drop = StaticData.CHAPTER_DROP?.[App.playerVo.chapter - 1];
    const onEnd = () => callback?.call(receiver);
    if (!drop) {
      onEnd();
      return;
    }
    App.layer.addToLayer(this, Layer.Top, LayerMode.Modal);
    this.present(drop.gid, drop.type, onEnd);
  }
}

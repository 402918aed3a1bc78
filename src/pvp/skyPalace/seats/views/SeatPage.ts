import { App } from "@/core/App";
import { BaseUI } from "@/core/ui/views/BaseUI";
import type { Group } from "@/engine";
import { LingXiaoMsgProxy } from "../../LingXiaoMsgProxy";
import { LingXiaoCandidateView } from "./LingXiaoCandidateView";

/** The page of a seat. While a contest is near, its contenders take the page's place. */
export abstract class SeatPage<Parts extends { mainGroup: Group }> extends BaseUI<Parts> {
  private candidates: LingXiaoCandidateView | undefined;

  protected abstract readonly seat: number;

  /** The people whom it shows have grown or changed their looks. */
  pageShown(): void {
    LingXiaoMsgProxy.requestLingXiaoData(0);
  }

  protected updateReady(): void {
    const isReady = App.lx.showReadyByType(this.seat);
    this.parts.mainGroup.visible = !isReady;
    if (isReady) this.candidates ??= this.addChild(new LingXiaoCandidateView(this.seat));
    else this.candidates?.dispose();
    if (!isReady) this.candidates = undefined;
  }
}

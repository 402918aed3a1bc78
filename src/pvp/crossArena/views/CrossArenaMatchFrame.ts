/*
 * Shows how long the search has lasted and calls it off when the window closes early. The cancel
 * button, the matched event and the lack of a running search all lead to dispose, and the cleanup
 * registered in initData then decides by the shared matching flag whether the server has to be
 * told.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { QVEvent } from "@/core/events/QVEvent";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { DateUtil } from "@/core/utils/DateUtil";
import { type PartsOf, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { bodyText, figure, footer, secondaryButton } from "@/widgets/theme";
import { CrossArenaMsgProxy } from "../CrossArenaMsgProxy";
import { CrossOp } from "../protocol";

const matchSkin = skin("CrossArenaMatchFrame", () => {
  const timeTxt = figure({ size: 48, textAlign: "center" });
  const cancelBtn = secondaryButton("cross_cancel");
  const frameGroup = popGroup(
    "cross_searching",
    timeTxt,
    bodyText("cross_search_hint", { textAlign: "center" }),
    footer(cancelBtn),
  );
  return { root: frameGroup, parts: { frameGroup, timeTxt, cancelBtn } };
});

/** Shows while somebody is looked for. Closing it ends the search. */
export class CrossArenaMatchFrame extends BasePopFrame<PartsOf<typeof matchSkin>> {
  /**
   * Counts heartbeats, each taken as one second, from the opening of this window.
   */
  private seconds = 0;

  constructor() {
    super("CrossArenaMatchFrame", matchSkin);
  }

  protected override initData(): void {
    this.onTap(this.parts.cancelBtn, this.dispose);
    this.addGevent(GEvent.CROSS_ARENA_MATCHED, this.dispose);
    this.addGevent(QVEvent.HEARTBEAT, this.beat);
    this.own(() => {
      // Tells a found match from a search called off. The flag must already be cleared when
      // CROSS_ARENA_MATCHED arrives here, or closing the window would cancel the match just found.
      if (!App.crossArena.matching) return;
      // Automatic mode goes off as well; otherwise a later startNext on the home page would search
      // again after the player had cancelled.
      App.crossArena.matching = App.crossArena.isAuto = false;
      CrossArenaMsgProxy.crossArenaRequest(CrossOp.Cancel);
    });
    if (App.crossArena.matching) this.showTime();
    else this.dispose();
  }

  private beat(): void {
    this.seconds++;
    this.showTime();
  }

  private showTime(): void {
    // When the formatter gives an empty text, the searching label takes its place.
    this.parts.timeTxt.text = DateUtil.formatDateBySec5(this.seconds) || Language.getString("cross_searching");
  }
}

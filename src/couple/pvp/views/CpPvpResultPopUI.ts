/*
 * Tells the player at the end of a run how many duels were won and what score they brought. Both
 * numbers are worked out once, from the run's info and the config, when the popup is filled.
 */
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { type PartsOf, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { bodyText, caption, figure, footer, primaryButton } from "@/widgets/theme";
import { pvpConf } from "../rules";

const resultSkin = skin("CpPvpResultPopUI", () => {
  const winTxt = figure({ size: 96, textAlign: "center" });
  const scoreTxt = bodyText({ textAlign: "center" });
  const okBtn = primaryButton("result_confirm");
  const frameGroup = popGroup("cppvp12", winTxt, scoreTxt, caption("cppvp10", { textAlign: "center" }), footer(okBtn));
  return { root: frameGroup, parts: { frameGroup, winTxt, scoreTxt, okBtn } };
});

/** How far a run has come. */
export class CpPvpResultPopUI extends BasePopFrame<PartsOf<typeof resultSkin>> {
  constructor() {
    super("CpPvpResultPopUI", resultSkin);
  }

  protected override initData(): void {
    const { round } = App.cp.cpPvpInfo;
    this.parts.winTxt.text = String(round);
    // With 7 victories and 10 points for each, the text gets 70.
    this.parts.scoreTxt.richText = Language.getString("cppvp11", round * pvpConf().score);
    this.onTap(this.parts.okBtn, this.dispose);
    // Handed over as a cleanup, so the event goes out when the popup is disposed of, and
    // `CpPvpView` then redraws itself.
    this.own(() => DispatcherManager.dispatch(GEvent.CP_PVP_CHANGE_VIEW));
  }
}

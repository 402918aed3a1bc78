/*
 * Shows one mine in a state derived from its record: without an `endtime` companions can be
 * chosen, while the count-down runs the mine can be finished at a price, and afterwards its yield
 * can be claimed. updateView works all of this out afresh and runs again when the count-down
 * completes. The view keeps no state of its own; requests leave through DivineExpeditionMsgProxy,
 * and the choice of companions is left to MiningEventUpPop.
 */
import { rowOf } from "@/advance/shared/rules/upgradeRows";
import { App } from "@/core/App";
import type { TriggerEventTemp } from "@/core/config/rows";
import { Language } from "@/core/text/Language";
import { type PartsOf, row, tileList } from "@/engine";
import { BaseEventPop } from "@/pve/events/views/BaseEventPop";
import { eventSkin } from "@/pve/events/views/eventPop.skin";
import { costLine } from "@/widgets/kit/CostLine";
import { countdown } from "@/widgets/kit/CountdownLabel";
import { RED_DOT, secondaryButton } from "@/widgets/theme";
import { DivineExpeditionMsgProxy } from "../../DivineExpeditionMsgProxy";
import { FighterItem } from "../../lineUp/FighterItem";
import { FighterKind } from "../../protocol";
import { haste } from "../rules";
import { MineTerms } from "./MineTerms";
import { MiningEventUpPop } from "./MiningEventUpPop";

/** The count-down runs this much longer than the server's, so that no claim comes too early. */
const MARGIN_SECONDS = 3;

const miningSkin = eventSkin("MiningEventPop", () => {
  const placeList = tileList({ renderer: FighterItem, columns: 5, gap: 6, justify: "center" });
  const timeTxt = countdown("time_left", { textAlign: "center" });
  const cost = costLine();
  return [
    { placeList, placeRow: row({ justify: "center" }, placeList), timeTxt, cost, terms: new MineTerms() },
    { hasteBtn: secondaryButton("firstcharge003") },
  ];
});

/** A mine: companions are sent there, and what they dig up is taken once their time is over. */
export class MiningEventPop extends BaseEventPop<PartsOf<typeof miningSkin>> {
  protected readonly actionKey = "dexp_25";

  constructor() {
    super("MiningEventPop", miningSkin);
  }

  protected override initEventView(temp: TriggerEventTemp): void {
    const { placeList, timeTxt, cost, hasteBtn } = this.parts;
    cost.cost = haste(temp);
    cost.bind(hasteBtn, () => DivineExpeditionMsgProxy.finishMine(temp.id), { redDot: false });
    // Once `endtime` is set the companions are fixed, so a tap on a place does nothing.
    this.addEnginEvent(placeList, "itemTap", () => this.info?.endtime || this.choose(temp));
    this.addEnginEvent(timeTxt, "complete", () => this.updateView(temp));
  }

  protected override updateView(temp: TriggerEventTemp): void {
    super.updateView(temp);
    const { placeList, timeTxt, cost, hasteBtn, terms, allrightBtn, completedImg } = this.parts;
    const { msons = [], endtime } = this.info ?? {};
    const isOpen = !completedImg.visible;
    // An `endtime` of 1000 counts down to 1003. This must come before `remaining` is read, as
    // isRunning and all that follows depend on it.
    timeTxt.endSecond = endtime ? endtime + MARGIN_SECONDS : undefined;
    const isRunning = isOpen && timeTxt.remaining > 0;
    const isReady = isOpen && Boolean(endtime) && !isRunning;
    // The number of places follows `p5`, not the number sent. Places past the end of `msons` look
    // up son type 0.
    placeList.items = Array.from({ length: temp.p5 ?? 0 }, (_, index) => ({
      row: rowOf(FighterKind.Companion, msons[index] ?? 0),
    }));
    timeTxt.visible = cost.visible = hasteBtn.visible = isRunning;
    allrightBtn.visible = isOpen && !isRunning;
    allrightBtn.set({
      label: Language.getString(isReady ? "104" : this.actionKey),
      icon: isReady ? RED_DOT : undefined,
    });
    terms.show(temp, msons.length >= (temp.p5 ?? 0));
    // show() has just set `visible` by whether there is a text; this can hide the line on a
    // completed mine, but not bring back an empty one.
    terms.visible &&= isOpen;
  }

  /**
   * Tests that `endtime` is set, not that it has passed: updateView keeps allrightBtn hidden while
   * the count-down runs.
   */
  protected override act(temp: TriggerEventTemp): void {
    if (this.info?.endtime) DivineExpeditionMsgProxy.claimMine(temp.id);
    else this.choose(temp);
  }

  private choose(temp: TriggerEventTemp): void {
    App.ui.popup(null, MiningEventUpPop, null, temp);
  }
}

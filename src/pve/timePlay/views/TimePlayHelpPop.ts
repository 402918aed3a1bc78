/*
 * Lets the player choose which companions raise the output, with the slots above and all
 * candidates below. Taps on either end in choose, which sends a request and leaves the display
 * alone. The view is drawn again from the model when TIME_PLAY_UP_INFO or a change of stars is
 * reported.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import type { UpgradeTemp } from "@/core/config/rows";
import { GEvent } from "@/core/events/GEvent";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { sequence } from "@/core/utils/lists";
import { type PartsOf, row, scroller, skin, tileList } from "@/engine";
import { cardRow } from "@/shikigami/model/rules";
import { popGroup } from "@/widgets/frame/PopGroup";
import { bodyText, hint, insetPanel, spacing } from "@/widgets/theme";
import { UpOp } from "../protocol";
import { UP_PLACES } from "../rules";
import { TimePlayMsgProxy } from "../TimePlayMsgProxy";
import { TimePlaySkgmItem } from "./TimePlaySkgmItem";
import { TimePlayUpSlot } from "./TimePlayUpSlot";

const COLUMNS = 5;

const popSkin = skin("TimePlayHelpPop", () => {
  const slots = sequence(UP_PLACES, 1).map((slot) => new TimePlayUpSlot(slot));
  const rateTxt = bodyText({ textAlign: "center" });
  const cardList = tileList({ renderer: TimePlaySkgmItem, columns: COLUMNS, gap: 6, justify: "start" });
  const frameGroup = popGroup(
    "time_up",
    { height: 620 },
    row({ justify: "center", gap: spacing.sm }, ...slots),
    rateTxt,
    insetPanel({ flex: 1, padding: 8 }, scroller({ flex: 1 }, cardList)),
    hint("time_up_note", { textAlign: "center" }),
  );
  return { root: frameGroup, parts: { frameGroup, slots, rateTxt, cardList } };
});

/** The companions that raise the output of the camps. A tap puts one up, or takes it down. */
export class TimePlayHelpPop extends BasePopFrame<PartsOf<typeof popSkin>> {
  constructor() {
    super("TimePlayHelpPop", popSkin);
  }

  protected override initEvent(): void {
    const { cardList, slots } = this.parts;
    this.addEnginEvent(cardList, "itemTap", (index) => this.choose(cardList.items[index]));
    // The slot's card is read at the tap, not when the handler is bound, so it is the companion
    // standing there now.
    for (const item of slots) this.onTap(item, () => this.choose(cardRow(item.card)));
    this.refreshOn([GEvent.TIME_PLAY_UP_INFO, GEvent.SHIKIGAMI_STAR_UPDATE], this.updateView);
  }

  protected override initData(): void {
    this.updateView();
  }

  private updateView(): void {
    const { slots, rateTxt, cardList } = this.parts;
    const { timeplay } = App;
    for (const item of slots) item.show();
    // Divided by ten and rounded down: 125 is shown as 12.
    rateTxt.richText = Language.getString("timeplay12", Math.floor(timeplay.getUpRare() / 10));
    // Strongest first. The sort returns a new array, so the model's own order stays untouched.
    cardList.items = timeplay.companions.toSorted((a, b) => timeplay.powerOf(b.sonType) - timeplay.powerOf(a.sonType));
  }

  /**
   * Toggles a companion. One already up is taken down. Another goes up only if its power is above
   * getCurrUpMinCap: with a minimum of 500, a companion of 500 is refused and one of 501 is sent.
   * An empty slot gives no card and nothing happens.
   */
  private choose(card: UpgradeTemp | undefined): void {
    if (!card) return;
    const { timeplay } = App;
    // 0 means that the companion is not up, so slot numbers must never start at 0.
    const slot = timeplay.getIndexBySub(card.sonType);
    if (slot) {
      // The second argument changes its meaning with the operation: the slot for Down, the
      // companion's sonType for Up. The tips appear at once, without waiting for an answer.
      TimePlayMsgProxy.sendTimePlay(UpOp.Down, slot);
      showTip("timeplay05");
    } else if (timeplay.getCurrUpMinCap() >= timeplay.powerOf(card.sonType)) showTip("timeplay06");
    else {
      TimePlayMsgProxy.sendTimePlay(UpOp.Up, card.sonType);
      showTip("child9");
    }
  }
}

/*
 * Shows the owned cards of one element, or of all, and sends chosen ones into the fight. The
 * chosen element lives in App.shikigami.lineUpElement: the button list, the slot bar and outside
 * callers all write it through preData. From there showElement copies it to both controls, and
 * updateView fills the card list from the button list's selection. Server-driven changes to use or
 * stars refresh only that last step, so the selection stays as it was.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import type { UpgradeTemp } from "@/core/config/rows";
import { GEvent } from "@/core/events/GEvent";
import { GuideView } from "@/core/guide/GuideView";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { column, FILL, group, list, type PartsOf, row, scroller, skin, tileList } from "@/engine";
import { listFor } from "@/widgets/rows/listFor";
import { caption, footer, hint, insetPanel, primaryButton, spacing } from "@/widgets/theme";
import { openSlots } from "../../frame/openSlots";
import { BaseSkgmFightView } from "../../frame/views/BaseSkgmFightView";
import { sendCardUse } from "../../growth/growthOwners";
import { slotOf } from "../../model/rules";
import { ShikigamiMsgProxy } from "../../model/ShikigamiMsgProxy";
import { lineUpChecks } from "../redPoints";
import { CARDS_PER_ROW, SkgmSmallItem } from "./SkgmSmallItem";
import { SkgmUpBattleItem } from "./SkgmUpBattleItem";
import { ALL_ELEMENTS, SkgmUpBtnItem } from "./SkgmUpBtnItem";

/** Six slots fit the pop-up. */
const BAR_SCALE = 0.86;

const lineUpSkin = skin("SkgmLineUpView", () => {
  const upGroup = new BaseSkgmFightView("SkgmLineUpBar", SkgmUpBattleItem);
  const btnList = list({ renderer: SkgmUpBtnItem, horizontal: true, gap: spacing.sm, requireSelection: true });
  const itemGroup = tileList({ renderer: SkgmSmallItem, columns: CARDS_PER_ROW, gap: 6, justify: "start" });
  const emptyTxt = caption("shikigami_slot_empty", { textAlign: "center", horizontalCenter: 0, verticalCenter: 0 });
  const onekeyBtn = primaryButton("child4");
  const cards = insetPanel({ flex: 1, padding: 8 }, scroller({ flex: 1 }, itemGroup));
  // A child of the panel and not of the scroller, so it stays centred instead of scrolling with
  // the cards.
  cards.addChild(emptyTxt);
  return {
    root: group(
      FILL,
      column(
        { ...FILL, top: spacing.sm, gap: spacing.sm },
        row({ justify: "center" }, upGroup.set({ scaleX: BAR_SCALE, scaleY: BAR_SCALE })),
        row({ justify: "center" }, btnList),
        cards,
        hint("phantom018", { textAlign: "center" }),
        footer(onekeyBtn),
      ),
    ),
    parts: { upGroup, btnList, itemGroup, emptyTxt, onekeyBtn },
  };
});

/** The tab of the line-up on which owned cards are sent into the fight. */
export class SkgmLineUpView extends BaseUI<PartsOf<typeof lineUpSkin>> {
  constructor() {
    super("SkgmLineUpView", lineUpSkin);
  }

  /** Shows the cards of one element, or of all. */
  preData(slot?: unknown): void {
    // Anything but a number, such as the undefined of a slot without a card, means all elements.
    App.shikigami.lineUpElement = typeof slot === "number" ? slot : ALL_ELEMENTS;
    // Before the view is initialised only the choice is stored; initData shows it later.
    if (this.initFinish) this.showElement();
  }

  pageShown(): void {
    if (this.initFinish) this.showElement();
  }

  protected override initEvent(): void {
    const { btnList, itemGroup, onekeyBtn, upGroup } = this.parts;
    this.addEnginEvent(btnList, "change", () => this.preData(btnList.selectedItem));
    this.addEnginEvent(upGroup, "change", () => this.preData(upGroup.selectedTemp?.sonType));
    this.addEnginEvent(itemGroup, "itemTap", (index) => this.field(itemGroup.items[index]));
    this.onTap(onekeyBtn, this.__onekeyBtnHandler);
    this.refreshOn([GEvent.SHIKIGAMI_USE_UPDATE, GEvent.SHIKIGAMI_STAR_UPDATE], this.updateView);
  }

  protected override initData(): void {
    // The buttons must exist before showElement selects one of them. Only open slots get a button,
    // after the one for all.
    this.parts.btnList.items = [ALL_ELEMENTS, ...openSlots().map(({ sonType }) => sonType)];
    this.showElement();
    App.guide.execute(GuideView.ShikigamiBattlePop, 1, this.parts.onekeyBtn);
  }

  private showElement(): void {
    const { btnList, upGroup } = this.parts;
    btnList.selectedItem = App.shikigami.lineUpElement;
    upGroup.mark(App.shikigami.lineUpElement);
    // Comes last because updateView reads the element from the button list, not from the shared
    // field.
    this.updateView();
  }

  private updateView(): void {
    const { btnList, itemGroup, emptyTxt, onekeyBtn } = this.parts;
    const { shikigami } = App;
    const element = btnList.selectedItem ?? ALL_ELEMENTS;
    const slots = element === ALL_ELEMENTS ? openSlots().map(({ sonType }) => sonType) : [element];
    // flatMap builds a new array, so sorting in place leaves the arrays of the model untouched.
    const cards = slots.flatMap((slot) => shikigami.getAllActiveSubByType(slot)).sort(shikigami.sortUpArr);
    listFor(itemGroup, element, cards);
    emptyTxt.visible = itemGroup.items.length === 0;
    // Judged over all open slots, whichever element is on show.
    showRedPoint(onekeyBtn, lineUpChecks.checkSkgmFightTog1Rp());
  }

  private field(card: UpgradeTemp | undefined): void {
    if (!card) return;
    // The inactive slot is ruled out first, then the card that already fights there; only a real
    // change reaches the server.
    if (App.shikigami.getGradeByType(slotOf(card)) === 0) showTip("shikigami02");
    else if (App.shikigami.getUseSubType(slotOf(card)) === card.sonType) showTip("shikigami126");
    else sendCardUse(card.sonType);
  }

  /** Fields the best card of every active slot. */
  private __onekeyBtnHandler(): void {
    const best = Object.values(App.shikigami.getOneKeyUpBattleArr());
    // Best cards may belong to slots of grade 0, which cannot field any, so those are dropped
    // before sending.
    const ready = best.filter((card) => App.shikigami.getGradeByType(slotOf(card)) > 0);
    // One message goes out per card; with three ready cards that is three messages but a single
    // tip, and with none neither.
    for (const { sonType } of ready) ShikigamiMsgProxy.sendUse(1, sonType);
    if (ready.length > 0) showTip("child9");
  }
}

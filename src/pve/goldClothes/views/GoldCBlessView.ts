/*
 * Lets the player choose a part and one of its slots, ask for new blessings there and take one of
 * those offered. initData picks a part, showPart fills the slots for it, and showOffers draws
 * offers, target and dot for the chosen slot. The choice lives in the two lists and the rest in
 * App.godsplane, so CLOTHES_EVENTS simply run showOffers again. Both requests pass through one
 * TapGuard.
 */
import { rowOf } from "@/advance/shared/rules/upgradeRows";
import { actOn } from "@/advance/shared/views/actOn";
import { App } from "@/core/App";
import { TemplateManager } from "@/core/config/TemplateManager";
import { GoodsQuality } from "@/core/goods/GoodsQuality";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { Language } from "@/core/text/Language";
import { Alert } from "@/core/ui/Alert";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { column, list, type PartsOf, row, scroller, skin } from "@/engine";
import { costLine } from "@/widgets/kit/CostLine";
import { TapGuard } from "@/widgets/kit/TapGuard";
import {
  footer,
  hint,
  insetPanel,
  page,
  primaryButton,
  sectionHeading,
  smallQuietButton,
  spacing,
} from "@/widgets/theme";
import { PlaneTrack } from "../../godsPlane/protocol";
import { blessingCost, blessingGrades, clothesParts } from "../../godsPlane/rules/clothes";
import { GoldClothesMsgProxy } from "../GoldClothesMsgProxy";
import { CLOTHES_EVENTS, canBless, clothesChecks } from "../redPoints";
import { GoldCBlessAttrItem } from "./GoldCBlessAttrItem";
import { GoldCBlessPartItem } from "./GoldCBlessPartItem";
import { GoldCBlessRefleshItem } from "./GoldCBlessRefleshItem";
import { GoldCBlessSingleItem } from "./GoldCBlessSingleItem";

/** The qualities that a player may wait for; 0 takes any. */
const TARGETS = [0, 5, 6, 7];

const viewSkin = skin("GoldCBlessView", () => {
  const partList = list({ renderer: GoldCBlessPartItem, horizontal: true, gap: spacing.sm, requireSelection: true });
  const singleItem = new GoldCBlessSingleItem();
  const slotList = list({ renderer: GoldCBlessAttrItem, gap: spacing.xs, requireSelection: true });
  const offerList = list({ renderer: GoldCBlessRefleshItem, gap: spacing.xs });
  const offerTxt = hint({ textAlign: "center" });
  const targetBtn = smallQuietButton();
  const cost = costLine();
  const refreshBtn = primaryButton("athena_bless_refresh");
  const root = page(
    { gap: spacing.sm },
    scroller({ height: 80 }, partList),
    row({ gap: spacing.md }, singleItem, column({ flex: 1 }, slotList)),
    insetPanel({ flex: 1, padding: spacing.sm }, sectionHeading("athena_23"), offerTxt, offerList),
    row({ justify: "center", gap: spacing.lg }, cost, targetBtn),
    footer(refreshBtn),
  );
  return { root, parts: { partList, singleItem, slotList, offerList, offerTxt, targetBtn, cost, refreshBtn } };
});

/** The blessings on the gold clothes. Each refresh offers some, of which one can be taken. */
export class GoldCBlessView extends BaseUI<PartsOf<typeof viewSkin>> {
  private readonly guard = new TapGuard();

  constructor() {
    super("GoldCBlessView", viewSkin);
  }

  private get part(): number {
    return this.parts.partList.selectedItem ?? 0;
  }

  /**
   * The list counts from 0, while offers and requests go by slots from 1: the first row is slot 1.
   */
  private get slot(): number {
    return this.parts.slotList.selectedIndex + 1;
  }

  /**
   * Undefined if the part has no entry or the slot no offers; showOffers and refresh both allow
   * for that.
   */
  private get offers(): number[] | undefined {
    return App.godsplane.goldClothesInfo.ce[this.part]?.offers?.[this.slot];
  }

  protected override initEvent(): void {
    const { partList, slotList, targetBtn, refreshBtn } = this.parts;
    this.addEnginEvent(partList, "change", this.showPart);
    this.addEnginEvent(slotList, "change", this.showOffers);
    this.onTap(targetBtn, this.nextTarget);
    this.onTap(refreshBtn, this.refresh);
    this.refreshOn(CLOTHES_EVENTS, this.showOffers);
  }

  protected override initData(): void {
    const { partList } = this.parts;
    const parts = clothesParts().map(({ sonType }) => sonType);
    partList.items = parts;
    // Opens at the first part with something to do. If there is none, findIndex gives -1 and
    // Math.max turns it into 0, the first part.
    partList.selectedIndex = Math.max(
      0,
      parts.findIndex((part) => clothesChecks.checkGoldClothesAttrItemRp(part)),
    );
    partList.scrollToIndex(partList.selectedIndex);
    // Fills the page directly, without relying on a change event from the selection above.
    this.showPart();
  }

  private showPart(): void {
    const { singleItem, slotList, cost } = this.parts;
    const row = rowOf(PlaneTrack.ClothesPart, this.part);
    if (!row) return;
    singleItem.stype = this.part;
    slotList.items = blessingGrades(row).map((_, index) => ({ stype: this.part, index: index + 1 }));
    // The slot goes back to the first before showOffers reads it, so that a slot chosen for the
    // last part does not carry over.
    slotList.selectedIndex = 0;
    cost.cost = blessingCost(row);
    this.showOffers();
  }

  private showOffers(): void {
    const { singleItem, offerList, offerTxt, targetBtn, refreshBtn } = this.parts;
    const { part, slot, offers } = this;
    const { curSelQua } = App.godsplane;
    // Set again although the part may be the same, because an event can have made it active and
    // the icon does not refresh itself.
    singleItem.stype = part;
    offerList.items = (offers ?? []).map((attr) => ({ attr, take: () => this.take(attr) }));
    const isActive = App.godsplane.getGoldClothesPartGrade(part) > 0;
    const unblessed = isActive ? "athena_bless_none" : "athena_bless_inactive";
    // Offers on hand take precedence; without them the text tells an active part from an inactive
    // one.
    offerTxt.text = Language.getString(offers ? "athena_bless_choose" : unblessed);
    const target = curSelQua > 0 ? GoodsQuality.getQuaNameByQua(curSelQua) : Language.getString("athena_bless_any");
    targetBtn.label = `${Language.getString("athena_bless_target")}：${target}`;
    showRedPoint(refreshBtn, canBless(part, slot).ok);
  }

  private nextTarget(): void {
    const { godsplane } = App;
    // Steps through 0, 5, 6, 7 and round again: from 7, at index 3, (3 + 1) % 4 gives 0. A value
    // outside the list has index -1 and so also leads to 0.
    godsplane.curSelQua = TARGETS[(TARGETS.indexOf(godsplane.curSelQua) + 1) % TARGETS.length] ?? 0;
    this.showOffers();
  }

  /** Asks first where it would lose a blessing that the player has waited for. */
  private refresh(): void {
    // Part and slot are fixed before the question is asked, so that a later confirmation still
    // refreshes the slot it was about.
    const { part, slot, offers } = this;
    const { curSelQua } = App.godsplane;
    const isWanted = (attr: number) => (TemplateManager.getAttriTempsById(attr)?.quality ?? 0) >= curSelQua;
    const send = () => this.guard.accept() && GoldClothesMsgProxy.refresh(part, slot);
    // Stops while an earlier request is waiting, before an alert can appear. accept() is left to
    // send, so that declining the alert does not use up the guard.
    if (this.guard.waiting) return;
    actOn(canBless(part, slot), () => {
      // With target 6 an offer of quality 7 brings up the question, while offers of 4 and 5 are
      // replaced without one. Target 0 never asks.
      if (curSelQua > 0 && offers?.some(isWanted)) {
        Alert.show(Language.getString("athena_bless_lose"), { confirm: send });
      } else send();
    });
  }

  /**
   * Part and slot are read at the tap. They fit the offer shown, because a change of either list
   * redraws the offers.
   */
  private take(attr: number): void {
    if (this.guard.accept()) GoldClothesMsgProxy.bless(this.part, this.slot, attr);
  }
}

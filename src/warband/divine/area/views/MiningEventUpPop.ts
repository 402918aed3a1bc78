/*
 * Lets the player pick companions for a mine and sends them off together. The choice is a single
 * list of son types; taps on either list and the one-key button go through choose(), which
 * replaces that list and redraws everything from it. The mine must arrive by preData before
 * initData runs, because the number of places and the fitting companions are both read from it.
 * Sending needs every place filled, and closes the pop.
 */
import { rowOf } from "@/advance/shared/rules/upgradeRows";
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import type { TriggerEventTemp } from "@/core/config/rows";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { type PartsOf, row, scroller, skin, tileList } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { caption, footer, insetPanel, primaryButton, secondaryButton } from "@/widgets/theme";
import { DivineExpeditionMsgProxy } from "../../DivineExpeditionMsgProxy";
import { FighterItem } from "../../lineUp/FighterItem";
import { FighterPlaceItem } from "../../lineUp/FighterPlaceItem";
import { FighterKind } from "../../protocol";
import { MineTerms } from "./MineTerms";

const popSkin = skin("MiningEventUpPop", () => {
  const terms = new MineTerms();
  const placeList = tileList({ renderer: FighterPlaceItem, columns: 5, gap: 6, justify: "center" });
  const ownList = tileList({ renderer: FighterItem, columns: 5, gap: 6, justify: "start" });
  const emptyTxt = caption("dexp_mine_nobody", { textAlign: "center" });
  const onekeyBtn = secondaryButton("child4");
  const sendBtn = primaryButton("dexp_25");
  const frameGroup = popGroup(
    "dexp_25",
    terms,
    row({ justify: "center" }, placeList),
    insetPanel({ padding: 8 }, scroller({ height: 320 }, ownList)),
    emptyTxt,
    footer(onekeyBtn, sendBtn),
  );
  return { root: frameGroup, parts: { frameGroup, terms, placeList, ownList, emptyTxt, onekeyBtn, sendBtn } };
});

/** Chooses the companions for a mine. Only those that it wants are listed. */
export class MiningEventUpPop extends BasePopFrame<PartsOf<typeof popSkin>> {
  private temp: TriggerEventTemp | undefined;
  /** Their son types, in the order of choice. Every mine begins with none. */
  private skgmUpList: readonly number[] = [];

  constructor() {
    super("MiningEventUpPop", popSkin);
  }

  override preData(temp: TriggerEventTemp): void {
    this.temp = temp;
  }

  protected override initData(): void {
    const { placeList, ownList, onekeyBtn, sendBtn } = this.parts;
    // A tap on an empty place lies past the end of the choice, so toSpliced removes nothing: with
    // two chosen, index 3 gives back the same two.
    this.addEnginEvent(placeList, "itemTap", (index) => this.choose(this.skgmUpList.toSpliced(index, 1)));
    this.addEnginEvent(ownList, "itemTap", (index) => this.putUp(ownList.items[index]?.row?.sonType));
    // Replaces whatever was chosen by hand with the first fitting companions; if fewer fit than
    // there are places, the rest stay empty.
    this.onTap(onekeyBtn, () => this.choose(this.fit.slice(0, this.places)));
    this.onTap(sendBtn, this.send);
    this.updateView();
  }

  private get places(): number {
    return this.temp?.p5 ?? 0;
  }

  /**
   * Asked anew at each use, so a redraw follows the present state of App.dem.
   */
  private get fit(): number[] {
    return this.temp ? App.dem.minersFor(this.temp) : [];
  }

  private putUp(companion: number | undefined): void {
    if (!companion) return;
    // The check for a duplicate comes first: with all places full, a tap on a companion already
    // chosen is answered as a duplicate, not as a lack of room.
    if (this.skgmUpList.includes(companion)) showTip("shikigami126");
    else if (this.skgmUpList.length >= this.places) showTip("dexp_51");
    else this.choose([...this.skgmUpList, companion]);
  }

  private choose(companions: readonly number[]): void {
    this.skgmUpList = companions;
    this.updateView();
  }

  private updateView(): void {
    const { terms, placeList, ownList, emptyTxt } = this.parts;
    const { temp, skgmUpList, places } = this;
    if (!temp) return;
    const companionOf = (sonType = 0) => rowOf(FighterKind.Companion, sonType);
    // Equality is enough, since neither putUp nor the one-key slice lets the choice grow beyond
    // `places`.
    terms.show(temp, skgmUpList.length === places);
    placeList.items = Array.from({ length: places }, (_, index) => ({ row: companionOf(skgmUpList[index]) }));
    ownList.items = this.fit.map((sonType) => ({ row: companionOf(sonType), fights: skgmUpList.includes(sonType) }));
    // Shown as soon as the mine cannot be filled, not just when nobody fits: 3 fitting companions
    // for 5 places bring it up too.
    emptyTxt.visible = ownList.items.length < places;
  }

  private send(): void {
    // Once the pop is closing, a further tap must not send the same companions again.
    if (this.isCloseing || !this.temp) return;
    if (this.skgmUpList.length < this.places) {
      showTip("dexp_mine_more", this.places);
      return;
    }
    // The copy turns the readonly list into the mutable array that sendToMine takes.
    DivineExpeditionMsgProxy.sendToMine(this.temp.id, [...this.skgmUpList]);
    this.__closeBtnHandler();
  }
}

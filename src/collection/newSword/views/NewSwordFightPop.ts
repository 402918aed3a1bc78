/*
 * Lets the player put one of the owned swords into a fight position, or take the present one out.
 * The position comes in as the popup's parameter and is fetched again when a choice is made. A tap
 * on a card and the leave button both end in the same method, which sends the choice and closes
 * the popup.
 */
import { rowsOf } from "@/advance/shared/rules/upgradeRows";
import { actOn } from "@/advance/shared/views/actOn";
import { RefreshingPop } from "@/advance/shared/views/popups/RefreshingPop";
import { App } from "@/core/App";
import { type PartsOf, scroller, skin, tileList } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { footer, hint, secondaryButton, spacing } from "@/widgets/theme";
import { SWORD_EVENTS } from "../NewSwordManager";
import { NewSwordMsgProxy } from "../NewSwordMsgProxy";
import { SwordType } from "../protocol";
import { NewSwordFightCardItem } from "./NewSwordFightCardItem";

/**
 * The cards work out their entry delay from a count of their own, PER_ROW in
 * NewSwordFightCardItem, so the two have to change together.
 */
const COLUMNS = 3;

const fightPopSkin = skin("NewSwordFightPop", () => {
  const swordList = tileList({ renderer: NewSwordFightCardItem, columns: COLUMNS, gap: spacing.xs, justify: "center" });
  const emptyLab = hint("ns_none_owned", { textAlign: "center" });
  const leaveBtn = secondaryButton("ns_leave");
  const frameGroup = popGroup("ns_choose", emptyLab, scroller({ height: 310 }, swordList), footer(leaveBtn));
  return { root: frameGroup, parts: { frameGroup, swordList, emptyLab, leaveBtn } };
});

/** The player's swords, one of which takes a fight position. */
export class NewSwordFightPop extends RefreshingPop<PartsOf<typeof fightPopSkin>, [position: number]> {
  constructor() {
    super("NewSwordFightPop", fightPopSkin);
  }

  protected override eventsOf() {
    return SWORD_EVENTS;
  }

  protected override initEvent(): void {
    const { swordList, leaveBtn } = this.parts;
    this.addEnginEvent(swordList, "itemTap", () => this.place(swordList.selectedItem?.sonType ?? 0));
    // Sword 0 stands for no sword, so leaving a position is sent as placing 0.
    this.onTap(leaveBtn, () => this.place(0));
  }

  protected override updateView(position: number): void {
    const { swordList, emptyLab, leaveBtn } = this.parts;
    const { ns } = App;
    const owned = rowsOf(SwordType.Star).filter(({ sonType }) => ns.getStarGrade(sonType) > 0);
    // filter has made a new array, so sorting in place leaves the shared rows in their order.
    // cardSort is passed without its object and must not rely on being called as a method.
    swordList.items = owned.sort(ns.cardSort);
    emptyLab.visible = owned.length === 0;
    // There is something to take out only while a sword holds the position.
    leaveBtn.visible = ns.getFightSubByIndex(position) > 0;
  }

  private place(sword: number): void {
    this.withParams((position) =>
      actOn(App.ns.fightVerdict(position, sword), () => {
        // Sending and closing both sit in the callback, so they depend on what actOn makes of the
        // verdict.
        NewSwordMsgProxy.swordFight(position, sword);
        this.__closeBtnHandler();
      }),
    );
  }
}

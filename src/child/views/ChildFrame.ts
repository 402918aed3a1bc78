/*
 * Builds the children's screen as a frame of five tabs. The tab list is made once, in the
 * constructor, while pages and red dot checks are handed over as functions and so run only when
 * called. Each dot is paired with the events of the manager whose state it reads.
 */
import type { CardManager } from "@/advance/shared/CardManager";
import { App } from "@/core/App";
import { sceneryName } from "@/widgets/frame/sceneryName";
import type { Tab } from "@/widgets/kit/Tab";
import { TabFrame } from "@/widgets/kit/TabFrame";
import { ChildPage } from "../model/ChildPage";
import { ChildRp } from "../model/redPoints";
import { ChildFetterPop } from "./cards/ChildFetterPop";
import { ChildUpStarView } from "./cards/ChildUpStarView";
import { ChildFamilyView } from "./family/ChildFamilyView";
import { ChildEquipView } from "./gear/ChildEquipView";

/**
 * Weapons and wings differ only in their manager, which supplies the texts, switch, page and dots.
 * These tabs carry a switch of their own; the other three set none.
 */
function gearTab(key: number, cards: CardManager): Tab {
  const { system, dots, events } = cards;
  return {
    key,
    label: system.texts.cards ?? "",
    title: system.texts.name,
    switchId: system.switchId,
    page: () => new ChildEquipView(cards),
    redDot: { check: () => dots.any(), events },
  };
}

/**
 * Reads `App.child` and its two gear managers at once, so they must exist before the frame is
 * constructed.
 */
function tabs(): Tab[] {
  const { child } = App;
  const { dots, events } = child;
  return [
    {
      key: ChildPage.Family,
      label: "child_family",
      title: "child_name",
      background: sceneryName("child"),
      page: () => new ChildFamilyView(),
      redDot: { check: () => dots.track(), events },
    },
    {
      key: ChildPage.Cards,
      label: "child_name",
      page: () => new ChildUpStarView(),
      redDot: { check: () => dots.cards(), events },
    },
    gearTab(ChildPage.Weapons, child.weapons),
    gearTab(ChildPage.Wings, child.wings),
    {
      key: ChildPage.Fetters,
      label: "advance_tab_fetters",
      title: "child_name",
      page: () => new ChildFetterPop(),
      redDot: { check: ChildRp.checkFetterRp, events },
    },
  ];
}

/** The screen of the player's children. */
export class ChildFrame extends TabFrame {
  constructor(id: string) {
    super(id, tabs());
  }
}

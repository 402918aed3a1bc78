/*
 * Connects the companions' frame to the rest of the game: how it is opened, which links and
 * functions lead to it, and which conditions other features can ask about. `register` adds these
 * to the shared registries, and `start` binds the button of the main screen. The ways in all go
 * through `SwitchHelps.openShikigamiFrame`, so that its switch is dealt with in one place.
 */
import { Element } from "@/battle/formulas/elements";
import { App } from "@/core/App";
import { addCondition } from "@/core/conditions/addCondition";
import { defineFeature } from "@/core/features/defineFeature";
import type { GuideView } from "@/core/guide/GuideView";
import { addJump } from "@/core/links/addJump";
import { openHelper } from "@/core/switches/openHelper";
import { addOpenHelpers, functionEntries, SwitchHelps } from "@/core/switches/SwitchHelps";
import { UIConst } from "@/core/ui/UIConst";
import type { DisplayObject, ToggleButtonGroup } from "@/engine";
import { bindSlot } from "@/mainui/bindSlot";
import { hubRedDot } from "@/widgets/kit/hubTabs";
import { ShikigamiCondition, ShikigamiJump, ShikigamiSwitch } from "../model/protocol";
import { slotsDot } from "../slots/redPoints";
import { ShikigamiPage } from "./ShikigamiPage";
import type { ShikigamiFrame } from "./views/ShikigamiFrame";

/**
 * This declares the helper for the type checker only; `addOpenHelpers` below supplies the
 * function, and the two must agree.
 */
declare module "@/core/switches/SwitchHelps" {
  interface OpenHelpers {
    /** @param page A `ShikigamiPage`. */
    openShikigamiFrame(page?: number, slot?: number): void;
  }
}
declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    ShikigamiFrame: ShikigamiFrame;
  }
}
declare module "@/core/guide/GuideReport" {
  interface GuideReports {
    [GuideView.ShikigamiFrame]: [step: 1, tabs: ToggleButtonGroup, closeBtn: DisplayObject | undefined];
  }
}

function bindShikigamiButton(): void {
  bindSlot("shikigamiBtn", {
    click: () => SwitchHelps.openShikigamiFrame(),
    switches: [ShikigamiSwitch.Main],
    dot: hubRedDot(UIConst.SHIKIGAMI, slotsDot),
  });
}

/**
 * The frame is imported on demand. The import of its class at the top is for types alone, so it
 * does not load the view.
 */
export default defineFeature({
  frames: { [UIConst.SHIKIGAMI]: () => import("./views/ShikigamiFrame") },
  register() {
    // The helper is looked up at the call, so this can be written before the helper is added.
    const open = () => SwitchHelps.openShikigamiFrame();
    addOpenHelpers({
      openShikigamiFrame: openHelper({ screen: UIConst.SHIKIGAMI, switches: [ShikigamiSwitch.Main] }),
    });
    functionEntries.register(ShikigamiSwitch.Main, open);
    // The summons have no page of their own: their function opens the slots page at the shadow
    // slot.
    functionEntries.register(ShikigamiSwitch.Summons, () =>
      SwitchHelps.openShikigamiFrame(ShikigamiPage.Slots, Element.Shadow),
    );
    addJump(ShikigamiJump.Slots, open, {
      openType: ShikigamiSwitch.Main,
      page: UIConst.SHIKIGAMI,
      canGrow: slotsDot.check,
    });
    addCondition(ShikigamiCondition.Star, {
      // The argument is turned into a number first, so a condition written as text works as well.
      progress: (card) => App.shikigami.getStarByType(Number(card)),
      text: "shikigami_star_condition",
    });
    // The slot is fixed at registration, but the cards are counted anew at each call, so progress
    // stays current.
    const cardsOf = (slot: number) => () => App.shikigami.getAllActiveSubByType(slot).length;
    addCondition(ShikigamiCondition.ShadowCards, {
      progress: cardsOf(Element.Shadow),
      text: "shikigami_dark_condition",
    });
    addCondition(ShikigamiCondition.LightCards, {
      progress: cardsOf(Element.Light),
      text: "shikigami_light_condition",
    });
    // Progress is a number, so a yes or no becomes 1 or 0.
    addCondition(ShikigamiCondition.SpentCard, {
      progress: (card) => Number(App.shikigami.isSpent(Number(card))),
    });
    // Here the argument is a quality and not a card.
    addCondition(ShikigamiCondition.SpentSubstitute, {
      progress: (quality) => Number(App.shikigami.isQualitySpent(Number(quality))),
    });
  },
  start: bindShikigamiButton,
});

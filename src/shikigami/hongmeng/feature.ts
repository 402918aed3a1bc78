/*
 * Registers the popup of the hongmeng body and one opener, which serves both the function entry
 * and the jump. The opener reads the player's stars when it is called, picks a card and shows the
 * popup above the card page. The popup's view is imported dynamically, and its type-only import
 * keeps it out of the static dependencies.
 */
import { rowsOf } from "@/advance/shared/rules/upgradeRows";
import { App } from "@/core/App";
import { defineFeature } from "@/core/features/defineFeature";
import { addJump } from "@/core/links/addJump";
import { functionEntries, SwitchHelps } from "@/core/switches/SwitchHelps";
import { UIConst } from "@/core/ui/UIConst";
import { ShikigamiPage } from "../frame/ShikigamiPage";
import { ShikigamiJump, ShikigamiSwitch, SkgmType } from "../model/protocol";
import { cardRow, slotOf } from "../model/rules";
import { starChecks } from "../stars/redPoints";
import type { HongMengBodyPopUI } from "./views/HongMengBodyPopUI";

declare module "@/core/ui/screens/screenTypes" {
  interface Popups {
    HongMengBodyPopUI: HongMengBodyPopUI;
  }
}

/** Over the page of the cards, shows a body that can grow, or else any. Whoever owns none finds the cards themselves. */
function openBody(): void {
  // Only cards with at least one star count as owned; the fallback below takes the first of them
  // in row order.
  const own = rowsOf(SkgmType.Hongmeng).filter(({ sonType }) => App.shikigami.getStarByType(sonType) > 0);
  const body = own.find(({ sonType }) => starChecks.checkGodHmEnterRed(sonType)) ?? own[0];
  const card = body && cardRow(body.sonType);
  // The frame opens before the popup that lies over it. Without an owned card the slot is
  // undefined and no popup follows.
  SwitchHelps.openShikigamiFrame(ShikigamiPage.Stars, card && slotOf(card));
  if (card) void App.ui.showPopupByName("HongMengBodyPopUI", [card.sonType], UIConst.SHIKIGAMI);
}

export default defineFeature({
  popups: { HongMengBodyPopUI: () => import("./views/HongMengBodyPopUI") },
  register() {
    functionEntries.register(ShikigamiSwitch.Hongmeng, openBody);
    addJump(ShikigamiJump.Hongmeng, openBody, { openType: ShikigamiSwitch.Hongmeng, page: UIConst.SHIKIGAMI });
  },
});

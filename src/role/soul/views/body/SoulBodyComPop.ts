/*
 * Builds a compose window with a tab for each body row, its recipes limited to that body. The son
 * type is the thread through it all: it is the key of the tab and picks the label, the recipes,
 * the unlock test and the red dot.
 */
import { rowsOf } from "@/advance/shared/rules/upgradeRows";
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { RedPointUtils } from "@/core/redpoint/RedPointUtils";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { COVER, image, type PartsOf, skin } from "@/engine";
import { ComposeView } from "@/items/compose/views/ComposeView";
import { composeWindow } from "@/items/compose/views/composeWindow";
import { sceneryName } from "@/widgets/frame/sceneryName";
import { SubTabView } from "@/widgets/kit/SubTabView";
import type { Tab } from "@/widgets/kit/Tab";
import { bodyRecipes } from "../../bodyRecipes";
import { SoulType } from "../../protocol";
import { meetsUnlockRow } from "../../rules/SoulOwner";
import { BODY_EVENTS } from "../../soulEvents";

function tabOf({ sonType }: UpgradeTemp): Tab {
  return {
    key: sonType,
    label: `soul130_${sonType}`,
    // A function, so the compose view is made when the page is asked for and not along with the
    // tab.
    page: () => new ComposeView("SoulBodyComposeView", bodyRecipes(sonType)),
    // Tested when called, so a body unlocked after the tabs were built can still get its tab.
    shown: () => meetsUnlockRow(App.soul, sonType),
    redDot: { check: () => RedPointUtils.chekcSoulBodyCompoundBySubTypeRedPoint(sonType), events: BODY_EVENTS },
  };
}

const comPopSkin = skin("SoulBodyComPop", () => {
  // Takes in locked bodies too; leaving them out is the work of each tab's shown test.
  const bodyTabs = new SubTabView("SoulBodyComTabs", rowsOf(SoulType.body).map(tabOf));
  const frameGroup = composeWindow("soul111", image({ ...COVER, source: sceneryName("soul") }), bodyTabs);
  return { root: frameGroup, parts: { frameGroup, bodyTabs } };
});

/** Composes the pieces of each unlocked body. It opens with a body type. */
export class SoulBodyComPop extends BasePopFrame<PartsOf<typeof comPopSkin>> {
  constructor() {
    super("SoulBodyComPop", comPopSkin);
  }

  override preData(bodyType: number): void {
    // The body type can be passed on as it is because the tabs are keyed by son type.
    this.parts.bodyTabs.preData(bodyType);
  }
}

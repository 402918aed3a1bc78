/*
 * Registers the shura realm with the rest of the game: its guide, its frame, the maps of its two
 * camp types and the ways to open it. The declarations only extend shared types, while the default
 * export holds what is registered at run time. The function entry, the jump and the button in the
 * top bar all go through the one helper openShura.
 */
import { defineFeature } from "@/core/features/defineFeature";
import { GuideId } from "@/core/guide/GuideId";
import type { GuideView } from "@/core/guide/GuideView";
import { addJump } from "@/core/links/addJump";
import { openHelper } from "@/core/switches/openHelper";
import { addOpenHelpers, functionEntries, SwitchHelps } from "@/core/switches/SwitchHelps";
import { UIConst } from "@/core/ui/UIConst";
import type { DisplayObject, ToggleButtonGroup } from "@/engine";
import { addBarButton } from "@/mainui/addBarButton";
import { hubRedDot } from "@/widgets/kit/hubTabs";
import { BossJump } from "../bossHall/protocol";
import { CampType } from "../campaign/camps";
import { bossScene, MapSingleBossObiter } from "../modes/boss/bossMaps";
import { NoviceNodeShura } from "./guideNodes";
import { SHURA_BUTTON, SHURA_SWITCH } from "./protocol";
import { checkShura, SHURA_EVENTS } from "./redPoints";
import type { ShuraFrame } from "./views/ShuraFrame";

/**
 * Ties each step of the guide to what must be reported with it: the tabs and close button for step
 * 1, the challenge button for step 2.
 */
declare module "@/core/guide/GuideReport" {
  interface GuideReports {
    [GuideView.Shura]:
      | [step: 1, tabs: ToggleButtonGroup, closeBtn: DisplayObject | undefined]
      | [step: 2, challengeBtn: DisplayObject];
  }
}
/**
 * Lets openShura be called with its types checked. The function itself is added in register.
 */
declare module "@/core/switches/SwitchHelps" {
  interface OpenHelpers {
    openShura(page?: number): void;
  }
}
declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    ShuraFrame: ShuraFrame;
  }
}

export default defineFeature({
  guides: { [GuideId.Shura]: NoviceNodeShura },
  frames: { [UIConst.SHURA]: () => import("./views/ShuraFrame") },
  maps: {
    [CampType.FirstShura]: bossScene(MapSingleBossObiter, { bossRewards: "button" }),
    [CampType.Shura]: bossScene(MapSingleBossObiter, { bossRewards: "button" }),
  },
  register() {
    // Looks the helper up only when called, so it may be defined before the next line adds it. It
    // also passes nothing on, so whatever a caller hands over is not taken for a page.
    const open = () => SwitchHelps.openShura();
    addOpenHelpers({ openShura: openHelper({ screen: UIConst.SHURA, switches: [SHURA_SWITCH] }) });
    functionEntries.register(SHURA_SWITCH, open);
    addJump(BossJump.Shura, open, { openType: SHURA_SWITCH, page: UIConst.SHURA });
    addBarButton("top", {
      type: SHURA_BUTTON,
      switches: [SHURA_SWITCH],
      click: open,
      dot: hubRedDot(UIConst.SHURA, { check: checkShura, events: SHURA_EVENTS }),
    });
  },
});

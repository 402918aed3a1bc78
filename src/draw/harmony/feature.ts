import { addActivityPages } from "@/activity/frame/activityPages";
import { ActivityType } from "@/activity/model/ActivityType";
import { App } from "@/core/App";
import { addCondition } from "@/core/conditions/addCondition";
import { defineFeature } from "@/core/features/defineFeature";
import { addJump } from "@/core/links/addJump";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { openHelper } from "@/core/switches/openHelper";
import { addOpenHelpers, functionEntries, SwitchHelps } from "@/core/switches/SwitchHelps";
import { isopen } from "@/core/switches/switchTests";
import { UIConst } from "@/core/ui/UIConst";
import { addBarButton } from "@/mainui/addBarButton";
import { drawPages } from "../shared/drawPages";
import { HARMONY_DRAW_JUMP, HARMONY_DRAW_SWITCH, HARMONY_DRAWS_CONDITION, HARMONY_LUCK, HarmonyPage } from "./protocol";
import { harmonyDrawChecks, harmonyDrawDot } from "./redPoints";
import type { HarmonyDrawFrame } from "./views/HarmonyDrawFrame";

type HarmonyDrawChecks = typeof harmonyDrawChecks;

declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks extends HarmonyDrawChecks {}
}
declare module "@/core/switches/SwitchHelps" {
  interface OpenHelpers {
    openHarmonyDraw(page?: number): void;
  }
}
declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    HarmonyDrawFrame: HarmonyDrawFrame;
  }
}

export default defineFeature({
  frames: { [UIConst.HARMONYDRAW]: () => import("./views/HarmonyDrawFrame") },
  register() {
    const open = () => SwitchHelps.openHarmonyDraw(HarmonyPage.Draw);
    const activity = (page: number) => ({
      open: () => SwitchHelps.openHarmonyDraw(page),
      isOpen: () => isopen(HARMONY_DRAW_SWITCH, false),
    });
    addRedPointChecks(harmonyDrawChecks);
    addOpenHelpers({
      openHarmonyDraw: openHelper({ screen: UIConst.HARMONYDRAW, switches: [HARMONY_DRAW_SWITCH] }),
    });
    functionEntries.register(HARMONY_DRAW_SWITCH, open);
    addJump(HARMONY_DRAW_JUMP, open, { openType: HARMONY_DRAW_SWITCH, page: UIConst.HARMONYDRAW });
    addCondition(HARMONY_DRAWS_CONDITION, {
      progress: () => App.dsa.hmDrawInfo.ac,
      text: "hmd_draws",
      packText: "hmd_draws",
    });
    drawPages.register(HARMONY_LUCK, open);
    addActivityPages({
      [ActivityType.HarmonyDrawCharge]: activity(HarmonyPage.Charge),
      [ActivityType.HarmonyDrawTreasure]: { ...activity(HarmonyPage.Treasure), goTo: HARMONY_DRAW_JUMP },
    });
    addBarButton("top", {
      type: "harmony_draw",
      switches: [HARMONY_DRAW_SWITCH],
      click: open,
      dot: harmonyDrawDot,
    });
  },
});

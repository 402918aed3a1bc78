/*
 * Adds two doors to the couple's page, one to the children and one to births, and the share that
 * the partner's children contribute. Both doors hang on the children's main switch and refresh
 * their red dots on `CHILD_RP`. Apart from labels, pictures and order, the entries are functions,
 * so they read the state when they are asked.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { RedPointUtils } from "@/core/redpoint/RedPointUtils";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { isopen } from "@/core/switches/switchTests";
import { coupleShares } from "@/couple/bond/coupleShares";
import { coupleArt } from "@/couple/coupleArt";
import { coupleDoors } from "@/couple/frame/coupleDoors";
import { ChildSwitch } from "../model/protocol";
import { partnerShare } from "../model/rules";

const isOpen = () => isopen(ChildSwitch.Main, false);

/** The children's places on the couple's page. */
export default defineFeature({
  register() {
    coupleDoors.register("childrenBtn", {
      label: "cp_children",
      picture: coupleArt("children"),
      side: "left",
      order: 30,
      open: () => SwitchHelps.openChild(),
      shown: isOpen,
      redDot: { check: () => RedPointUtils.checkChildRedPoint(), events: [GEvent.CHILD_RP] },
    });
    coupleDoors.register("cpBirthBtn", {
      label: "cp_birth",
      picture: coupleArt("birth"),
      side: "left",
      order: 40,
      open: () => void App.ui.showPopup("ChildBirthPop"),
      // Births need a marriage as well as the open switch.
      shown: () => isOpen() && App.cp.cpInfo.isMarried,
      progress: () => App.child.birthProgress(),
      call: "cp_birth_ready",
      redDot: {
        // One dot stands for both kinds of birth, so either one lights it.
        check: () => RedPointUtils.checkNormalBirth() || RedPointUtils.checkSeniorBirth(),
        events: [GEvent.CHILD_RP],
      },
    });
    // Looks up `partner.attrs` at each call, so the share follows what the server has sent since.
    coupleShares.register("children", () => [partnerShare(App.child.partner.attrs)]);
  },
});

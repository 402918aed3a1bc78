/*
 * Connects the beauties to the rest of the game: their manager, message proxy and screen, and the
 * places that lead to them. The function entry, the jump and the couple door share one `open`,
 * which goes to the cards page through `openBeauties`. The screen's code is imported only when its
 * loader is called.
 */
import { addCardSystem } from "@/advance/shared/addCardSystem";
import { CardMsgProxy } from "@/advance/shared/CardMsgProxy";
import { CardPage } from "@/advance/shared/CardPage";
import { pageLinks } from "@/advance/shared/pageLinks";
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { addJump } from "@/core/links/addJump";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { openHelper } from "@/core/switches/openHelper";
import { functionEntries } from "@/core/switches/SwitchHelps";
import { isopen } from "@/core/switches/switchTests";
import { UIConst } from "@/core/ui/UIConst";
import { coupleShares } from "../bond/coupleShares";
import { coupleArt } from "../coupleArt";
import { coupleDoors } from "../frame/coupleDoors";
import { NpcStage } from "../npc/protocol";
import { isStageDone } from "../npc/stages";
import { CpBeautyManager } from "./CpBeautyManager";
import { BEAUTY_JUMP, BEAUTY_SWITCH } from "./protocol";
import { beautyChecks, spiritWaits } from "./redPoints";
import type { CpBeautyFrame } from "./views/CpBeautyFrame";

/**
 * Types only; the value behind `App.cpBeauty` comes from `models` below, under the same key.
 */
declare module "@/core/App" {
  interface AppMembers {
    cpBeauty: CpBeautyManager;
  }
}
declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    CpBeautyFrame: CpBeautyFrame;
  }
}

class CpBeautyMsgProxy extends CardMsgProxy {
  constructor() {
    // Reads `App.cpBeauty` on construction, so the model has to be in place before the proxy is
    // made.
    super(App.cpBeauty);
  }
}

const openBeauties = openHelper({ screen: UIConst.CP_BEAUTY, switches: [BEAUTY_SWITCH] });

export default defineFeature({
  models: () => ({ cpBeauty: CpBeautyManager.instance }),
  proxies: [CpBeautyMsgProxy],
  frames: { [UIConst.CP_BEAUTY]: () => import("./views/CpBeautyFrame") },
  register() {
    const beauties = CpBeautyManager.instance;
    const open = () => void openBeauties(CardPage.Cards);
    addCardSystem(beauties);
    addRedPointChecks(beautyChecks);
    functionEntries.register(BEAUTY_SWITCH, open);
    addJump(BEAUTY_JUMP, open, {
      openType: BEAUTY_SWITCH,
      page: UIConst.CP_BEAUTY,
      canGrow: () => beauties.dots.anyCardGrows(),
    });
    // The dot also listens for the NPC's state, because its check follows the spirit until her
    // stage is done and the cards after that.
    coupleDoors.register("beautyBtn", {
      label: "cp_beauty",
      picture: coupleArt("beauty"),
      side: "left",
      order: 15,
      open,
      shown: () => isopen(BEAUTY_SWITCH, false),
      redDot: {
        check: beautyChecks.checkBeautyIllPoint,
        events: [...beauties.events, GEvent.CP_NPC_STATE, GEvent.TOTAL_FIGHT_CHANGE],
      },
    });
    pageLinks.register("spiritBtn", {
      page: "cards",
      label: "cp_spirit",
      picture: coupleArt("help"),
      // Card pages are shared between systems, so the link compares the manager and shows for the
      // beauties alone. It goes away once the spirit's stage is done.
      shown: (cards) => cards === beauties && !isStageDone(NpcStage.Beauties),
      open: () => void App.ui.showPopup("CpNpcHelpFrame"),
      redDot: spiritWaits,
      events: [GEvent.CP_NPC_STATE, GEvent.TOTAL_FIGHT_CHANGE],
    });
    // Passed as a function, so the attributes are worked out when asked for, not at registration.
    coupleShares.register("beauties", () => beauties.attrsOf());
  },
});

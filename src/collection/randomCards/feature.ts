/*
 * Wires the random cards into the game: their manager, message proxy, pack frame, red dots, jumps
 * and hub tab. The function entry and the card jump go through one opener, which leads to the card
 * tab of the phantom screen, while the pack jump opens a frame of its own. All of it hangs on one
 * switch id. Pages and the frame are imported lazily, so their code loads when it is first needed.
 */
import { TemplateManager } from "@/core/config/TemplateManager";
import { defineFeature } from "@/core/features/defineFeature";
import { addJump } from "@/core/links/addJump";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { openHelper } from "@/core/switches/openHelper";
import { functionEntries } from "@/core/switches/SwitchHelps";
import { UIConst } from "@/core/ui/UIConst";
import { sceneryName } from "@/widgets/frame/sceneryName";
import { addHubTab } from "@/widgets/kit/hubTabs";
import { lazyPage } from "@/widgets/kit/Tab";
import { CARD_PACKS_JUMP, RANDOM_CARD_JUMP, RANDOM_CARD_SWITCH, RANDOM_CARD_TAB } from "./protocol";
import { RANDOM_CARD_EVENTS, RandomCardManager } from "./RandomCardManager";
import { RandomCardMsgProxy } from "./RandomCardMsgProxy";
import { hasPacksLeft, randomCardChecks } from "./redPoints";
import type { RandomCardPackFrame } from "./views/RandomCardPackFrame";

/**
 * Types `App.rc`. The instance itself comes from `models` below, so the key must be the same in
 * both.
 */
declare module "@/core/App" {
  interface AppMembers {
    rc: RandomCardManager;
  }
}

declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    RandomCardPackFrame: RandomCardPackFrame;
  }
}

const openRandomCards = openHelper({ screen: UIConst.PHANTOM_XIAN, switches: [RANDOM_CARD_SWITCH] });
const open = () => openRandomCards(RANDOM_CARD_TAB);
const openPacks = openHelper({ screen: "RandomCardPackFrame", switches: [RANDOM_CARD_SWITCH] });

export default defineFeature({
  models: () => ({ rc: RandomCardManager.instance }),
  proxies: [RandomCardMsgProxy],
  frames: { RandomCardPackFrame: () => import("./views/RandomCardPackFrame") },
  register() {
    addRedPointChecks(randomCardChecks);
    functionEntries.register(RANDOM_CARD_SWITCH, open);
    addJump(RANDOM_CARD_JUMP, open, {
      openType: RANDOM_CARD_SWITCH,
      page: UIConst.PHANTOM_XIAN,
      canGrow: randomCardChecks.checkRandComFightTogRed,
    });
    addJump(CARD_PACKS_JUMP, () => openPacks(), {
      openType: RANDOM_CARD_SWITCH,
      page: "RandomCardPackFrame",
      // Goes from a goods id to its son type, which is the card type here. Unknown goods fall back
      // to type 0.
      gives: (tid) => hasPacksLeft(TemplateManager.getGoodsTempsById(tid)?.sontype ?? 0),
    });
    addHubTab(UIConst.PHANTOM_XIAN, {
      key: RANDOM_CARD_TAB,
      label: "rc_title",
      page: lazyPage("RandomCardView", () => import("./views/RandomCardView")),
      background: sceneryName("randomCards"),
      switchId: RANDOM_CARD_SWITCH,
      redDot: { check: randomCardChecks.checkRandomEnterTogRed, events: RANDOM_CARD_EVENTS },
    });
  },
});

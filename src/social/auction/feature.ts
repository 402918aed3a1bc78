/*
 * Registers the auction with the rest of the game: its manager, its proxy, the frame, the popup of
 * past results and the ways in. The function entry, the jump link and the top bar button all end
 * in the same `openAuction`, which carries the switch. The button also shows the running auction's
 * end, which it reads from the state that the proxy keeps.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { addJump } from "@/core/links/addJump";
import { openHelper } from "@/core/switches/openHelper";
import { functionEntries } from "@/core/switches/SwitchHelps";
import { addBarButton } from "@/mainui/addBarButton";
import { TopToolsBaseBtn } from "@/mainui/buttons/TopToolsBaseBtn";
import { AuctionManager } from "./AuctionManager";
import { AuctionMsgProxy } from "./AuctionMsgProxy";
import { AUCTION_JUMP, AUCTION_SWITCH } from "./protocol";
import type { AuctionFrame } from "./views/AuctionFrame";
import type { AuctionLastPop } from "./views/AuctionLastPop";

declare module "@/core/App" {
  interface AppMembers {
    auction: AuctionManager;
  }
}

declare module "@/core/events/GEvent" {
  interface GameEvents {
    /** Lots have changed, or the auction has opened. */
    AUCTION_INFO_UPDATE: [];
    AUCTION_LASTINFO_UPDATE: [];
    /**
     * The kill time has been pushed, which sets or moves the end.
     */
    AUCTION_TIME: [];
    /**
     * Sent once for each auction that runs out, after its lots are cleared.
     */
    AUCTION_END: [];
  }
}

declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    AuctionFrame: AuctionFrame;
  }
  interface Popups {
    AuctionLastPop: AuctionLastPop;
  }
}

/** Counts down to the end while an auction runs. */
class TopToolsAuctionBtn extends TopToolsBaseBtn {
  protected override readonly description = {
    events: [GEvent.AUCTION_TIME, GEvent.AUCTION_END],
    // `crossTime` keeps the old kill time after the end, so `isTiming` has to decide whether there
    // is a second to show.
    note: () => (App.auction.isTiming ? App.auction.endSecond : undefined),
  };
}

/**
 * Shared by the entry, the jump and the button, so that they open the same screen under the same
 * switch.
 */
const openAuction = openHelper({ screen: "AuctionFrame", switches: [AUCTION_SWITCH] });

export default defineFeature({
  models: () => ({ auction: AuctionManager.instance }),
  proxies: [AuctionMsgProxy],
  frames: { AuctionFrame: () => import("./views/AuctionFrame") },
  popups: { AuctionLastPop: () => import("./views/AuctionLastPop") },
  register() {
    functionEntries.register(AUCTION_SWITCH, () => openAuction());
    addJump(AUCTION_JUMP, () => openAuction(), { openType: AUCTION_SWITCH });
    addBarButton("top", {
      type: "auction",
      cls: TopToolsAuctionBtn,
      switches: [AUCTION_SWITCH],
      click: () => openAuction(),
    });
  },
});

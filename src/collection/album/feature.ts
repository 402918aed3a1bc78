/*
 * Hooks the card album into the shared registries, so that other screens reach it by key, switch
 * or event. Taps, jumps and the function entry end in one of two openers: one opens the frame
 * plain, the other turns it to a given series. The views come in by `import()` and are otherwise
 * named only in type imports; a plain import of one would load it together with this module. The
 * ranks are added once for each series and share their reward table.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { addJump } from "@/core/links/addJump";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { openHelper } from "@/core/switches/openHelper";
import { addOpenHelpers, functionEntries } from "@/core/switches/SwitchHelps";
import { isopen } from "@/core/switches/switchTests";
import { UIConst } from "@/core/ui/UIConst";
import { addBarButton } from "@/mainui/addBarButton";
import { profileTabs } from "@/social/profile/profileTabs";
import { addRankMode, weekEnds } from "@/social/ranks/rankModes";
import { hubRedDot } from "@/widgets/kit/hubTabs";
import { lazyPage } from "@/widgets/kit/Tab";
import { AlbumType } from "./albumRows";
import { CollectionManager } from "./CollectionManager";
import { CollectionMsgProxy } from "./CollectionMsgProxy";
import { ALBUM_JUMP, ALBUM_RANK_REWARDS, ALBUM_RANKS, ALBUM_SWITCH, ALBUM_TAB } from "./protocol";
import { albumCallDot, collectionChecks } from "./redPoints";
import type { CollectionMainFrame } from "./views/CollectionMainFrame";
import type { CollectionStagePop } from "./views/CollectionStagePop";

declare module "@/core/App" {
  interface AppMembers {
    collection: CollectionManager;
  }
}

declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    CollectionMainFrame: CollectionMainFrame;
  }
  interface Popups {
    CollectionStagePop: CollectionStagePop;
  }
}

declare module "@/core/switches/SwitchHelps" {
  interface OpenHelpers {
    openMainCollection(): void;
    /** Opens the cards of a series or, without one, all the series. */
    openCollection(type?: AlbumType): void;
  }
}

/**
 * The empty parameter list names neither tab nor series, unlike `openCollection` below.
 */
const openMainCollection = openHelper({ screen: UIConst.COLLECTION, params: () => [] });
/** Within the open album it turns to the series. */
function openCollection(type?: AlbumType): void {
  if (!isopen(ALBUM_SWITCH)) return;
  // An open frame is updated in place. Only when `updateFrame` returns a falsy value is the frame
  // opened, with the same tab and series.
  if (!App.ui.updateFrame(UIConst.COLLECTION, [ALBUM_TAB, type])) void App.ui.open(UIConst.COLLECTION, ALBUM_TAB, type);
}

export default defineFeature({
  models: () => ({ collection: CollectionManager.instance }),
  proxies: [CollectionMsgProxy],
  popups: { CollectionStagePop: () => import("./views/CollectionStagePop") },
  frames: { [UIConst.COLLECTION]: () => import("./views/CollectionMainFrame") },
  register() {
    // The wrapper drops whatever its callers pass, so a tap or a jump can't hand stray arguments
    // to the opener.
    const open = () => openMainCollection();
    profileTabs.register("album", {
      key: "album",
      label: "collection_tab",
      order: 60,
      page: lazyPage("CollectionInfoView", () => import("./views/CollectionInfoView")),
      // A missing `albumi` counts as an empty one, and both hide the tab, so a profile without
      // album cards has no blank page.
      shown: ({ albumi = {} }) => Object.keys(albumi).length > 0,
    });
    addRedPointChecks(collectionChecks);
    addOpenHelpers({ openMainCollection, openCollection });
    functionEntries.register(ALBUM_SWITCH, open);
    addJump(ALBUM_JUMP, open, { openType: ALBUM_SWITCH, page: UIConst.COLLECTION });
    // The values run from 1 to 4. For 2, the mode goes under `ALBUM_RANKS[2]` with the title
    // `collection_series_2`, and its callbacks keep that 2, since `type` is a new constant in each
    // round.
    for (const type of Object.values(AlbumType)) {
      addRankMode(ALBUM_RANKS[type], {
        title: `collection_series_${type}`,
        score: "collection_power",
        rewards: ALBUM_RANK_REWARDS,
        endSecond: weekEnds,
        openStages: () => void App.ui.showPopup("CollectionStagePop", type),
        redDot: { check: () => collectionChecks.checkCollRankSerRp(type), events: [GEvent.COLLECTION_STAGE_UPDATE] },
      });
    }
  },
  start() {
    addBarButton("chat", {
      type: "collection",
      switches: [ALBUM_SWITCH],
      click: () => openMainCollection(),
      dot: hubRedDot(UIConst.COLLECTION, albumCallDot),
    });
  },
});

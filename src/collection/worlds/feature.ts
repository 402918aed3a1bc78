/*
 * Plugs the worlds into the rest of the game: the manager goes onto `App`, the proxy, frame and
 * popup are declared, and `register` hands out checks, a condition, an open helper and a profile
 * section. It then gives each world a jump, a picture and an album entry. The helper, the jumps
 * and the album entries all open a world through `openCollectionSec`, so the same switch and the
 * same `canEnter` rule apply to each of these ways in.
 */
import { rowOf } from "@/advance/shared/rules/upgradeRows";
import { App } from "@/core/App";
import { addCondition } from "@/core/conditions/addCondition";
import { defineFeature } from "@/core/features/defineFeature";
import { addJump } from "@/core/links/addJump";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { openHelper } from "@/core/switches/openHelper";
import { addOpenHelpers } from "@/core/switches/SwitchHelps";
import { UIConst } from "@/core/ui/UIConst";
import { showPictures } from "@/items/activation/showTypes";
import { profileSections } from "@/social/profile/profileSections";
import { albumWorlds } from "../album/albumWorlds";
import { ALBUM_SWITCH } from "../album/protocol";
import { CollectionSecManager } from "./CollectionSecManager";
import { CollectionSecMsgProxy } from "./CollectionSecMsgProxy";
import { canEnter } from "./canEnter";
import { FULL_TRACKS_CONDITION, worldJump } from "./protocol";
import { worldChecks, worldGrows } from "./redPoints";
import type { CollectionSecFrame } from "./views/CollectionSecFrame";
import type { CollectionSecPopUI } from "./views/CollectionSecPopUI";
import { worldArt } from "./worldArt";
import { worldCells } from "./worldCells";
import { WORLD_EVENTS } from "./worldEvents";
import { WORLDS } from "./worlds";

declare module "@/core/App" {
  interface AppMembers {
    collectionSec: CollectionSecManager;
  }
}

declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    CollectionSecFrame: CollectionSecFrame;
  }
  interface Popups {
    CollectionSecPopUI: CollectionSecPopUI;
  }
}

declare module "@/core/switches/SwitchHelps" {
  interface OpenHelpers {
    /** Opens a world by its place in `WORLDS`. */
    openCollectionSec(index?: number): void;
  }
}

const openCollectionSec = openHelper({
  screen: UIConst.COLLECTION_SEC,
  switches: [ALBUM_SWITCH],
  // No index, or one outside `WORLDS`, yields undefined, which `canEnter` refuses without a tip; a
  // world that is still closed is refused with one.
  allows: (index) => canEnter(WORLDS[index], true),
});

export default defineFeature({
  models: () => ({ collectionSec: CollectionSecManager.instance }),
  proxies: [CollectionSecMsgProxy],
  frames: { [UIConst.COLLECTION_SEC]: () => import("./views/CollectionSecFrame") },
  popups: { CollectionSecPopUI: () => import("./views/CollectionSecPopUI") },
  register() {
    addRedPointChecks(worldChecks);
    // The condition's type is read as a master type. Progress is 1 when `isFull` holds and 0
    // otherwise, with nothing in between.
    addCondition(FULL_TRACKS_CONDITION, { progress: (type) => Number(App.collectionSec.isFull(Number(type))) });
    addOpenHelpers({ openCollectionSec });
    profileSections.register("worlds", { title: "collection16", order: 45, columns: WORLDS.length, cells: worldCells });
    for (const [index, world] of WORLDS.entries()) {
      addJump(worldJump(world.type), () => openCollectionSec(index), {
        openType: ALBUM_SWITCH,
        page: UIConst.COLLECTION_SEC,
        canGrow: () => worldGrows(world),
      });
      showPictures.register(world.type, () => worldArt.icon(world.type, 1));
      // Album entries are keyed by series, while the jump and the picture above go by master type.
      albumWorlds.register(world.series, {
        open: () => openCollectionSec(index),
        showSkill: () => void App.ui.showPopupByName("CollectionSecPopUI", [rowOf(world.type, 1)]),
        redDot: { check: () => worldGrows(world), events: WORLD_EVENTS },
      });
    }
  },
});

/*
 * Plugs the souls into the rest of the game. The module declarations add the types of the model,
 * the screens and `opensoul`, and the feature definition supplies the model, the message proxies
 * and the views. Its `register` step then hands callbacks to shared registries for growth, tips,
 * red dots, links and the chat bar. Those callbacks read the soul model when they are called, so
 * they follow its current records.
 */
import type { CardManager } from "@/advance/shared/CardManager";
import { addGrowthOwner } from "@/advance/shared/growthOwners";
import { defineFeature } from "@/core/features/defineFeature";
import { BagType } from "@/core/goods/BagType";
import type { GoodsInfo } from "@/core/goods/GoodsInfo";
import { addJump } from "@/core/links/addJump";
import { addRedPointChecks, whileOpen } from "@/core/redpoint/RedPointUtils";
import { openHelper } from "@/core/switches/openHelper";
import { addOpenHelpers, functionEntries, SwitchHelps } from "@/core/switches/SwitchHelps";
import { UIConst } from "@/core/ui/UIConst";
import { worthWearing } from "@/items/compose/decomposable";
import { addBarButton } from "@/mainui/addBarButton";
import { tipRoutes } from "@/widgets/items/TipsManager";
import { SOUL_SWITCH, SoulTab, SoulType, soulJump, TAB_SWITCHES } from "./protocol";
import { soulChecks, soulDot, soulTabGrows } from "./redPoints";
import { SoulManager } from "./SoulManager";
import { SoulGuideMsgProxy, SoulMsgProxy } from "./SoulMsgProxy";
import { soulIcons } from "./soulArt";
import type { SoulEquipTips } from "./tips/SoulEquipTips";
import type { SoulPartGoodsTips } from "./tips/SoulPartGoodsTips";
import type { SoulRingGoodsTips } from "./tips/SoulRingGoodsTips";
import type { SoulRingTips } from "./tips/SoulRingTips";
import type { SoulFrame } from "./views/SoulFrame";

declare module "@/core/App" {
  interface AppMembers {
    soul: SoulManager;
  }
}

declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    SoulFrame: SoulFrame;
  }
  interface Popups {
    SoulRingTips: SoulRingTips;
    SoulRingGoodsTips: SoulRingGoodsTips;
    SoulEquipTips: SoulEquipTips;
    SoulPartGoodsTips: SoulPartGoodsTips;
  }
}

declare module "@/core/switches/SwitchHelps" {
  interface OpenHelpers {
    opensoul(page?: number): void;
  }
}

/** Answers the dispatcher for a collection. It is no card system there, since it has no appearance to show or wear. */
function addCollection(cards: CardManager): void {
  addGrowthOwner(cards.system.types.card, {
    fetters: cards,
    events: cards.events,
    // The methods are wrapped in arrows so that they keep their `this`. `cardSort` is passed bare,
    // which works for the guide because it is an arrow field there.
    star: (sonType) => cards.getStarGrade(sonType),
    starPower: (sonType) => cards.getStarCap(sonType),
    cardSort: cards.cardSort,
    cardDot: (card) => cards.dots.card(card),
  });
}

function addTipRoutes(): void {
  const isRing = ({ templateInfo }: GoodsInfo) => templateInfo?.nbtype === BagType.SoulRings;
  /** A ring with a level is somebody's, if not the player's own. */
  const isSomebodys = ({ id, p3 }: GoodsInfo) => id > 0 || p3 !== undefined;
  // Exactly one of the two ring routes serves a ring. With id 0 and no `p3` it goes to
  // `SoulRingGoodsTips`; with id 0 and `p3` 5 it goes here, and so does a `p3` of 0, since only
  // undefined counts as missing.
  tipRoutes.register("SoulRingTips", { serves: (goods) => isRing(goods) && isSomebodys(goods) });
  tipRoutes.register("SoulRingGoodsTips", { serves: (goods) => isRing(goods) && !isSomebodys(goods) });
  tipRoutes.register("SoulEquipTips", { serves: ({ templateInfo }) => templateInfo?.nbtype === BagType.SoulBody });
  tipRoutes.register("SoulPartGoodsTips", {
    serves: ({ templateInfo }) => templateInfo?.masttype === SoulType.bone,
    priority: 1,
  });
}

export default defineFeature({
  // `SoulGuideMsgProxy` reads `App.soul.guide` in its constructor, so this model has to be in
  // place before the proxies are built.
  models: () => ({ soul: SoulManager.instance }),
  proxies: [SoulMsgProxy, SoulGuideMsgProxy],
  frames: { [UIConst.SOUL]: () => import("./views/SoulFrame") },
  popups: {
    // The views are named above by type only, so their code is loaded when one of these functions
    // is called.
    SoulRingTips: () => import("./tips/SoulRingTips"),
    SoulRingGoodsTips: () => import("./tips/SoulRingGoodsTips"),
    SoulEquipTips: () => import("./tips/SoulEquipTips"),
    SoulPartGoodsTips: () => import("./tips/SoulPartGoodsTips"),
  },
  register() {
    addCollection(SoulManager.instance.bones);
    addCollection(SoulManager.instance.guide);
    // `addCollection` gives the stars and dots by card type; the pictures are added separately
    // here.
    addGrowthOwner(SoulType.bone, { picture: ({ sonType }) => soulIcons.getSoulBonePicture(sonType) });
    addGrowthOwner(SoulType.guideCard, { picture: ({ sonType }) => soulIcons.getSoulGuidePicture(sonType) });
    addGrowthOwner(SoulType.body, { star: (bodyType) => SoulManager.instance.getSoulBodyStar(bodyType) });
    addGrowthOwner(SoulType.force, { star: (soul) => SoulManager.instance.force.getSoulPowerGrade(soul) });
    addTipRoutes();
    // A ring is wanted only if it is the very instance that `getSoulGoodsByPary` picks. Of two
    // equally strong spares the first in the bag wins, so the second is not wanted.
    worthWearing.register(BagType.SoulRings, (ring) => SoulManager.instance.isWantedRing(ring));
    addRedPointChecks(soulChecks);
    addOpenHelpers({ opensoul: openHelper({ screen: UIConst.SOUL, switches: [SOUL_SWITCH], pages: TAB_SWITCHES }) });
    functionEntries.register(SOUL_SWITCH, () => SwitchHelps.opensoul());
    // The tab's number serves as the page, as the key of its switch and as the offset of its link:
    // Guide is 4, so its link is 965 and its switch 313.
    for (const tab of Object.values(SoulTab)) {
      addJump(soulJump(tab), () => SwitchHelps.opensoul(tab), {
        openType: TAB_SWITCHES[tab],
        page: UIConst.SOUL,
        canGrow: whileOpen(SOUL_SWITCH, soulTabGrows[tab]),
      });
    }
    addBarButton("chat", {
      type: "soul",
      switches: [SOUL_SWITCH],
      click: () => SwitchHelps.opensoul(SoulTab.Rings),
      dot: soulDot,
    });
  },
});

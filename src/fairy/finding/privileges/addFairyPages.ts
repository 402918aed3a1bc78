/*
 * Registers five tab pages for four fairies, with DirtRebirth getting two of them. Each entry
 * joins a key, a label and a background to a view given as an import function, and to a red-dot
 * check with the events that belong to it. Nothing is registered until the function is called.
 */
import { sceneryName } from "@/widgets/frame/sceneryName";
import { lazyPage } from "@/widgets/kit/Tab";
import { addFairyPage } from "../frame/fairyPages";
import { Fairy } from "../protocol";
import { CRAFT_EVENTS, findFairyChecks, GENERAL_EVENTS, GHOST_EVENTS, PUPPET_EVENTS, SIGN_EVENTS } from "../redPoints";

export function addFairyPages(): void {
  // The name given to lazyPage is the same as that of the imported module, here and in the entries
  // below, so a renamed view has to be changed in both places.
  addFairyPage(Fairy.SignIn, {
    key: "sign",
    label: "ff_tab_sign",
    background: sceneryName("fairy_sign"),
    page: lazyPage("FindFairyPriSignView", () => import("./views/FindFairyPriSignView")),
    redDot: { check: findFairyChecks.checkFFSignTogRed, events: SIGN_EVENTS },
  });
  addFairyPage(Fairy.Ghosts, {
    key: "ghosts",
    label: "ff_tab_ghosts",
    background: sceneryName("fairy_ghosts"),
    page: lazyPage("FindFairyPriCardView", () => import("./views/FindFairyPriCardView")),
    redDot: { check: findFairyChecks.checkFindFairyGhostRed, events: GHOST_EVENTS },
  });
  addFairyPage(Fairy.TianJiang, {
    key: "generals",
    label: "ff_tab_generals",
    background: sceneryName("fairy_generals"),
    page: lazyPage("FFTianJiangView", () => import("../generals/views/FFTianJiangView")),
    redDot: { check: findFairyChecks.checkFFTianJiangRp, events: GENERAL_EVENTS },
  });
  addFairyPage(Fairy.DirtRebirth, {
    key: "puppets",
    label: "ff_tab_puppets",
    background: sceneryName("fairy_puppets"),
    page: lazyPage("FFDirtRebirthView", () => import("../puppets/views/FFDirtRebirthView")),
    redDot: { check: findFairyChecks.checkFFDirtRebirthRp, events: PUPPET_EVENTS },
  });
  // This is the second page of the same fairy. It needs its own key beside "puppets", and it
  // carries its own check and events, so its dot can differ from that of the other page.
  addFairyPage(Fairy.DirtRebirth, {
    key: "craft",
    order: 1,
    label: "ff_tab_craft",
    background: sceneryName("fairy_craft"),
    page: lazyPage("FFPuppetView", () => import("../puppets/views/FFPuppetView")),
    redDot: { check: findFairyChecks.checkFFPuppetRp, events: CRAFT_EVENTS },
  });
}

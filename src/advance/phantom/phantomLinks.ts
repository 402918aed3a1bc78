/*
 * Describes the two links on the phantom god's grade page, one to the demons and one to the
 * blessing, and holds the opener of the blessing that the jump uses as well.
 */
import type { CardManager } from "@/advance/shared/CardManager";
import type { PageLink } from "@/advance/shared/pageLinks";
import { App } from "@/core/App";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { isopen } from "@/core/switches/switchTests";
import { UIConst } from "@/core/ui/UIConst";
import { phantomArt } from "./phantomArt";
import { BLESS_EVENTS, UNVEIL_EVENTS } from "./phantomEvents";
import { phantomSystem } from "./phantomSystem";
import { PhantomSwitch } from "./protocol";
import { phantomChecks } from "./redPoints";

/**
 * The links are registered by name and asked with a card manager, so each tests that the manager
 * belongs to this very system object.
 */
const isPhantom = ({ system }: CardManager): boolean => system === phantomSystem;

/** Over the frame, which opens first where it is not open yet. */
export function openBlessing(): void {
  void App.ui.showPopupByName("PhantomBlessPop", [], UIConst.PHANTOM_XIAN);
}

/** The ways from its grade page to the demons and to the blessing. */
export const phantomLinks: Record<string, PageLink> = {
  firstGroup: {
    page: "grade",
    label: "phantom_demon_link",
    picture: phantomArt("demon"),
    // The system is tested first, so for other cards the demon switch is not even asked.
    shown: (cards) => isPhantom(cards) && isopen(PhantomSwitch.Demon, false),
    open: () => SwitchHelps.openPhantomDemon(),
    redDot: phantomChecks.checkPhdDemonRp,
    events: UNVEIL_EVENTS,
  },
  blessBtn: {
    page: "grade",
    label: "phantom_bless_link",
    picture: phantomArt("bless"),
    shown: isPhantom,
    open: openBlessing,
    redDot: phantomChecks.checkPhdBlessRp,
    events: BLESS_EVENTS,
  },
};

/*
 * Puts the fighter pages of all kinds under tabs in one popup. Each tab takes its label, its
 * opening rule and its red point from its kind, and its content is a FighterPage for that kind.
 * The caller passes a kind, which goes on to the tabs as their key.
 */
import { showTip } from "@/core/common/notices";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { type PartsOf, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { SubTabView } from "@/widgets/kit/SubTabView";
import { FIGHTER_KINDS, type FighterKind } from "../protocol";
import { divineChecks, LINE_UP_EVENTS } from "../redPoints";
import { FighterPage } from "./FighterPage";
import { kindTexts } from "./fighterLooks";

const BODY_HEIGHT = 680;

const popSkin = skin("DivineExpFightPop", () => {
  const tabs = new SubTabView(
    "DivineExpFightTabs",
    FIGHTER_KINDS.map((kind) => ({
      key: kind,
      label: kindTexts[kind].label,
      // A factory, so the tabs decide when a page is made.
      page: () => new FighterPage(kind),
      opens: (withTip: boolean) => isOpen(kind, withTip),
      teaser: true,
      redDot: { check: () => divineChecks.isLineUpPoorer(kind), events: LINE_UP_EVENTS },
    })),
  ).set({ height: BODY_HEIGHT });
  const frameGroup = popGroup("divineExp2", tabs);
  return { root: frameGroup, parts: { frameGroup, tabs } };
});

/** Whether the player can have fighters of a kind. */
export function isOpen(kind: FighterKind, withTip: boolean): boolean {
  // The isOpen taken from kindTexts hides the function of the same name, so the calls below ask
  // the kind's own rule and don't recurse.
  const { closed, isOpen } = kindTexts[kind];
  if (!isOpen() && withTip) showTip(closed);
  return isOpen();
}

/** Chooses the fighters, kind by kind. */
export class DivineExpFightPop extends BasePopFrame<PartsOf<typeof popSkin>> {
  constructor() {
    super("DivineExpFightPop", popSkin);
  }

  override preData(kind: FighterKind): void {
    this.parts.tabs.preData(kind);
  }
}

/*
 * Describes the link that leads from the cards page of the wings, artifacts and fashion to the
 * inheritance tab. The link appears while the inheritance switch is open, and its dot and events
 * come from the inheritance manager.
 */
import { artifactSystem } from "@/advance/artifact/artifactSystem";
import { fashionSystem } from "@/advance/fashion/fashionSystem";
import { advanceArt } from "@/advance/shared/advanceArt";
import type { PageLink } from "@/advance/shared/pageLinks";
import { wingSystem } from "@/advance/wings/wingSystem";
import { App } from "@/core/App";
import { isopen } from "@/core/switches/switchTests";
import { InheritedManager } from "./InheritedManager";
import { INHERITED_SWITCH, INHERITED_TAB } from "./protocol";

const OUTFIT = [wingSystem, artifactSystem, fashionSystem];

export const openInherited = (): void => void App.ui.open("ChengFoFrame", INHERITED_TAB);

/** From the cards that the player wears to what the old masters have left. */
export const inheritedLink: PageLink = {
  page: "cards",
  label: "inherited_tab",
  picture: advanceArt("inherit"),
  // The systems are compared by identity, so a copy of one of these objects would not match.
  shown: ({ system }) => OUTFIT.includes(system) && isopen(INHERITED_SWITCH, false),
  open: openInherited,
  redDot: () => App.inher.dot(),
  // A getter puts off creating the manager until the events are read, so importing this module
  // does not do it.
  get events() {
    return InheritedManager.instance.events;
  },
};

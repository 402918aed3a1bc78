/*
 * Turns each registered place of the hub into a tab. The places are read in the constructor, so
 * one registered later is missing from a frame that already exists.
 */
import { BaseFetterView } from "@/advance/shared/views/fetters/BaseFetterView";
import type { Tab } from "@/widgets/kit/Tab";
import { TabFrame } from "@/widgets/kit/TabFrame";
import { type FetterEntry, type FetterPlace, fetterPlaces } from "../fetterPlaces";

function tabOf([key, entry]: [FetterPlace, FetterEntry]): Tab {
  const place = { key, order: key, title: "fetters_title" };
  // `place` is spread last, so the hub's key, order and title win over those a page may bring.
  if (typeof entry === "function") return { ...entry(), ...place };
  const { system, dots, events } = entry;
  return {
    ...place,
    label: system.texts.name,
    switchId: system.switchId,
    // Card systems need no page of their own, as one shared view shows the fetters of whichever
    // manager it is given.
    page: () => new BaseFetterView(entry),
    redDot: { check: () => dots.isOpen && dots.fetters(), events },
  };
}

/** The bonds of several growth systems behind one row of tabs. */
export class FettersFrame extends TabFrame {
  constructor(id: string) {
    super(id, fetterPlaces.entries().map(tabOf));
  }
}

import { BaseFetterView } from "@/advance/shared/views/fetters/BaseFetterView";
import type { Tab } from "@/widgets/kit/Tab";
import { TabFrame } from "@/widgets/kit/TabFrame";
import { cardFetterDot } from "../fetterDot";
import { type FetterEntry, type FetterPlace, fetterPlaces } from "../fetterPlaces";

function tabOf([key, entry]: [FetterPlace, FetterEntry]): Tab {
  if (typeof entry === "function") return { ...entry(), key, order: key };
  const { system } = entry;
  return {
    key,
    order: key,
    label: system.texts.name,
    title: "fetters_title",
    switchId: system.switchId,
    page: () => new BaseFetterView(entry),
    redDot: cardFetterDot(entry),
  };
}

/** The bonds of several growth systems behind one row of tabs. */
export class FettersFrame extends TabFrame {
  constructor(id: string) {
    super(id, fetterPlaces.entries().map(tabOf));
  }
}

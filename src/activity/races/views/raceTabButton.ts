import { Language } from "@/core/text/Language";
import { TabButton } from "@/widgets/frame/TabButton";
import type { RaceTypes } from "../raceTypes";
import { RankTypeTog } from "./RankTypeTog";

/** The button of a tab behind which growth counts in the rank races. */
export function raceTabButton(labelKey: string, races: RaceTypes): TabButton {
  const button = new TabButton().set({ label: Language.getString(labelKey) });
  button.addChild(new RankTypeTog(races, true).set({ left: 2, top: -4 }));
  return button;
}

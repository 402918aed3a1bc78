import type { BarButtonClass } from "@/mainui/buttons/BarButton";
import { GrowthButton } from "@/mainui/buttons/GrowthButton";
import { mergeRaces, type RaceTypes } from "../raceTypes";
import { RankTypeTog } from "./RankTypeTog";

/** A main-screen button that leads to growth that counts in the rank races. By the time it is made, all has registered. */
export const raceButton = (entries: () => readonly { races?: RaceTypes }[]): BarButtonClass =>
  class extends GrowthButton {
    protected override initView(): void {
      super.initView();
      const races = mergeRaces(entries().map((entry) => entry.races));
      this.parts.contentGroup.addChild(new RankTypeTog(races, true).set({ left: 0, top: 0 }));
    }
  };

import { App } from "@/core/App";
import { StaticData } from "@/core/config/StaticData";
import { singleton } from "@/core/utils/singleton";

declare module "@/core/config/StaticData" {
  interface StaticValues {
    /** How functions are presented, by their type. */
    PLOT_DATA: { content: Readonly<Record<number, PlotPreview>> };
  }
}

export interface PlotPreview {
  /** Whether the common preview shows it. */
  open?: boolean;
  /** The picture behind it, and what stands in its bubble. */
  bgImg: string;
  popTxt?: string;
}

/** The function that a pop-up of its own presents, with a conversation. */
const WAR_BAND = 2;

/** Presents functions that have just opened (`App.plotEnter`). */
export class PlotEnterManager {
  static get instance(): PlotEnterManager {
    return singleton(PlotEnterManager);
  }

  getPlotDataByType(functionType: number): PlotPreview | undefined {
    return StaticData.PLOT_DATA?.content[functionType];
  }

  showPlotEnterPop(functionType: number): void {
    if (functionType === WAR_BAND) void App.ui.showPopupByName("BTeamOpenPrePop", [functionType]);
    else if (this.getPlotDataByType(functionType)?.open) void App.ui.showPopup("PlotEnterPop", functionType);
  }
}

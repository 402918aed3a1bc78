import { App } from "@/core/App";
import type { EventName } from "@/core/events/DispatcherManager";
import { Language } from "@/core/text/Language";
import { PlotdialogueTempCate } from "@/pve/plotDialogue/PlotdialogueTempCate";
import { PlotType } from "@/pve/plotDialogue/protocol";
import { isChatDue } from "@/pve/plotDialogue/rules";
import type { ClaimEntry } from "@/widgets/kit/ClaimRow";
import { ClaimState } from "@/widgets/kit/claimState";
import { BandSwitch } from "../model/rules";

/** After which less of the introduction is left. */
export const OPENING_EVENTS: readonly EventName[] = ["BATTLETEAM_OPEN_TASK", "ATHENAFAVORINFO"];

/** The way back to the story of the bands, for whoever has left it before its gift. Its tale asks for no goddess. */
export function storyEntries(): ClaimEntry[] {
  if (!isChatDue(App.plotdialogue.dialogueInfo[PlotType.WarBand], () => 0)) return [];
  const lines = PlotdialogueTempCate.instance.getMasTypeTempByMas(PlotType.WarBand);
  const tell = () => App.plotEnter.showPlotEnterPop(BandSwitch.Story);
  return [
    {
      title: Language.getString("band_story"),
      rewards: lines.find(({ reward }) => reward)?.reward,
      state: ClaimState.Unreached,
      claim: tell,
      go: tell,
    },
  ];
}

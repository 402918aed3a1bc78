import { App } from "@/core/App";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { Layer } from "@/core/ui/layers/Layer";
import { NewRankEnterView2 } from "@/social/ranks/kit/NewRankEnterView";
import { RankType } from "@/social/ranks/RankType";
import { addRankMode, rankModeOf } from "@/social/ranks/rankModes";
import { OPEN_END } from "@/social/ranks/rankSteps";

declare module "../driver/page/scope" {
  interface Scope {
    openSampleRanks: typeof openSampleRanks;
    showSampleEntry: typeof showSampleEntry;
  }
}

const TYPE = RankType.rank_grade;

/** Opens a list whose places are paid. Its glorious deeds stand in for the rewards. */
export function openSampleRanks(): void {
  if (!rankModeOf(TYPE)) {
    addRankMode(TYPE, {
      title: "challengRank_2",
      score: "11",
      isGlobal: true,
      rewards: { ends: [1, 2, 3, 10, OPEN_END], preview: `glorious_${TYPE}` },
      endSecond: () => App.clock.serverSecond + 90_000,
    });
  }
  SwitchHelps.openWorldRank([TYPE, RankType.world_road]);
}

/** The panel that leads from a mode's screen to its list. */
export function showSampleEntry(): void {
  const panel = new NewRankEnterView2().set({ x: 60, y: 420 });
  panel.firstPlayerInfo = App.rank.getData(TYPE)?.list[0];
  App.layer.addToLayer(panel, Layer.Frames);
}

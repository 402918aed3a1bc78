import { RankType } from "@/social/ranks/RankType";
import type { RankVO } from "@/social/ranks/RankVO";
import { BandPodiumView } from "../../ranks/views/BandPodiumView";
import { progressText } from "../progressText";

/** The bands by how far they have come this season. */
export class DivineRankView extends BandPodiumView {
  constructor() {
    super(RankType.DIVINEXP_RANK);
  }

  protected override scoreOf(band: RankVO | undefined) {
    return { caption: progressText(band?.score ?? 0), score: "" };
  }
}

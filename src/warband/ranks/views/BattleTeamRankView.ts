/*
 * Supplies what the band podium leaves open, the wording of a score, and shows the stage button
 * only while its switch is open.
 */
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { GATE_EVENTS } from "@/core/switches/switchTests";
import { Language } from "@/core/text/Language";
import { StringUtil } from "@/core/utils/StringUtil";
import type { RankVO } from "@/social/ranks/RankVO";
import { BandSwitch } from "../../model/rules";
import { BandPodiumView } from "./BandPodiumView";

/** What the bands have scored this season, in all or in one of their modes. */
export class BattleTeamRankView extends BandPodiumView {
  protected override initData(): void {
    super.initData();
    const showStages = () => this.parts.stageBtn.set({ visible: SwitchHelps.isopen(BandSwitch.Stages, false) });
    this.refreshOn(GATE_EVENTS, showStages);
    // Sets the button at the start; the gate events cover later changes.
    showStages();
  }

  protected override scoreOf(band: RankVO | undefined) {
    // The side places show the digits and fall back to the caption only if this text is empty.
    return { caption: Language.getString("bt61"), score: StringUtil.formatNumber_7(band?.score) };
  }
}

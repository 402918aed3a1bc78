/*
 * Stacks four small buttons at the right edge and opens one popup from each. The view puts itself
 * on the map overlay layer as it is constructed, and initData then ties each button to its popup.
 * The record and statistics popups belong to the scuffle, while the score and skill popups come
 * from the battleground and are handed scuffleMode to work with.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { bindRedPoint } from "@/core/redpoint/bindRedPoint";
import { Layer } from "@/core/ui/layers/Layer";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { column, type PartsOf, skin } from "@/engine";
import { MapLXWarScorePop } from "@/pvp/battleground/views/MapLXWarScorePop";
import { MapLXWarSkillPop } from "@/pvp/battleground/views/MapLXWarSkillPop";
import { smallButton, spacing } from "@/widgets/theme";
import { scuffleChecks } from "../redPoints";
import { scuffleMode } from "../scuffleMode";
import { MapFSRecordPop } from "./MapFSRecordPop";
import { MapFSStatPop } from "./MapFSStatPop";

const rightSkin = skin("MapFSRightView", () => {
  const recordBtn = smallButton("fs_record");
  const statBtn = smallButton("lxw_stats");
  const scoreBtn = smallButton("lxw1");
  const skillBtn = smallButton("lxw11");
  return {
    root: column({ right: 6, bottom: 330, gap: spacing.sm, align: "end" }, recordBtn, statBtn, scoreBtn, skillBtn),
    parts: { recordBtn, statBtn, scoreBtn, skillBtn },
  };
});

/** At the right edge of the arena: the fallen bosses, what everybody has done, what the score earns, and the skills. */
export class MapFSRightView extends BaseUI<PartsOf<typeof rightSkin>> {
  constructor() {
    super("MapFSRightView", rightSkin);
    App.layer.addToLayer(this, Layer.MapOverlay);
  }

  protected override initData(): void {
    const { recordBtn, statBtn, scoreBtn, skillBtn } = this.parts;
    this.onTap(recordBtn, () => App.ui.popup(null, MapFSRecordPop));
    this.onTap(statBtn, () => App.ui.popup(null, MapFSStatPop));
    this.onTap(scoreBtn, () => App.ui.popup(null, MapLXWarScorePop, null, scuffleMode));
    this.onTap(skillBtn, () => App.ui.popup(null, MapLXWarSkillPop, null, scuffleMode));
    // The score event goes in together with the check, because a new score can change what the
    // check answers and so whether the button carries its mark.
    bindRedPoint(scoreBtn, scuffleChecks.checkScuffleStage, [GEvent.FAMILY_SCUFFLE_SCORE]);
  }
}

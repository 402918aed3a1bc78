/*
 * Builds a column of four buttons over the war map and wires each to the map or to a popup. The
 * mode itself lives in the `map` handed to the constructor; this view flips it and reads it back
 * for the label, keeping no copy of its own. The score and skill popups are shared with other
 * battle code and get the war through `warMode`, while the statistics popup gets a callback that
 * sends the request for them.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { QVEvent } from "@/core/events/QVEvent";
import { bindRedPoint } from "@/core/redpoint/bindRedPoint";
import { Language } from "@/core/text/Language";
import { Layer } from "@/core/ui/layers/Layer";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { column, type PartsOf, skin } from "@/engine";
import { MapLXWarScorePop } from "@/pvp/battleground/views/MapLXWarScorePop";
import { MapLXWarSkillPop } from "@/pvp/battleground/views/MapLXWarSkillPop";
import { MapLXWarStatPop } from "@/pvp/battleground/views/MapLXWarStatPop";
import { smallButton, smallPrimaryButton, spacing } from "@/widgets/theme";
import { LingXiaoMsgProxy } from "../../LingXiaoMsgProxy";
import type { MapLingXiaoWarObiter } from "../MapLingXiaoWarObiter";
import { WarOption } from "../protocol";
import { warChecks } from "../redPoints";
import { warMode } from "../warMode";

const sideSkin = skin("WarSideView", () => {
  const modeBtn = smallPrimaryButton();
  const scoreBtn = smallButton("lxw1");
  const skillBtn = smallButton("lxw11");
  const statBtn = smallButton("lxw_stats");
  return {
    root: column({ right: 6, bottom: 330, gap: spacing.sm, align: "end" }, statBtn, scoreBtn, skillBtn, modeBtn),
    parts: { modeBtn, scoreBtn, skillBtn, statBtn },
  };
});

/** At the right edge of the war: attack or defence, what the score earns, the skills, and what everybody has done. */
export class WarSideView extends BaseUI<PartsOf<typeof sideSkin>> {
  constructor(private readonly map: MapLingXiaoWarObiter) {
    super("WarSideView", sideSkin);
    App.layer.addToLayer(this, Layer.MapOverlay);
  }

  protected override initData(): void {
    const { modeBtn, scoreBtn, skillBtn, statBtn } = this.parts;
    // The map is switched first, because `updateMode` reads `isAttacking` back from it. Calling it
    // here changes the label at once instead of at the next heartbeat.
    this.onTap(modeBtn, () => {
      this.map.switchMode(!this.map.isAttacking);
      this.updateMode();
    });
    this.onTap(scoreBtn, () => App.ui.popup(null, MapLXWarScorePop, null, warMode));
    this.onTap(skillBtn, () => App.ui.popup(null, MapLXWarSkillPop, null, warMode));
    this.onTap(statBtn, () =>
      App.ui.popup(null, MapLXWarStatPop, null, () => LingXiaoMsgProxy.sendWarOption(WarOption.Stats)),
    );
    bindRedPoint(scoreBtn, warChecks.checkWarStage, [GEvent.LXW_MAP_SCORE]);
    // The map owns the mode, so the label is read anew on each heartbeat and whenever a foe is
    // selected, which a tap on a tower in `WarTopView` also brings about.
    this.refreshOn([QVEvent.HEARTBEAT, GEvent.MAP_SELECTED_FOE], this.updateMode);
    this.updateMode();
  }

  private updateMode(): void {
    this.parts.modeBtn.label = Language.getString(this.map.isAttacking ? "lxw_attack" : "lxw_defend");
  }
}

/*
 * Shows one animal as a slot that keeps itself up to date: it listens to the events of the worlds
 * while it is alive and reads its own grade each time. The popup that holds it only has to create
 * and place it.
 */
import { rowOf } from "@/advance/shared/rules/upgradeRows";
import { SlotButton } from "@/advance/shared/views/parts/SlotButton";
import { App } from "@/core/App";
import { bindRedPoint } from "@/core/redpoint/bindRedPoint";
import { Language } from "@/core/text/Language";
import { listenWhileAlive } from "@/core/ui/listenWhileAlive";
import { worldChecks } from "../redPoints";
import { worldArt } from "../worldArt";
import { WORLD_EVENTS } from "../worldEvents";
import { WorldTrackTip } from "./WorldTrackTip";

/** An animal of a world, dark until it is activated. */
export class CollectionSecAniItem extends SlotButton {
  constructor(
    private readonly masType: number,
    private readonly subTpye: number,
  ) {
    super();
    this.on("tap", () => App.ui.popup(null, WorldTrackTip, null, masType, subTpye, "cts_animal"));
    bindRedPoint(this, () => worldChecks.collectSecAniItemRed(masType, subTpye), WORLD_EVENTS);
    listenWhileAlive(this, WORLD_EVENTS, this.refresh);
    // The events report changes only, so the first state has to be drawn here. It must follow
    // `super`, after which the two fields are set.
    this.refresh();
  }

  private refresh(): void {
    const { masType, subTpye } = this;
    const grade = App.collectionSec.getGradeByMasAndSonType(masType, subTpye);
    this.show(worldArt.icon(masType, subTpye), rowOf(masType, subTpye)?.name ?? "", grade > 0);
    // Cleared at grade 0, where the slot is dark.
    this.parts.countLab.text = grade > 0 ? Language.getString("public105", grade) : "";
  }
}

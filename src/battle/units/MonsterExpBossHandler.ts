/*
 * Plays a name animation once when a boss of one node type is transformed. The display is held
 * from announce until its complete event or the boss's disposal, whichever comes first.
 */
import { App } from "@/core/App";
import { IconManager } from "@/core/resources/IconManager";
import { Layer } from "@/core/ui/layers/Layer";
import { BonesDisplay } from "@/widgets/bones/BonesDisplay";
import { NAMED_FORM_NODE } from "../room/rules";
import { MonsterBatchHandler } from "./MonsterBatchHandler";

const NAME_PLACE = { x: 160, y: 390 };

/** A boss of the experience camp. */
export class MonsterExpBossHandler extends MonsterBatchHandler {
  private nameBones: BonesDisplay | undefined;

  override buffTransform(model?: string): void {
    super.buffTransform(model);
    if (model && this._avo.nodeType === NAMED_FORM_NODE) this.announce(model);
  }

  override dispose(): void {
    // The name hangs on the popup layer, not on the avatar, so it is taken down here.
    this.removeName();
    super.dispose();
  }

  private announce(model: string): void {
    // Another transformation while a name still plays adds no second one.
    if (this.nameBones) return;
    const name = new BonesDisplay(IconManager.getBonesByName(`${model}/name`)).set(NAME_PLACE);
    this.nameBones = name;
    App.layer.addToLayer(name, Layer.Popups);
    name.on("complete", this.removeName, this);
    name.play(undefined, 1);
  }

  private removeName(): void {
    this.nameBones?.dispose();
    this.nameBones = undefined;
  }
}

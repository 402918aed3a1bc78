/*
 * Shows head, name and life of the player who is being fought. `atkFoe` takes each new target, and
 * puts the view on the map overlay or takes it off. The foe's identity is written only on a change
 * of target, while the life is read again from his attributes on every heartbeat.
 */
import type { BaseAvatarHandler } from "@/battle/units/BaseAvatarHandler";
import { RoleHandler } from "@/battle/units/RoleHandler";
import { App } from "@/core/App";
import { QVEvent } from "@/core/events/QVEvent";
import { Layer } from "@/core/ui/layers/Layer";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { inPercent } from "@/core/utils/shares";
import { column, type PartsOf, row, skin } from "@/engine";
import { headView } from "@/widgets/names/BaseHeadView";
import { ONE_LINE, outlinedText, panel, progressBar, spacing } from "@/widgets/theme";

const foeSkin = skin("MapLXWarFoeView", () => {
  const head = headView({ size: 56 });
  const nameTxt = outlinedText({ ...ONE_LINE, textAlign: "left", maxWidth: 200 });
  const lifeBar = progressBar({ tone: "red", width: 200, height: 18 });
  // Two decimals are always shown, so 37.5 reads "37.50%".
  lifeBar.labelFunction = (value) => `${value.toFixed(2)}%`;
  // Names and numbers of the fight behind it must not read as part of it.
  const root = panel(
    { horizontalCenter: 0, top: 220, padding: spacing.xs },
    row({ gap: spacing.sm }, head, column({ gap: spacing.xs }, nameTxt, lifeBar)),
  );
  return { root, parts: { head, nameTxt, lifeBar } };
});

/** The player whom this one fights. Of anything else it shows nothing. */
export class MapLXWarFoeView extends BaseUI<PartsOf<typeof foeSkin>> {
  private foe: RoleHandler | undefined;

  constructor() {
    super("MapLXWarFoeView", foeSkin);
  }

  /**
   * Targets that are no `RoleHandler` count as no target. The same foe again, or none after none,
   * returns early, so repeated calls cost little.
   */
  atkFoe(target: BaseAvatarHandler | undefined): void {
    const foe = target instanceof RoleHandler ? target : undefined;
    if (foe === this.foe) return;
    this.foe = foe;
    if (!foe) {
      // Only taken off the layer and not disposed of, so that the next foe can bring the same view
      // back.
      this.removeFromParent();
      return;
    }
    this.parts.head.player = foe.data;
    this.parts.nameTxt.text = foe.data.name;
    // Filled before the view is added, so it does not appear with the life of the previous foe.
    this.updateLife();
    App.layer.addToLayer(this, Layer.MapOverlay);
  }

  protected override initEvent(): void {
    this.refreshOn([QVEvent.HEARTBEAT], this.updateLife);
  }

  private updateLife(): void {
    // Without a foe or without attributes both figures fall back to 0, so a heartbeat while the
    // view is hidden does no harm.
    const { t_lefthp: left = 0, t_hp: full = 0 } = this.foe?.data.attr ?? {};
    this.parts.lifeBar.value = inPercent(left, full);
  }
}

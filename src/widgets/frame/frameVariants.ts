import { UIConst } from "@/core/ui/UIConst";
import { image } from "@/engine";
import { frameMetrics } from "../theme";
import { FrameGroup } from "./FrameGroup";
import { FrameEffect } from "./frameEffects";

const FESTIVE_SCALE = 0.8;
/** Between a title of usual length and the money, so that no mote reads as its full stop. */
const FESTIVE_X = 244;
/** Two of them hang along the header's upper edge, from one side to the other. */
const GARLAND = { source: "kit_json.kit_garland_png", includeInLayout: false, touchEnabled: false } as const;

/** For activities: a festive header at every display quality, and always the plain background. */
export class FrameEffectGroup extends FrameGroup {
  readonly frameKind = UIConst.FRAME_EFFECT;

  override changeSkin(): void {}

  protected override initEffect(): void {
    const { headerGroup } = this.parts;
    const staticImg1 = image({ ...GARLAND, x: 0 });
    const staticImg2 = image({ ...GARLAND, x: frameMetrics.width / 2 });
    for (const garland of [staticImg1, staticImg2]) headerGroup.addChildAt(garland, 1);
    const effect = this.decorate(headerGroup, FrameEffect.ACTIVE_EFFECT2, FESTIVE_X, 33);
    effect.set({ scaleX: -FESTIVE_SCALE, scaleY: FESTIVE_SCALE });
  }
}

/**
 * For the guild's screens.
 * @public
 */
export class FrameFamilyGroup extends FrameGroup {}

/** Without the money, and always with the plain background. */
export class FrameTreasureGroup extends FrameGroup {
  constructor() {
    super();
    this.parts.moneyGroup.visible = false;
  }

  override changeSkin(): void {}
}

import { App } from "@/core/App";
import { GApp } from "@/core/GApp";
import { IconManager } from "@/core/resources/IconManager";
import { DisplayQuality } from "@/core/settings/protocol";
import { Image, STAND_ACTION } from "@/engine";
import { avatarLayerSlot } from "./avatarLayerSlot";
import { BonesDisplay } from "./BonesDisplay";

const ENTER_ACTION = "c";
const MASK_PICTURE = "core_json.core_blankA_png";
/** How far the mask reaches past the stage, so that a shaking camera shows no edge. */
const MASK_MARGIN = 100;

interface Placed {
  x: number;
  y: number;
}

/** A skeletal effect on the ground that follows a figure. */
export class TerrBones extends BonesDisplay {
  private following?: { target: Readonly<Placed>; display: Placed; offx: number; offy: number };

  /** The effect appears and then loops. There is none at a low display quality. */
  static createEffect(name: string | undefined, target: Readonly<Placed> | undefined): TerrBones | undefined {
    if (!name || !target || !App.gamesetting.isHigher(DisplayQuality.High)) return undefined;
    const effect = new TerrBones(IconManager.getBonesByName(name));
    avatarLayerSlot.get()?.addChildAt(effect, 1);
    effect.followTarget(target, effect);
    effect.on("complete", () => effect.play(STAND_ACTION), effect, { once: true });
    effect.play(ENTER_ACTION, 1);
    return effect;
  }

  /** Darkens the map behind all figures, as far as the stage shows it now. The caller disposes the mask. */
  static createMast(): Image | undefined {
    const layer = avatarLayerSlot.get();
    if (!layer) return undefined;
    const { x, y } = layer.globalToLocal(-MASK_MARGIN, -MASK_MARGIN);
    const width = (layer.stage?.stageWidth ?? 0) + 2 * MASK_MARGIN;
    const height = (layer.stage?.stageHeight ?? 0) + 2 * MASK_MARGIN;
    return layer.addChildAt(new Image().set({ source: MASK_PICTURE, x, y, width, height }), 0);
  }

  followTarget(target: Readonly<Placed>, display: Placed, offx = 0, offy = 0): void {
    this.following = { target, display, offx, offy };
    GApp.enterFrameMgr.registeEnterFrame(this.run, this);
    this.run();
  }

  run(): void {
    if (!this.following) return;
    const { target, display, offx, offy } = this.following;
    display.x = target.x + offx;
    display.y = target.y + offy;
  }
}

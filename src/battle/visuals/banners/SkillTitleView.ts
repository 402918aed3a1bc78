/*
 * Shows a skill's title as four tracks: the banner itself, which grows as a whole, and its ground,
 * icon and name, which move inside it. `setName` must come before each `start`, because `recycle`
 * clears the textures and `start` does nothing without a name.
 */
import { App } from "@/core/App";
import { anchorAtCentre, Bitmap, type Texture } from "@/engine";
import { FightEffects } from "../FightEffects";
import { Motion } from "../Motion";
import { MotionBanner } from "./MotionBanner";

/**
 * Five steps of 0.05 take the whole banner from 0.5 to 0.75, where it stays.
 */
const OPENING = new Motion({ scale: 0.5 }, [{ until: 5, by: { scale: 0.05 } }]);
const NAME = new Motion({}, [
  { until: 5 },
  { until: 10, by: { scale: 0.1 } },
  { until: 15, by: { scale: -0.1 } },
  { until: 30 },
  { until: 32, by: { x: 3 } },
  { until: 48, by: { x: 1, alpha: -0.05 } },
]);
const GROUND = new Motion({}, [
  { until: 30 },
  { until: 32, by: { x: -3 } },
  { until: 48, by: { x: -1, alpha: -0.05 } },
]);

/** A skill's icon and name on a band of light, near the top left of the screen. */
export class SkillTitleView extends MotionBanner {
  /**
   * Added first, so that the icon and the name are drawn over it.
   */
  private readonly ground = this.addChild(App.uiEffFactory.getUIEffect(FightEffects.SKILL_TIPS));
  private readonly icon = this.addChild(new Bitmap());
  private readonly title = this.addChild(new Bitmap());

  setName(name: Texture | undefined, icon?: Texture): void {
    if (!name) return;
    this.title.set({ texture: name, ...anchorAtCentre(name) });
    if (icon) this.icon.texture = icon;
  }

  start(): void {
    const { ground, icon, title } = this;
    if (!title.texture) return;
    ground.play();
    // Adding the anchor offset back keeps the name's left edge at -54 for any length: a name 200
    // wide gets x = 46.
    this.play(App.layer.barLayer, [
      [this, OPENING, 180, 300],
      [ground, GROUND, -195, -110],
      [icon, GROUND, -155, -26],
      [title, NAME, title.anchorOffsetX - 54, title.anchorOffsetY - 18],
    ]);
  }

  override recycle(): void {
    this.ground.stop();
    // Clears the icon too, so that a later name without one does not show the last skill's.
    this.title.texture = this.icon.texture = null;
    super.recycle();
  }
}
